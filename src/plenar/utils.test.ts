/*
 * Checks the helpers for texts, line heights and colours, with one table of cases and one test
 * that switches the platform. The results in the table are worked out while the file loads, so a
 * helper that throws there fails the whole file and not a single case.
 */
import { Platform } from 'react-native';
import { expect, onTestFinished, test } from 'vitest';
import { getTextColor as getButtonTextColor } from './components/Button/utils';
import {
  getLanguageCode,
  getLineHeight,
  getNumberValue,
  getText,
  getTextColor,
  getTextEllipsis,
  isLineHeightApplicable,
  isNativeTVArabicLineHeight,
  reduceTokens,
} from './utils';

const labels = { play: { value: 'Play now' } };

// The line height is 1.5 * 14 * 1.3 = 27.3, rounded to 27. The clamp rounds 14 * 1.3 = 18.2 to 18
// first and then takes two lines of it, 36.
test.each([
  ['the label goes before the text', getText('Play', labels, 'play'), 'Play now'],
  ['a label without a text hides the literal one', getText('Play', labels, 'stop'), undefined],
  ['without a label the text counts', getText('Play', labels), 'Play'],
  ['neither', getText('', labels, ''), ''],
  ['grey inside tags', getTextColor(undefined, true), '#9D9E9F'],
  ['an empty colour stays', getTextColor('', true), ''],
  ['no colour outside tags', getTextColor(undefined, false), undefined],
  ['line height', getLineHeight(1.5, 14), 27],
  ['clamp', getTextEllipsis(1, 14, 2), expect.objectContaining({ maxHeight: 36, color: '#fff' })],
  ['language code', getLanguageCode('pt-BR'), 'PT'],
  ['language code with another separator', getLanguageCode('en_GB'), 'EN_GB'],
  ['0 is a number', getNumberValue(0, 1), 0],
  ['an empty text is none', getNumberValue('', 1), 1],
  [
    'the later token wins',
    reduceTokens([
      { key: 'count', value: 1 },
      { key: 'count', value: 2 },
    ]),
    { count: 2 },
  ],
  ['focused button', getButtonTextColor('primary', true, false), '#000000'],
  ['disabled goes before focus', getButtonTextColor('primary', true, true), '#575656'],
  ['focused icon button', getButtonTextColor('icon-primary', true, false), '#ffffff'],
])('%s', (_case, result, expected) => expect(result).toEqual(expected));

// Relies on starting as a native television: OS must not be 'web' and isTV must be set.
test('a television sets the height of Arabic lines itself, a browser does not', () => {
  const { OS } = Platform;
  // Registered before OS changes, so it is put back even when an expectation fails.
  onTestFinished(() => void Object.assign(Platform, { OS }));
  expect([isLineHeightApplicable('en'), isLineHeightApplicable('ar')]).toEqual([true, false]);
  expect([isNativeTVArabicLineHeight('en'), isNativeTVArabicLineHeight('ar')]).toEqual([
    false,
    true,
  ]);
  // Platform is shared, and isLineHeightApplicable reads OS at each call, so the change counts at
  // once.
  Object.assign(Platform, { OS: 'web' });
  expect(isLineHeightApplicable('ar')).toBe(true);
});
