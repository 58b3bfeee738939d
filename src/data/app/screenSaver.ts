/*
 * Tracks whether the screen saver is shown, what it needs for closing, and whether content is
 * being refreshed. Loading stores the payload and closing drops it, so a payload is held only
 * while the screen saver is active. A refresh has a beginning and an end, and both of these write
 * the complete state.
 */
import { createAction } from '../core/createAction';

/** What the screen saver needs to put everything back when it closes. */
export interface ScreenSaverPayload {
  focusKeyOnClose: string;
  /** The reference of the navigation container. */
  navigation: unknown;
  goBackCallback: (shouldRefreshContent?: boolean) => unknown;
}

interface ScreenSaverState {
  isActive: boolean;
  /** True for a moment after each refresh; the sidebar stays folded meanwhile. */
  isRefreshingContent: boolean;
  /**
   * Holds a callback and a navigation reference, so this part of the state cannot be serialised.
   */
  payload: ScreenSaverPayload | null;
}

const initialState: ScreenSaverState = {
  isActive: false,
  isRefreshingContent: false,
  payload: null,
};

const ScreenSaverActionTypes = {
  LOAD_SCREEN_SAVER: '[ScreenSaver] LOAD',
  CLOSE_SCREEN_SAVER: '[ScreenSaver] CLOSE',
  BEGIN_REFRESH_CONTENT: '[ScreenSaver] REFRESH BEGIN',
  FINISH_REFRESH_CONTENT: '[ScreenSaver] REFRESH FINISH',
} as const;

export const ScreenSaverActions = {
  // The argument wraps the data in a member named payload, because the reducer spreads it straight
  // into the state.
  loadScreenSaver: (payload: { payload: ScreenSaverPayload }) =>
    createAction(ScreenSaverActionTypes.LOAD_SCREEN_SAVER, payload),
  closeScreenSaver: () => createAction(ScreenSaverActionTypes.CLOSE_SCREEN_SAVER),
  beginScreenSaverRefresh: () => createAction(ScreenSaverActionTypes.BEGIN_REFRESH_CONTENT),
  finishScreenSaverRefresh: () => createAction(ScreenSaverActionTypes.FINISH_REFRESH_CONTENT),
};

type ScreenSaverAction = ReturnType<(typeof ScreenSaverActions)[keyof typeof ScreenSaverActions]>;

export function screenSaverReducer(
  state: ScreenSaverState = initialState,
  action: ScreenSaverAction,
): ScreenSaverState {
  switch (action.type) {
    case ScreenSaverActionTypes.LOAD_SCREEN_SAVER:
      // The spread fills the state's payload field; a refresh in progress keeps its flag.
      return { ...state, ...action.payload, isActive: true };
    case ScreenSaverActionTypes.CLOSE_SCREEN_SAVER:
      // Dropping the payload also lets go of the callback and the navigation reference.
      return { ...state, isActive: false, payload: null };
    // A refresh wakes the app too.
    case ScreenSaverActionTypes.BEGIN_REFRESH_CONTENT:
      return { isActive: false, payload: null, isRefreshingContent: true };
    case ScreenSaverActionTypes.FINISH_REFRESH_CONTENT:
      return { isActive: false, payload: null, isRefreshingContent: false };
    default:
      return state;
  }
}
