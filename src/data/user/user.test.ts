/*
 * Tests the profile, account and watchlist slices together with their sagas, from a dispatched
 * request to the resulting state. The real reducers, handlers and Http class run in a Redux store;
 * only the network driver is replaced, by a queue of prepared answers. A test builds its app with
 * start, dispatches, waits with settled and then checks the state, the callbacks or the requests
 * sent. As answers are used up in order, their sequence must match that of the requests.
 */
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Reducer,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all } from 'redux-saga/effects';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { DependencyManager, type Services } from '../../core/DependencyManager';
import { Http } from '../../core/http/Http';
import { createMemoryStorageProvider } from '../../core/storage/providers';
import { contentReducer } from '../content/reducer';
import type { ContentItem } from '../content/types';
import { AccountActions } from './account/actions';
import { accountReducer } from './account/reducer';
import { accountSagas } from './account/sagas';
import { partitionsReducer } from './partitions/reducer';
import { UserProfileActions as Profiles } from './profiles/actions';
import { userProfileReducer } from './profiles/reducer';
import { userProfileSagas } from './profiles/sagas';
import { WatchlistActions } from './watchlist/actions';
import { watchlistReducer } from './watchlist/reducer';
import { watchlistSagas } from './watchlist/sagas';
import { WatchlistSelectors } from './watchlist/selectors';

/**
 * "offline" stands for a request that gets no response at all, unlike one with an error status.
 */
type Answer = { status?: number; body?: unknown } | 'offline';

/** The real slices and handlers over a service that gives one answer after the other. */
function start(...answers: Answer[]) {
  // Filled by the driver, so a test can check the path and body that really went out.
  const sent: { method?: string; path: string; body?: unknown }[] = [];
  const http = new Http({
    baseUrl: 'http://tv/api/v2',
    storageProvider: createMemoryStorageProvider(),
    async driver(url, { method, body }) {
      // Cuts off the host but keeps the version, which lets a test check it:
      // "/v4/user/watchlist/w1".
      sent.push({ method, path: url.replace('http://tv/api', ''), body });
      // Once the queue is empty, each further request gets status 200 with an empty object, not an
      // error.
      const answer = answers.shift() ?? {};
      // fetch also rejects with a TypeError when the network fails.
      if (answer === 'offline') throw new TypeError('offline');
      const { status = 200, body: json } = answer;
      // The Response constructor throws when a 204 is given a body, hence the null.
      return new Response(status === 204 ? null : JSON.stringify(json ?? {}), {
        status,
        headers: { 'content-type': 'application/json' },
      });
    },
  });
  // Replaces the service of the test before, so each app draws on its own answers.
  DependencyManager.init({ httpService: http } as Services);
  const sagas = createSagaMiddleware();
  const store = createStore(
    combineReducers({
      account: accountReducer,
      content: contentReducer,
      partitions: partitionsReducer,
      userProfile: userProfileReducer,
      watchlist: watchlistReducer,
    }) as unknown as Reducer<object>,
    applyMiddleware(sagas),
  );
  // Must come after the store is created, since redux-saga refuses to run a saga before its
  // middleware is mounted.
  sagas.run(function* run() {
    yield all([...accountSagas, ...userProfileSagas, ...watchlistSagas]);
  });
  // biome-ignore lint/suspicious/noExplicitAny: each test reads the slice it is about
  return { sent, dispatch: store.dispatch, state: () => store.getState() as any };
}

// The handlers log failures with console.debug, and several tests cause failures on purpose.
beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
});

/**
 * A timer fires only after the pending promise callbacks have run, and the prepared answers come
 * without delay, so ten milliseconds are enough for the sagas to finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 10));

describe('profiles', () => {
  const profile = (profileId: string, category = 'SECONDARY') => ({
    profileId,
    displayName: profileId,
    category,
    preferences: { language: 'en_US', autoAdvance: true },
  });

  test('the main profile leads the list; an update keeps what it does not name', async () => {
    // The main profile comes last here, so the expected order can only come from the sorting.
    const items = [profile('sam'), profile('mia'), profile('alex', 'MAIN')];
    const app = start({ body: { items, pinProtection: 'PROTECTED' } }, { status: 204 });
    app.dispatch(Profiles.fetchProfileListRequest());
    await settled();
    expect(app.state().userProfile.ids).toEqual(['alex', 'sam', 'mia']);

    const onSaved = vi.fn();
    app.dispatch(
      Profiles.updateProfileRequest({
        id: 'sam',
        preferences: { language: 'fr_FR' },
        callback: onSaved,
      }),
    );
    await settled();
    // autoAdvance was not part of the update, so its presence shows that the preferences were
    // merged and not replaced.
    expect(app.state().userProfile.data.sam.preferences).toEqual({
      language: 'fr_FR',
      autoAdvance: true,
    });
    expect(onSaved).toHaveBeenCalledOnce();
  });

  // A 500 and a lost connection have to end alike: the callback gets false and no PIN is stored.
  test.each<[string, Answer, boolean]>([
    ['is confirmed', { status: 204 }, true],
    ['is refused', { status: 500 }, false],
    ['gets no answer', 'offline', false],
  ])('a PIN counts as set only when the request %s', async (_, answer, isSet) => {
    const app = start(answer);
    const callback = vi.fn();
    app.dispatch(Profiles.setPinRequest({ pin: '1234', callback }));
    await settled();
    expect(callback).toHaveBeenCalledWith('1234', isSet);
    expect(app.state().userProfile.pin).toBe(isSet ? '1234' : undefined);
  });

  test('a switch without a token is none, and a broken callback stops no later request', async () => {
    // The first answer succeeds as a request but has no token; the second brings one.
    const app = start({ body: {} }, { body: { authToken: 'new' } });
    const results: unknown[] = [];
    // Records the result before it throws, so both calls can be checked although each of them
    // fails.
    const callback = (...result: unknown[]) => {
      results.push(result);
      throw new Error('the screen is gone');
    };
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    app.dispatch(Profiles.switchProfileRequest({ id: 'sam', callback }));
    await settled();
    app.dispatch(Profiles.switchProfileRequest({ id: 'sam', pin: '1', callback }));
    await settled();
    // The second entry proves that the handler still ran after the first callback had thrown.
    expect(results).toEqual([
      [false, ''],
      [true, 'new'],
    ]);
    expect(app.sent[1]?.body).toBe('{"profile-id":"sam","pin":"1"}');
  });
});

describe('the account', () => {
  test('preferences change by the fields sent, and stay after a failure', async () => {
    const app = start({ status: 204 }, { status: 503 });
    // Uses the callback declared below it. That works because the function is first called after
    // that declaration.
    const save = (audioLanguage: string) =>
      AccountActions.updateUserPreferencesRequest({ audioLanguage, callback });
    const callback = vi.fn();
    app.dispatch(save('fr_FR'));
    await settled();
    app.dispatch(save('de_DE'));
    await settled();
    expect(callback.mock.calls).toEqual([[true], [false]]);
    // The first save was confirmed and the second met a 503, so fr_FR stays and de_DE does not
    // show. The measurement unit was in neither request nor answer, so it comes from the account
    // slice itself.
    expect(app.state().account.userPreferences).toMatchObject({
      data: { audioLanguage: 'fr_FR', preferredMeasurementUnit: 'imperial' },
      error: true,
      isFetching: false,
    });
  });

  test('parental control hands back the token that came, or none, and whether it was refused', async () => {
    const app = start({ body: { authToken: 'new' } }, { body: {} }, { status: 403 });
    const callback = vi.fn();
    const request = { pin: '1', status: 'RESTRICTED', tokens: { authToken: 'a' } } as const;
    // One round for each prepared answer, with the same request each time, so only the answer can
    // make the results differ.
    for (let time = 0; time < 3; time += 1) {
      app.dispatch(AccountActions.updateParentalControlRequest({ ...request, callback }));
      await settled();
    }
    // A new token is added as authorisationToken beside the tokens passed in. An empty answer
    // leaves them as they were, and only the 403 sets the last argument, which marks a refusal.
    expect(callback.mock.calls).toEqual([
      [true, { authToken: 'a', authorisationToken: 'new' }, false],
      [false, { authToken: 'a' }, false],
      [false, { authToken: 'a' }, true],
    ]);
  });
});

describe('watchlists', () => {
  // The picture follows from the id, so video(3) has "3.jpg" and a test can tell whose thumbnail
  // it sees.
  const video = (id: number) =>
    ({ id, type: 'VOD', thumbnailUrl: `${id}.jpg` }) as unknown as ContentItem;
  // Builds one page of the watchlist w1, with thumbnails taken from that page's content alone.
  const details = (lastSeen: string, content: ContentItem[]) => ({
    watchlistExternalId: 'w1',
    name: 'Mine',
    thumbnails: content.map(({ thumbnailUrl }) => thumbnailUrl),
    content,
    pagingInfo: { lastSeen, moreDataAvailable: true },
  });

  // Loads a first page with the items 1 and 2. That uses the first answer, so the ones passed in
  // serve the requests after it, the first of which is sent[1].
  async function openWatchlist(...answers: Answer[]) {
    const app = start({ body: details('1', [video(1), video(2)]) }, ...answers);
    app.dispatch(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId: 'w1' }));
    await settled();
    // Reads the store again at each call, so it can be used before and after a change.
    const ids = () =>
      WatchlistSelectors.getWatchlistById(app.state(), 'w1')?.content?.map(({ id }) => id);
    return { app, ids };
  }

  test('a page that begins with a playlist shows too, and one that comes twice adds nothing', async () => {
    // Shares its shape with a video and differs in type only, which puts a mixed page to the test.
    const playlist = { ...video(9), type: 'PLAYLIST' } as ContentItem;
    const next = { body: details('2', [playlist, video(3)]) };
    const { app, ids } = await openWatchlist(next, next);
    // Asks twice for the page after "1" and gets the same page both times; the items 9 and 3 must
    // still appear once each.
    for (let time = 0; time < 2; time += 1) {
      const request = { watchlistExternalId: 'w1', lastSeen: '1' };
      app.dispatch(WatchlistActions.fetchNextContentRequest(request));
      await settled();
    }
    expect(ids()).toEqual([1, 2, 9, 3]);
    expect(app.sent[1]?.path).toBe('/v4/user/watchlist/w1?rpp=25&lastSeen=1');
  });

  test('asked for anew, it has as many items as before', async () => {
    const next = { body: details('2', [video(3)]) };
    const first = { body: details('1', [video(1), video(2)]) };
    // Before the second opening the list holds three items: 1 and 2 from the first page, 3 from
    // the next.
    const { app, ids } = await openWatchlist(next, first, { body: details('2', [video(4)]) });
    const request = { watchlistExternalId: 'w1', lastSeen: '1' };
    app.dispatch(WatchlistActions.fetchNextContentRequest(request));
    await settled();
    app.dispatch(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId: 'w1' }));
    await settled();
    // The first page brings back only two of three items, so one more page is fetched and 4 fills
    // the third place. With the two earlier requests that makes four, and lastSeen is that of the
    // last page.
    expect(ids()).toEqual([1, 2, 4]);
    expect(app.sent).toHaveLength(4);
    expect(app.state().watchlist.data.w1.pagingInfo.lastSeen).toBe('2');
  });

  test('two removals side by side both hold; a refused one says why', async () => {
    const refusal = { status: 409, body: { status: 409, messages: ['taken'] } };
    const { app, ids } = await openWatchlist({ status: 204 }, { status: 204 }, refusal);
    const remove = (contentId: number) =>
      WatchlistActions.removeContentRequest({
        watchlistExternalId: 'w1',
        contentId,
        contentType: 'VOD',
      });
    // Both are dispatched before either answer arrives, so the second must not bring back what the
    // first removed.
    app.dispatch(remove(1));
    app.dispatch(remove(2));
    await settled();
    expect(ids()).toEqual([]);
    // This request meets the prepared 409, whose status must reach the slice while isAdding
    // returns to false.
    app.dispatch(
      WatchlistActions.addContentRequest({
        watchlistExternalId: 'w1',
        content: [{ contentType: 'VOD', id: 1 }],
      }),
    );
    await settled();
    expect(app.state().watchlist).toMatchObject({ error: { status: 409 }, isAdding: false });
  });

  test('a list that was shortened elsewhere keeps its items, but none of its old pictures', async () => {
    // A summary has no content, only thumbnails, as the list request returns it.
    const { content: _, pagingInfo, ...summary } = details('1', [video(3)]);
    const { app, ids } = await openWatchlist({ body: { watchlists: [summary], pagingInfo } });
    app.dispatch(WatchlistActions.fetchRequest());
    await settled();
    // The thumbnails are replaced by the summary's, while the items loaded earlier stay, since the
    // summary says nothing of them.
    expect(app.state().watchlist.data.w1?.thumbnails).toEqual(['3.jpg']);
    expect(ids()).toEqual([1, 2]);
  });

  test('an answer without its record is a failure that leaves the lists whole', async () => {
    // The answer has status 200 but no watchlists in it, so the failure must come from checking
    // the body.
    const { app, ids } = await openWatchlist({ body: {} });
    app.dispatch(WatchlistActions.fetchRequest());
    await settled();
    expect(app.state().watchlist).toMatchObject({ isFetching: false, error: {} });
    expect(ids()).toEqual([1, 2]);
  });
});
