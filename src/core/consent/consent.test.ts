/*
 * Checks the consent manager together with the device provider over a stubbed platform, then the
 * web television provider and the script reader by themselves. The device provider is one shared
 * object that completes its setup once, so order matters: the half-configured tenant has to come
 * before the first valid configuration.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { consentPlatform } from '../../device/consentPlatform';
import type { ConsentManagementProvider } from '../realm/types';
import { ConsentManager } from '.';
import { readConsentScript } from './services/OneTrustDevice';
import { OneTrustProvider as WebTvProvider } from './services/OneTrustWebTv';

const configuration: ConsentManagementProvider = {
  type: 'ONETRUST',
  domainId: 'domain',
  sourceUrl: 'https://consent.test',
  analyticsCategoryId: 'C1',
  sdkVersion: '1',
};

/**
 * Keeps what the provider registers by key, so that a test can raise the platform's events itself.
 */
const listeners = new Map<string, () => void>();

beforeEach(() => {
  vi.useFakeTimers();
  for (const name of ['log', 'info', 'warn'] as const) {
    vi.spyOn(console, name).mockImplementation(() => {});
  }
  vi.spyOn(consentPlatform, 'addListener').mockImplementation((key, listener) => {
    listeners.set(key, listener);
  });
  vi.spyOn(consentPlatform, 'showBanner').mockImplementation(() => {});
});

describe('a tenant', () => {
  test('without a consent platform asks nothing and may track', async () => {
    await ConsentManager.init(undefined);
    // No services means an empty list of answers, and every holds for an empty list, hence
    // tracking is allowed.
    expect(await ConsentManager.askForConsent()).toEqual([]);
    expect(await ConsentManager.isTrackingEnabled()).toBe(true);
    expect(await ConsentManager.getOneTrustConsentStrings()).toEqual({
      tcString: '',
      USPrivacy: '',
    });
    expect(ConsentManager.hasPrivacySettingsMenuItem).toBe(false);
  });

  test('with a half-configured one may not, and still offers the settings', async () => {
    // The empty category id stops the setup, so the service answers no. It still is in the list
    // and has a settings method, which is all the menu item depends on.
    await ConsentManager.init({ ...configuration, analyticsCategoryId: '' });
    expect(await ConsentManager.askForConsent()).toEqual([false]);
    expect(await ConsentManager.isTrackingEnabled()).toBe(false);
    expect(ConsentManager.hasPrivacySettingsMenuItem).toBe(true);
  });

  test('with one asks, follows the answer and tells who listens, each name once', async () => {
    const status = vi.spyOn(consentPlatform, 'getCategoryStatus').mockResolvedValue(0);
    vi.spyOn(consentPlatform, 'shouldShowBanner').mockResolvedValue(true);
    await ConsentManager.init(configuration);
    // True says that a banner is on its way; the category status of 0 still means no consent.
    expect(await ConsentManager.askForConsent()).toEqual([true]);
    expect(await ConsentManager.isTrackingEnabled()).toBe(false);

    const [old, current] = [vi.fn(), vi.fn()];
    ConsentManager.addListener({ name: 'ads', notifyConsentChange: old });
    ConsentManager.addListener({ name: 'ads', notifyConsentChange: current });
    status.mockResolvedValue(1);
    listeners.get('C1')?.();
    listeners.get('OTConsentUpdated')?.();
    // Both events wait a second before they are passed on. The async variant also lets the
    // promises run that the manager awaits before it tells its listeners.
    await vi.advanceTimersByTimeAsync(1000);
    // The category's own event carries no kind, the general one names the platform.
    expect(current.mock.calls).toEqual([[undefined], ['oneTrust']]);
    expect(old).not.toHaveBeenCalled();
    expect(await ConsentManager.isTrackingEnabled()).toBe(true);
  });

  test('with one that can not be read has no consent, and its videos play', async () => {
    vi.spyOn(consentPlatform, 'getCategoryStatus').mockRejectedValue(new Error('closed'));
    vi.spyOn(consentPlatform, 'getConsentScript').mockRejectedValue(new Error('closed'));
    await ConsentManager.init(configuration);
    expect(await ConsentManager.isTrackingEnabled()).toBe(false);
    expect(await ConsentManager.getOneTrustConsentStrings()).toEqual({
      tcString: '',
      USPrivacy: '',
    });
  });
});

test('a dialog that does not open on a web television gives the remote back to the app', async () => {
  const heard: string[] = [];
  const dispatchEvent = ({ type }: Event) => heard.push(type);
  vi.stubGlobal('document', { getElementById: () => ({}), dispatchEvent });
  const setupUI = () => {
    throw new Error('closed');
  };
  vi.stubGlobal('oneTrustTV', { Settings() {}, setupUI });
  await WebTvProvider.init(configuration);
  expect(await WebTvProvider.askForConsent()).toBe(false);
  // The second event has to follow although setupUI throws, or the app would stay without the
  // remote.
  expect(heard).toEqual(['navdisable', 'navenable']);
  vi.unstubAllGlobals();
});

// A full record, one without USPrivacy and with code behind it, one that is no JSON, and no script
// at all.
test.each([
  ['var OTExternalConsent = {"tcString":"CP","USPrivacy":"1YNN"};', 'CP', '1YNN'],
  ['var OTExternalConsent = {"tcString":"CP"}; more()', 'CP', ''],
  ['var OTExternalConsent = {broken}', '', ''],
  ['', '', ''],
])('the consent strings of %j', (script, tcString, USPrivacy) => {
  expect(readConsentScript(script)).toEqual({ tcString, USPrivacy });
});
