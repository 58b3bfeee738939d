/*
 * Checks which panels the sign-in screen opens with for the tenant's setting and the caller's
 * wish.
 */
import { expect, test } from 'vitest';
import { getFirstModes } from './loginModes';

// While the tenant's setting is undefined, the caller's wish has no effect: even false opens both
// panels.
test.each([
  [true, true, 'PIN'],
  [true, false, 'e-mail'],
  [true, undefined, 'PIN and e-mail'],
  [false, true, 'e-mail'],
  [false, undefined, 'e-mail'],
  [undefined, true, 'PIN and e-mail'],
  [undefined, false, 'PIN and e-mail'],
])(
  'with PIN sign-in %s and asked for %s, the screen opens with %s',
  (isEnabled, isAsked, shown) => {
    // A mode that is off leaves false in the list and is filtered out, so both modes read 'PIN and
    // e-mail'.
    const { isPinMode, isEmailMode } = getFirstModes(isEnabled, isAsked);
    expect([isPinMode && 'PIN', isEmailMode && 'e-mail'].filter(Boolean).join(' and ')).toBe(shown);
  },
);
