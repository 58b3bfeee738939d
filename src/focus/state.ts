import { Platform } from '../core/platform/Platform';
import { requestNativeFocus, scrollIntoSight } from '../device/focusHost';
import { FocusEngine } from './engine/FocusEngine';
import { FocusKeys } from './focusKeys';

/** The focus state that the whole app shares. */

export const engine = new FocusEngine();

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

/** Focuses a key from anywhere; unset until the app has been drawn once. */
export let setFocusRef: ((key: string) => void) | undefined;

export function startFocus(isRTL: boolean): void {
  engine.isRTL = isRTL;
  setFocusRef = (key) => engine.setFocus(key);
}
