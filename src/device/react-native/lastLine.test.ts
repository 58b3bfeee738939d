/*
 * Checks the padding and margin given below a cut text's last line, with the reading direction set
 * on the `I18nManager` object itself.
 */
import { I18nManager } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { getLastLineRoom } from './lastLine';

const { isRTL } = I18nManager;
// Each case overwrites the direction, so it is put back.
afterEach(() => void Object.assign(I18nManager, { isRTL }));

const title = { fontSize: 20, paddingBottom: 14 };

// For two lines of Arabic, 24 / 2 - 0.4 * 20 leaves 4 of padding, and 14 - 4 goes to the margin.
test.each([
  ['a line of Latin', false, title, 1, undefined],
  ['a text without an end', true, title, undefined, undefined],
  [
    'two lines, below which the third showed',
    false,
    title,
    2,
    { paddingBottom: 0, marginBottom: 14 },
  ],
  [
    'a line of Arabic',
    true,
    { fontSize: 20, margin: 5 },
    1,
    { paddingBottom: 6, marginBottom: -1 },
  ],
  ['two lines of Arabic', true, title, 2, { paddingBottom: 4, marginBottom: 10 }],
  [
    'two tight lines of Arabic',
    true,
    { fontSize: 20, lineHeight: 22 },
    2,
    { paddingBottom: 3, marginBottom: -3 },
  ],
])('%s', (_, isArabic, style, numberOfLines, room) => {
  Object.assign(I18nManager, { isRTL: isArabic });
  expect(getLastLineRoom(style, numberOfLines)).toEqual(room);
});
