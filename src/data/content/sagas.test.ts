/*
 * Runs the content sagas against a real store and the real `Http` service, with only the network
 * driver replaced by a fake back end. A test fills `answers`, dispatches a request action, waits
 * until the state has settled, and then checks the state or the recorded `requests`. The store is
 * built once and its sagas keep running from test to test, so the content is emptied and both
 * records are renewed before each one. Answers can be held back by a promise, which lets a test
 * change the state while a request is still under way.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import { DependencyManager, type Services } from '../../core/DependencyManager';
import { Http } from '../../core/http/Http';
import type { RequestStage } from '../../core/http/types';
import { createMemoryStorageProvider } from '../../core/storage/providers';
import type { AppStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';
import { ContentActions } from './actions';
import { LiveEventActions } from './liveEvent/actions';
import { MenuActions } from './menu/actions';
import { contentSagas } from './sagas';

/** What the back end was asked, and what it says next, by the beginning of the path. */
let requests: { method: string; path: string; query: Record<string, string>; body: unknown }[];
/**
 * The first key in insertion order that begins the path wins, not the longest. `/v4/content/home`
 * also begins `/v4/content/home/bucket/A`, so a test that answers both must put the row's key
 * first.
 */
let answers: Record<string, { status?: number; body: object; after?: Promise<void> }>;
let store: AppStore;

const BASE = 'http://tv.test/api/v2';
/**
 * More data is promised every time, so a renewal stops only when enough has come or when a cursor
 * comes back unchanged.
 */
const paging = (lastSeen: string) => ({ lastSeen, moreDataAvailable: true });
const row = (exid: string, ids: number[], lastSeen: string) => ({
  exid,
  name: `Row ${exid}`,
  type: 'VOD_VIDEO',
  contentList: ids.map((id) => ({ id, type: 'VOD', title: `Video ${id}` })),
  paging: paging(lastSeen),
});

/**
 * Stands in for the network. The path is noted without `/api`, so it begins with the version, as
 * the keys of `answers` do. The request is recorded before anything can fail, so refused and
 * unanswered requests count as well.
 */
async function backEnd(url: string, options: RequestInit = {}): Promise<Response> {
  const { pathname, searchParams } = new URL(url);
  const path = pathname.replace('/api', '');
  requests.push({
    method: options.method ?? 'GET',
    path,
    query: Object.fromEntries(searchParams),
    body: typeof options.body === 'string' ? JSON.parse(options.body) : undefined,
  });
  const known = Object.keys(answers).find((start) => path.startsWith(start));
  // A path without an answer rejects as a lost connection would, unlike a refusal, which is a
  // response with its own status.
  if (!known) throw new Error('The network is down');
  const { status = 200, body, after } = answers[known] ?? { body: {} };
  // The answer was already chosen above, so a test may change `answers` while this one is held
  // back and still get the old body for the old request.
  await after;
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json' },
  });
}

beforeAll(() => {
  const httpService = new Http({
    baseUrl: BASE,
    driver: backEnd as RequestStage,
    storageProvider: createMemoryStorageProvider(),
  });
  // Only the HTTP service is given, hence the cast: a saga that reached for another service here
  // would find none.
  DependencyManager.init({ httpService } as Services);
  store = configureStore();
  injectGeneratorSaga('content', contentSagas);
});

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  // Besides clearing what the last test stored, this ends first pages and renewals still loading,
  // since their sagas race against it.
  store.dispatch(ContentActions.empty());
  // An empty list still counts as menus that have come. Without it the arrival of content would
  // ask for the menus too, and the tests that count requests would be off by one.
  store.dispatch(MenuActions.fetchSuccess({ menus: [], deviceType: 'TV' }));
  requests = [];
  answers = {};
});

const content = () => store.getState().content;
/**
 * Tries the check again every millisecond until it no longer throws, so it has to contain an
 * `expect`; a check that merely returned false would pass at once.
 */
const settled = (check: () => void) => vi.waitFor(check, { interval: 1 });

it('asks a section with its defaults, then its next page, then the next page of a row', async () => {
  answers['/v4/content/home'] = {
    body: { buckets: [row('A', [1, 2], 'a1')], heroes: [], paging: paging('s1') },
  };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.bucketIds).toEqual(['A']));

  answers['/v4/content/home'] = {
    body: { buckets: [row('B', [3], 'b1')], heroes: [], paging: paging('s2') },
  };
  store.dispatch(ContentActions.fetchContentNextPageRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.bucketIds).toEqual(['A', 'B']));

  answers = { '/v4/content/home/bucket/A': { body: row('A', [2, 4], 'a2') } };
  store.dispatch(
    ContentActions.fetchContentNextPageRequest({
      section: 'home',
      bucketId: 'A',
      sectionProps: { resultPerPage: 15 },
    }),
  );
  // Video 2 comes in both pages, [1, 2] and [2, 4], and is kept once, in its first place.
  await settled(() =>
    expect(content().buckets.A?.contentList).toEqual(['VOD.1', 'VOD.2', 'VOD.4']),
  );
  // A row's page moves the cursor of that row only; the section stays at `s2`.
  expect(content().sections.home).toMatchObject({ bucketIds: ['A', 'B'], paging: paging('s2') });

  const switches = {
    bspp: '20',
    displaySectionLinkBuckets: 'SHOW',
    displayEpgBuckets: 'HIDE',
    displayEmptyBucketShortcuts: 'SHOW',
    premiereEventContentDisplay: 'SHOW',
  };
  // Each cursor is taken from the state and not from the action: `s1` from the section's first
  // page, `a1` from row A. The row's request carries its own page size of 15 and just one of the
  // switches.
  expect(requests.map(({ query }) => query)).toEqual([
    { bpp: '5', rpp: '5', ...switches },
    { bpp: '5', rpp: '5', ...switches, lastSeen: 's1' },
    { rpp: '15', lastSeen: 'a1', premiereEventContentDisplay: 'SHOW' },
  ]);
});

it('asks the menus that a start without the service left out once content comes', async () => {
  // Replaces the empty list set before each test with none at all, which is the state after a
  // start without the service.
  store.dispatch(MenuActions.fetchSuccess({ deviceType: 'TV' }));
  answers['/v4/content/home'] = { body: { buckets: [row('A', [1], 'a1')], paging: paging('s1') } };
  answers['/v2/navigation/menu/TV'] = { body: { menus: [{ layout: 'SIDEBAR', items: [] }] } };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(store.getState().menu.menus).toHaveLength(1));
});

const { fetchContentRequest: askAgain, fetchContentNextPageRequest: askNext } = ContentActions;

// Each case gives the request made second, then the body and status of its late answer. The row
// cases need no key of their own, because the section's path begins theirs. The 503 cases show
// that a late failure must leave no mark either.
it.each([
  ['the section', askAgain({ section: 'home' }), {}, 503],
  [
    'a further page of the section',
    askNext({ section: 'home' }),
    { buckets: [row('C', [3], 'c1')], paging: paging('s2') },
    200,
  ],
  ['a row', askNext({ section: 'home', bucketId: 'B' }), row('B', [4], 'b2'), 200],
  ['a row, refused,', askNext({ section: 'home', bucketId: 'B' }), {}, 503],
])('forgets the answer for %s that was emptied meanwhile', async (_, request, body, status) => {
  const first = { buckets: [row('A', [1], 'a1'), row('B', [2], 'b1')], paging: paging('s1') };
  answers['/v4/content/home'] = { body: first };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.bucketIds).toEqual(['A', 'B']));

  let answerLate = () => {};
  const after = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  answers['/v4/content/home'] = { body, status, after };
  store.dispatch(request);
  // The second request has to be out before the section is emptied; otherwise there would be no
  // late answer to forget.
  await settled(() => expect(requests).toHaveLength(2));
  store.dispatch(ContentActions.emptySection({ section: 'home' }));
  const emptied = content();
  answerLate();
  // Nothing is expected to change, so there is no state to wait for. The pause gives the late
  // answer time to pass through the saga before the check.
  await new Promise((resolve) => setTimeout(resolve, 20));
  // Compares identity, not contents: even an update that put equal values in place would fail
  // here.
  expect(content()).toBe(emptied);
});

it('adds a further page only behind the one that it was asked for', async () => {
  const first = { buckets: [row('A', [1, 2], 'a2')], heroes: [], paging: paging('s1') };
  answers['/v4/content/home'] = { body: first };
  const ask = async () => {
    store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
    // On the second call row A stands at `a3`, so coming back to `a2` proves that the first page
    // was stored anew.
    await settled(() => expect(content().buckets.A?.paging?.lastSeen).toBe('a2'));
  };
  const next = ContentActions.fetchContentNextPageRequest({ section: 'home', bucketId: 'A' });
  await ask();
  answers = { '/v4/content/home/bucket/A': { body: row('A', [3], 'a3') } };
  store.dispatch(next);
  await settled(() => expect(content().buckets.A?.contentList).toHaveLength(3));

  let answerLate = () => {};
  const after = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  answers = {
    '/v4/content/home/bucket/A': { body: row('A', [], 'a4'), after },
    '/v4/content/home': { body: first },
  };
  // This page is asked for behind `a3`. While it is held back the first page comes again and sets
  // the row back to `a2`. Storing the late page then would move the cursor to `a4` with video 3
  // missing from the list, so the saga compares the cursors and drops it.
  store.dispatch(next);
  await ask();
  const { A } = content().buckets;
  answerLate();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(content().buckets.A).toBe(A);
});

// No answers are set, so each request fails; only the path it was sent to matters. A section's
// name is encoded into the path, while an `endpoint` takes its place and an `id` is added behind
// it.
it.each([
  [{ section: 'Kids & Family' }, '/v4/content/Kids%20%26%20Family'],
  [{ section: 'playlist', endpoint: '/playlist', id: 42 }, '/v4/playlist/42'],
  [{ section: 'history', endpoint: '/customer/history/vod' }, '/v4/customer/history/vod'],
  [{ section: 'favourite', endpoint: '/favourite/vods' }, '/v4/favourite/vods'],
])('asks %o at %s', async (request, path) => {
  store.dispatch(ContentActions.fetchContentRequest(request));
  await settled(() => expect(requests[0]?.path).toBe(path));
});

it('tells the schedule alone where the viewer is', async () => {
  store.dispatch(ContentActions.fetchContentRequest({ section: 'schedule' }));
  store.dispatch(ContentActions.fetchContentRequest({ section: 'browse' }));
  await settled(() => expect(requests).toHaveLength(2));
  // The offset, such as +02:00, goes with the first request only. The order of the queries is that
  // of the dispatches.
  expect(requests.map(({ query }) => query.zo)).toEqual([
    expect.stringMatching(/^[+-]\d\d:\d\d$/),
    undefined,
  ]);
});

it.each([
  ['refuses', { status: 503, body: { status: 503, messages: ['down'], id: 'x', section: 'news' } }],
  ['is not there', undefined],
])('marks the section when the back end %s, and goes on', async (_, answer) => {
  if (answer) answers['/v4/content/home'] = answer;
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.error).toBe(true));
  // The refusal's body names another section and an id. Neither may steer the failure: the mark
  // belongs to the section that was asked for, and no tag may appear under `x`.
  expect(content().sections.news?.error).toBe(false);
  expect(content().tags).toEqual({});

  // A failed load must not end the watcher, so the same request has to work afterwards.
  answers['/v4/content/home'] = { body: { buckets: [row('A', [1], 'a')], paging: paging('s') } };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.bucketIds).toEqual(['A']));
});

it('asks an item once, again by force, and looks for the videos of an event when it fails', async () => {
  answers['/v2/vod/7'] = { body: { id: 7, type: 'VOD', title: 'Seven' } };
  const request = { id: 7, type: 'VOD' } as const;
  store.dispatch(ContentActions.fetchContentByIdRequest(request));
  await settled(() => expect(content().contents['VOD.7']?.title).toBe('Seven'));
  // Finds the item stored and asks nothing. Two requests in all, the first and the forced one, are
  // therefore the proof.
  store.dispatch(ContentActions.fetchContentByIdRequest(request));
  store.dispatch(ContentActions.fetchContentByIdRequest({ ...request, force: true }));
  await settled(() => expect(requests).toHaveLength(2));

  // There is no answer for `/v2/event/8`, so loading the event fails, and the saga turns to the
  // videos recorded under the same id.
  answers = { '/v4/vods/live/8': { body: { contentItems: [request], paging: paging('e') } } };
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 8, type: 'LIVE' }));
  await settled(() => expect(content().events[8]?.contentList).toEqual(['VOD.7']));
  expect(requests.slice(2).map(({ path }) => path)).toEqual(['/v2/event/8', '/v4/vods/live/8']);
});

it('adds and removes a favourite', async () => {
  answers['/v2/vod/7'] = { body: { id: 7, type: 'VOD' } };
  answers['/v2/favourite/vods/7'] = { body: {} };
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 7, type: 'VOD' }));
  await settled(() => expect(content().contents['VOD.7']).toBeDefined());
  // Waiting for the flag after each step keeps the PUT ahead of the DELETE. The item was loaded
  // first, as the flag is read from the stored item.
  for (const favourite of [true, false]) {
    store.dispatch(ContentActions.favouriteContentRequest({ id: 7, type: 'VOD', favourite }));
    await settled(() => expect(content().contents['VOD.7']?.favourite).toBe(favourite));
  }
  expect(requests.slice(1)).toMatchObject([
    { method: 'PUT', body: {} },
    { method: 'DELETE', body: {} },
  ]);
});

it('completes the hours of a guide while another one on the page asks for its own', async () => {
  answers['/v4/content/tv'] = {
    body: { buckets: [row('A', [1], 'a'), row('B', [2], 'b')], heroes: [], paging: paging('s') },
  };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'tv' }));
  await settled(() => expect(content().sections.tv?.bucketIds).toEqual(['A', 'B']));

  answers['/v4/epg'] = { body: { channels: {} } };
  // B asks twice: its second request ends the wait of its first but must leave A's alone. If the
  // newest request replaced all others, A would stay marked as loading for good.
  for (const bucketId of ['A', 'B', 'B']) {
    store.dispatch(ContentActions.fetchEPGNextProgrammesRequest({ bucketId, from: 0, to: 1 }));
  }
  const isLoading = () => ['A', 'B'].map((id) => content().buckets[id]?.isFetchingNext);
  expect(isLoading()).toEqual([true, true]);
  await settled(() => expect(isLoading()).toEqual([false, false]));
});

it('keeps a section until all that was loaded of it has come anew', async () => {
  const page = (rows: object[], lastSeen: string) => ({
    body: { buckets: rows, heroes: [], paging: paging(lastSeen) },
  });
  const load = async (action: object, check: () => void) => {
    store.dispatch(action as never);
    await settled(check);
  };
  const ids = () =>
    content().sections.home?.bucketIds.map((id) => [id, content().buckets[id]?.contentList]);
  // Builds a section of two pages, row A with one video and row B with two, whose counts the
  // renewal later tries to reach.
  answers['/v4/content/home'] = page([row('A', [1], 'a1')], 's1');
  await load(ContentActions.fetchContentRequest({ section: 'home' }), () =>
    expect(ids()).toHaveLength(1),
  );
  answers['/v4/content/home'] = page([row('B', [3, 4], 'b1')], 's2');
  await load(ContentActions.fetchContentNextPageRequest({ section: 'home' }), () =>
    expect(ids()).toHaveLength(2),
  );
  const before = ids();

  store.dispatch(ContentActions.expire());
  expect(content().sections.home?.renewal).toBe('due');
  const renew = ContentActions.renewSectionRequest({ section: 'home' });
  // With no answers the renewal fails on its first page. The old rows must stay on the screen and
  // the section is marked for another try.
  answers = {};
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await load(renew, () => expect(content().sections.home?.renewal).toBe('failed'));
  expect(warn).toHaveBeenCalled();
  expect(ids()).toEqual(before);

  answers['/v4/content/home/bucket/B'] = { body: row('B', [5], 'b2') };
  let release = () => {};
  const after = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Only row B comes back, with one video. The section had two rows, so its next page is asked
  // behind `s1`; the same page returns and that cursor is not asked again. Row B had two videos,
  // so one more is asked behind `b1`, which brings video 5.
  answers['/v4/content/home'] = { ...page([row('B', [4], 'b1')], 's1'), after };
  store.dispatch(renew);
  // The first page is still held back, so nothing of the new content may show yet.
  expect(ids()).toEqual(before);
  release();
  // The second page says the same: there is no more than one row now.
  await settled(() => expect(ids()).toEqual([['B', ['VOD.4', 'VOD.5']]]));
  expect(content().sections.home?.renewal).toBeUndefined();

  store.dispatch(renew);
  // Ends the renewal just begun, whose answer would otherwise bring the emptied section back.
  store.dispatch(ContentActions.empty());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(ids()).toEqual([]);
});

it('tells a refusal of what is on the screen as it does on a first visit', async () => {
  answers['/v4/content/home'] = {
    body: { buckets: [row('A', [1], 'a1')], heroes: [{}], paging: paging('s1') },
  };
  store.dispatch(ContentActions.fetchContentRequest({ section: 'home' }));
  await settled(() => expect(content().sections.home?.bucketIds).toEqual(['A']));

  answers['/v4/content/home'] = { status: 403, body: {} };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  store.dispatch(ContentActions.renewSectionRequest({ section: 'home' }));
  // Unlike a lost connection, which keeps the old rows, a 403 takes rows and heroes away. The
  // first answer holds one hero so that its removal can be seen.
  const refused = { bucketIds: [], heroes: [], isFetching: false, isRefused: true };
  await settled(() => expect(content().sections.home).toMatchObject(refused));
});

it('a first page of live events ends the wait for a further one, which would leave a gap', async () => {
  const page = (number: number) => ({
    events: [{ id: number, type: 'LIVE' }],
    page: number,
    totalResults: 3,
    totalPages: 3,
  });
  let answerLate = () => {};
  const after = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  answers['/v2/event/live'] = { body: page(3), after };
  store.dispatch(LiveEventActions.fetchNextPageRequest({ p: 3 }));
  // The fake back end picks its answer when asked, so page 3 must have been requested before the
  // answer is exchanged for page 1.
  await settled(() => expect(requests).toHaveLength(1));
  answers['/v2/event/live'] = { body: page(1) };
  store.dispatch(LiveEventActions.fetchRequest({ p: 1 }));
  await settled(() => expect(store.getState().liveEvent.isFetching).toBe(false));
  answerLate();
  await new Promise((resolve) => setTimeout(resolve));
  // Page 3 behind page 1 would leave out page 2, so only the event of page 1 may be there, and the
  // list must not go on waiting for a further page.
  expect(store.getState().liveEvent).toMatchObject({ ids: ['LIVE.1'], isFetchingNext: false });
});
