import type { PlayerConfig } from './config';
import type { LocalizationService } from './types';

/** The name of the language in the display language. */
export function defaultGenerateLabel(code: string, displayLanguage: string): string | undefined {
  if (!Intl.DisplayNames) return undefined;
  return new Intl.DisplayNames([displayLanguage], { type: 'language' }).of(code);
}

export function defaultGetCanonicalLocale(code: string): string | undefined {
  try {
    return Intl.getCanonicalLocales(code)[0];
  } catch {
    return undefined;
  }
}

/** Names the languages of tracks. Whatever a stream says about its languages, it gives a text. */
export function createLocalizationService(
  settings: () => PlayerConfig['localization'],
): LocalizationService {
  const canonical = (code: string) => settings().getCanonicalLocale(code.replaceAll('_', '-'));

  const formatLanguageCode: LocalizationService['formatLanguageCode'] = (type, code) => {
    const { mapLanguageCodes, ignoreCountryCodes } = settings();
    const mapped = (mapLanguageCodes[type] && code && canonical(code)) || code;
    return ignoreCountryCodes[type] ? (mapped.split('-')[0] ?? mapped) : mapped;
  };

  const formatLanguageLabel: LocalizationService['formatLanguageLabel'] = (type, code, label) => {
    const { displayLanguage, generateLabel } = settings();
    if (label && !isLanguageCode(label, code)) return label;
    const named = formatLanguageCode(type, code || label || '');
    try {
      return (named && generateLabel[type](named, displayLanguage[type])) || label || code;
    } catch {
      return label || code;
    }
  };

  return { formatLanguageCode, formatLanguageLabel };
}

/** "SDH" and "CC1" are labels; "en", "en-US" and what repeats the track's own code are none. */
const isLanguageCode = (label: string, code: string) =>
  label.toLowerCase() === code.toLowerCase() || /^[a-z]{2,3}([-_][A-Za-z0-9]{2,8})*$/.test(label);
