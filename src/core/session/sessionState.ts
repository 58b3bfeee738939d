export const SessionState = {
  LOGGED_IN: 'LOGGED_IN',
  LOGGED_OUT: 'LOGGED_OUT',
  /** A guest token is held. */
  GUEST: 'GUEST',
} as const;
export type SessionState = (typeof SessionState)[keyof typeof SessionState];
