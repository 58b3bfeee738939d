import { IconName } from '../icons/IconName';

/** Keys that do something other than type their own text. */
export const SPECIAL_KEYS = {
  BACKSPACE: '{bksp}',
  ENTER: '{enter}',
  LOCK: '{lock}',
  SPACE: '{space}',
  SHIFT: '{shift}',
  TAB: '{tab}',
  PREV_CANDIDATES: '{<}',
  NEXT_CANDIDATES: '{>}',
} as const;

export type SpecialKey = (typeof SPECIAL_KEYS)[keyof typeof SPECIAL_KEYS];

export const SPECIAL_KEYS_CHAR_MAP: Record<SpecialKey, string> = {
  '{bksp}': '⌫',
  '{enter}': '⏎',
  '{lock}': '⇪',
  '{space}': '␣',
  '{shift}': '⇧',
  '{tab}': '⇥',
  '{<}': '<',
  '{>}': '>',
};

export const SPECIAL_KEYS_ICON_MAP: Partial<Record<string, IconName>> = {
  '{bksp}': IconName.BACKSPACE,
  '{enter}': IconName.RETURN,
  '{lock}': IconName.CAPSLOCK,
  '{space}': IconName.SPACEBAR,
  '{shift}': IconName.SHIFT,
};

export const SPECIAL_KEYS_ACCESSIBILITY_LABELS: Record<SpecialKey, string> = {
  '{bksp}': 'DELETE',
  '{enter}': 'ENTER',
  '{lock}': 'CAPS LOCK',
  '{space}': 'SPACE',
  '{shift}': 'SHIFT',
  '{tab}': 'TAB',
  '{<}': 'PREVIOUS',
  '{>}': 'NEXT',
};

export const DOUBLE_SIZED_KEYS = {
  BACKSPACE: SPECIAL_KEYS.BACKSPACE,
  ENTER: SPECIAL_KEYS.ENTER,
  LOCK: SPECIAL_KEYS.LOCK,
  SPACE: SPECIAL_KEYS.SPACE,
  SHIFT: SPECIAL_KEYS.SHIFT,
  TAB: SPECIAL_KEYS.TAB,
} as const;

/** The word, or the Korean letters, being typed: candidates are looked up by it and take its place. */
export const STRING_SINCE_LAST_WHITESPACE = /(?:\b\w+|[\u1100-\u11FF]+)$/;

/** Names of physical keys as keys of this keyboard; an empty one is left to the remote. */
export const MANUAL_KEY_MAPPING: Readonly<Record<string, string>> = {
  Backspace: SPECIAL_KEYS.BACKSPACE,
  CapsLock: SPECIAL_KEYS.LOCK,
  Shift: SPECIAL_KEYS.SHIFT,
  Tab: SPECIAL_KEYS.TAB,
  Enter: '',
  Meta: '',
  ArrowUp: '',
  ArrowRight: '',
  ArrowDown: '',
  ArrowLeft: '',
  Escape: '',
  GoBack: '',
};

export const VIZIO_KEYBOARD_MAPPING: Readonly<Record<string, string>> = {
  Clear: '"',
  Unidentified: '!',
  Delete: '>',
};

/** The remote's colour and media keys, which arrive as characters of their key codes. */
const WEBOS_REMOTE_CODES = [133, 403, 404, 405, 406, 412, 415, 417];

export const WEBOS_KEYBOARD_MAPPING: Readonly<Record<string, string>> = {
  Unidentified: '',
  RCUBack: '',
  '!': '',
  '"': '',
  ...Object.fromEntries(WEBOS_REMOTE_CODES.map((code) => [String.fromCharCode(code), ''])),
};

/** The layout of each language. */
export const SKL_SUPPORTED_LANGUAGES = {
  ARABIC: 'arabic',
  ARMENIAN: 'armenianEastern',
  ASSAMESE: 'assamese',
  BELARUSIAN: 'belarusian',
  BURMESE: 'burmese',
  CHINESE: 'chinese',
  CZECH: 'czech',
  ENGLISH: 'english',
  FARSI: 'farsi',
  FRENCH: 'french',
  GEORGIAN: 'georgian',
  GERMAN: 'german',
  GREEK: 'greek',
  HEBREW: 'hebrew',
  HINDI: 'hindi',
  HUNGARIAN: 'hungarian',
  ITALIAN: 'italian',
  JAPANESE: 'japanese',
  KANNADA: 'kannada',
  KOREAN: 'korean',
  KURDISH: 'kurdish',
  MACEDONIAN: 'macedonian',
  MALAYALAM: 'malayalam',
  NORWEGIAN: 'norwegian',
  ODIA: 'odia',
  POLISH: 'polish',
  PUNJABI: 'punjabi',
  PORTUGUESE: 'brazilian',
  RUSSIAN: 'russian',
  SINDHI: 'sindhi',
  SPANISH: 'spanish',
  SWEDISH: 'swedish',
  TELUGU: 'telugu',
  THAI: 'thai',
  TURKISH: 'turkish',
  UKRAINIAN: 'ukrainian',
  URDU: 'urduStandard',
} as const;

type LayoutOfLanguage = (typeof SKL_SUPPORTED_LANGUAGES)[keyof typeof SKL_SUPPORTED_LANGUAGES];

/** By two-letter language code. Farsi has a layout, but no code leads to it. */
export const supportedLanguagesMap: Partial<Record<string, LayoutOfLanguage>> = {
  ar: SKL_SUPPORTED_LANGUAGES.ARABIC,
  hy: SKL_SUPPORTED_LANGUAGES.ARMENIAN,
  as: SKL_SUPPORTED_LANGUAGES.ASSAMESE,
  be: SKL_SUPPORTED_LANGUAGES.BELARUSIAN,
  my: SKL_SUPPORTED_LANGUAGES.BURMESE,
  zh: SKL_SUPPORTED_LANGUAGES.CHINESE,
  cs: SKL_SUPPORTED_LANGUAGES.CZECH,
  en: SKL_SUPPORTED_LANGUAGES.ENGLISH,
  fr: SKL_SUPPORTED_LANGUAGES.FRENCH,
  ka: SKL_SUPPORTED_LANGUAGES.GEORGIAN,
  de: SKL_SUPPORTED_LANGUAGES.GERMAN,
  el: SKL_SUPPORTED_LANGUAGES.GREEK,
  he: SKL_SUPPORTED_LANGUAGES.HEBREW,
  hi: SKL_SUPPORTED_LANGUAGES.HINDI,
  hu: SKL_SUPPORTED_LANGUAGES.HUNGARIAN,
  it: SKL_SUPPORTED_LANGUAGES.ITALIAN,
  ja: SKL_SUPPORTED_LANGUAGES.JAPANESE,
  kn: SKL_SUPPORTED_LANGUAGES.KANNADA,
  ko: SKL_SUPPORTED_LANGUAGES.KOREAN,
  ku: SKL_SUPPORTED_LANGUAGES.KURDISH,
  mk: SKL_SUPPORTED_LANGUAGES.MACEDONIAN,
  ml: SKL_SUPPORTED_LANGUAGES.MALAYALAM,
  nb: SKL_SUPPORTED_LANGUAGES.NORWEGIAN,
  or: SKL_SUPPORTED_LANGUAGES.ODIA,
  pl: SKL_SUPPORTED_LANGUAGES.POLISH,
  pa: SKL_SUPPORTED_LANGUAGES.PUNJABI,
  pt: SKL_SUPPORTED_LANGUAGES.PORTUGUESE,
  ru: SKL_SUPPORTED_LANGUAGES.RUSSIAN,
  sd: SKL_SUPPORTED_LANGUAGES.SINDHI,
  es: SKL_SUPPORTED_LANGUAGES.SPANISH,
  sv: SKL_SUPPORTED_LANGUAGES.SWEDISH,
  te: SKL_SUPPORTED_LANGUAGES.TELUGU,
  th: SKL_SUPPORTED_LANGUAGES.THAI,
  tr: SKL_SUPPORTED_LANGUAGES.TURKISH,
  uk: SKL_SUPPORTED_LANGUAGES.UKRAINIAN,
  ur: SKL_SUPPORTED_LANGUAGES.URDU,
};

/** Layouts that viewers know by another name. */
export const languageLabelOverrides: Partial<Record<string, string>> = {
  [SKL_SUPPORTED_LANGUAGES.PORTUGUESE]: 'portuguese',
};

/** Lower and upper case of one layout. */
export const KEYBOARD_SET_TYPES = { DEFAULT: 'default', SHIFT: 'shift' } as const;

/** The layouts at hand, in the order in which the language key steps through them. */
export const KEYBOARD_LAYOUT_TYPES = {
  DEFAULT: 'default',
  ALTERNATIVE: 'alternative',
  FALLBACK_ENGLISH_LAYOUT: 'fallback_english_layout',
} as const;

export type KeyboardLayoutType = (typeof KEYBOARD_LAYOUT_TYPES)[keyof typeof KEYBOARD_LAYOUT_TYPES];
