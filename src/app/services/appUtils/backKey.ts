import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { addKeyListener } from '../../../device/page';
import { isKeyBack } from '../../../focus/remoteKeys';

type RemovalEvent = { preventDefault: () => void };

/** A screen's navigation, or the navigation container, which never tells of a removal. */
type Navigation = {
  addListener: (type: never, listener: (event: never) => void) => () => void;
};

function keepRoute(navigation: Navigation | null | undefined, shouldBlock: boolean) {
  const addListener = navigation?.addListener as
    | ((type: 'beforeRemove', listener: (event: RemovalEvent) => void) => () => void)
    | undefined;
  return addListener?.('beforeRemove', (event) => {
    if (shouldBlock) event.preventDefault();
  });
}

function listenForBack(handler: () => unknown, shouldBlock: boolean): () => void {
  if (!Platform.isWebBased) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () =>
      Boolean(handler()),
    );
    return () => subscription.remove();
  }
  return addKeyListener('keyup', (event) => {
    if (!isKeyBack(event)) return;
    handler();
    if (!shouldBlock) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  });
}

/**
 * Gives the back key to one screen or layer until the returned function is called. Until then the
 * screen can't be left either: call it before any navigation of your own.
 */
export function handleBackButton(
  navigation: Navigation | null | undefined,
  handler: () => unknown,
  shouldBlock = true,
): () => void {
  const releaseRoute = keepRoute(navigation, shouldBlock);
  const stopListening = listenForBack(handler, shouldBlock);
  return () => {
    releaseRoute?.();
    stopListening();
  };
}

/** While the calling screen is in front, the device's back key does nothing. */
export function useDisableBackButton(): void {
  // Overlays stand outside the navigation container, and are in front as long as they are drawn.
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.isWebBased) return undefined;
    const subscription = BackHandler.addEventListener(
      'hardwareBackPress',
      () => navigation?.isFocused() ?? true,
    );
    return () => subscription.remove();
  }, [navigation]);
}
