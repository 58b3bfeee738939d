import { memoiseLast } from '../core/memoiseLast';

/** A slice of records that load page by page: seasons with their episodes, series with theirs. */
export type PagedRecords<Item> = {
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
  data: Record<string, Item>;
  /** In the order they were first stored. */
  ids: Array<string | number>;
};

export const noPagedRecords: PagedRecords<never> = {
  isFetching: false,
  isFetchingNext: false,
  error: false,
  data: {},
  ids: [],
};

export const loadingFirstPage = { isFetching: true, isFetchingNext: false, error: false };
export const loadingNextPage = { isFetching: false, isFetchingNext: true, error: false };
export const loaded = { isFetching: false, isFetchingNext: false, error: false };
export const failed = { isFetching: false, isFetchingNext: false, error: true };

/** The selectors of such a slice. */
export function pagedRecordSelectors<Key extends string, Item>(key: Key) {
  type State = Record<Key, PagedRecords<Item>>;
  const getState = (state: State) => state[key];
  const listRecords = memoiseLast(({ ids, data }: PagedRecords<Item>) =>
    ids.flatMap((id) => data[id] ?? []),
  );
  return {
    getState,
    getData: (state: State): Item[] => listRecords(getState(state)),
    getById: (state: State, id: string | number): Item | undefined => getState(state).data[id],
  };
}
