import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { addKeyListener } from '../device/page';
import { isKeyBack } from './remoteKeys';

/** Raised by what answers the back key itself on web televisions: keyboard, login, player. */
export const shouldDisableWebRootBackButton: { current: boolean } = { current: false };

export function setShouldDisableWebRootBackButton(flag: boolean): void {
  shouldDisableWebRootBackButton.current = flag;
}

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

type Owner = { handler: () => unknown; shouldBlock: boolean };

/** Who wants the key on web televisions, the newest first: as on devices, it is asked first. */
let owners: readonly Owner[] = [];
let isListening = false;

function onKeyUp(event: KeyboardEvent) {
  if (!isKeyBack(event)) return;
  for (const { handler, shouldBlock } of owners) {
    handler();
    if (!shouldBlock) continue;
    event.preventDefault();
    event.stopImmediatePropagation();
    return;
  }
}

function listenForBack(handler: () => unknown, shouldBlock: boolean): () => void {
  if (!Platform.isWebBased) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () =>
      Boolean(handler()),
    );
    return () => subscription.remove();
  }
  const owner = { handler, shouldBlock };
  owners = [owner, ...owners];
  if (!isListening) addKeyListener('keyup', onKeyUp);
  isListening = true;
  return () => {
    owners = owners.filter((other) => other !== owner);
  };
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
