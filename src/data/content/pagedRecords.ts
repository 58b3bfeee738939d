import { union } from '../core/dataUtils';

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

type Fetching = 'FETCH_REQUEST' | 'FETCH_NEXT_REQUEST' | 'FETCH_SUCCESS' | 'FETCH_NEXT_SUCCESS';

/** How such a slice is loaded; `join` makes a record of an answer, and of what is there before a further page. */
export const createPagedReducer =
  <Item extends { id: string | number }>(
    types: Record<Fetching | 'FETCH_FAILURE', string>,
    join: (page: Item, stored?: Item) => Item,
  ) =>
  (state: PagedRecords<Item>, action: { type: string; payload?: unknown }): PagedRecords<Item> => {
    const loaded = { isFetching: false, isFetchingNext: false, error: false };
    const store = (page: Item, stored?: Item) => ({
      ...loaded,
      ids: union(state.ids, [page.id]),
      data: { ...state.data, [page.id]: join(page, stored) },
    });
    switch (action.type) {
      case types.FETCH_REQUEST:
        return { ...state, ...loaded, isFetching: true };
      case types.FETCH_NEXT_REQUEST:
        return { ...state, ...loaded, isFetchingNext: true };
      case types.FETCH_SUCCESS:
        return store(action.payload as Item);
      case types.FETCH_NEXT_SUCCESS: {
        const page = action.payload as Item;
        return store(page, state.data[page.id]);
      }
      case types.FETCH_FAILURE:
        return { ...state, ...loaded, error: true };
      default:
        return state;
    }
  };

/** Finds a record of such a slice. */
export const selectRecord =
  <Key extends string, Item>(key: Key) =>
  (state: Record<Key, PagedRecords<Item>>, id: string | number): Item | undefined =>
    state[key].data[id];
