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

/** Finds a record of such a slice. */
export const selectRecord =
  <Key extends string, Item>(key: Key) =>
  (state: Record<Key, PagedRecords<Item>>, id: string | number): Item | undefined =>
    state[key].data[id];
