import type { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';

/** The navigation of a screen that is always in front. */
export const screenInFront = {
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as ContextType<typeof NavigationContext>;
