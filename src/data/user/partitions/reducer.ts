/*
 * Keeps the partitions fetched so far, along with the progress and errors of three separate jobs:
 * reading partitions, reading more options, and saving choices. Each job has its own flag and
 * error, so one can fail or run without disturbing the others. A first page replaces the list, a
 * later page extends it, and an options page extends one entry within it.
 */
import { uniqBy } from '../../core/dataUtils';
import { type PartitionsAction, PartitionsActionTypes as Types } from './actions';
import type { PartitionOptionsPage, PartitionsState, PartitionType } from './types';

/**
 * `hasFetched` tells an empty list that was loaded from one that was never asked for.
 */
const initialState: PartitionsState = {
  data: [],
  isFetching: false,
  hasFetched: false,
  isFetchingOptions: false,
  isUpdating: false,
  pagingResponse: { lastSeen: '', moreDataAvailable: false },
};

/**
 * With values 1 and 2 held and a page of 2 and 3, the named type ends with 1, 2 and 3 and takes
 * the page's paging data. Other types keep their identity, and a name that matches nothing changes
 * no type.
 */
const PartitionsTransformers = {
  /** The types, one of which got more options; a page that came twice adds none. */
  normalizeNextPageData: (
    types: PartitionType[] = [],
    { items, pagingResponse, partitionName }: PartitionOptionsPage,
  ): PartitionType[] =>
    types.map((type) =>
      type.name === partitionName
        ? {
            ...type,
            options: { items: uniqBy([...type.options.items, ...items], 'value'), pagingResponse },
          }
        : type,
    ),
};

export function partitionsReducer(state = initialState, action: PartitionsAction): PartitionsState {
  switch (action.type) {
    // Both kinds of page share a flag, so the state alone doesn't tell a first load from a further
    // one.
    case Types.FETCH_REQUEST:
    case Types.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, fetchingError: undefined, isFetching: true };
    case Types.FETCH_SUCCESS:
      // Drops pages loaded earlier, and their options too, because paging starts again from this
      // answer.
      return {
        ...state,
        data: action.payload.items,
        pagingResponse: action.payload.pagingResponse,
        isFetching: false,
        hasFetched: true,
        fetchingError: undefined,
      };
    case Types.FETCH_NEXT_PAGE_SUCCESS:
      // Held entries come first, so order is kept; `name` is the key that stops overlapping pages
      // from listing a partition twice. `hasFetched` is left to the first page.
      return {
        ...state,
        data: uniqBy([...state.data, ...action.payload.items], 'name'),
        pagingResponse: action.payload.pagingResponse,
        isFetching: false,
        fetchingError: undefined,
      };
    case Types.FETCH_FAILURE:
    case Types.FETCH_NEXT_PAGE_FAILURE:
      // Data and paging stay, so the same page can be asked for again.
      return { ...state, isFetching: false, fetchingError: action.payload };

    case Types.FETCH_OPTIONS_NEXT_PAGE_REQUEST:
      return { ...state, fetchingOptionsError: undefined, isFetchingOptions: true };
    case Types.FETCH_OPTIONS_NEXT_PAGE_SUCCESS:
      // The list's own `pagingResponse` isn't touched; the options' cursor lives inside the
      // partition.
      return {
        ...state,
        data: PartitionsTransformers.normalizeNextPageData(state.data, action.payload),
        isFetchingOptions: false,
        fetchingOptionsError: undefined,
      };
    case Types.FETCH_OPTIONS_NEXT_PAGE_FAILURE:
      return { ...state, isFetchingOptions: false, fetchingOptionsError: action.payload };

    case Types.UPDATE_USER_PARTITIONS_REQUEST:
      return { ...state, updatingError: undefined, isUpdating: true };
    case Types.UPDATE_USER_PARTITIONS_SUCCESS:
      // Holds no new data: the option statuses stay those of the last fetch until another one
      // replaces them.
      return { ...state, updatingError: undefined, isUpdating: false };
    case Types.UPDATE_USER_PARTITIONS_FAILURE:
      return { ...state, isUpdating: false, updatingError: action.payload };

    case Types.CLEAR_ERRORS:
      return {
        ...state,
        fetchingError: undefined,
        fetchingOptionsError: undefined,
        updatingError: undefined,
      };
    case Types.CLEAR_STATE:
      // Returns the very same initial object, flags included, so a job still under way no longer
      // shows as running.
      return initialState;
    default:
      return state;
  }
}
