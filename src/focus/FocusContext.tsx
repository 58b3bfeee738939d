import debounce from 'lodash.debounce';
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { I18nManager, useTVEventHandler } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { isFocusLeftToApp } from '../core/platform/platformHelpers';
import { onNavigationSwitch, startMeasuring } from '../device/focusHost';
import { forgetLayout } from '../device/react-native/layout';
import { createKeyControl, type Throttle } from './engine/keys';
import { SPATIAL_FOCUS_THROTTLE_MS } from './focusKeys';
import { NavigationDirection, TVEventActions, TVEventKeys } from './remoteKeys';
import { engine, startFocus } from './state';

const LAYOUT_REST_IN_MS = 100;
const MAX_REST_IN_MS = 500;

type FocusOperations = {
  setFocus: (focusKey: string) => void;
  navigateByDirection: (direction: NavigationDirection) => void;
  /** Measures everything anew once a burst of calls is over. */
  refreshSpatialLayout: () => void;
  pause: () => void;
  resume: () => void;
  setThrottle: (throttle: Throttle) => void;
  setLastNavigationDirection: (direction: NavigationDirection) => void;
  getLastNavigationDirection: () => NavigationDirection | null;
};

const keys = createKeyControl(engine);
/** Read when asked for: a press must not draw everything anew that may want to know it. */
let lastDirection: NavigationDirection | null = null;

const operations: FocusOperations = {
  setFocus: (focusKey) => engine.setFocus(focusKey),
  navigateByDirection: (direction) => void engine.navigate(direction),
  refreshSpatialLayout: debounce(forgetLayout, LAYOUT_REST_IN_MS),
  pause: keys.pause,
  resume: keys.resume,
  setThrottle: keys.setThrottle,
  setLastNavigationDirection: (direction) => {
    lastDirection = direction;
  },
  getLastNavigationDirection: () => lastDirection,
};

const nothing = () => {};

const FocusContext = createContext<FocusOperations>({
  setFocus: nothing,
  navigateByDirection: nothing,
  refreshSpatialLayout: nothing,
  pause: nothing,
  resume: nothing,
  setThrottle: nothing,
  setLastNavigationDirection: nothing,
  getLastNavigationDirection: () => null,
});
FocusContext.displayName = 'FocusContext';

export const useFocus = () => useContext(FocusContext);

const SWIPES: Record<string, NavigationDirection> = {
  [TVEventKeys.swipeUp]: NavigationDirection.UP,
  [TVEventKeys.swipeDown]: NavigationDirection.DOWN,
  [TVEventKeys.swipeLeft]: NavigationDirection.LEFT,
  [TVEventKeys.swipeRight]: NavigationDirection.RIGHT,
};

const isDirection = (type: string): type is NavigationDirection =>
  (Object.values(NavigationDirection) as string[]).includes(type);

type TVEvent = { eventType: string; eventKeyAction?: number };

function handleTVEvent({ eventType, eventKeyAction }: TVEvent) {
  const isPress = Platform.isTVOS || eventKeyAction === TVEventActions.DOWN;
  if (isPress) engine.notePress();
  if (isPress && isDirection(eventType) && isFocusLeftToApp()) {
    operations.navigateByDirection(eventType);
  }
  if (!isPress || Platform.isWebBased || deviceFlags.isFireTV) return;
  const swipe = SWIPES[eventType];
  if (swipe) operations.navigateByDirection(swipe);
  if (isDirection(eventType)) operations.setLastNavigationDirection(eventType);
}

/** Tells the focus system of the remote's swipes and arrows. */
function SpatialNavigationSetup() {
  useTVEventHandler(handleTVEvent as Parameters<typeof useTVEventHandler>[0]);
  return null;
}

let isStarted = false;

/** Starts the one focus engine and gives screens its operations. */
export function FocusContextWrapper({ children }: { children?: ReactNode }) {
  useEffect(() => {
    if (isStarted) return;
    isStarted = true;
    startFocus(I18nManager.isRTL);
    keys.setThrottle({ throttle: SPATIAL_FOCUS_THROTTLE_MS, throttleKeypresses: false });
    if (!Platform.isWebBased) return;
    // What had focus may be hidden now, or be the first thing to have it. In a turn of its own, as the
    // news may come while a page is being taken away: focus would go to a card that is next to go.
    const recover = () => setTimeout(() => engine.recover());
    startMeasuring(debounce(recover, LAYOUT_REST_IN_MS, { maxWait: MAX_REST_IN_MS }));
    keys.listen();
    onNavigationSwitch((isOn) => (isOn ? keys.resume() : keys.pause()));
  }, []);
  return (
    <FocusContext.Provider value={operations}>
      <SpatialNavigationSetup />
      {children}
    </FocusContext.Provider>
  );
}
