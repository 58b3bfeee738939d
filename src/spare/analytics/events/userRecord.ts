/** What the tag manager is told of a viewer. */

export const ANALYTICS_USER_TYPES = { Anonymous: 'anonymous', Registered: 'registered' } as const;

// Spelled as other code of the platform imports it.
export const ANALYTICS_ENVIRONEMNTS = {
  Development: 'dev',
  Staging: 'stg',
  Production: 'prod',
} as const;
