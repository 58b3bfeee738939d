import { expect, it } from 'vitest';
import { readPreviews } from './previews';
import { isSameStretch, keepReach, limitRange } from './range';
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

it('leaves a programme to who still watches it when the next one begins', () => {
  const [first, next] = [1000, 2000].map((start) => ({ start, seekToStart: true }));
  expect(isSameStretch(first, next)).toBe(true);
  expect(keepReach(next, first)).toEqual(first);
  expect(isSameStretch(first, { start: 1000, end: 2000, seekToStart: true })).toBe(false);
  expect(isSameStretch(first, { start: 1000 })).toBe(false);
});

it('covers more of a long film the longer a key is held', () => {
  const film = 7200;
  expect([0, 10, 20].map((steps) => stepSize(steps, film))).toEqual([10, 72, 144]);
  expect(stepSize(20, 120)).toBe(10);
});

it('finds the pictures of a preview file, and no pictures in any other file', async () => {
  const file = new DataView(new ArrayBuffer(93));
  const bytes = new Uint8Array(file.buffer);
  bytes.set([0x89, 0x42, 0x49, 0x46, 0x0d, 0x0a, 0x1a, 0x0a]);
  const numbers = { 12: 2, 16: 500, 64: 0, 68: 88, 72: 3, 76: 90, 80: 0xffffffff, 84: 93 };
  for (const [at, value] of Object.entries(numbers)) file.setUint32(Number(at), value, true);
  bytes.set([1, 2, 3, 4, 5], 88);

  const previews = readPreviews(file.buffer);
  expect(previews.map(({ start }) => start)).toEqual([0, 1.5]);
  const pictures = await Promise.all(previews.map(({ picture }) => picture.arrayBuffer()));
  expect(pictures.map((picture) => [...new Uint8Array(picture)])).toEqual([
    [1, 2],
    [3, 4, 5],
  ]);
  expect(() => readPreviews(new ArrayBuffer(93))).toThrow();
});
