/** The application states that the platform reports. Imports nothing: the store reads it. */
export const APP_STATES = {
  ACTIVE: 'active',
  BACKGROUND: 'background',
  INACTIVE: 'inactive',
  UNKNOWN: 'unknown',
  EXTENSION: 'extension',
} as const;
export type AppStateValue = (typeof APP_STATES)[keyof typeof APP_STATES];

/** The viewer does not see the app. */
export const isAppAway = (state?: string | null): boolean =>
  state === APP_STATES.BACKGROUND || state === APP_STATES.INACTIVE;
