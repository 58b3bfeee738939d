import { expect, it } from 'vitest';
import { getKeyFromValue, inVicinityOf, isNonEmptyObj } from './values';

it('tells near from far, and something from nothing', () => {
  expect([5, 4, 7].map((value) => inVicinityOf(value, 5))).toEqual([false, true, false]);
  expect(inVicinityOf(7, 5, 1, 2)).toBe(true);
  expect([{ a: 0 }, {}, [1], null].map(isNonEmptyObj)).toEqual([true, false, false, false]);
  expect(getKeyFromValue({ a: 1, b: 2 }, 2)).toBe('b');
});
