/*
 * Checks the keyboard's logic without drawing anything: which layouts are offered, which keys they
 * hold, what keys say and type, and how physical keys are read. The layout checks load the real
 * layouts by name; the others pass small inputs straight to the functions.
 */
import { expect, it } from 'vitest';
import { typeKey } from './accents';
import { SKL_SUPPORTED_LANGUAGES, SPECIAL_KEYS } from './constants';
import { getInputPreviewText } from './inputPreview';
import {
  deleteLastChar,
  getCandidateKeyIfAvailable,
  getKeyText,
  isNumberKey,
  replaceLastWord,
} from './keys';
import { chooseLayouts, getLanguageKeyboardLayout, getLanguageName } from './layouts';
import { toKeyboardKey } from './physicalKeys';
import { getCandidateWindow, getNextSlot } from './useKeyboardLayout';

// The app's language comes first, then the device's, then English. Languages without a layout drop
// out, and one that comes up twice, as with pt_BR and pt, is listed once.
it.each([
  ['de_DE', 'fr', ['german', 'french', 'english']],
  ['de_DE', 'en-GB', ['german', 'english']],
  ['pt_BR', 'pt', ['brazilian', 'english']],
  ['fr_FR', 'nl', ['french', 'english']],
  ['en_GB', 'de', ['english', 'german']],
  ['en_GB', 'nl', ['english']],
  ['nl_NL', 'ja', ['japanese', 'english']],
  ['nl_NL', undefined, ['english']],
])('offers an app in %s on a device in %s its layouts', (app, device, expected) => {
  expect(chooseLayouts(getLanguageName(app), getLanguageName(device))).toEqual(expected);
});

it('has a layout for every language, with a key to start from in each case', async () => {
  for (const name of Object.values(SKL_SUPPORTED_LANGUAGES)) {
    const layout = await getLanguageKeyboardLayout(name);
    for (const rows of [layout?.layout.default, layout?.layout.shift]) {
      // The second key of the second row, such as た after {tab} in the Japanese layout. The name
      // is the failure message, telling which layout lacks it.
      expect(rows?.[1]?.split(' ')[1], name).toBeTruthy();
    }
  }
  expect(await getLanguageKeyboardLayout('klingon')).toBeUndefined();
});

it.each([
  ['japanese', 'あうえおやゆよわをぬふほへろーぁぃぅぇぉゃゅょっ゛゜0123456789@.-'],
  ['assamese', 'ঈঘ'],
  ['burmese', 'ှ'],
  ['kannada', 'ಯ'],
  ['polish', '´˙'],
  ['sindhi', 'آڃڄڍڏڱڳڻهئ'],
  ['urduStandard', 'ی'],
])('has a key in %s for each of %s', async (name, letters) => {
  const { layout } = (await getLanguageKeyboardLayout(name)) ?? {};
  // Both cases in one list of keys. If the layout didn't load, the list holds no letters, so each
  // one is reported as lacking.
  const keys = [layout?.default, layout?.shift].flat().flatMap((row) => row?.split(' '));
  expect([...letters].filter((letter) => !keys.includes(letter))).toEqual([]);
});

it('steps through the layouts that there are', () => {
  const three = { default: {}, alternative: {}, fallback_english_layout: {} };
  expect(getNextSlot(three, 'alternative')).toBe('fallback_english_layout');
  // With no third layout the step goes round to the first.
  expect(getNextSlot({ default: {}, alternative: {} }, 'alternative')).toBe('default');
});

it('names keys by what they do', () => {
  expect(getKeyText(SPECIAL_KEYS.TAB, 'portuguese')).toBe('POR');
  expect(getKeyText(SPECIAL_KEYS.NEXT_CANDIDATES)).toBe('>');
  // Number('') and Number(' ') are 0, so blank keys need the trim to be turned away; ' 5 ' still
  // counts as 5.
  expect([' 5 ', '', ' ', '.com', 'e'].map(isNumberKey)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

it('puts candidates on the number keys', () => {
  const keys = (candidates: string[]) =>
    ['1', '2', '3', '7', '0'].map((key) => getCandidateKeyIfAvailable(key, candidates));
  // Key 2 takes the first candidate and 3 the second; 7 would need a sixth, so it stays itself. 1
  // and 0 turn the pages.
  expect(keys(['你', '尼'])).toEqual(['{<}', '你', '尼', '7', '{>}']);
  expect(keys([])).toEqual(Array(5).fill(undefined));
});

it('leads to the last of a long list of candidates, and no further', () => {
  const words = [...'abcdefghij'];
  const isThereMore = (offset: number) => getCandidateWindow(words, offset).nextPageAvailable;
  // Keys 2 to 9 hold eight candidates, so of ten words the last comes into reach at offset 3,
  // while exactly eight fit at offset 1.
  expect([1, 2, 3].map(isThereMore)).toEqual([true, true, false]);
  expect(getCandidateWindow(words, 3).candidates.slice(0, 8).at(-1)).toBe('j');
  expect(getCandidateWindow(words.slice(0, 8), 1).nextPageAvailable).toBe(false);
});

// A trailing blank leaves no word to replace. In the last case the loose Korean letters go and the
// finished syllable before them stays.
it.each([
  ['ni hao', 'ni 好'],
  ['你hao', '你好'],
  ['ni ', 'ni '],
  ['', ''],
  ['한\u1100\u116E\u1100', '한好'],
])('replaces the last word of "%s"', (text, expected) => {
  expect(replaceLastWord(text, '好')).toBe(expected);
});

// An accent that can't join stays as typed: in German ^ and s remain two signs, while ´ and c
// become ć. The blank after the first ^ is used up in setting it free.
it.each([
  ['brazilian', 's~ao', 'são'],
  ['french', 'f^ete', 'fête'],
  ['german', '^ a^^1´', '^a^^1´'],
  ['german', 'a^s`t´c', 'a^s`tć'],
  ['greek', '΅ι', 'ΐ'],
  ['polish', '˙Z´S', 'ŻŚ'],
  ['japanese', 'か゛くせい゛は゜', 'がくせい゛ぱ'],
  ['english', '~a^e', '~a^e'],
  ['italian', '^a', '^a'],
])('joins the accents of the %s keyboard: %s', (language, keys, expected) => {
  const start = { text: '', isAccentOpen: false };
  // The whole state is carried from key to key, as an open accent must be known when the next
  // letter comes.
  const typed = [...keys].reduce((before, key) => typeKey(before, key, language), start);
  expect(typed.text).toBe(expected);
});

it('deletes and masks whole characters', () => {
  // The emoji is two UTF-16 units but one code point, so it goes as one and is masked by one dot.
  expect(deleteLastChar('a😀')).toBe('a');
  expect(deleteLastChar('')).toBe('');
  expect(getInputPreviewText('a😀', 'PIN', true)).toBe('●●');
  expect(getInputPreviewText('', 'PIN', true)).toBe('PIN');
});

it('reads physical keys as each television names them', () => {
  const none = { isWeb: true, isVizio: false, isWebOs: false };
  const keys = (flags: Partial<typeof none>) =>
    ['a', 'Backspace', 'Enter', 'F5', '!', 'Clear', 'ƕ'].map((name) =>
      toKeyboardKey(name, { ...none, ...flags }),
    );
  // Enter is left to the remote, and F5 and Clear have no key here.
  expect(keys({})).toEqual(['a', '{bksp}', undefined, undefined, '!', undefined, 'ƕ']);
  expect(keys({ isVizio: true })[5]).toBe('"');
  // On webOS ƕ is character 405, one of the remote's key codes, so it types nothing.
  expect(keys({ isWebOs: true }).slice(4)).toEqual([undefined, undefined, undefined]);
});
