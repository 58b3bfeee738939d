/*
 * Fails with the list of imports that lead upwards.
 */
import { expect, test } from 'vitest';
import { findImportsUpwards } from './rooms.mjs';

test('a room of the house imports only those below it', () => {
  expect(findImportsUpwards()).toEqual([]);
});
