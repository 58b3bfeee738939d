/*
 * Presents the search results as rows, either as one row for the first filter or as one bucket for
 * each. Results hold ids, and the items are looked up in the shared content on each call. Loading
 * this module also registers the first bucket in composedRows.
 */
import { BucketType } from '../../data/content/enums';
import { getContentArrayByIds } from '../../data/content/lookup';
import { composedRows } from '../../data/content/selectors';
import type { ContentState } from '../../data/content/types';
import { memoiseLast } from '../../data/core/memoiseLast';
import { SearchTransformer } from '../hosted/transformer';
import type { SearchState } from './searchReducer';

/** The slice comes with the search screen. */
type State = { content: ContentState; search: SearchState };

const getState = (state: State) => state.search;

/** The whole search as if it were one row: that of its first filter. */
function getData(state: State) {
  const { error, isFetching, isFetchingNext, query, results } = state.search;
  // Before any result there is no first filter: no ids are looked up and paging stays undefined.
  const first = results[0]?.data;
  return {
    contentList: getContentArrayByIds(state, first?.ids ?? []),
    rowTypeData: { title: 'search' },
    paging: first?.paging,
    bucketId: 'search',
    error,
    exid: null,
    isFetching,
    isFetchingNext,
    query,
    type: BucketType.VOD,
  };
}

/**
 * Keeps the order of the results, on which taking the first bucket below relies.
 */
const getBuckets = (state: State) =>
  state.search.results.map(({ label, data }) =>
    SearchTransformer.buildBucket({
      label,
      data: { ...data, contents: getContentArrayByIds(state, data.ids) },
    }),
  );

export const SearchSelectors = {
  getState,
  getData,
  getBuckets,
  makeGetState: () => memoiseLast(getState),
  makeGetData: () => memoiseLast(getData),
  makeGetBuckets: () => memoiseLast(getBuckets),
};

// Gives null without the slice, but undefined when the slice has no results.
composedRows.search = (state) => ('search' in state ? getBuckets(state as State)[0] : null);
