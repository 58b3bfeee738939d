import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState } from 'react';

/** The key of the route that the caller is drawn in, which needn't be in front yet. */
export function useInitialScreenKey(): string {
  const route = useContext(NavigationRouteContext);
  return useState(() => route?.key ?? '')[0];
}
