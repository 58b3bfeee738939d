import { useTVEventHandler } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { registerTizenKeys } from '../device/page';

/**
 * What the remote of a television can send, by React Native's name for it. Web televisions know a new
 * key by a line each in `Keys`, `TVEventKeyCodes` and `MEDIA_KEYS`; the browser that plays Android TV
 * by one in `device/react-native/keys.ts`.
 */
export const TVEventKeys = {
  cancel: 'Cancel',
  right: 'ArrowRight',
  left: 'ArrowLeft',
  up: 'ArrowUp',
  down: 'ArrowDown',
  swipeDown: 'SwipeDown',
  swipeUp: 'SwipeUp',
  swipeLeft: 'SwipeLeft',
  swipeRight: 'SwipeRight',
  select: 'Select',
  enter: 'Enter',
  menu: 'Menu',
  /** Notices of the system, not key presses. */
  focus: 'focus',
  blur: 'blur',
} as const;

export enum TVEventActions {
  DOWN = 0,
  UP = 1,
}

export const NavigationDirection = {
  LEFT: 'left',
  RIGHT: 'right',
  UP: 'up',
  DOWN: 'down',
} as const;
export type NavigationDirection = (typeof NavigationDirection)[keyof typeof NavigationDirection];

/** Key codes of a web television, each platform's own laid over those of a keyboard. */
export const Keys = {
  UP: 38,
  DOWN: 40,
  LEFT: 37,
  RIGHT: 39,
  ENTER: 13,
  BACK: 27,
  ESCAPE: 27,
  STOP: 413,
  PAUSE: 19,
  PLAY: 415,
  MEDIA_PLAY_PAUSE: 179,
  REWIND: 412,
  FAST_FWD: 417,
  ...deviceFlags.inputs,
};

/** Turns a keyboard arrow into the television event of that arrow, so that one handler serves both. */
export const TVEventKeyCodes: Record<number, string> = {
  [Keys.UP]: TVEventKeys.up,
  [Keys.DOWN]: TVEventKeys.down,
  [Keys.LEFT]: TVEventKeys.left,
  [Keys.RIGHT]: TVEventKeys.right,
};

type KeyEvent = { keyCode?: number; key?: string };

const known = new Set<number>(Object.values(Keys));

/** What plays and stops, by the names that browsers and Samsung televisions share. */
const MEDIA_KEYS = {
  MediaPlay: Keys.PLAY,
  MediaPause: Keys.PAUSE,
  MediaPlayPause: Keys.MEDIA_PLAY_PAUSE,
  MediaStop: Keys.STOP,
  MediaRewind: Keys.REWIND,
  MediaFastForward: Keys.FAST_FWD,
};

/** Browsers know these keys by name, and each gives them another code or none. */
const named = new Map([['GoBack', Keys.BACK], ...Object.entries(MEDIA_KEYS)]);

/** A Samsung television keeps these keys to itself until an app asks for them. */
export const registerMediaKeys = () =>
  registerTizenKeys([...Object.keys(MEDIA_KEYS), 'MediaTrackNext', 'MediaTrackPrevious']);

/** The entry of `Keys` that the event is; null on devices, whose remote sends no key events. */
export function getKeyFromEvent({ keyCode = -1, key = '' }: KeyEvent = {}): number | null {
  if (!Platform.isWebBased) return null;
  return known.has(keyCode) ? keyCode : (named.get(key) ?? null);
}

const is =
  (...codes: number[]) =>
  (event?: KeyEvent): boolean => {
    const key = getKeyFromEvent(event);
    return key !== null && codes.includes(key);
  };

export const isKeyBack = is(Keys.BACK, Keys.ESCAPE);
export const isKeyCancel = is(Keys.ESCAPE);
const isKeyEnter = is(Keys.ENTER);
export const isKeySelect = isKeyEnter;
export const isKeyDirection = is(Keys.UP, Keys.DOWN, Keys.LEFT, Keys.RIGHT);

export { useTVEventHandler };
