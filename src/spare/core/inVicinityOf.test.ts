/*
 * Checks the centre, the default distance and unequal ones: with 1 before and 2 after 5, 7 is near
 * but 3 is not.
 */
import { expect, test } from 'vitest';
import { inVicinityOf } from './inVicinityOf';

test.each([
  [5, [5], false],
  [4, [5], true],
  [7, [5], false],
  [7, [5, 1, 2], true],
  [3, [5, 1, 2], false],
] as const)('whether %i is near %j', (value, [centre, ...distances], isNear) => {
  expect(inVicinityOf(value, centre, ...distances)).toBe(isNear);
});
