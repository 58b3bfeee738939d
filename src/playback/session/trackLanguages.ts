import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { AccountActions } from '../../data/user/account/actions';
import type { AccountPreferences } from '../../data/user/account/types';
import { i18nLanguages } from '../../i18n/languages';
import { languageToLocaleString, localeToLanguageString } from '../../i18n/locale';
import { toLanguageString } from '../../i18n/translationService';
import { getStore } from '../../store';
import { keepChosenTracks } from './chosenTracks';

const getUserLanguages = (): string[] => $realm.data.languages.map(toLanguageString);

const orAll = (languages: string[] = []) => (languages.length ? languages : getUserLanguages());

const getUserAudioLanguages = () => orAll($realm.data.audioLanguages);
const getUserSubtitleLanguages = () => orAll($realm.data.subtitleLanguages);

export function getSeparator(code: string): string {
  if (code.includes('-')) return '-';
  return code.includes('_') ? '_' : ' ';
}

const toParts = (code: string) => code.toLowerCase().split(getSeparator(code));

/** The candidate in the same language, of the same region if there is one. */
export function getMatchedLanguage(candidates: string[], picked: string): string | undefined {
  const wanted = toParts(picked);
  const related = candidates.filter((code) => toParts(code)[0] === wanted[0]);
  return related.find((code) => toParts(code).at(-1) === wanted.at(-1)) ?? related[0];
}

function storePreference(
  name: 'audioLanguage' | 'subTitleLanguage',
  candidates: string[],
  language?: string,
): void {
  const match = language ? getMatchedLanguage(candidates, language) : 'false';
  if (!match) return;
  const preference: Partial<AccountPreferences> = { [name]: languageToLocaleString(match) };
  getStore()?.dispatch(AccountActions.updateUserPreferencesRequest(preference));
}

/** The track that the viewer has chosen is the one to begin with next time. */
export function updateUserAudioLanguage(language?: string, audioName?: string): void {
  keepChosenTracks({ audio: language, audioName });
  storePreference('audioLanguage', getUserAudioLanguages(), language);
}

/** None stands for subtitles switched off. */
export function updateUserSubtitleLanguage(language = ''): void {
  keepChosenTracks({ subtitles: language });
  storePreference('subTitleLanguage', getUserSubtitleLanguages(), language);
}

/** The tenant's own, as tracks name it: "en-US". */
export const getDefaultLanguage = () =>
  localeToLanguageString(toLanguageString(Platform.defaultRealmLocale)) ?? '';

const getBase = (code?: string) => code?.split('-')[0];

/** The wanted code when a track has it, else the language alone when one speaks it. */
export function findSubtitleLanguage(
  tracks: { language: string }[],
  wanted: string,
): string | undefined {
  if (tracks.some(({ language }) => language === wanted)) return wanted;
  const base = getBase(wanted);
  return tracks.some(({ language }) => getBase(language) === base) ? base : undefined;
}

export const findSubtitleByLangOnly = <Track extends { lang?: string }>(
  tracks: Track[],
  wanted?: string,
): Track | undefined => tracks.find(({ lang }) => getBase(lang) === getBase(wanted));

/** A language in its own words; a code that nobody knows stands as it is. */
export function getLanguageNamePlayerFormat(code: string): string {
  const key = code.replaceAll('-', '_');
  return (i18nLanguages.languageNames[key] as Record<string, string> | undefined)?.[key] ?? key;
}
