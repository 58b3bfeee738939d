/*
 * Keeps the keys of the loaded live events, their total count and the state of loading. The list
 * and the count move separately: a fetched page sets both, while later messages change each
 * through actions of its own. Where nothing changes, the same state object is returned, so that
 * subscribers see no update.
 */
import { transformV2PaginationToV4 } from '../../../core/http/apiHelpers';
import { union } from '../../core/dataUtils';
import { ContentTransformers, getLiveKey } from '../transformers';
import type { Paging } from '../types';
import { type LiveEventAction, LiveEventActionTypes as Types } from './actions';

export type LiveEventState = {
  error: boolean;
  /** Content keys of the events loaded so far. */
  ids: string[];
  /**
   * True before the first request as well, so the initial empty list reads as loading.
   */
  isFetching: boolean;
  isFetchingNext: boolean;
  /** How many events are live, loaded or not. */
  totalResults: number;
  paging: Paging;
};

const initialState: LiveEventState = {
  error: false,
  ids: [],
  isFetching: true,
  isFetchingNext: false,
  totalResults: 0,
  paging: { lastSeen: null, moreDataAvailable: false },
};

export function liveEventReducer(state = initialState, action: LiveEventAction): LiveEventState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, isFetching: true };
    case Types.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetchingNext: true };
    case Types.FETCH_SUCCESS:
    case Types.FETCH_NEXT_PAGE_SUCCESS: {
      // Only the keys are taken here; the items themselves are not kept in this state.
      const { ids } = ContentTransformers.normalizeContentList(action.payload.events ?? []);
      return {
        ids: action.type === Types.FETCH_SUCCESS ? ids : union(state.ids, ids),
        isFetching: false,
        isFetchingNext: false,
        error: false,
        totalResults: action.payload.totalResults,
        paging: transformV2PaginationToV4(action.payload),
      };
    }
    case Types.FETCH_FAILURE:
      // The loaded keys stay, so a failed further page does not empty the list.
      return { ...state, isFetching: false, isFetchingNext: false, error: true };
    case Types.SET_COUNT:
      return state.totalResults === action.payload
        ? state
        : { ...state, totalResults: action.payload };
    case Types.INCREMENT_COUNT:
      return { ...state, totalResults: state.totalResults + 1 };
    case Types.DECREMENT_COUNT:
      // Messages of events that were never counted must not bring the count below none.
      return state.totalResults > 0 ? { ...state, totalResults: state.totalResults - 1 } : state;
    case Types.ADDED_EVENT: {
      // Must have the same form as the keys from normalizeContentList, or duplicates would not be
      // noticed.
      const key = getLiveKey(action.payload.id);
      // A repeated message adds no second entry. The count is left alone here.
      return state.ids.includes(key) ? state : { ...state, ids: [...state.ids, key] };
    }
    case Types.REMOVED_EVENT: {
      const key = getLiveKey(action.payload);
      return state.ids.includes(key)
        ? { ...state, ids: state.ids.filter((id) => id !== key) }
        : state;
    }
    default:
      return state;
  }
}
