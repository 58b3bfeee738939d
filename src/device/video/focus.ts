import { getFocused, requestFocus } from '../react-native/focus';
import { createReachTest } from '../react-native/reach';

/** Focuses an element of the player, or the first one within it, unless something covers the player. */
export function giveFocus(player: Element | null, target?: Element | null) {
  if (player && target && createReachTest()(player)) requestFocus(target);
}

export const holdsFocus = (player: Element | null) => !!player?.contains(getFocused() ?? null);
