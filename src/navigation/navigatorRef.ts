import { createNavigationContainerRef } from '@react-navigation/native';

/** The one mounted navigation container; empty until the app shows its first screen. */
export const navigatorRef = createNavigationContainerRef<Record<string, object | undefined>>();
