/*
 * Dispatches actions to a store, waits until the selectors show the outcome, and checks what was
 * kept. One demo service serves the whole run, with single answers arranged beforehand; two tests
 * instead hold back `ViewApi.update` to choose the order in which answers arrive. The store is new
 * for each test, while the sagas' record of latest requests lives in their module and outlasts it.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { configureStore } from '../../../app/store/configureStore';
import type { AppStore } from '../../../store';
import { connectDemo } from '../../core/testing';
import { ViewType } from '../enums';
import { TextActions, TextSelector } from '../text/text';
import { ViewApi } from './api';
import type { ViewElement } from './types';
import { ViewActions, ViewSelectors } from './viewData';

/** Pages and texts that the service composes, against the embedded back end. */

let demo: Awaited<ReturnType<typeof connectDemo>>;
let store: AppStore;

beforeAll(async () => {
  demo = await connectDemo();
});
afterAll(() => demo.close());
beforeEach(() => {
  store = configureStore();
});

/**
 * Arranges the answer to the next request for a path, which is given without the "/api/v1" prefix.
 * The tests count on it serving once: after a 500, the same request succeeds. Await it before
 * dispatching, or the request may get there first.
 */
const answerNext = (path: string, answer: object) =>
  fetch(`${demo.url}/demo/answer`, {
    method: 'POST',
    body: JSON.stringify({ path, ...answer }),
  });

const view = (id: string | undefined, type: string) =>
  ViewSelectors.getViewByTypeAndId(store.getState(), id, type);

const timezone = 'Europe/Lisbon';

test('a page is fetched, keeps its elements through a failed page, and grows by the next one', async () => {
  store.dispatch(ViewActions.fetch({ type: 'season', id: '71', timezone }));
  expect(view('71', 'season')).toMatchObject({ isFetching: true });
  await vi.waitFor(() => expect(view('71', 'season')?.isFetching).toBe(false));
  const findBucket = (elements?: ViewElement[]) =>
    elements?.find(({ $type }) => $type === 'bucket');
  // Read once, because its attributes hold the type, id and paging that the next request needs;
  // `items` below reads the store anew at each call.
  const bucket = findBucket(view('71', 'season')?.elements);
  const items = () => findBucket(view('71', 'season')?.elements)?.attributes.items as unknown[];
  const before = items().length;
  // Dispatched twice below. The failed attempt leaves the list as it was, so the same paging still
  // points at the right page.
  const next = ViewActions.fetchNext({
    type: 'season',
    id: '71',
    attributes: bucket?.attributes ?? {},
    rpp: 2,
  });

  await answerNext('/season/71', { status: 500 });
  store.dispatch(next);
  expect(view('71', 'season')?.isFetchingNext).toBe(true);
  await vi.waitFor(() => expect(view('71', 'season')?.isFetchingNext).toBe(false));
  // A failed next page must not mark the whole view as failed, as its elements are still good to
  // show.
  expect(view('71', 'season')?.error).toBe(false);
  expect(items()).toHaveLength(before);

  store.dispatch(next);
  // Exactly two more, because the request set `rpp` to 2 in place of the default 20.
  await vi.waitFor(() => expect(items()).toHaveLength(before + 2));
  expect(view('71', 'season')).toMatchObject({ isFetchingNext: false, error: false });
});

test('the cards of a search grow by those of the next address, until a page names none', async () => {
  // Without `actions` the key vanishes in JSON.stringify, so that page names no further address.
  const list = (cards: number[], actions?: object) => ({
    body: { elements: [{ $type: 'cardList', $zone: 'list', attributes: { cards, actions } }] },
  });
  const url = `${demo.url}/api/v1/search?query=sea`;
  await answerNext(
    '/search',
    list([1, 2], { next: { type: 'CARDLIST_PAGE_NEXT', data: { url } } }),
  );
  // Sent without an id, yet found below under the id "search", since both give the key "search".
  store.dispatch(ViewActions.update({ type: 'search', newUrl: url, timezone }));
  const attributes = () => view('search', 'search')?.elements?.[0]?.attributes;
  const cards = () => attributes()?.cards;
  await vi.waitFor(() => expect(cards()).toEqual([1, 2]));

  await answerNext('/search', list([3]));
  store.dispatch(
    ViewActions.fetchNext({
      type: 'search',
      id: 'search',
      attributes: { type: 'search', newUrl: url },
      timezone,
    }),
  );
  await vi.waitFor(() => expect(cards()).toEqual([1, 2, 3]));
  // The last page's missing actions must replace the earlier ones; if the first page's were kept,
  // the list would go on offering an address it has already used.
  expect(attributes()?.actions).toBeUndefined();
  // The address held only `query`, so a time zone in the log shows that the request added it.
  const log = await (await fetch(`${demo.url}/demo/requests?path=/search`)).json();
  expect(log[0].query).toMatchObject({ query: 'sea', timezone });
});

test('a failed update is kept until it succeeds', async () => {
  const update = {
    type: ViewType.SEARCH,
    newUrl: `${demo.url}/api/v1/search?query=har`,
    timezone,
  };
  await answerNext('/search', { status: 500 });
  store.dispatch(ViewActions.update(update));
  const search = () => view('search', 'search');
  await vi.waitFor(() => expect(search()).toMatchObject({ error: true, failedUpdate: update }));
  store.dispatch(ViewActions.update(update));
  // Checked right after the dispatch, before an answer can arrive: the repeat clears the error but
  // keeps the failed update until new results are in.
  expect(search()).toMatchObject({ error: false, failedUpdate: update });
  await vi.waitFor(() => expect(search()?.elements?.length).toBeGreaterThan(0));
  expect(search()?.failedUpdate).toBeUndefined();
});

test('a next page that comes after newer results is not added to them', async () => {
  // One resolver per call, in the order of the calls: 0 is the old search, 1 the new one, 2 the
  // next page.
  const answers: ((cards: number[]) => void)[] = [];
  const update = vi.spyOn(ViewApi, 'update').mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((cards) =>
          resolve({ elements: [{ $type: 'cardList', attributes: { cards } }] } as never),
        );
      }),
  );
  const search = { type: ViewType.SEARCH, timezone };
  const cards = () => view('search', 'search')?.elements?.[0]?.attributes.cards;
  const next = ViewActions.fetchNext({
    ...search,
    id: 'search',
    attributes: { type: 'search', newUrl: 'next' },
  });
  store.dispatch(ViewActions.update({ ...search, newUrl: 'old' }));
  // The saga has called the mock by the time dispatch returns, so the resolver is already there.
  answers[0]?.([1]);
  await vi.waitFor(() => expect(cards()).toEqual([1]));
  store.dispatch(ViewActions.update({ ...search, newUrl: 'new' }));
  // Asked while the new search is still open, so it captures that search's claim. The answer [7]
  // then replaces the claim, and the page [2] no longer matches: the cards stay [7] and don't
  // become [7, 2].
  store.dispatch(next);
  answers[1]?.([7]);
  await vi.waitFor(() => expect(cards()).toEqual([7]));
  answers[2]?.([2]);
  // A dropped answer changes nothing that could be waited for, so one timer turn lets the pending
  // promises settle first.
  await new Promise((resolve) => setTimeout(resolve));
  expect(cards()).toEqual([7]);
  update.mockRestore();
});

test('what was searched for last time does not come into a page that is opened anew', async () => {
  const asked = { type: ViewType.SEARCH, timezone };
  // A placeholder; the promise below puts its own resolver here as soon as it is made.
  let answer = (_view: object) => {};
  vi.spyOn(ViewApi, 'update').mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve as typeof answer;
    }),
  );
  store.dispatch(ViewActions.update({ ...asked, newUrl: 'old' }));
  const urlOverride = `${demo.url}/api/v1/search`;
  // Has the same key as the update before it and so takes over its claim, although the two go
  // through different calls.
  store.dispatch(ViewActions.fetch({ ...asked, id: 'search', urlOverride }));
  await vi.waitFor(() => expect(view('search', 'search')?.elements?.length).toBeGreaterThan(0));
  const opened = view('search', 'search');
  answer({ elements: [] });
  await new Promise((resolve) => setTimeout(resolve));
  // Compares by identity: even an equal copy would show that the late, empty answer had been
  // written.
  expect(view('search', 'search')).toBe(opened);
  vi.restoreAllMocks();
});

test('texts of several answers stand side by side; the default locale helps out', async () => {
  const read = (locale: string, key: string) =>
    TextSelector.getTextByKey(store.getState(), locale, key);
  expect(read('fr_FR', 'cookieBannerText')).toBe('');
  const ask = async (translations: object) => {
    await answerNext('/texts', {
      body: { defaultLocale: { language: 'en', region: 'US' }, translations },
    });
    store.dispatch(TextActions.fetchRequest(['cookieBannerText']));
    await vi.waitFor(() => expect(store.getState().text.isFetching).toBe(false));
  };
  await ask({ en_US: { cookieBannerText: 'We use cookies', terms: 'Terms' } });
  // Leaves out the cookie text and gives French an empty `terms`, to tell a missing text from an
  // empty one.
  await ask({ en_US: { terms: 'New terms' }, fr_FR: { terms: '' } });
  // Comes from the first answer's en_US, so the second answer was merged into it and did not
  // replace it.
  expect(read('fr_FR', 'cookieBannerText')).toBe('We use cookies');
  // An empty translation counts as one, so the default locale does not step in.
  expect(read('fr_FR', 'terms')).toBe('');
  expect(read('en_US', 'terms')).toBe('New terms');
});
