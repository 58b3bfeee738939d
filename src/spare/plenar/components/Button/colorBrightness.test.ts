/*
 * Checks how colour strings are read, judged and refused.
 */
import { expect, test } from 'vitest';
import { getRGBValues, isColorDark } from './colorBrightness';

// The first row's last pair, "ff", is ignored. The grey is a close case: 144 / 255 is about 0.56,
// just under 0.6.
test.each([
  ['#0a141eff', { r: 10, g: 20, b: 30 }, true],
  ['#909090', { r: 144, g: 144, b: 144 }, true],
  ['rgb(255, 255,255)', { r: 255, g: 255, b: 255 }, false],
])('the colour %s is %j; dark: %s', (color, values, isDark) => {
  expect(getRGBValues(color)).toEqual(values);
  expect(isColorDark(color)).toBe(isDark);
});

test('what is no such colour is refused', () => {
  expect(() => isColorDark('rgb(1, 2)')).toThrow('Invalid RGB format');
  expect(() => isColorDark('white')).toThrow('Passed in invalid color');
});
