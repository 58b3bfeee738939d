/*
 * Runs the store, the sagas and the index client together against a demo service and checks the
 * order of results, paging, failures and the popular rows. The tests share one store and depend on
 * their order: the second needs the query 'the' and the results that the first left behind. App
 * modules are imported inside the functions, once the setup has put the page's origin in place.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { AppStore } from '../../store';
import type { SearchState } from './searchReducer';

/** A viewer's search against the embedded index, over the store the search screen adds to. */

let demo: Awaited<ReturnType<typeof startDemo>>;
let store: AppStore;
/**
 * Imported on demand, so that the module comes from the registry as it is after the reset.
 */
let search: () => Promise<typeof import('./searchActions')>;

beforeAll(async () => {
  demo = await startDemo();
  // The page's origin is read as the app's modules load, some of which the service has loaded too.
  vi.stubGlobal('location', new URL(demo.url));
  // Forgets the modules loaded so far; the imports below then run afresh and read the stubbed
  // location.
  vi.resetModules();
  const { configureStore } = await import('../../app/store/configureStore');
  const { injectGeneratorSaga } = await import('../../store/injectors');
  const { DependencyManager } = await import('../../core/DependencyManager');
  const { $http } = await import('../../core/http/instances');
  const { searchReducer } = await import('./searchReducer');
  const { searchSagas } = await import('./searchSagas');
  const { popularReducer } = await import('./popularReducer');
  const { popularSagas } = await import('./popularSagas');
  search = () => import('./searchActions');
  // The realm needs no more than its name here, as the index name is built from it at the first
  // query.
  DependencyManager.init({
    httpService: $http,
    realmService: { data: { name: 'zop.parvel' } },
  } as never);
  store = configureStore();
  // Both slices must be in place before the first action, as the search sagas read state.search.
  store.injectReducer('search', searchReducer as never);
  store.injectReducer('popular', popularReducer as never);
  injectGeneratorSaga('search', searchSagas);
  injectGeneratorSaga('popular', popularSagas);
});
afterAll(() => demo.close());

const state = () => (store.getState() as unknown as { search: SearchState }).search;

test('results keep the order of the filters, and only the latest text counts', async () => {
  const { LegacySearchActions } = await search();
  const { getSearchFilters } = await import('./hosted/filters');
  const { SearchSelectors } = await import('./searchSelectors');
  const filters = getSearchFilters();
  // Both searches are under way at once; an answer to 'zzz' no longer matches the stored query and
  // is dropped, whichever comes first.
  store.dispatch(LegacySearchActions.fetchSearchRequest({ query: 'zzz', filters }));
  store.dispatch(LegacySearchActions.fetchSearchRequest({ query: 'the', filters }));
  await vi.waitFor(() => expect(state().isFetching).toBe(false));

  expect(state()).toMatchObject({ query: 'the', error: false });
  expect(state().results.map(({ label }) => label)).toEqual(filters.map(({ label }) => label));
  const rows = SearchSelectors.getBuckets(store.getState() as never);
  // A change elsewhere in the store draws no row again.
  expect(SearchSelectors.getBuckets({ ...store.getState() } as never)).toBe(rows);
  // By the order of getSearchFilters, index 0 holds the videos, 1 the live events skipped here and
  // 2 the upcoming ones.
  const [videos, , upcoming] = rows;
  expect(videos?.contentList.length).toBeGreaterThan(0);
  expect(videos?.contentList[0]?.title).toMatch(/^the/i);
  for (const { startDate } of upcoming?.contentList ?? []) {
    expect(Number(startDate)).toBeGreaterThan(Date.now());
  }

  // The count before paging; the row must grow beyond it.
  const found = videos?.contentList.length ?? 0;
  if (videos?.paging.moreDataAvailable) {
    // Pages count from zero, so 1 is the second; its ids go to the result with the label of
    // filters[0].
    store.dispatch(
      LegacySearchActions.fetchSearchNextPageRequest({
        query: 'the',
        page: 1,
        filter: filters[0],
      }),
    );
    await vi.waitFor(() => expect(state().results[0]?.data.ids.length).toBeGreaterThan(found));
  }
});

test('a failed page leaves the results and lets the next one be asked', async () => {
  const { LegacySearchActions } = await search();
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  const before = state().results;
  // Tells the demo service to answer the index path with status 400, so that the next query fails.
  await fetch(`${demo.url}/demo/answer`, {
    method: 'POST',
    body: JSON.stringify({ path: '/1/indexes', status: 400, body: { message: 'no' } }),
  });
  // The text must still be 'the': a failure for another query is dropped, and isFetchingNext would
  // stay true.
  store.dispatch(LegacySearchActions.fetchSearchNextPageRequest({ query: 'the', page: 9 }));
  expect(state().isFetchingNext).toBe(true);
  await vi.waitFor(() => expect(state().isFetchingNext).toBe(false));
  // Compares identity, not content: a failed page leaves the very same array in the state.
  expect(state().results).toBe(before);
});

test('the popular rows load with the screen and page each on its own', async () => {
  const { PopularActions } = await import('./popularActions');
  const { PopularSelectors } = await import('./popularSelectors');
  const rows = () => ({
    events: PopularSelectors.getEventsState(store.getState() as never),
    vods: PopularSelectors.getVodsState(store.getState() as never),
  });
  // No request was made yet; the loading flag comes from the reducer's initial state.
  expect(rows().vods).toMatchObject({ isFetching: true, contentList: [] });
  store.dispatch(PopularActions.fetchPopularRequest());
  await vi.waitFor(() => expect(rows().vods.isFetching).toBe(false));
  const before = rows();
  expect(before.events.contentList.length).toBeGreaterThan(0);

  store.dispatch(PopularActions.fetchPopularNextPageRequest({ bucketId: 'popularVods', p: 2 }));
  // The request for videos flags the events row too, which is why its flag is checked again after
  // the answer.
  expect(rows().events.isFetchingNext).toBe(true);
  await vi.waitFor(() => expect(rows().vods.isFetchingNext).toBe(false));
  expect(rows().events).toMatchObject({ ids: before.events.ids, isFetchingNext: false });
  // The earlier keys must stay in front, with those of the new page after them.
  expect(rows().vods.ids.slice(0, before.vods.ids.length)).toEqual(before.vods.ids);
});
