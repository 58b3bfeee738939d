/*
 * Checks that arrays, even filled ones, and null count as nothing.
 */
import { expect, it } from 'vitest';
import { isNonEmptyObj } from './values';

it('tells something from nothing', () => {
  expect([{ a: 0 }, {}, [1], null].map(isNonEmptyObj)).toEqual([true, false, false, false]);
});
