import { BucketType } from '../../../data/content/enums';
import { getContentArrayByIds } from '../../../data/content/lookup';
import type { ContentItem } from '../../../data/content/types';
import { memoiseLast } from '../../../data/core/memoiseLast';
import { PopularSelectors as Popular } from '../../../data/search/popularSelectors';
import type { SearchState } from '../../../data/search/searchReducer';
import { SearchSelectors as Search } from '../../../data/search/searchSelectors';

const NO_KEYS: string[] = [];

const toRow = memoiseLast(
  ({ error, isFetching, isFetchingNext, query, results }: SearchState, items: ContentItem[]) => ({
    contentList: items,
    rowTypeData: { title: 'search' },
    paging: results[0]?.data.paging,
    bucketId: 'search',
    error,
    exid: null,
    isFetching,
    isFetchingNext,
    query,
    type: BucketType.VOD,
  }),
);

/** The whole search as if it were one row: that of its first filter. */
const getData = (state: Parameters<typeof Search.getBuckets>[0]) =>
  toRow(state.search, getContentArrayByIds(state, state.search.results[0]?.data.ids ?? NO_KEYS));

// Each gives the same answer until it changes, so none needs a memory of its own.

export const SearchSelectors = {
  ...Search,
  getData,
  makeGetState: () => Search.getState,
  makeGetData: () => getData,
  makeGetBuckets: () => Search.getBuckets,
};

export const PopularSelectors = {
  ...Popular,
  makeGetState: () => Popular.getState,
  makeGetEventsState: () => Popular.getEventsState,
  makeGetVodsState: () => Popular.getVodsState,
};
