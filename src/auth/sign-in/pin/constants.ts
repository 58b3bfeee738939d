export const CountdownExpiration = {
  /** The life of a PIN. */
  EXPIRATION_TIME: 270_000,
  /** The last part of it, which the viewer sees run out. */
  EXPIRATION_THRESHOLD: 60_000,
} as const;

export const CountdownState = {
  /** No PIN has arrived yet. */
  READY: 'ready',
  STARTED: 'started',
} as const;
export type CountdownState = (typeof CountdownState)[keyof typeof CountdownState];

export const Pin = { STANDARD_PIN_LENGTH: 6 } as const;
