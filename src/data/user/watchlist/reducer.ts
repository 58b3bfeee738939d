/*
 * Holds watchlists in normalised form: "data" maps an id to its record, "ids" gives the order of
 * the list, and one flag per kind of operation tells that it is running. A request raises its
 * flag; the matching success lowers it and writes what the answer brought. A record's content is a
 * list of keys, not items, and is absent until the watchlist has been opened, so further pages of
 * content can be added only after a first one.
 */
import type { ContentItem, Id } from '../../content/types';
import { union } from '../../core/dataUtils';
import { WatchlistActionTypes as Types, type WatchlistAction } from './actions';
import {
  getThumbnails,
  normalizeDetailedWatchlist,
  normalizeWatchlistCollection,
} from './transformers';
import type { DetailedWatchlist, WatchlistRecord, WatchlistState } from './types';

/**
 * Serves both as the starting point and as the reset on ERROR. The error does not say which
 * operation failed, so all flags drop together, including those of operations still running. A new
 * flag must be listed here, or it would stay raised after a failure.
 */
const idle = {
  isAdding: false,
  isCreating: false,
  isDeleting: false,
  isFetching: false,
  isFetchingNext: false,
  isFetchingNextVods: false,
  isFetchingById: false,
  isRemovingVod: false,
  isRenaming: false,
  isReordering: false,
  isSaving: false,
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
  // Clears the error with each change it makes, so starting a new request also removes the message
  // of the last failure.
  const change = (changes: Partial<WatchlistState>) => ({ ...state, ...changes, error: undefined });
  // Replaces the whole record under this id and leaves "ids" alone. A watchlist opened by its id
  // can therefore be in "data" without being part of the list.
  const store = (id: Id, record: WatchlistRecord) => ({ ...state.data, [id]: record });

  const reorder = (id: Id, items: ContentItem[]) => {
    // Only the content keys are read from the result, which is why a wrapper holding nothing but
    // the items is enough for the cast.
    const content = normalizeDetailedWatchlist({ content: items } as DetailedWatchlist).watchlist
      .content;
    const record = { ...(state.data[id] as WatchlistRecord), content };
    return change({
      isReordering: false,
      data: store(id, { ...record, thumbnails: getThumbnails(items) }),
    });
  };

  switch (action.type) {
    case Types.FETCH_REQUEST:
      return change({ isFetching: true });
    case Types.FETCH_SUCCESS: {
      // "ids" starts over with this page, while records that are not on it stay in "data".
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
      // The new ids follow those already listed, and pagingInfo moves on so that the next request
      // continues behind this page.
      return change({
        isFetchingNext: false,
        ids: union(state.ids, ids),
        data: { ...state.data, ...entities },
        pagingInfo: action.payload.pagingInfo,
      });
    }

    case Types.FETCH_BY_ID_REQUEST:
    case Types.FETCH_CONTENT_BY_ID_REQUEST:
      return change({ isFetchingById: true });
    case Types.FETCH_BY_ID_SUCCESS:
    case Types.FETCH_CONTENT_BY_ID_SUCCESS: {
      // The answer replaces the stored record, its content included. A shorter answer would
      // shorten the stored list, which is why the content saga first gathers as many items as are
      // stored.
      const { watchlist } = normalizeDetailedWatchlist(action.payload);
      return change({
        isFetchingById: false,
        data: store(watchlist.watchlistExternalId, watchlist),
      });
    }
    case Types.FETCH_NEXT_VODS_REQUEST:
    case Types.FETCH_NEXT_CONTENT_REQUEST:
      return change({ isFetchingNextVods: true });
    case Types.FETCH_NEXT_VODS_SUCCESS:
    case Types.FETCH_NEXT_CONTENT_SUCCESS: {
      const { watchlist } = normalizeDetailedWatchlist(action.payload);
      const id = watchlist.watchlistExternalId;
      // Without a first page the joined list would begin somewhere in the middle. With VOD.1 and
      // VOD.2 stored, a page holding VOD.3 gives all three in that order.
      const stored = state.data[id]?.content;
      if (!stored) throw new Error(`Watchlist ${id} has no first page`);
      const content = union(stored, watchlist.content ?? []);
      return change({ isFetchingNextVods: false, data: store(id, { ...watchlist, content }) });
    }

    case Types.CREATE_REQUEST:
      return change({ isCreating: true });
    case Types.CREATE_SUCCESS:
      // Only the flag changes: the payload has an id but no record, so the new watchlist shows up
      // with a later fetch.
      return change({ isCreating: false });
    case Types.DELETE_REQUEST:
      return change({ isDeleting: true });
    case Types.DELETE_SUCCESS: {
      // Object keys are strings while an Id may be a number, so both sides are compared as
      // strings: 12 and "12" mean the same watchlist.
      const deleted = String(action.payload.watchlistExternalId);
      const { [deleted]: _, ...data } = state.data;
      return change({
        isDeleting: false,
        data,
        ids: state.ids.filter((id) => String(id) !== deleted),
      });
    }
    case Types.RENAME_REQUEST:
      return change({ isRenaming: true });
    case Types.RENAME_SUCCESS: {
      const { watchlistExternalId: id, name } = action.payload;
      const record = { ...(state.data[id] as WatchlistRecord), name };
      return change({ isRenaming: false, data: store(id, record) });
    }

    case Types.ADD_VOD_REQUEST:
    case Types.ADD_CONTENT_REQUEST:
      return change({ isAdding: true });
    case Types.REMOVE_VOD_REQUEST:
    case Types.REMOVE_CONTENT_REQUEST:
      return change({ isRemovingVod: true });
    case Types.ADD_VOD_SUCCESS:
    case Types.ADD_CONTENT_SUCCESS:
    case Types.REMOVE_VOD_SUCCESS:
    case Types.REMOVE_CONTENT_SUCCESS: {
      const { watchlist } = action.payload;
      // The four successes store their record alike and differ only in the flag they lower.
      const isAdd =
        action.type === Types.ADD_VOD_SUCCESS || action.type === Types.ADD_CONTENT_SUCCESS;
      return change({
        ...(isAdd ? { isAdding: false } : { isRemovingVod: false }),
        data: store(watchlist.watchlistExternalId, watchlist),
      });
    }

    case Types.SAVE_REQUEST:
      return change({ isSaving: true });
    case Types.SAVE_SUCCESS:
      return change({ isSaving: false });
    case Types.REORDER_REQUEST:
    case Types.REORDER_CONTENT_REQUEST:
      return change({ isReordering: true });
    case Types.REORDER_SUCCESS:
      // Both reorder successes carry full items, from which the keys and the thumbnails are
      // computed anew.
      return reorder(action.payload.watchlistExternalId, action.payload.newContent);
    case Types.REORDER_CONTENT_SUCCESS:
      return reorder(action.payload.watchlistExternalId, action.payload.content);

    case Types.ERROR:
      return { ...state, ...idle, error: action.payload };
    case Types.CLEAR_ERROR:
      // Returns the same state object when there is no error, so that subscribers see no change.
      return state.error ? { ...state, error: undefined } : state;
    default:
      return state;
  }
}
