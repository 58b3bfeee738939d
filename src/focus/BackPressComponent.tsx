import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { BackLayerContext, handleBackButton } from './backKey';

/** While its screen is in front, the callback is asked about the back key; true ends the press. */
export function BackPressComponent({ callback }: { callback: () => boolean }) {
  const navigation = useContext(NavigationContext);
  const layer = useContext(BackLayerContext);
  const latest = useRef(callback);
  latest.current = callback;
  // One place for as long as the screen stands: what opens on it later is always asked before it.
  useEffect(
    () => handleBackButton(navigation, () => latest.current(), false, layer),
    [navigation, layer],
  );
  return null;
}
