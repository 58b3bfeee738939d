/*
 * Runs the store, sagas and reducer together against the demo back end. One test loads Home, pages
 * down for more rows, then pages along one row to its end. Its steps build on each other, so their
 * order matters.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import type { AppStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';
import { connectDemo } from '../core/testing';
import { ContentActions } from './actions';
import { contentSagas } from './sagas';

/** The data layer against the embedded back end, as a viewer pages down and along a row. */

let demo: Awaited<ReturnType<typeof connectDemo>>;
let store: AppStore;

// The back end is connected first, and the store exists before the sagas are injected.
beforeAll(async () => {
  demo = await connectDemo();
  store = configureStore();
  injectGeneratorSaga('content', contentSagas);
});
afterAll(() => demo.close());

const content = () => store.getState().content;
const home = () => content().sections.home;

it('fills Home page by page and a row to its end, in order and nothing twice', async () => {
  store.dispatch(
    ContentActions.fetchContentRequest({
      section: 'home',
      sectionProps: { bucketPerPage: 4, resultPerPage: 8 },
    }),
  );
  // Dispatching returns before the answer is there, so the state is polled.
  await vi.waitFor(() => expect(home()?.bucketIds).toEqual(['B', 'A', 'C', 'D']));
  const heroes = home()?.heroes;
  expect(heroes?.length).toBeGreaterThan(0);

  store.dispatch(ContentActions.fetchContentNextPageRequest({ section: 'home' }));
  await vi.waitFor(() => expect(home()?.bucketIds.slice(0, 6)).toEqual([...'BACDEF']));
  // The next page must leave the heroes of the first one as they were.
  expect(home()?.heroes).toEqual(heroes);

  const row = () => content().buckets.A;
  const otherRow = content().buckets.B;
  // Each turn waits for the row to grow before asking again, so the next request uses the new
  // cursor. A page that adds nothing fails the wait instead of looping on.
  while (row()?.paging.moreDataAvailable) {
    const before = row()?.contentList.length ?? 0;
    store.dispatch(
      ContentActions.fetchContentNextPageRequest({
        section: 'home',
        bucketId: 'A',
        sectionProps: { resultPerPage: 15 },
      }),
    );
    await vi.waitFor(() => expect(row()?.contentList.length).toBeGreaterThan(before));
  }
  expect(new Set(row()?.contentList).size).toBe(45);
  // Paging row A must leave row B the very same object.
  expect(content().buckets.B).toBe(otherRow);
});
