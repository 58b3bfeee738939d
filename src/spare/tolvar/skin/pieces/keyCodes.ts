/** `key` of a keyboard event. */
export const KeyCode = {
  ARROW_UP: 'ArrowUp',
  ARROW_DOWN: 'ArrowDown',
  ARROW_LEFT: 'ArrowLeft',
  ARROW_RIGHT: 'ArrowRight',
  ENTER: 'Enter',
  ESCAPE: 'Escape',
  TAB: 'Tab',
  SPACE: ' ',
} as const;
/**
 * Any one of the values above, such as 'Enter'; type and object share a name.
 */
export type KeyCode = (typeof KeyCode)[keyof typeof KeyCode];
