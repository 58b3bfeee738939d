/** Events of the app as a whole. */

export const NavigationEvents = {
  GENERAL: 'navigation.general',
} as const;
