/*
 * Holds the current search text, its results and the loading flags. The text is stored when a
 * search is requested, not when it is answered, because the sagas compare late answers with it.
 * Old results stay until a success replaces them, and a further page adds to the result with the
 * same label.
 */
import { union } from '../core/dataUtils';
import type { SearchResult } from './hosted/transformer';
import { type LegacySearchAction, LegacySearchActionTypes as Types } from './searchActions';

export type SearchState = {
  error: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  query: string;
  /** One for each filter of the last answered query, in their order. */
  results: SearchResult[];
};

const searchInitialState: SearchState = {
  error: false,
  isFetching: false,
  isFetchingNext: false,
  query: '',
  results: [],
};

export function searchReducer(state = searchInitialState, action: LegacySearchAction): SearchState {
  switch (action.type) {
    case Types.FETCH_SEARCH_REQUEST:
      return { ...state, isFetching: true, error: false, query: action.payload.query };
    case Types.FETCH_SEARCH_SUCCESS: {
      const { query, results } = action.payload;
      return { ...state, isFetching: false, isFetchingNext: false, error: false, query, results };
    }
    case Types.FETCH_SEARCH_FAILURE:
      // A flag left standing would keep every later page from being asked.
      return {
        ...state,
        isFetching: false,
        isFetchingNext: false,
        error: true,
        query: action.payload,
      };
    case Types.FETCH_SEARCH_NEXT_PAGE_REQUEST:
      // The query is left alone, so asking for a page can't change which search counts as the
      // latest.
      return { ...state, isFetchingNext: true, error: false };
    case Types.FETCH_SEARCH_NEXT_PAGE_SUCCESS: {
      const { label, data } = action.payload.result;
      // Results with another label keep their identity, so the selectors can reuse the rows built
      // from them; a label that matches none adds no ids.
      return {
        ...state,
        isFetchingNext: false,
        error: false,
        results: state.results.map((result) =>
          result.label === label
            ? { label, data: { paging: data.paging, ids: union(result.data.ids, data.ids) } }
            : result,
        ),
      };
    }
    // What was found stays, and the end of the row asks again.
    case Types.FETCH_SEARCH_NEXT_PAGE_FAILURE:
      return { ...state, isFetchingNext: false };
    case Types.EMPTY:
      // This resets the query too, against which answers still under way are checked.
      return searchInitialState;
    default:
      return state;
  }
}
