/*
 * Checks that css keeps the order of names and skips whatever is falsy.
 */
import { expect, test } from 'vitest';
import { css } from './css';

test('class names are joined by their flags', () => {
  expect(css('kq-a', false, undefined, '', { 'kq-b': true, 'kq-c': false }, 'kq-d')).toBe(
    'kq-a kq-b kq-d',
  );
  expect(css({ 'kq-a': false }, null)).toBe('');
});
