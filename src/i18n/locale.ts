import { localeId } from '../core/localeId';
import { Platform } from '../core/platform/Platform';
import { $realm } from '../core/realm';
import { PRIMARY_DATE_LOCALES, SECONDARY_DATE_LOCALES, SUPPORTED_LOCALES } from './dateLocales';
import { LanguageDirection } from './format';
import { i18nLanguages } from './languages';

type DateLibrary = 'primary' | 'secondary';

const DATE_LIBRARIES = {
  primary: { locales: PRIMARY_DATE_LOCALES, usEnglish: 'en' },
  secondary: { locales: SECONDARY_DATE_LOCALES, usEnglish: 'en-US' },
};

// biome-ignore lint/suspicious/noShadowRestrictedNames: what the whole app calls it
function toLocaleString(language?: { language: string; region: string }): string {
  return language ? localeId(language.language, language.region) : Platform.locale();
}

export const getRealmDefaultLocale = () => toLocaleString($realm.dataRaw.defaultRealmLanguage);

/** The store holds the profile and is made later: it says then how to read the locale. */
let readPreferredLocale: () => string | undefined = () => undefined;

export function setPreferredLocaleSource(read: () => string | undefined): void {
  readPreferredLocale = read;
}

const getPreferredLocale = () => readPreferredLocale();

/** The profile's locale, else the tenant's, else the platform's. */
export const getLocale = () => getPreferredLocale() || getRealmDefaultLocale() || Platform.locale();

/** The date library's id for an app locale; an unknown language reads as US English. */
function getLibLocale(locale: string, library: DateLibrary): string {
  const { locales, usEnglish } = DATE_LIBRARIES[library];
  const key = locale.replace('_', '-').toLowerCase();
  const known = [key, key.split('-')[0] ?? ''].find((id) => SUPPORTED_LOCALES.includes(id));
  return (known && locales[known]) || usEnglish;
}

export const getPrimaryDateLocale = (locale = getLocale()) => getLibLocale(locale, 'primary');

export const getSecondaryDateLocale = (locale = getLocale()) => getLibLocale(locale, 'secondary');

export const getIsoLang = (text: string) => text.replaceAll('-', '_');

/** "en-gb" and "en-GB" give "en_GB"; a locale id comes back unchanged. */
export function languageToLocaleString(language: string): string {
  const [code, region] = language.split('-');
  return region ? `${code}_${region.toUpperCase()}` : language;
}

/** "en_GB" gives "en-GB"; the empty text gives nothing. */
export const localeToLanguageString = (locale?: string): string | undefined =>
  locale ? locale.replace('_', '-') : undefined;

/** Whether the locale is written from right to left. */
export const checkLangDirection = (locale: string) =>
  i18nLanguages.languageNames[locale]?.direction === LanguageDirection.RTL;
