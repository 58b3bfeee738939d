/*
 * Pins down which e-mail addresses the sign-in form accepts, by running isValidEmail over a table
 * of them.
 */
import { expect, test } from 'vitest';
import { isValidEmail } from './validation';

// A bracketed number is checked for its form and not its range, so 999 passes. The last row fails
// because in JavaScript the pattern's end, without the m flag, doesn't match before a final line
// break.
test.each([
  ['viewer@parvel.test', true],
  ["Jörg.o'neil+tv@Mail-1.example.CO", true],
  ['"two words @ home"@parvel.test', true],
  ['viewer@[999.0.0.1]', true],
  ['', false],
  [' viewer@parvel.test', false],
  ['viewer..two@parvel.test', false],
  ['.viewer@parvel.test', false],
  ['viewer@parvel', false],
  ['viewer@127.0.0.1', false],
  ['viewer@parvel.t3st', false],
  ['viewer@under_score.test', false],
  ['viewer@parvel.test\n', false],
])('the address %j is taken: %s', (address, isTaken) => {
  expect(isValidEmail(address)).toBe(isTaken);
});
