import throttle from 'lodash.throttle';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { isOldTizen } from '../../../core/platform/tizenVersion';
import { getKeyFromEvent, Keys } from '../../../focus/remoteKeys';
import { isOverlayOpen } from '../../../store/overlaySelectors';
import type { MediaSearch } from './MediaSearch';
import type { SpokenTime } from './spokenTime';
import type { Wrapper } from './types';
import { areControlsShown } from './videoContext';

/** Milliseconds in which another press is dropped, so that slow televisions don't fall behind. */
const PAUSE = 200;
const SLOW_PAUSE = 500;

/** What the keys of the remote do while the picture plays; Back has a way of its own. */
export function createRemoteKeys(wrapper: Wrapper, search: MediaSearch, speech: SpokenTime) {
  let isTimelineSelected = false;
  /** One of the keys that play and pause is held down. */
  let isLongPressingPlaybackAction = false;
  let isLongPressingMediaTrackKeys = false;

  const isSeekable = () => {
    const { player } = wrapper.held;
    return !!player && (!player.getIsLive() || player.getCanDvr());
  };

  /** Once the press itself is dealt with: what appears may take the focus from below it. */
  const showControls = () => setTimeout(() => wrapper.showVideoControls());

  const act = (action: () => unknown) => {
    if (isLongPressingPlaybackAction || !isSeekable()) return;
    isLongPressingPlaybackAction = true;
    action();
  };

  const pressEnter = () => {
    // Over ads, buttons act on release, and the controls would take the focus from them before.
    if (wrapper.held.isPlayingBreak) return;
    if (!isTimelineSelected || isLongPressingPlaybackAction || !isSeekable()) showControls();
    else if (wrapper.held.playerTryingToSetTime) act(() => search.resetMediaSearch());
    else act(() => wrapper.togglePlayPause());
  };

  const pressArrow = (forward: boolean) => {
    showControls();
    if (!isSeekable() || !isTimelineSelected || wrapper.held.isPlayingBreak) return;
    if (wrapper.held.isLongPressSeeking) search.navigateToLoop(forward);
    else {
      wrapper.hold({ isLongPressSeeking: true });
      search.navigateTo(forward);
    }
  };

  const pressTrackKey = (forward: boolean) => {
    if (isLongPressingMediaTrackKeys || !isSeekable() || wrapper.held.isPlayingBreak) return;
    isLongPressingMediaTrackKeys = true;
    showControls();
    search.navigateToLoop(forward);
  };

  const pressPlay = () => {
    if (wrapper.held.player?.getIsPlaying()) search.resetMediaSearch();
    else return wrapper.play();
  };

  const pressPlayPause = () => {
    if (!wrapper.held.searchSpeed) return wrapper.togglePlayPause();
    search.resetMediaSearch();
    return wrapper.play();
  };

  const keyDown: Partial<Record<number, () => unknown>> = {
    [Keys.PAUSE]: () => act(() => wrapper.pause()),
    [Keys.ENTER]: pressEnter,
    [Keys.MEDIA_PLAY_PAUSE]: () => act(pressPlayPause),
    [Keys.PLAY]: () => act(pressPlay),
    [Keys.UP]: showControls,
    [Keys.DOWN]: showControls,
    [Keys.LEFT]: () => pressArrow(false),
    [Keys.RIGHT]: () => pressArrow(true),
    [Keys.REWIND]: () => pressTrackKey(false),
    [Keys.FAST_FWD]: () => pressTrackKey(true),
  };

  const releaseArrow = () => {
    if (!wrapper.held.isLongPressSeeking && !(isSeekable() && isTimelineSelected)) return;
    wrapper.hold({ isLongPressSeeking: false });
    speech.finishPress();
    search.resetMediaSearch();
  };

  const releaseAction = () => {
    isLongPressingPlaybackAction = false;
  };

  const releaseEnter = () => {
    releaseAction();
    if (wrapper.held.isPlayingBreak) showControls();
  };

  const releaseTrackKey = () => {
    isLongPressingMediaTrackKeys = false;
  };

  /** Closes what is open, one thing each press, and then leaves. */
  const onBack = (): true => {
    const { held, props } = wrapper;
    // Whoever drew it answers the key.
    if (isOverlayOpen()) return true;
    if (held.showPopupUi) wrapper.setShowPopupUi(false);
    else if (held.searchSpeed) search.cancel();
    else if (areControlsShown(props, held)) wrapper.hideVideoControls();
    else wrapper.leave();
    return true;
  };

  const keyUp: Partial<Record<number, () => unknown>> = {
    [Keys.STOP]: onBack,
    [Keys.LEFT]: releaseArrow,
    [Keys.RIGHT]: releaseArrow,
    [Keys.PAUSE]: releaseAction,
    [Keys.ENTER]: releaseEnter,
    [Keys.PLAY]: releaseAction,
    [Keys.MEDIA_PLAY_PAUSE]: releaseAction,
    [Keys.REWIND]: releaseTrackKey,
    [Keys.FAST_FWD]: releaseTrackKey,
  };

  const isSlow = deviceFlags.isLowPoweredDevice || isOldTizen();

  return {
    onBack,
    onKeyDown: throttle(
      (event: KeyboardEvent) => {
        const key = getKeyFromEvent(event);
        // An impatient press must not pause what hasn't begun.
        if (key !== null && wrapper.held.hasLoaded) keyDown[key]?.();
      },
      isSlow ? SLOW_PAUSE : PAUSE,
      { trailing: false },
    ),
    /** None is dropped: what is held down would never be let go of. */
    onKeyUp: (event: KeyboardEvent) => {
      const key = getKeyFromEvent(event);
      if (key !== null && wrapper.held.player) keyUp[key]?.();
    },
    setTimelineSelection(isSelected: boolean) {
      isTimelineSelected = isSelected;
      if (isSelected) speech.announceTimeline(Boolean(wrapper.held.player?.getIsPlaying()));
    },
  };
}
