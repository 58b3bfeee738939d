import { createContext } from 'react';
import { BackHandler } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { OverlayActions } from '../data/overlay/overlayReducer';
import { addKeyListener } from '../device/page';
import { forgetPress } from '../navigation/whileHere';
import { getStore } from '../store';
import { isKeyBack } from './remoteKeys';

/** What lies over what, from below: the remote belongs to what the viewer sees in front. */
export const BACK_LAYERS = {
  ROOT: 0,
  SCREEN: 1,
  OVERLAY: 2,
  KEYBOARD: 3,
  SCREEN_SAVER: 4,
  /** The device's own. */
  DIALOG: 5,
} as const;
type BackLayer = (typeof BACK_LAYERS)[keyof typeof BACK_LAYERS];

/** Where the components below it stand. */
export const BackLayerContext = createContext<BackLayer>(BACK_LAYERS.SCREEN);

/** Tells whether the press is done with; the event comes on web televisions only. */
type Answer = (event?: KeyboardEvent) => boolean;

type Owner = {
  answer: Answer;
  layer: BackLayer;
  /** Lets the screen below be left, for what lies over one and holds it. */
  releaseScreen?: () => void;
};

/** Who wants the back key: the topmost layer first, and in each the newest. */
let owners: readonly Owner[] = [];
let isListening = false;

function pressBack(event?: KeyboardEvent): boolean {
  forgetPress();
  return owners.some(({ answer }) => answer(event));
}

function listen() {
  if (isListening) return;
  isListening = true;
  if (!Platform.isWebBased) {
    BackHandler.addEventListener('hardwareBackPress', () => pressBack());
    return;
  }
  addKeyListener('keyup', (event) => {
    if (!isKeyBack(event) || !pressBack(event)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  });
}

/** Asks `answer` about the back key before all that lies below, until the returned function is called. */
export function ownBackKey(
  answer: Answer,
  layer: BackLayer,
  releaseScreen?: () => void,
): () => void {
  listen();
  const owner = { answer, layer, releaseScreen };
  const above = owners.filter((other) => other.layer > layer);
  owners = [...above, owner, ...owners.slice(above.length)];
  return () => {
    owners = owners.filter((other) => other !== owner);
  };
}

/** Closes all that lies over the screens, as the back key would, for a way that leads elsewhere. */
export function closeLayers(): void {
  for (const { answer, releaseScreen } of owners) {
    if (!releaseScreen) continue;
    answer();
    releaseScreen();
  }
  // From some overlays the key leads to another one.
  getStore()?.dispatch(OverlayActions.closeOverlay());
}

type RemovalEvent = { preventDefault: () => void };

/** A screen's navigation, or the navigation container, which never tells of a removal. */
type Navigation = {
  addListener: (type: never, listener: (event: never) => void) => () => void;
  isFocused?: () => boolean;
};

function keepRoute(navigation: Navigation | null | undefined): () => void {
  const addListener = navigation?.addListener as
    | ((type: 'beforeRemove', listener: (event: RemovalEvent) => void) => () => void)
    | undefined;
  return addListener?.('beforeRemove', (event) => event.preventDefault()) ?? (() => {});
}

/**
 * Gives the back key to one screen or layer until the returned function is called. Until then the
 * screen can't be left either: call it before any navigation of your own. Without `shouldBlock` the
 * screen can be left, and the press ends here only when the handler answers true.
 */
export function handleBackButton(
  navigation: Navigation | null | undefined,
  handler: () => unknown,
  shouldBlock = true,
  layer: BackLayer = BACK_LAYERS.SCREEN,
): () => void {
  const releaseRoute = shouldBlock ? keepRoute(navigation) : undefined;
  const isBehind = () => layer === BACK_LAYERS.SCREEN && navigation?.isFocused?.() === false;
  const release = ownBackKey(
    () => {
      if (isBehind()) return false;
      const isDone = handler();
      return shouldBlock || isDone === true;
    },
    layer,
    releaseRoute,
  );
  return () => {
    releaseRoute?.();
    release();
  };
}
