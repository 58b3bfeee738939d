/*
 * Runs the shared `$realm` through new, unreadable and cached records. All tests work on the same
 * instance and storage, so each one first loads the record it needs or keeps a snapshot to compare
 * with.
 */
import { expect, test, vi } from 'vitest';
import { SupportedFeatures } from '../platform/supportedFeatures';
import { $storage } from '../storage';
import { builtInRealmSettings } from './builtInSettings';
import { $realm } from './index';

const served = {
  ...builtInRealmSettings,
  settings: {
    ...builtInRealmSettings.settings,
    PRIMARY_COLOR: '#123456',
    PRIMARY_FONT_URL: 'http://tv/fonts/Other.ttf',
  },
  realmLanguages: [{ language: 'fr', region: 'FR' }],
};

test('served settings change the look, but neither fonts nor languages', async () => {
  const { theme, languages } = $realm.data;
  const seen: string[] = [];
  $realm.addListener({
    notifyRealmChange: () => seen.push(String($realm.data.theme.colors.primary)),
  });
  await $realm.processRawData(served);
  // A single entry shows that listeners are told once per record, and only after the new data is
  // in place.
  expect(seen).toEqual(['#123456']);
  expect($realm.data.theme.fonts).toEqual(theme.fonts);
  expect($realm.data.languages).toBe(languages);
  // The raw record is kept whole, with its own font and languages, even though `data` holds on to
  // the earlier ones.
  expect($realm.dataRaw).toBe(served);
  expect($realm.getDataRawForKey('settings.PRIMARY_COLOR')).toBe('#123456');
  // Filled in by the listener that `index.ts` adds when it loads.
  expect(SupportedFeatures.config.enableAds).toBe(true);
  expect(JSON.parse((await $storage.get('_REALM_SERVICE')) ?? '').KEY_LOCALE).toBe('en_US');
});

test('a cache that cannot be written keeps nobody from the new settings', async () => {
  const { set } = $storage;
  $storage.set = () => Promise.reject(new Error('full'));
  await $realm.processRawData(builtInRealmSettings);
  // Put back before the check, so that a failed expectation doesn't leave later tests with a
  // storage that rejects.
  $storage.set = set;
  expect($realm.data.theme.colors.primary).toBe(builtInRealmSettings.settings.PRIMARY_COLOR);
});

test('settings that cannot be read change nothing', async () => {
  const before = $realm.data;
  // The transform throws before `update` is reached, so neither the data nor the cache is touched.
  await expect($realm.processRawData({} as never)).rejects.toThrow();
  expect($realm.data).toBe(before);
});

test.each([
  {
    what: 'those cached last, in whatever language',
    settings: served,
    locale: 'fr_FR',
    color: '#123456',
  },
  { what: 'those in force where the cached ones are broken', settings: { settings: {} } },
  { what: 'those in force where none are cached' },
])('without an answer the app goes on with $what', async ({ settings, locale, color }) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // This also writes the cache, so it must come before the record under test is stored or removed.
  await $realm.processRawData(builtInRealmSettings);
  // `restore` uses only KEY_DATA_RAW, so the empty KEY_DATA and the foreign locale must not
  // matter. The broken record lacks `realmLanguages`, which makes the transform throw and sends
  // `restore` back to the settings in force.
  const record = { KEY_DATA: {}, KEY_DATA_RAW: settings, KEY_LOCALE: locale };
  if (settings) await $storage.set('_REALM_SERVICE', JSON.stringify(record));
  else await $storage.remove('_REALM_SERVICE');
  const { theme } = await $realm.restore();
  expect(theme.colors.primary).toBe(color ?? builtInRealmSettings.settings.PRIMARY_COLOR);
});
