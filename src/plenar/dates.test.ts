import { expect, test } from 'vitest';
import {
  formatDuration,
  getDateTime,
  getDateWithDay,
  getDays,
  getHours,
  getSeconds,
  getShortDateTime,
} from './dates';

const units = { hours: 'h', minutes: 'm', seconds: 's' };

test.each([
  [formatDuration(3725), '01:02:05'],
  [formatDuration(65), '01:05'],
  [formatDuration(0), '00:00'],
  [formatDuration(3_725_000, true), '01:02:05'],
  [formatDuration(90_000), '01:00:00'],
  [formatDuration(90_000, false, true, units), '1h 0m 0s'],
  [formatDuration(125, false, true, units), '2m 5s'],
  [formatDuration(3725, false, false, units), '1h 2m'],
  [formatDuration(0, false, false, units), '0m'],
  [getDays(90_000), 1],
  [getHours(90_000), 1],
  [getSeconds(3_725_000, true), 5],
])('%s', (result, expected) => expect(result).toBe(expected));

test('languages write dates in orders of their own', () => {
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
