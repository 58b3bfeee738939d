export const KEYPAD = {
  ZERO: '0',
  ONE: '1',
  TWO: '2',
  THREE: '3',
  FOUR: '4',
  FIVE: '5',
  SIX: '6',
  SEVEN: '7',
  EIGHT: '8',
  NINE: '9',
  BACKSPACE: '<',
  SUBMIT: 'submit',
  CANCEL: 'cancel',
  FORGOT: 'forgot',
} as const;
export type KeypadKey = (typeof KEYPAD)[keyof typeof KEYPAD];

export const buttonRows: readonly (readonly KeypadKey[])[] = [
  [KEYPAD.ONE, KEYPAD.TWO, KEYPAD.THREE],
  [KEYPAD.FOUR, KEYPAD.FIVE, KEYPAD.SIX],
  [KEYPAD.SEVEN, KEYPAD.EIGHT, KEYPAD.NINE],
  [KEYPAD.BACKSPACE, KEYPAD.ZERO, KEYPAD.CANCEL],
];

export const PIN_LENGTH = 4;

/** The digits after one more press. */
export const enterKey = (pin: string, key: KeypadKey) =>
  key === KEYPAD.BACKSPACE ? pin.slice(0, -1) : (pin + key).slice(0, PIN_LENGTH);

/** The box that the next digit goes to; the last one when all are full. */
export const getActivePinIndex = (pin: string) => Math.min(pin.length, PIN_LENGTH - 1);
