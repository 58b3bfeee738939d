/*
 * Finds the on-screen keyboard layouts that suit a locale and files each under a slot. The app's
 * and the device's languages become layout names, with English as the last one. Each name is then
 * loaded through a table of dynamic imports, mended row by row and kept in a cache that lasts as
 * long as the module. English is imported statically, so it can stand in for a layout that is
 * unknown or fails to load, and it serves as a complete set until the others arrive.
 */
import english from 'simple-keyboard-layouts/build/layouts/english';
import { Platform } from '../core/platform/Platform';
import { FALLBACK_KEYBOARD_LANGUAGE } from '../i18n/languages';
import { localeToLanguageString } from '../i18n/locale';
import {
  KEYBOARD_LAYOUT_TYPES,
  type KeyboardLayoutType,
  languageLabelOverrides,
  supportedLanguagesMap,
} from './constants';

/**
 * `useKeyboardLayout` reads the `shift` rows while shift or caps lock is on, and the `default`
 * rows otherwise.
 */
type KeyboardLayout = {
  /** Rows of keys with single blanks between them. */
  layout: { default: string[]; shift: string[] };
  /** Words to choose from, by what is typed for them. */
  layoutCandidates?: Record<string, string>;
};

/** Each layout under the name of its language. */
export type KeyboardLayouts = Partial<Record<KeyboardLayoutType, Record<string, KeyboardLayout>>>;

/**
 * The default export is `unknown` because nothing checks its shape at run time;
 * `getLanguageKeyboardLayout` casts it, so each module listed below has to export a
 * `KeyboardLayout`.
 */
type Loader = () => Promise<{ default: unknown }>;

/**
 * The keys are the names that `getLanguageKeyboardLayout` takes, and `FORGOTTEN` and the cache use
 * the same ones, so a renamed key must change there too. Each path is written out as a literal so
 * that a bundler can find the module and split it off; a path put together from the name would
 * hide it.
 */
const loaders: Partial<Record<string, Loader>> = {
  arabic: () => import('simple-keyboard-layouts/build/layouts/arabic'),
  armenianWestern: () => import('simple-keyboard-layouts/build/layouts/armenianWestern'),
  armenianEastern: () => import('simple-keyboard-layouts/build/layouts/armenianEastern'),
  assamese: () => import('simple-keyboard-layouts/build/layouts/assamese'),
  balochi: () => import('simple-keyboard-layouts/build/layouts/balochi'),
  belarusian: () => import('simple-keyboard-layouts/build/layouts/belarusian'),
  bengali: () => import('simple-keyboard-layouts/build/layouts/bengali'),
  brazilian: () => import('simple-keyboard-layouts/build/layouts/brazilian'),
  burmese: () => import('simple-keyboard-layouts/build/layouts/burmese'),
  chinese: () => import('simple-keyboard-layouts/build/layouts/chinese'),
  czech: () => import('simple-keyboard-layouts/build/layouts/czech'),
  // In the main bundle: there is always a layout, whatever else fails to load.
  english: async () => ({ default: english }),
  farsi: () => import('simple-keyboard-layouts/build/layouts/farsi'),
  french: () => import('simple-keyboard-layouts/build/layouts/french'),
  georgian: () => import('simple-keyboard-layouts/build/layouts/georgian'),
  german: () => import('simple-keyboard-layouts/build/layouts/german'),
  gilaki: () => import('simple-keyboard-layouts/build/layouts/gilaki'),
  greek: () => import('simple-keyboard-layouts/build/layouts/greek'),
  hebrew: () => import('simple-keyboard-layouts/build/layouts/hebrew'),
  hindi: () => import('simple-keyboard-layouts/build/layouts/hindi'),
  hungarian: () => import('simple-keyboard-layouts/build/layouts/hungarian'),
  italian: () => import('simple-keyboard-layouts/build/layouts/italian'),
  // This one comes from a module beside this file, not from the package, but passes through the
  // same mending and caching.
  japanese: () => import('./japanese'),
  kannada: () => import('simple-keyboard-layouts/build/layouts/kannada'),
  korean: () => import('simple-keyboard-layouts/build/layouts/korean'),
  kurdish: () => import('simple-keyboard-layouts/build/layouts/kurdish'),
  macedonian: () => import('simple-keyboard-layouts/build/layouts/macedonian'),
  malayalam: () => import('simple-keyboard-layouts/build/layouts/malayalam'),
  nigerian: () => import('simple-keyboard-layouts/build/layouts/nigerian'),
  nko: () => import('simple-keyboard-layouts/build/layouts/nko'),
  norwegian: () => import('simple-keyboard-layouts/build/layouts/norwegian'),
  odia: () => import('simple-keyboard-layouts/build/layouts/odia'),
  polish: () => import('simple-keyboard-layouts/build/layouts/polish'),
  punjabi: () => import('simple-keyboard-layouts/build/layouts/punjabi'),
  russian: () => import('simple-keyboard-layouts/build/layouts/russian'),
  russianOld: () => import('simple-keyboard-layouts/build/layouts/russianOld'),
  sindhi: () => import('simple-keyboard-layouts/build/layouts/sindhi'),
  spanish: () => import('simple-keyboard-layouts/build/layouts/spanish'),
  swedish: () => import('simple-keyboard-layouts/build/layouts/swedish'),
  telugu: () => import('simple-keyboard-layouts/build/layouts/telugu'),
  thai: () => import('simple-keyboard-layouts/build/layouts/thai'),
  turkish: () => import('simple-keyboard-layouts/build/layouts/turkish'),
  ukrainian: () => import('simple-keyboard-layouts/build/layouts/ukrainian'),
  urdu: () => import('simple-keyboard-layouts/build/layouts/urdu'),
  urduStandard: () => import('simple-keyboard-layouts/build/layouts/urduStandard'),
  uyghur: () => import('simple-keyboard-layouts/build/layouts/uyghur'),
};

/** Some rows hold accents that can't be seen without a letter to stand on. */
const standAlone = (row: string) =>
  row.replaceAll('\u0301', '´').replaceAll('\u0308', '¨').replaceAll('\u0303', '~');

/** Letters that the package's layouts forget, by the key of each row that they take the place of. */
const FORGOTTEN: Partial<Record<string, Record<string, string>>> = {
  // It has two of this key.
  assamese: { ঘ: 'ঈ' },
  burmese: { ၐ: 'ှ' },
  kannada: { '/': 'ಯ' },
  // Accents, for the capitals.
  polish: { '·': '´', '¤': '˙' },
  sindhi: {
    ہ: 'ه',
    ﹰ: 'ڍ',
    ﹺ: 'ڏ',
    ﻻ: 'آ',
    ﺋ: 'ئ',
    '؍': 'ڳ',
    '܃': 'ڱ',
    '״': 'ڃ',
    '٫': 'ڻ',
    ـ: 'ڄ',
  },
  urduStandard: { ى: 'ی' },
};

/**
 * A string key replaces just its first occurrence in the row. With two ঘ in an Assamese row, the
 * first turns into ঈ and the second stays, so the order of the keys matters. Without letters the
 * row comes back as it was.
 */
const mend = (row: string, letters: Record<string, string> = {}) =>
  Object.entries(letters).reduce((mended, [key, letter]) => mended.replace(key, letter), row);

/**
 * Finished layouts by name. Failures are not stored, so a later call for the same name goes to its
 * loader again.
 */
const loaded = new Map<string, KeyboardLayout>();

export async function getLanguageKeyboardLayout(
  name: string = FALLBACK_KEYBOARD_LANGUAGE,
): Promise<KeyboardLayout | undefined> {
  const known = loaded.get(name);
  if (known) return known;
  // A name without a loader gives `undefined` here, while a failed import rejects and is left to
  // the caller, as `loadOrEnglish` does with its catch.
  const module = await loaders[name]?.();
  if (!module) return undefined;
  // What is not a row, such as `layoutCandidates`, is passed on unchanged.
  const { layout, ...others } = module.default as KeyboardLayout;
  // Mending goes first, because the keys in `FORGOTTEN` are matched against the rows as the
  // package writes them. It runs on each row separately, so a key found in several rows is
  // replaced once in each.
  const toRow = (row: string) => standAlone(mend(row, FORGOTTEN[name]));
  // A new object is built, which leaves the imported module's own rows untouched.
  const whole = {
    ...others,
    layout: { default: layout.default.map(toRow), shift: layout.shift.map(toRow) },
  };
  loaded.set(name, whole);
  return whole;
}

/** The layout for a locale or language tag, if its language has one. */
export const getLanguageName = (locale?: string) =>
  supportedLanguagesMap[locale?.split(/[-_]/)[0] ?? ''];

/** The layouts to offer, in slot order: the app's language, the device's, and English. */
export function chooseLayouts(app?: string, device?: string): string[] {
  // Inside this function `english` is the name of the language and hides the imported layout.
  const english = FALLBACK_KEYBOARD_LANGUAGE;
  const first = app ?? device ?? english;
  // The set drops repeats and keeps the order. French with a German device gives French, German,
  // English; French on a device without a known language gives French, English; English on both
  // gives English alone. When the app's language has no layout, the device's has already moved up
  // to first place, so the second is English.
  return [...new Set([first, (app && device) ?? english, english])];
}

/**
 * Also the first state of `useKeyboardLayout`, before any loading has ended.
 */
export const ENGLISH_ALONE: KeyboardLayouts = {
  [KEYBOARD_LAYOUT_TYPES.DEFAULT]: { [FALLBACK_KEYBOARD_LANGUAGE]: english as KeyboardLayout },
};

/** A layout that can't be loaded gives way to English. */
async function loadOrEnglish(name: string): Promise<Record<string, KeyboardLayout>> {
  try {
    const layout = await getLanguageKeyboardLayout(name);
    // Loaded by its name but filed under its label, if there is an override. The key is what the
    // hook hands out as `currentKeyboardLanguage`.
    if (layout) return { [languageLabelOverrides[name] ?? name]: layout };
  } catch (error) {
    console.warn(`The keyboard layout "${name}" could not be loaded`, error);
  }
  // Reached both by a name without a loader and by a failed import; only the latter leaves a
  // warning.
  return { [FALLBACK_KEYBOARD_LANGUAGE]: english as KeyboardLayout };
}

export async function getLanguageKeyboardLayouts(locale: string): Promise<KeyboardLayouts> {
  // A locale that yields no language string falls back to the platform's.
  const appLanguage = localeToLanguageString(locale) ?? Platform.locale();
  const deviceLanguage = Platform.getDeviceLocale()?.languageCode;
  const names = chooseLayouts(getLanguageName(appLanguage), getLanguageName(deviceLanguage));
  // The order of the values in `KEYBOARD_LAYOUT_TYPES` decides which slot gets which name.
  // `chooseLayouts` returns up to three names, so there must be as many slots.
  const slots = Object.values(KEYBOARD_LAYOUT_TYPES);
  const layouts: KeyboardLayouts = {};
  for (const [index, name] of names.entries()) {
    // Slots beyond the last name stay absent, and the hook relies on that to tell whether there is
    // a language to switch to. If French fails out of French and English, both slots hold English.
    layouts[slots[index] as KeyboardLayoutType] = await loadOrEnglish(name);
  }
  return layouts;
}
