import { expect, it } from 'vitest';
import { formatPosition, limitRange } from './range';
import { stepSize } from './Scrubber';
import { findLanguage, findPreferred } from './tracks';

it.each([
  [['en', 'fr'], 'en_US', 0],
  [['pt-BR', 'pt-PT'], 'pt_PT', 1],
  [['pt-BR', 'pt-PT'], 'pt', 0],
  [['en', 'fr'], 'de', -1],
  [['en', 'fr'], '', -1],
])('of the languages %j, %j is number %d', (languages, wanted, index) => {
  expect(findLanguage(languages, wanted)).toBe(index);
});

it('takes the first wish that can be met', () => {
  expect(findPreferred(['en', 'fr'], ['de_DE', 'fr_FR', 'en-US'])).toBe(1);
  expect(findPreferred(['en'], undefined)).toBe(-1);
});

it('keeps a programme to its stretch of the stream, as far as that can still be had', () => {
  const epoch = 1_000_000;
  const whole = { start: 100, end: 400 };
  expect(limitRange(whole, { start: epoch + 200_000 }, epoch)).toEqual({ start: 200, end: 400 });
  expect(limitRange(whole, { start: epoch, end: epoch + 300_000 }, epoch)).toEqual({
    start: 100,
    end: 300,
  });
  expect(limitRange(whole, { start: epoch, end: epoch + 90_000 }, epoch)).toBeUndefined();
  expect(limitRange(whole, { start: epoch + 200_000 })).toEqual(whole);
});

it.each([
  [0, '0:00'],
  [65.9, '1:05'],
  [3723, '1:02:03'],
  [-0.4, '0:00'],
  [-30, '-0:30'],
])('writes the position %d as %s', (seconds, text) => {
  expect(formatPosition(seconds)).toBe(text);
});

it('covers more of a long film the longer a key is held', () => {
  const film = 7200;
  expect([0, 10, 20].map((steps) => stepSize(steps, film))).toEqual([10, 72, 144]);
  expect(stepSize(20, 120)).toBe(10);
});
