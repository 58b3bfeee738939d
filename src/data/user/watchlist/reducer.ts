import type { Id } from '../../content/types';
import { union } from '../../core/dataUtils';
import { WatchlistActionTypes as Types, type WatchlistAction } from './actions';
import { normalizeDetailedWatchlist, normalizeWatchlistCollection } from './transformers';
import type { WatchlistRecord, WatchlistState } from './types';

const idle = {
  isAdding: false,
  isFetching: false,
  isFetchingNext: false,
  isFetchingNextVods: false,
  isFetchingById: false,
  isRemovingVod: false,
};

const initialState: WatchlistState = { ...idle, pagingInfo: null, ids: [], data: {} };

/**
 * Keeps the viewer's watchlists. A success without the record it speaks of throws, and so ends in
 * the failure path of the handler that sent it; the state stays whole.
 */
export function watchlistReducer(
  state: WatchlistState = initialState,
  action: WatchlistAction,
): WatchlistState {
  const change = (changes: Partial<WatchlistState>) => ({ ...state, ...changes, error: undefined });
  const store = (id: Id, record: WatchlistRecord) => ({ ...state.data, [id]: record });

  switch (action.type) {
    case Types.FETCH_REQUEST:
      return change({ isFetching: true });
    case Types.FETCH_SUCCESS: {
      const { ids, entities } = normalizeWatchlistCollection(action.payload.watchlists);
      const data = { ...state.data };
      // The list says nothing of the items; all else is as it says.
      for (const [id, record] of Object.entries(entities)) data[id] = { ...data[id], ...record };
      return change({ isFetching: false, ids, data, pagingInfo: action.payload.pagingInfo });
    }
    case Types.FETCH_NEXT_REQUEST:
      return change({ isFetchingNext: true });
    case Types.FETCH_NEXT_SUCCESS: {
      const { ids, entities } = normalizeWatchlistCollection(action.payload.watchlists);
      return change({
        isFetchingNext: false,
        ids: union(state.ids, ids),
        data: { ...state.data, ...entities },
        pagingInfo: action.payload.pagingInfo,
      });
    }

    case Types.FETCH_CONTENT_BY_ID_REQUEST:
      return change({ isFetchingById: true });
    case Types.FETCH_BY_ID_SUCCESS: {
      const { watchlist } = normalizeDetailedWatchlist(action.payload);
      return change({
        isFetchingById: false,
        data: store(watchlist.watchlistExternalId, watchlist),
      });
    }
    case Types.FETCH_NEXT_CONTENT_REQUEST:
      return change({ isFetchingNextVods: true });
    case Types.FETCH_NEXT_VODS_SUCCESS: {
      const { watchlist } = normalizeDetailedWatchlist(action.payload);
      const id = watchlist.watchlistExternalId;
      const stored = state.data[id]?.content;
      if (!stored) throw new Error(`Watchlist ${id} has no first page`);
      const content = union(stored, watchlist.content ?? []);
      return change({ isFetchingNextVods: false, data: store(id, { ...watchlist, content }) });
    }

    case Types.ADD_CONTENT_REQUEST:
      return change({ isAdding: true });
    case Types.REMOVE_CONTENT_REQUEST:
      return change({ isRemovingVod: true });
    case Types.ADD_CONTENT_SUCCESS:
    case Types.REMOVE_CONTENT_SUCCESS: {
      const { watchlist } = action.payload;
      return change({
        ...(action.type === Types.ADD_CONTENT_SUCCESS
          ? { isAdding: false }
          : { isRemovingVod: false }),
        data: store(watchlist.watchlistExternalId, watchlist),
      });
    }

    case Types.ERROR:
      return { ...state, ...idle, error: action.payload };
    default:
      return state;
  }
}
