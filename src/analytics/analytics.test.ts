/*
 * Checks analytics from the tenant's settings to what ends up in the data layer. It covers which
 * event names get through, which provider entries yield a service, how error reasons build up,
 * when titles are masked and how prompt events are named. Globals and tenant data are stubbed
 * inside the tests that need them.
 */
import { expect, test, vi } from 'vitest';
import { $realm } from '../core/realm';
import { getUserEngagementEvent } from '../spare/analytics/events/userEngagement';
import { AnalyticsProvider } from './AnalyticsProvider';
import { GoogleAnalyticsProvider } from './GoogleAnalyticsProvider';
import { initAnalytics } from './initAnalytics';
import { removeProtectedData } from './removeProtectedData';

// The third column is the expected name; undefined means that nothing may be pushed. A list that
// has entries works as an allow list, so a name it lacks is dropped.
test.each([
  ['no list', undefined, 'nuvra_login.success'],
  ['a list without it', [{ name: 'search', status: 'ENABLED' }], undefined],
  ['switched off', [{ name: 'login.success', status: 'DISABLED' }], undefined],
  [
    'renamed',
    [{ name: 'login.success', status: 'ENABLED', overrideName: 'signed-in' }],
    'nuvra_signed-in',
  ],
])('an event under an override list: %s', (_name, list, event) => {
  const service = new GoogleAnalyticsProvider([], true, false, list);
  service.track('login.success', { id: 7 });
  expect(service.dataLayer).toEqual(event ? [{ event, id: 7 }] : []);
});

// The first entry has no settings, so reading gtmId from it throws. The second fails on provider
// and the third on device, which leaves one service and thus a single push.
test('only web entries of the tag manager report, and a broken one does not stop the others', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const dataLayer: object[] = [];
  vi.stubGlobal('dataLayer', dataLayer);
  const analytics = await initAnalytics([
    { provider: 'GOOGLE', deviceType: 'WEB' },
    { provider: 'MIXPANEL', deviceType: 'WEB', settings: {} },
    { provider: 'GOOGLE', deviceType: 'ANDROID_TV', settings: {} },
    { provider: 'GOOGLE', deviceType: 'WEB', settings: {} },
  ] as never);
  analytics.track('search.open');
  expect(dataLayer).toEqual([{ event: 'nuvra_search.open' }]);
  vi.unstubAllGlobals();
});

test('error reasons add up until they are reset', () => {
  const analytics = new AnalyticsProvider({ services: [], digitalData: {} });
  // Taking the record once is enough, since the setters change this same object.
  const { digitalData } = analytics.digitalDataConstructor;
  analytics.setErrorReason('offline');
  analytics.setErrorReason('no stream');
  expect(digitalData.error).toEqual({ name: 'offline, no stream' });
  analytics.resetErrorReason();
  expect(digitalData.error).toEqual({});
});

test('titles stay in the app unless the tenant lets them out', () => {
  const payload = { title: 'Harbour Lights', videoTitle: '', id: 1 };
  // The stub serves one read only, so the second call below needs its own.
  vi.spyOn($realm, 'dataRaw', 'get').mockReturnValueOnce({ contentTitles: 'HIDE' } as never);
  // The empty videoTitle stays as it is, because only titles with text are masked.
  expect(removeProtectedData(payload)).toEqual({ title: '[Not Available]', videoTitle: '', id: 1 });
  vi.spyOn($realm, 'dataRaw', 'get').mockReturnValueOnce({ contentTitles: 'SHOW' } as never);
  expect(removeProtectedData(payload)).toEqual(payload);
});

test('a prompt without a detail is of an unknown one', () => {
  expect(getUserEngagementEvent('NOT_SHOWN')).toBe('user-engagement.prompt.not-shown.unknown');
  expect(getUserEngagementEvent('OTHER', 'x')).toBeUndefined();
});
