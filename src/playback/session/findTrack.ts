/*
 * Picks a track from a list by its language, either the one the app or device is set to or one the
 * viewer prefers. The first match in list order wins, and undefined means there is none.
 */
import { Platform } from '../../core/platform/Platform';
import { getLocales } from '../../device/locales';
import { langToLocale } from './threeLetterCodes';
import { getSeparator } from './trackLanguages';

/** The three-letter code of a language: "de" is "deu". */
const convertLocaleISO639v1ToISO639v2 = (code?: string): string | undefined =>
  Object.keys(langToLocale).find((key) => langToLocale[key] === code);

type Track = { lang?: string };

/**
 * A code missing from the table puts undefined into codes; the check on lang keeps tracks without
 * a language from matching it.
 */
const findByLanguage = <Found extends Track>(tracks: Found[], code?: string) => {
  const codes = code ? [code, convertLocaleISO639v1ToISO639v2(code)] : [];
  return tracks.find(({ lang }) => lang && codes.includes(lang));
};

/** A track in the app's language, else in the device's own. */
export const getTrackFromActiveLocale = <Found extends Track>(tracks: Found[] = []) =>
  findByLanguage(tracks, Platform.locale().split('_')[0]) ??
  findByLanguage(tracks, getLocales()[0]?.languageCode);

/**
 * Compares the language part alone and exactly: "fr" does not find "fra" here.
 */
export function getAudioTrackMatchingLanguage<Found extends Track>(
  preferred?: string | null,
  tracks: Found[] = [],
): Found | undefined {
  if (!preferred) return undefined;
  const [language] = preferred.split(getSeparator(preferred));
  return tracks.find(({ lang }) => lang === language);
}
