import { getFocused, requestFocus } from '../react-native/focus';
import { createReachTest } from '../react-native/reach';

export const holdsFocus = (player: Element | null) => !!player?.contains(getFocused() ?? null);

/** Whoever else has focus keeps it; what has gone away has none. */
const isFree = (player: Element) => !getFocused()?.isConnected || holdsFocus(player);

/** Focuses an element of the player, or the first one within it, unless another part of the app is at work. */
export function giveFocus(player: Element | null, target?: Element | null) {
  if (player && target && isFree(player) && createReachTest()(player)) requestFocus(target);
}
