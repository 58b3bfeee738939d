import { keepSame } from '../content/keepSame';
import { getContentArrayByIds } from '../content/lookup';
import { composedRows } from '../content/selectors';
import type { ContentState } from '../content/types';
import { type SearchBucket, type SearchResult, SearchTransformer } from './hosted/transformer';
import type { SearchState } from './searchReducer';

/** The slice comes with the search screen. */
type State = { content: ContentState; search: SearchState };

// Each gives the same answer until the search or one of its items changes.

const getState = (state: State) => state.search;

/** The rows last built, by their result. */
const lastRows = new WeakMap<SearchResult, SearchBucket>();

function getRow(state: State, result: SearchResult): SearchBucket {
  const { label, data } = result;
  const contents = getContentArrayByIds(state, data.ids);
  const last = lastRows.get(result);
  if (last?.contentList === contents) return last;
  const row = SearchTransformer.buildBucket({ label, data: { ...data, contents } });
  lastRows.set(result, row);
  return row;
}

let lastBuckets: SearchBucket[] | undefined;

function getBuckets(state: State): SearchBucket[] {
  const rows = state.search.results.map((result) => getRow(state, result));
  lastBuckets = keepSame(lastBuckets, rows);
  return lastBuckets;
}

export const SearchSelectors = {
  getState,
  getBuckets,
};

composedRows.search = (state) => ('search' in state ? getBuckets(state as State)[0] : null);
