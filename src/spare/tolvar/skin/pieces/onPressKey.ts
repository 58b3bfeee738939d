import type { KeyboardEvent } from 'react';
import { KeyCode } from './keyCodes';

/** Lets the keys that press a button press a row. */
export const onPressKey = (press: () => void) => (event: KeyboardEvent) => {
  if (event.key !== KeyCode.ENTER && event.key !== KeyCode.SPACE) return;
  event.preventDefault();
  // Held down, it would also press whatever takes the place of the row.
  if (!event.repeat) press();
};
