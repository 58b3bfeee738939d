/*
 * Keeps the loading flags, the paging and the content keys of the two popular rows. A first load
 * replaces the keys of both rows together, while a further page appends to one of them. Requests
 * and failures are not told apart by row, so their flags change on both at once.
 */
import { transformV2PaginationToV4 } from '../../core/http/apiHelpers';
import { ContentTransformers } from '../content/transformers';
import type { ContentItem, Paging } from '../content/types';
import {
  hasPopularEvents,
  type PopularAction,
  type PopularType,
  PopularActionTypes as Types,
} from './popularActions';

export type PopularRow = {
  error: boolean;
  /** Content keys; the items themselves are in the content slice. */
  ids: string[];
  isFetching: boolean;
  isFetchingNext: boolean;
  paging: Paging;
};

export type PopularState = Record<PopularType, PopularRow>;

/**
 * A row counts as loading before anything was asked, so its empty list at the start can be told
 * from an answer without items.
 */
const initialRow: PopularRow = {
  error: false,
  ids: [],
  isFetching: true,
  isFetchingNext: false,
  paging: { lastSeen: null, moreDataAvailable: false, page: 0 },
};

const initialState: PopularState = { popularEvents: initialRow, popularVods: initialRow };

/**
 * A null list gives no keys, so a row without items ends up empty instead of failing.
 */
const keysOf = (items: ContentItem[] | null | undefined) =>
  ContentTransformers.normalizeContentList(items ?? []).ids;

const inBothRows = (state: PopularState, change: Partial<PopularRow>): PopularState => ({
  popularEvents: { ...state.popularEvents, ...change },
  popularVods: { ...state.popularVods, ...change },
});

export function popularReducer(state = initialState, action: PopularAction): PopularState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      // Only the flag changes; keys from an earlier load stay until the answer replaces them.
      return inBothRows(state, { isFetching: true });
    case Types.FETCH_SUCCESS: {
      const { popularEvents, popularVods } = action.payload;
      const loaded = { isFetching: false, error: false };
      return {
        popularEvents: {
          ...state.popularEvents,
          ...loaded,
          ids: keysOf(popularEvents.events),
          paging: transformV2PaginationToV4(popularEvents),
        },
        popularVods: {
          ...state.popularVods,
          ...loaded,
          ids: keysOf(popularVods.vods),
          paging: transformV2PaginationToV4(popularVods),
        },
      };
    }
    case Types.FETCH_FAILURE:
      // Failed pages end here too, hence both loading flags are cleared; the ids loaded so far
      // stay.
      return inBothRows(state, { isFetching: false, isFetchingNext: false, error: true });
    case Types.FETCH_NEXT_PAGE_REQUEST:
      return inBothRows(state, { isFetchingNext: true });
    case Types.FETCH_NEXT_PAGE_SUCCESS: {
      const { bucketId } = action.payload;
      const items = hasPopularEvents(action.payload) ? action.payload.events : action.payload.vods;
      // With ids [a, b] and a page of [c] the row becomes [a, b, c]; its paging comes from the new
      // page alone.
      const row = {
        ...state[bucketId],
        ids: [...state[bucketId].ids, ...keysOf(items)],
        paging: transformV2PaginationToV4(action.payload),
        error: false,
      };
      // The request marked both rows, so its answer clears both.
      return inBothRows({ ...state, [bucketId]: row }, { isFetchingNext: false });
    }
    default:
      return state;
  }
}
