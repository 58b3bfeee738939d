import { getLanguageName } from '../../i18n/languages';
import type { PlayerConfig } from './config';
import type { LocalizationService } from './types';

/** The name of the language in the display language. */
export function defaultGenerateLabel(code: string, displayLanguage: string): string | undefined {
  if (!Intl.DisplayNames) return getLanguageName(code, displayLanguage);
  return new Intl.DisplayNames([displayLanguage], { type: 'language' }).of(code);
}

export function defaultGetCanonicalLocale(code: string): string | undefined {
  try {
    return Intl.getCanonicalLocales(code)[0];
  } catch {
    return undefined;
  }
}

const withoutCountry = (code: string) => code.split('-')[0] ?? code;

/** "SDH" and "CC1" are labels; "en", "en-US" and what repeats the track's own code are none. */
const isLanguageCode = (label: string, code: string) =>
  label.toLowerCase() === code.toLowerCase() || /^[a-z]{2,3}([-_][A-Za-z0-9]{2,8})*$/.test(label);

/** Names the languages of tracks. Whatever a stream says about its languages, it gives a text. */
export function createLocalizationService(
  settings: () => PlayerConfig['localization'],
): LocalizationService {
  const canonical = (code: string) =>
    (code && settings().getCanonicalLocale(code.replaceAll('_', '-'))) || code;

  return {
    formatLanguageCode(type, code) {
      const { mapLanguageCodes, ignoreCountryCodes } = settings();
      const mapped = mapLanguageCodes[type] ? canonical(code) : code;
      return ignoreCountryCodes[type] ? withoutCountry(mapped) : mapped;
    },

    formatLanguageLabel(type, code, label = '') {
      const config = settings();
      const saysNoMore =
        !label || (config.overrideLabelsWithLanguageCode[type] && isLanguageCode(label, code));
      const isKept = !saysNoMore && !config.overrideLabels[type];
      if (isKept || !config.mapLanguageLabels[type] || !(code || label)) return label || code;

      const language = canonical(code || label);
      const named = config.ignoreCountryCodesForLabels[type] ? withoutCountry(language) : language;
      try {
        // The browser refuses what is no language.
        return config.generateLabel[type](named, config.displayLanguage[type]) || label || code;
      } catch {
        return label || code;
      }
    },
  };
}
