import type { KeyboardEvent } from 'react';
import { KeyCode } from '../../player/enums';

/** Lets the keys that press a button press a row. */
export const onPressKey = (press: () => void) => (event: KeyboardEvent) => {
  if (event.key !== KeyCode.ENTER && event.key !== KeyCode.SPACE) return;
  event.preventDefault();
  press();
};
