import { FALLBACK_KEYBOARD_LANGUAGE, i18nLanguages } from '../../i18n/languages';

/** The language's English name as the on-screen keyboard writes it: "pt_BR" gives "portuguese". */
export const getLangNameByLocale = (locale: string): string =>
  i18nLanguages.languageNames[locale]?.en_GB.split(' ')[0]?.toLowerCase() ??
  FALLBACK_KEYBOARD_LANGUAGE;
