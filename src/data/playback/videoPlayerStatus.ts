/*
 * Shares the player's condition and pending voice commands through a small slice of the store.
 * Creators wrap their argument in an action, and the reducer writes one field for each setter.
 * Commands have a clearing action of their own that resets just that command, whereas clearing the
 * status, the readiness or the props resets everything. Whoever acts on a command has to clear it,
 * since the reducer doesn't do so by itself.
 */
import { createAction } from '../core/createAction';

/** What code outside the player may know of it, and what a voice command asks of it. */
interface VideoPlayerStatusState {
  /** True once the app went to the background while a video was loaded. */
  isInBackground: boolean | null;
  /**
   * Null until the player has reported, and again after a clear; `false` has to be set explicitly.
   */
  isPlayerReady: boolean | null;
  /** Route parameters of the latest play request. */
  navigationState: object | null;
  /**
   * One-shot commands, for whatever hears the viewer's voice to set; the web player clears each after
   * acting on it. Seconds.
   */
  voicePlayPosition: number | null;
  /**
   * Null means that no command is waiting. Zero is a number like others here, so test against null
   * and not for truthiness.
   */
  voiceSkipOffset: number | null;
  /**
   * The two track commands carry no value, so `false` stands for nothing waiting where the numbers
   * use null.
   */
  voicePlayNextTrackFlag: boolean;
  voicePlayPreviousTrackFlag: boolean;
}

/**
 * Also what the three general clears go back to, so a new field needs its resting value here.
 */
const initialState: VideoPlayerStatusState = {
  isInBackground: null,
  isPlayerReady: null,
  navigationState: null,
  voicePlayPosition: null,
  voiceSkipOffset: null,
  voicePlayNextTrackFlag: false,
  voicePlayPreviousTrackFlag: false,
};

/**
 * `as const` keeps each string as its own literal type. As plain strings they would not let the
 * reducer's `switch` tell one payload from another.
 */
const VideoPlayerStatusActionTypes = {
  SET_VIDEO_PLAYER_STATUS: '[VideoPlayerStatus] SET',
  CLEAR_VIDEO_PLAYER_STATUS: '[VideoPlayerStatus] CLEAR',
  SET_PLAYER_READY: '[VideoPlayerStatus] SET_PLAYER_READY',
  CLEAR_PLAYER_READY: '[VideoPlayerStatus] CLEAR_PLAYER_READY',
  SET_VIDEO_PLAYER_PROPS: '[VideoPlayerStatus] SET_PROPS',
  CLEAR_VIDEO_PLAYER_PROPS: '[VideoPlayerStatus] CLEAR_PROPS',
  SET_VIDEO_PLAY_POSITION: '[VideoPlayerStatus] SET_VIDEO_PLAY_POSITION',
  CLEAR_VIDEO_PLAY_POSITION: '[VideoPlayerStatus] CLEAR_VIDEO_PLAY_POSITION',
  SET_VIDEO_SKIP_OFFSET: '[VideoPlayerStatus] SET_VIDEO_SKIP_OFFSET',
  CLEAR_VIDEO_SKIP_OFFSET: '[VideoPlayerStatus] CLEAR_VIDEO_SKIP_OFFSET',
  SET_PLAY_NEXT_TRACK: '[VideoPlayerStatus] SET_PLAY_NEXT_TRACK',
  CLEAR_PLAY_NEXT_TRACK: '[VideoPlayerStatus] CLEAR_PLAY_NEXT_TRACK',
  SET_PLAY_PREVIOUS_TRACK: '[VideoPlayerStatus] SET_PLAY_PREVIOUS_TRACK',
  CLEAR_PLAY_PREVIOUS_TRACK: '[VideoPlayerStatus] CLEAR_PLAY_PREVIOUS_TRACK',
} as const;

const Types = VideoPlayerStatusActionTypes;

// Remote-command sources may hand any creator an argument; those that need none pass it on unread.
export const VideoPlayerStatusActions = {
  // Takes an object, unlike `setPlayerReady`, which takes the bare boolean; the reducer unpacks
  // each accordingly.
  setVideoPlayerStatus: (payload: { isInBackground: boolean }) =>
    createAction(Types.SET_VIDEO_PLAYER_STATUS, payload),
  // Resets the voice commands and the navigation state too, not just `isInBackground`.
  clearVideoPlayerStatus: (payload?: unknown) =>
    createAction(Types.CLEAR_VIDEO_PLAYER_STATUS, payload),
  setPlayerReady: (payload: boolean) => createAction(Types.SET_PLAYER_READY, payload),
  clearPlayerReady: (payload?: unknown) => createAction(Types.CLEAR_PLAYER_READY, payload),
  // Despite the broad name, `navigationState` is the one property the reducer takes from the
  // payload.
  setVideoPlayerProps: (payload: { navigationState: object }) =>
    createAction(Types.SET_VIDEO_PLAYER_PROPS, payload),
  clearVideoPlayerProps: (payload?: unknown) =>
    createAction(Types.CLEAR_VIDEO_PLAYER_PROPS, payload),
  // The number is stored unchecked. A second position set before the first is cleared replaces it:
  // 30 and then 90 leaves 90.
  setVideoPlayerPlayPosition: (payload: number) =>
    createAction(Types.SET_VIDEO_PLAY_POSITION, payload),
  clearVideoPlayerPlayPosition: (payload?: unknown) =>
    createAction(Types.CLEAR_VIDEO_PLAY_POSITION, payload),
  // Kept apart from the play position, so both can be waiting at once; clearing one leaves the
  // other.
  setVideoPlayerSkipOffset: (payload: number) => createAction(Types.SET_VIDEO_SKIP_OFFSET, payload),
  clearVideoPlayerSkipOffset: (payload?: unknown) =>
    createAction(Types.CLEAR_VIDEO_SKIP_OFFSET, payload),
  // Raises a flag and doesn't count: two calls before the clear leave the same `true`, which reads
  // as one command.
  setVideoPlayerPlayNextTrack: (payload?: unknown) =>
    createAction(Types.SET_PLAY_NEXT_TRACK, payload),
  clearVideoPlayerPlayNextTrack: (payload?: unknown) =>
    createAction(Types.CLEAR_PLAY_NEXT_TRACK, payload),
  setVideoPlayerPlayPreviousTrack: (payload?: unknown) =>
    createAction(Types.SET_PLAY_PREVIOUS_TRACK, payload),
  clearVideoPlayerPlayPreviousTrack: (payload?: unknown) =>
    createAction(Types.CLEAR_PLAY_PREVIOUS_TRACK, payload),
};

/**
 * Derived from the creators, so a creator added above joins the union without a change here.
 */
type VideoPlayerStatusAction = ReturnType<
  (typeof VideoPlayerStatusActions)[keyof typeof VideoPlayerStatusActions]
>;

/**
 * Changed fields go into a copy, and an unknown action gets the same object back, so a comparison
 * by identity shows whether anything was written.
 */
export function videoPlayerStatusReducer(
  state: VideoPlayerStatusState = initialState,
  action: VideoPlayerStatusAction,
): VideoPlayerStatusState {
  switch (action.type) {
    case Types.SET_VIDEO_PLAYER_STATUS:
      return { ...state, isInBackground: action.payload.isInBackground };
    case Types.SET_PLAYER_READY:
      return { ...state, isPlayerReady: action.payload };
    case Types.SET_VIDEO_PLAYER_PROPS:
      return { ...state, navigationState: action.payload.navigationState };
    // Each of the three empties the whole slice, whatever its name says.
    case Types.CLEAR_VIDEO_PLAYER_STATUS:
    // With readiness `true` and a play position of 90 waiting, `CLEAR_PLAYER_READY` leaves both
    // null. A command that must survive has to be set after the clear.
    case Types.CLEAR_PLAYER_READY:
    case Types.CLEAR_VIDEO_PLAYER_PROPS:
      // A copy, so the state gets a new identity even if it was already at its initial values.
      return { ...initialState };
    case Types.SET_VIDEO_PLAY_POSITION:
      return { ...state, voicePlayPosition: action.payload };
    // Touches its own field alone, so finishing one command leaves the others waiting.
    case Types.CLEAR_VIDEO_PLAY_POSITION:
      return { ...state, voicePlayPosition: null };
    case Types.SET_VIDEO_SKIP_OFFSET:
      return { ...state, voiceSkipOffset: action.payload };
    case Types.CLEAR_VIDEO_SKIP_OFFSET:
      return { ...state, voiceSkipOffset: null };
    // The payload is not read: even `false` as an argument raises the flag.
    case Types.SET_PLAY_NEXT_TRACK:
      return { ...state, voicePlayNextTrackFlag: true };
    case Types.CLEAR_PLAY_NEXT_TRACK:
      return { ...state, voicePlayNextTrackFlag: false };
    case Types.SET_PLAY_PREVIOUS_TRACK:
      return { ...state, voicePlayPreviousTrackFlag: true };
    case Types.CLEAR_PLAY_PREVIOUS_TRACK:
      return { ...state, voicePlayPreviousTrackFlag: false };
    default:
      return state;
  }
}
