/*
 * Runs finalize on simulated devices and tenants and checks the records, handlers and plug-ins
 * that come out. Device flags and realm are shared module state: runOn and setTenant change them,
 * and afterEach puts back what was saved at the top, so the cases don't depend on their order.
 */
import { afterEach, expect, it } from 'vitest';
import { platformBuildEnv } from '../../core/platform/buildEnv';
import { createDeviceFlags, deviceFlags } from '../../core/platform/deviceFlags';
import { $realm } from '../../core/realm';
import type { RealmData } from '../../core/realm/types';
import { DASH_HANDLER_ID, HLS_HANDLER_ID, SHAKA_HANDLER_ID } from '../handlers/guards';
import {
  type AdInformation,
  TolvarVideoPlayerConfiguration,
} from './TolvarVideoPlayerConfiguration';

const { data, dataRaw } = $realm;
/**
 * A copy, since runOn writes into deviceFlags itself; a bare reference would change along with it.
 */
const flags = { ...deviceFlags };

/**
 * Writes into the shared object because the code under test has imported that same object.
 */
const runOn = (PLATFORM: string, userAgent = '') =>
  Object.assign(deviceFlags, createDeviceFlags({ ...platformBuildEnv, PLATFORM }, userAgent));

/**
 * Builds on the data saved at the start, not on the present state, so a second call in a test
 * drops the first one's changes.
 */
const setTenant = (changes: Partial<RealmData>, settings: Partial<RealmData['settings']> = {}) =>
  $realm.update({ ...data, ...changes, settings: { ...data.settings, ...settings } }, dataRaw);

afterEach(async () => {
  Object.assign(deviceFlags, flags);
  await $realm.update(data, dataRaw);
});

/**
 * The key comes last here but second in finalize, so the cases that need none can leave it out.
 */
async function configure(thumbnailsUrl?: string, adInformation?: AdInformation, key?: string) {
  const configuration = new TolvarVideoPlayerConfiguration();
  await configuration.finalize('viewer', key, thumbnailsUrl, adInformation);
  return configuration;
}

// Expected are the Shaka estimate, the HLS buffer hole and the Mux rebuffer minimum. The two webOS
// rows differ by user agent: the older one takes both tuning steps and gets 5,000,000, while both
// get 4 and 2000.
it.each([
  ['none', '', 10_000_000, undefined, undefined],
  ['vizio', '', 5_000_000, undefined, undefined],
  ['tizen', '', 5_000_000, undefined, undefined],
  ['webos', 'Chrome/53', 5_000_000, 4, 2000],
  ['webos', 'Chrome/79', 10_000_000, 4, 2000],
])('is tuned for %s %s', async (platform, userAgent, estimate, hole, rebuffer) => {
  runOn(platform, userAgent);
  const configuration = await configure();
  expect(configuration.getShakaConfiguration().abr.defaultBandwidthEstimate).toBe(estimate);
  expect(configuration.getHlsConfiguration().maxBufferHole).toBe(hole);
  expect(configuration.getMuxConfiguration().minimumRebufferDuration).toBe(rebuffer);
});

it('replaces codecs on one console, and buffers less on weak televisions', async () => {
  runOn('ps4');
  const console = await configure();
  expect(console.getHlsConfiguration().replaceCodecs).toHaveLength(4);
  // The base buffer record survives on the console, but not on Panasonic below, where streaming is
  // replaced as a whole.
  expect(console.getDashConfiguration().streaming).toMatchObject({
    buffer: { fastSwitchEnabled: false },
    capabilities: { replaceCodecs: console.getHlsConfiguration().replaceCodecs },
  });
  runOn('panasonic');
  const weak = await configure();
  expect(weak.getDashConfiguration().streaming.buffer).not.toHaveProperty('fastSwitchEnabled');
  expect(weak.getShakaConfiguration().streaming).toMatchObject({ bufferingGoal: 9 });
});

it.each([
  ['none', DASH_HANDLER_ID],
  ['tizen', SHAKA_HANDLER_ID],
  ['panasonic', SHAKA_HANDLER_ID],
])('on %s DASH is played by %s', async (platform, id) => {
  runOn(platform);
  const { handlers } = (await configure()).getConfiguration();
  // toMatchObject also compares the array's length, so a third handler would fail the case.
  expect(handlers).toMatchObject([{ id: HLS_HANDLER_ID }, { id }]);
});

it('has the plug-ins that tenant and item need', async () => {
  const names = async (...given: Parameters<typeof configure>) =>
    (await configure(...given)).getConfiguration().plugins.map(({ name }) => name);
  const always = ['vcid', 'mux', 'subtitle-policy', 'user-preferences', 'yospace-ssai'];
  await setTenant({}, { currentProgramPlaybackStatus: 'DISABLED' });
  expect(await names()).toEqual(always);
  await setTenant(
    {},
    { currentProgramPlaybackStatus: 'RESTART', palSdkConfiguration: { enableMode: 'ENABLED' } },
  );
  // toEqual fixes the order too: plug-ins chosen by tenant and item stand before those always
  // present.
  expect(await names('/film.bif', { ads: { provider: 'YOSPACE' } })).toEqual([
    'lsr',
    'bif',
    'google-pal',
    ...always,
  ]);
  expect(await names(undefined, { ads: { provider: 'DIRECT_MANIFEST' } })).toEqual([
    'lsr',
    'direct-manifest-ssai',
    ...always,
  ]);
});

it("takes the tenant's analytics account, and refuses a tenant without a name", async () => {
  expect((await configure(undefined, undefined, 'own')).getMuxConfiguration()).toMatchObject({
    environmentKey: 'own',
    playerName: 'Android TV App',
  });
  await setTenant({ name: undefined });
  await expect(configure()).rejects.toThrow('Realm name is not configured correctly: not defined');
  await setTenant({ name: '' });
  await expect(configure()).rejects.toThrow('Realm name is not configured correctly: empty');
});

it.each([
  ['en-us', 'en-US'],
  ['ger', 'de'],
  ['GER', 'de'],
  ['xyz', 'xyz'],
  ['no language', undefined],
])('knows the language "%s"', (code, locale) => {
  // No finalize is needed: the method reads none of the records.
  const { getCanonicalLocale } = new TolvarVideoPlayerConfiguration();
  expect(getCanonicalLocale(code)).toBe(locale);
});
