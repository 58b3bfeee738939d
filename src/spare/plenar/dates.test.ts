/*
 * Checks which pattern each function picks for a locale.
 */
import { expect, test } from 'vitest';
import { getDateTime, getDateWithDay, getShortDateTime } from './dates';

// Letter case doesn't matter to the first two functions, but `getDateWithDay` needs the exact key:
// "ja" gets the general pattern.
test('languages write dates in orders of their own', () => {
  // Returns the pattern itself, so no date library is needed.
  const toDate = (value: string) => ({ format: (pattern: string) => `${value} ${pattern}` });
  expect([
    getDateTime('a', 'JA_JP', toDate),
    getDateTime('a', undefined, toDate),
    getShortDateTime('a', 'ja', toDate),
    getDateWithDay('a', 'ja', toDate),
    getDateWithDay('a', 'ja_JP', toDate),
  ]).toEqual([
    'a LT - MMM Do',
    'a LT dddd, MMMM Do',
    'a LL LT',
    'a dddd Do MMMM YYYY',
    'a LL (dddd)',
  ]);
});
