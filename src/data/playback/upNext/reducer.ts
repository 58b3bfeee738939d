/*
 * Keeps, for each playback session, the keys of the items around the current video and whether
 * they are loading or have failed. The items themselves are looked up in the content state by the
 * selectors, so an entry here is of use only while its items are stored there.
 */
import { getContentKey } from '../../content/transformers';
import type { ContentItem, Id } from '../../content/types';
import { UpNextActionTypes as Types, type UpNextAction } from './actions';

/** The neighbours of what a session plays, by their keys among the stored items. */
export type SingleUpNextState = {
  /** A request failed once; what came before it stays. */
  error: boolean;
  /**
   * In the order in which the service sent them, as are the preceding ones.
   */
  followingIds: string[];
  isFetching: boolean;
  playlistId: Id | null;
  precedingIds: string[];
  sessionId: Id | null;
  videoId: Id | null;
};

export type UpNextState = Record<string, SingleUpNextState>;

/** A session that was never asked about reads as loading. */
export const initialSingleState: SingleUpNextState = {
  error: false,
  followingIds: [],
  isFetching: true,
  playlistId: null,
  precedingIds: [],
  sessionId: null,
  videoId: null,
};

const initialState: UpNextState = {};

const toKeys = (items: ContentItem[] = []) => items.map(getContentKey);

/**
 * Lays the change over what the session had, and that over the defaults, so a partial change also
 * works for a new session. Without a session id the same state object is returned.
 */
function change(state: UpNextState, sessionId: Id | undefined, part: Partial<SingleUpNextState>) {
  if (!sessionId) return state;
  return { ...state, [sessionId]: { ...initialSingleState, ...state[sessionId], ...part } };
}

export function upNextReducer(
  state: UpNextState = initialState,
  action: UpNextAction,
): UpNextState {
  switch (action.type) {
    case Types.FETCH_REQUEST: {
      const { sessionId, playlistId = null, videoId } = action.payload;
      // The neighbours found earlier stay until an answer replaces them.
      return change(state, sessionId, { playlistId, videoId, isFetching: true });
    }
    case Types.FETCH_SUCCESS: {
      const { sessionId, precedingVods, followingVods } = action.payload;
      // Both lists are replaced: one that the answer leaves out becomes empty.
      return change(state, sessionId, {
        precedingIds: toKeys(precedingVods),
        followingIds: toKeys(followingVods),
        isFetching: false,
      });
    }
    case Types.FETCH_FAILURE:
      return change(state, action.payload.sessionId, { isFetching: false, error: true });
    case Types.EMPTY:
      return initialState;
    default:
      return state;
  }
}
