/*
 * Tells whether an event comes from an up or down key, and lists key names for Samsung
 * televisions. The check relies on `getKeyFromEvent` and does not use the list.
 */
import { getKeyFromEvent, Keys } from '../../focus/remoteKeys';

/**
 * The parameter type is borrowed from `getKeyFromEvent`, so both accept the same events.
 */
export function isKeyVerticalDirection(event?: Parameters<typeof getKeyFromEvent>[0]): boolean {
  const key = getKeyFromEvent(event);
  // Left, right and other keys give false.
  return key === Keys.UP || key === Keys.DOWN;
}

/** The keys of a remote as Samsung televisions name them; `registerTizenKeys` asks for them. */
export const AVPlayDeviceKeyName = {
  MEDIA_PAUSE: 'MediaPause',
  MEDIA_STOP: 'MediaStop',
  MEDIA_PLAY: 'MediaPlay',
  MEDIA_FAST_FORWARD: 'MediaFastForward',
  MEDIA_REWIND: 'MediaRewind',
  MEDIA_TRACK_PREVIOUS: 'MediaTrackPrevious',
  MEDIA_TRACK_NEXT: 'MediaTrackNext',
  MEDIA_PLAY_PAUSE: 'MediaPlayPause',
  RED_BUTTON: 'ColorF0Red',
  GREEN_BUTTON: 'ColorF1Green',
  YELLOW_BUTTON: 'ColorF2Yellow',
  BLUE_BUTTON: 'ColorF3Blue',
  ZERO: '0',
  ONE: '1',
  TWO: '2',
  THREE: '3',
  FOUR: '4',
  FIVE: '5',
  SIX: '6',
  SEVEN: '7',
  EIGHT: '8',
  NINE: '9',
  MINUS: 'Minus',
} as const;
