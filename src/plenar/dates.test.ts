/*
 * Checks durations with and without units, in seconds and milliseconds.
 */
import { expect, test } from 'vitest';
import { formatDuration } from './dates';

const units = { hours: 'h', minutes: 'm', seconds: 's' };

// 90,000 seconds are 25 hours; the whole day is dropped and one hour stays. Without seconds, a
// zero duration still shows its minutes.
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
])('%s', (result, expected) => expect(result).toBe(expected));
