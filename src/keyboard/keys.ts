import {
  DOUBLE_SIZED_KEYS,
  SPECIAL_KEYS,
  SPECIAL_KEYS_ACCESSIBILITY_LABELS,
  SPECIAL_KEYS_CHAR_MAP,
  type SpecialKey,
  STRING_SINCE_LAST_WHITESPACE,
} from './constants';

const specialKeys = new Set<string>(Object.values(SPECIAL_KEYS));
const doubleSizedKeys = new Set<string>(Object.values(DOUBLE_SIZED_KEYS));

export const isSpecialKey = (key: string): key is SpecialKey => specialKeys.has(key);
export const isDoubleSizedKey = (key: string) => doubleSizedKeys.has(key);
export const isShiftKey = (key: string) => key === SPECIAL_KEYS.SHIFT;
export const isLockKey = (key: string) => key === SPECIAL_KEYS.LOCK;
export const isTabKey = (key: string) => key === SPECIAL_KEYS.TAB;
export const isEnterKey = (key: string) => key === SPECIAL_KEYS.ENTER;
export const isPrevCandidatesKey = (key: string) => key === SPECIAL_KEYS.PREV_CANDIDATES;
export const isNextCandidatesKey = (key: string) => key === SPECIAL_KEYS.NEXT_CANDIDATES;
export const isNumberKey = (key: string) => key.trim() !== '' && !Number.isNaN(Number(key));

/** Such as ".com", or a candidate of several characters. */
export const isMultiCharacterKey = (key: string) => !isSpecialKey(key) && key.length > 1;

/** What the key's face says; the language key names the language, in short unless `full`. */
export function getKeyText(key: string, language?: string, full = false): string | undefined {
  if (!isSpecialKey(key)) return key;
  if (!isTabKey(key)) return SPECIAL_KEYS_CHAR_MAP[key];
  return full ? language : language?.slice(0, 3).toUpperCase();
}

export const getKeyAccessibilityLabel = (key: string): string =>
  isSpecialKey(key) ? SPECIAL_KEYS_ACCESSIBILITY_LABELS[key] : key;

/** What a number key stands for while candidates are shown; itself when none is left for it. */
export function getCandidateKeyIfAvailable(
  key: string,
  candidates?: readonly string[],
): string | undefined {
  if (!candidates?.length) return undefined;
  const number = Number(key);
  if (number === 1) return SPECIAL_KEYS.PREV_CANDIDATES;
  if (number === 0) return SPECIAL_KEYS.NEXT_CANDIDATES;
  return candidates[number - 2] ?? key;
}

export const addChar = (text: string, key: string) => text + key;

/** By code point: half of a character would spoil the text. */
export const deleteLastChar = (text = '') => [...text].slice(0, -1).join('');

export const getLastWord = (text: string) => text.match(STRING_SINCE_LAST_WHITESPACE)?.[0];

export const replaceLastWord = (text: string, word: string) =>
  text.replace(STRING_SINCE_LAST_WHITESPACE, () => word);
