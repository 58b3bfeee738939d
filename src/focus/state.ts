import { Platform } from '../core/platform/Platform';
import {
  markFocused,
  requestNativeFocus,
  scrollIntoSight,
  watchDialogs,
} from '../device/focusHost';
import { remote } from '../navigation/whileHere';
import { BACK_LAYERS } from './backKey';
import { FocusEngine, TOP } from './engine/FocusEngine';
import { FocusKeys } from './focusKeys';

/** The focus state that the whole app shares. */

export const engine = new FocusEngine();
remote.getArea = () => engine.area;

/** The key of the element that gained focus last. */
export const currentFocusKeyRef = { current: '' };

/** The element focused last on each screen, by the key of its route. */
export const screenFocusKeys = new Map<string, string>();

/** The same elements as native views, for links that lead back to them. */
export const backFocusNodes = new Map<string, object>();

/** Keys with one of these parts are never remembered for their screen. */
export const screenFocusKeysIgnoreList: readonly string[] = [
  FocusKeys.AUTO_ASSIGNED_PREFIX,
  FocusKeys.SIDE_NAV_BAR,
  FocusKeys.LOADING_INDICATOR,
];

// Before anything is drawn, as what is drawn first may ask for focus at once.
if (Platform.isWebBased) {
  engine.onMove = ({ view }) => {
    if (view) scrollIntoSight(view);
  };
} else {
  engine.nativeFocus = requestNativeFocus;
}

// The device's own dialogs hold the remote themselves. What the page asks for has to wait for them too.
watchDialogs(() => {
  const dialog = engine.add(FocusKeys.ERROR_ALERT, TOP, {
    isContainer: true,
    isFocusBoundary: true,
    layer: BACK_LAYERS.DIALOG,
  });
  return () => {
    engine.remove(dialog);
    // It has taken the mark in the page from what the app has focused.
    if (Platform.isWebBased) markFocused(engine.focusedNode?.view, true);
  };
});

/** Focuses a key from anywhere; unset until the app has been drawn once. */
export let setFocusRef: ((key: string) => void) | undefined;

export function startFocus(isRTL: boolean): void {
  engine.isRTL = isRTL;
  setFocusRef = (key) => engine.setFocus(key);
}
