/*
 * Runs one table of seconds, hour wish and expected text through formatTime.
 */
import { expect, it } from 'vitest';
import { formatTime } from './formatTime';

// An undefined wish takes the default, so hours show from 3600 seconds on, before zero as after
// it.
it.each([
  [0, undefined, '0:00'],
  [65.9, undefined, '1:05'],
  [65, true, '0:01:05'],
  [3723, undefined, '1:02:03'],
  [-30, undefined, '-0:30'],
  [-3600, undefined, '-1:00:00'],
  [-0.4, undefined, '0:00'],
  [119.999999, undefined, '2:00'],
  [Number.NaN, undefined, '0:00'],
  [Number.POSITIVE_INFINITY, undefined, '0:00'],
])('%s seconds with hours %s are "%s"', (seconds, showHours, text) => {
  expect(formatTime(seconds, showHours)).toBe(text);
});
