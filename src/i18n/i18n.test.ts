/*
 * Checks label lookup, the choice of labels at start-up, language names, number forms and date
 * locale ids. The start-up tests share the app's one translation service and its storage, so the
 * cached labels and the chosen locale are removed before each. Labels reach the service by an
 * update, from the cache or through a stubbed fetch, and the tests then compare both the text
 * shown and the locale left in the cache.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Http } from '../core/http/Http';
import { $storage } from '../core/storage';
import { createMemoryStorageProvider } from '../core/storage/providers';
import builtIn from './builtInTranslations.json';
import { getLanguageNumberAgreement } from './format';
import * as tables from './labelKeys';
import { getLanguageName } from './languages';
import { loadLocale, primaryDateLocaleData, secondaryDateLocaleData } from './loadLocale';
import { getPrimaryDateLocale, getSecondaryDateLocale } from './locale';
import { type LabelFile, type LabelTable, Translation } from './Translation';
import { $translation, setupTranslations } from './translationService';

const english: LabelTable = builtIn.translations.en_US;

/**
 * The texts are filed under the same locale that the file selects, which a valid label file needs.
 */
const labelFile = (locale: string, texts: LabelTable): LabelFile => ({
  default_locale: 'en_US',
  selected_locale: locale,
  translations: { [locale]: texts },
});

const FRENCH = labelFile('fr_FR', { home: 'ACCUEIL' });
const SERVED = labelFile('en_US', { home: 'Start here' });

describe('a lookup', () => {
  // The empty object will do for the connection, since these cases only update and look up.
  const labels = new Translation({
    storageProvider: createMemoryStorageProvider(),
    http: {} as Http,
  });

  // Without tokens the placeholder stays, and a token fills its first occurrence only. "$&" must
  // come out literally rather than as a replacement pattern. An empty text is returned as it is
  // without tokens, but reads as missing once a token is given. "constructor" guards against
  // finding what each object inherits.
  test.each([
    ['count', { vodCount: 3 }, '3 Episodes'],
    ['count', {}, '{{vodCount}} Episodes'],
    ['count', { vodCount: '$& $1' }, '$& $1 Episodes'],
    ['twice', { name: 'Cup' }, 'Cup, {{name}}'],
    ['empty', {}, ''],
    ['empty', { vodCount: 3 }, '__##empty##__'],
    ['constructor', {}, '__##constructor##__'],
  ])('of "%s" with %j', async (key, tokens, text) => {
    await labels.update(
      labelFile('en_US', {
        count: '{{vodCount}} Episodes',
        twice: '{{name}}, {{name}}',
        empty: '',
      }),
    );
    expect(labels.get(key, tokens)).toBe(text);
  });
});

// The last answer carries a valid label file, so its status alone must make the fetch fail.
test.each([
  ['an error page', new Response('<h1>Sorry</h1>')],
  ['a file without the language it selects', Response.json({ ...FRENCH, translations: {} })],
  ['an error status', Response.json(FRENCH, { status: 500 })],
])('%s in place of a label file leaves the texts and their cache alone', async (_, answer) => {
  const storageProvider = createMemoryStorageProvider();
  const http = new Http({ baseUrl: '', storageProvider, driver: async () => answer });
  const labels = new Translation({ storageProvider, http });
  await labels.update(SERVED);
  // Read after the first update, so that the comparison at the end shows whether the failed fetch
  // wrote anything.
  const cached = await storageProvider.get(Translation.KEY_ROOT);
  await expect(labels.fetch('fr-FR')).rejects.toThrow();
  expect(labels.get('home')).toBe('Start here');
  expect(await storageProvider.get(Translation.KEY_ROOT)).toBe(cached);
});

describe('the app starts', () => {
  beforeEach(async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // The network is down by default: a case can only get its texts from what was served, cached
    // or built in.
    vi.stubGlobal('fetch', () => Promise.reject(new TypeError('There is no line')));
    await $storage.remove(Translation.KEY_ROOT);
    await $storage.remove(Translation.KEY_SELECTED_LOCALE);
  });

  // The last column is the locale found in the cache afterwards. Texts used as a fallback are not
  // written there: with "fr_FR" chosen and nothing cached, the served English is shown and the
  // cache stays empty, and the built-in texts leave the French record in place.
  test.each([
    ['served texts', '', false, SERVED, 'Start here', 'en_US'],
    ['served texts in the language chosen before', 'en_US', true, SERVED, 'Start here', 'en_US'],
    [
      'cached texts when those served are in another language',
      'fr_FR',
      true,
      SERVED,
      'ACCUEIL',
      'fr_FR',
    ],
    ['served texts when no others can be had', 'fr_FR', false, SERVED, 'Start here', undefined],
    ['built-in texts when the answer holds none', '', true, null, english.home, 'fr_FR'],
    [
      'built-in texts when the answer holds no label file',
      '',
      true,
      {} as LabelFile,
      english.home,
      'fr_FR',
    ],
  ])('with %s', async (_, chosen, isCached, served, home, cachedLocale) => {
    if (isCached) await $translation.update(FRENCH);
    if (chosen) await $storage.set(Translation.KEY_SELECTED_LOCALE, chosen);
    // Added after the cache is filled, because that update notifies too and would spoil the count
    // of one.
    const listener = { notifyTranslationChange: vi.fn() };
    $translation.addListener(listener);
    await setupTranslations(served);
    $translation.removeListener(listener);
    expect($translation.get('home')).toBe(home);
    expect(listener.notifyTranslationChange).toHaveBeenCalledOnce();
    // An absent record is read as an empty object, which gives the undefined locale of the
    // fallback case.
    const record = JSON.parse((await $storage.get(Translation.KEY_ROOT)) ?? '{}');
    expect(record[Translation.KEY_SELECTED_LOCALE]).toBe(cachedLocale);
  });

  // Both ways lead to the service: either there is nothing to hydrate, or what was hydrated is
  // "en_US" while "fr_FR" is chosen.
  test.each([
    ['gone', false],
    ['of another language', true],
  ])('with texts asked anew when the cached ones are %s', async (_, isCached) => {
    if (isCached) await $translation.update(SERVED);
    await $storage.set(Translation.KEY_SELECTED_LOCALE, 'fr_FR');
    // Replaces the failing fetch set up before each test.
    vi.stubGlobal('fetch', async () => Response.json(FRENCH));
    await setupTranslations(SERVED);
    vi.unstubAllGlobals();
    expect($translation.get('home')).toBe('ACCUEIL');
  });
});

// A new label key needs a built-in text or a place in this list. The default sort puts capitals
// first, so "Dev Menu" leads.
test('every label that a screen names has a built-in text, but for those only a service has', () => {
  const byUse = tables;
  const keys = new Set(Object.values(byUse).flatMap((table) => Object.values(table)));
  expect([...keys].filter((key) => !Object.hasOwn(english, key)).sort()).toEqual([
    'Dev Menu',
    'episodeCountDual',
    'fontStyle',
    'kids',
    'refreshPin',
    'seasonCountDual',
    'seasonCounter',
    'seasons',
    'videoCountDual',
    'watchAgain',
    'watchlist',
    'whyThisAd',
  ]);
});

// The region of the code is ignored: "en-GB" leads to the main entry "English (US)", which is cut
// to "English". German shown in French keeps its own name, since only an English display language
// translates it.
test.each([
  ['fr', 'en', 'French'],
  ['en-GB', 'en-US', 'English'],
  ['de', 'fr', 'Deutsch'],
  ['xx', 'en', undefined],
])('the language "%s" is called in "%s": %s', (code, displayLanguage, name) => {
  expect(getLanguageName(code, displayLanguage)).toBe(name);
});

// With dual forms, 2 gives the dual, 0 and 3 to 10 the plural, and 11 the singular again; without
// them, only 1 is singular.
test('Arabic has a form for two, and counts from eleven on as one', () => {
  const forms = (hasDualForms: boolean) =>
    [0, 1, 2, 3, 10, 11].map((count) => getLanguageNumberAgreement(count, hasDualForms));
  expect(forms(false)).toEqual(['plural', 'singular', 'plural', 'plural', 'plural', 'plural']);
  expect(forms(true)).toEqual(['plural', 'singular', 'dual', 'plural', 'plural', 'singular']);
});

// An id counts only if both libraries know it. "de-ch" is missing from the second, so Swiss German
// falls back to "de" in both; "ar-ae" is in neither and becomes "ar"; Persian has no shared id at
// all and becomes US English.
test.each([
  ['en_US', 'en', 'en-US'],
  ['en_GB', 'en-gb', 'en-GB'],
  ['pt_BR', 'pt-br', 'pt-BR'],
  ['de_CH', 'de', 'de'],
  ['ar_AE', 'ar', 'ar'],
  ['fa_IR', 'en', 'en-US'],
])('dates in %s', async (locale, primary, secondary) => {
  expect([getPrimaryDateLocale(locale), getSecondaryDateLocale(locale)]).toEqual([
    primary,
    secondary,
  ]);
  await loadLocale(locale);
  expect(secondaryDateLocaleData?.code).toBe(secondary);
  // US English is left out, since loadLocale keeps the data loaded before when an id has no
  // loader.
  if (primary !== 'en') expect(primaryDateLocaleData).toMatchObject({ name: primary });
});
