/*
 * Holds the table of languages the app can name and derives lookups from it: by locale id for
 * names and writing direction, and by two- or three-letter code for a language's main locale. The
 * rows are the single source, and the lookups are built once when the module loads. A language's
 * name is found in two steps, from its code to the main locale id and from there to the entry with
 * its names.
 */
import { LanguageDirection } from './format';

export const FALLBACK_KEYBOARD_LANGUAGE = 'english';

/** Locale id, native name, English name, two- and three-letter code, the language's main entry. */
type LanguageRow = [string, string, string, string, string, boolean];

/**
 * Exactly one row of each two-letter code is marked as main. Without a marked row a language would
 * be missing from the code lookups; with two, the later row would win. A region belongs in
 * parentheses after a space, because getLanguageName cuts the name there.
 */
const LANGUAGES: LanguageRow[] = [
  ['af_ZA', 'Afrikaans', 'Afrikaans', 'af', 'afr', true],
  ['ar', 'العربية', 'Arabic', 'ar', 'ara', true],
  [
    'ar_AE',
    'العربية (الإمارات العربية المتحدة)',
    'Arabic (United Arab Emirates)',
    'ar',
    'ara',
    false,
  ],
  ['bg_BG', 'Български', 'Bulgarian', 'bg', 'bul', true],
  ['ca_AD', 'Català', 'Catalan', 'ca', 'cat', true],
  ['cs_CZ', 'Čeština', 'Czech', 'cs', 'cze', true],
  ['cy_GB', 'Cymraeg', 'Welsh', 'cy', 'wel', true],
  ['da_DK', 'Dansk', 'Danish', 'da', 'dan', true],
  ['de_AT', 'Deutsch (Österreich)', 'German (Austria)', 'de', 'ger', false],
  ['de_CH', 'Deutsch (Schweiz)', 'German (Switzerland)', 'de', 'ger', false],
  ['de_DE', 'Deutsch (Deutschland)', 'German (Germany)', 'de', 'ger', true],
  ['el_GR', 'Ελληνικά', 'Greek', 'el', 'gre', true],
  ['en_GB', 'English (UK)', 'English (UK)', 'en', 'eng', false],
  ['en_US', 'English (US)', 'English (US)', 'en', 'eng', true],
  ['en_NZ', 'English (NZ)', 'English (NZ)', 'en', 'eng', false],
  ['es_CL', 'Español (Chile)', 'Spanish (Chile)', 'es', 'spa', false],
  ['es_ES', 'Español (España)', 'Spanish (Spain)', 'es', 'spa', true],
  ['es_MX', 'Español (México)', 'Spanish (Mexico)', 'es', 'spa', false],
  ['et_EE', 'Eesti', 'Estonian', 'et', 'est', true],
  ['eu', 'Euskara', 'Basque', 'eu', 'baq', true],
  ['fa_IR', 'فارسی', 'Persian', 'fa', 'per', true],
  ['fi_FI', 'Suomi', 'Finnish', 'fi', 'fin', true],
  ['fr_CA', 'Français (Canada)', 'French (Canada)', 'fr', 'fre', false],
  ['fr_FR', 'Français', 'French (France)', 'fr', 'fre', true],
  ['he_IL', 'עברית', 'Hebrew', 'he', 'heb', true],
  ['hr_HR', 'Hrvatski', 'Croatian', 'hr', 'hrv', true],
  ['hu_HU', 'Magyar', 'Hungarian', 'hu', 'hun', true],
  ['id_ID', 'Bahasa Indonesia', 'Indonesian', 'id', 'ind', true],
  ['is_IS', 'Íslenska', 'Icelandic', 'is', 'ice', true],
  ['it_IT', 'Italiano', 'Italian', 'it', 'ita', true],
  ['ja_JP', '日本語', 'Japanese', 'ja', 'jpn', true],
  ['ka_GE', 'ქართული ენა', 'Georgian', 'ka', 'geo', true],
  ['km_KH', 'ភាសាខ្មែរ', 'Khmer', 'km', 'khm', true],
  ['ko_KR', '한국어', 'Korean', 'ko', 'kor', true],
  ['lt_LT', 'Lietuvių', 'Lithuanian', 'lt', 'lit', true],
  ['lv_LV', 'Latviešu', 'Latvian', 'lv', 'lav', true],
  ['mn_MN', 'Монгол', 'Mongolian', 'mn', 'mon', true],
  ['ms_MY', 'Bahasa Melayu', 'Malay', 'ms', 'may', true],
  ['nb_NO', 'Norsk bokmål', 'Norwegian (Bokmål)', 'nb', 'nob', true],
  ['nl_BE', 'Vlaams', 'Flemish', 'nl', 'dut', false],
  ['nl_NL', 'Nederlands', 'Dutch', 'nl', 'dut', true],
  ['nn_NO', 'Norsk nynorsk', 'Norwegian (Nynorsk)', 'nn', 'nno', true],
  ['pl_PL', 'Polski', 'Polish', 'pl', 'pol', true],
  ['pt_BR', 'Português (Brasil)', 'Portuguese (Brazil)', 'pt', 'por', false],
  ['pt_PT', 'Português (Portugal)', 'Portuguese (Portugal)', 'pt', 'por', true],
  ['ro_RO', 'Română', 'Romanian', 'ro', 'rum', true],
  ['ru_RU', 'Русский', 'Russian', 'ru', 'rus', true],
  ['sk_SK', 'Slovenčina', 'Slovak', 'sk', 'slo', true],
  ['sl_SI', 'Slovenščina', 'Slovenian', 'sl', 'slv', true],
  ['sr_RS', 'Српски / Srpski', 'Serbian', 'sr', 'srp', true],
  ['sv_SE', 'Svenska', 'Swedish', 'sv', 'swe', true],
  ['ta_IN', 'தமிழ்', 'Tamil', 'ta', 'tam', true],
  ['th_TH', 'ไทย', 'Thai', 'th', 'tha', true],
  ['tl_PH', 'ᜆᜄᜎᜓᜄ᜔', 'Tagalog', 'tl', 'tgl', true],
  ['tr_TR', 'Türkçe', 'Turkish', 'tr', 'tur', true],
  ['uk_UA', 'Українська', 'Ukrainian', 'uk', 'ukr', true],
  ['vi_VN', 'Tiếng Việt', 'Vietnamese', 'vi', 'vie', true],
  ['zh_CN', '中文 (中国大陆)', 'Chinese (PRC)', 'zh', 'chi', true],
  ['zh_TW', '中文 (台灣)', 'Chinese (Taiwan)', 'zh', 'chi', false],
];

/**
 * Matched by whole locale id, not by language, which is why "ar" and "ar_AE" both stand here. A
 * new right-to-left row needs its id added, or it is treated as left to right.
 */
const RIGHT_TO_LEFT = new Set(['ar', 'ar_AE', 'fa_IR', 'he_IL']);

type LanguageEntry = {
  iso2: string;
  iso3: string;
  direction: LanguageDirection;
  /**
   * The name in English, whatever the entry's own language.
   */
  en_GB: string;
  /** The language's name in its own script, under the entry's own locale id. */
  [localeId: string]: string;
};

/**
 * "fr_CA" becomes an entry with "French (Canada)" under en_GB, "Français (Canada)" under fr_CA,
 * the codes "fr" and "fre", and left to right. In the row "en_GB" both names share one key and the
 * native one, written later, stays; the two are equal there.
 */
const languageNames: Record<string, LanguageEntry> = Object.fromEntries(
  LANGUAGES.map(([id, nativeName, englishName, iso2, iso3]) => [
    id,
    {
      en_GB: englishName,
      [id]: nativeName,
      iso2,
      iso3,
      direction: RIGHT_TO_LEFT.has(id) ? LanguageDirection.RTL : LanguageDirection.LTR,
    },
  ]),
);

/**
 * Filtered before the codes become keys, since the last of several equal keys wins: with all rows,
 * "en" would lead to "en_NZ" and "zh" to "zh_TW".
 */
const primary = LANGUAGES.filter((row) => row[5]);

/** Two-letter code to the locale id of that language's primary entry. */
const iso2Map: Record<string, string> = Object.fromEntries(
  primary.map(([id, , , iso2]) => [iso2, id]),
);

/**
 * Keys are the codes as the rows spell them, so German is found under "ger" and not "deu". "fil"
 * is a second way to the Tagalog entry, beside "tgl".
 */
const iso3Map: Record<string, string> = {
  ...Object.fromEntries(primary.map(([id, , , , iso3]) => [iso3, id])),
  fil: 'tl_PH',
};

/** The language without its country: in English where that is spoken, else in its own words. */
export function getLanguageName(code: string, displayLanguage: string): string | undefined {
  // Only a hyphen separates the region: "en-GB" is found as "en", while "en_GB" finds nothing. An
  // unknown code becomes the empty id, which has no entry, so the result is undefined.
  const id = iso2Map[code.split('-')[0] ?? ''] ?? '';
  const name = languageNames[id]?.[displayLanguage.startsWith('en') ? 'en_GB' : id];
  // Cuts from the first space and parenthesis to the end: "Deutsch (Deutschland)" gives "Deutsch",
  // and a name without them stays whole.
  return name?.replace(/ \(.*/, '');
}

/**
 * primaryDialects and iso2Map are the same object under two names, so a change through one shows
 * in the other.
 */
export const i18nLanguages = { languageNames, primaryDialects: iso2Map, iso2Map, iso3Map };
