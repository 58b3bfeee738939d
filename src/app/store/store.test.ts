/*
 * Builds one store and drives it by dispatching actions, then reads the outcome from its state,
 * from the selectors and from helpers that find the store by themselves. The tests share that
 * store and run in order, so what one leaves behind, such as a slice, a saga or a section, is
 * there for the next. Several therefore take a snapshot at their own start and compare with that,
 * not with a fresh state.
 */
import { put, takeEvery, takeLatest } from 'redux-saga/effects';
import { beforeAll, expect, it, vi } from 'vitest';
import { AppLocusActions } from '../../data/app/appLocus';
import { CurrentRouteActions } from '../../data/app/currentRoute';
import { ScreenSaverActions } from '../../data/app/screenSaver';
import { ContentActions } from '../../data/content/actions';
import { contentReducer } from '../../data/content/reducer';
import { guarded, runCallback } from '../../data/core/sagaGuard';
import { ERROR_CODES, Overlays, PinOverlayMode } from '../../data/overlay/model';
import { OverlayActions } from '../../data/overlay/overlayReducer';
import { VideoPlayerStatusActions } from '../../data/playback/videoPlayerStatus';
import { AccountActions } from '../../data/user/account/actions';
import { WatchlistActions } from '../../data/user/watchlist/actions';
import { getRouteSection } from '../../navigation/routeSection';
import { type AppStore, getStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';
import {
  getOverlayMessage,
  isOverlayOpen,
  isOverlayWithSubtitlesOffsetRoute,
} from '../../store/overlaySelectors';
import { emptySection, sectionExists, shouldFetchSection } from '../../store/sections';
import { forgetViewer } from '../../store/viewerData';
import { configureStore } from './configureStore';

let store: AppStore;

// The helpers that look the store up must give an answer while there is none: null, no section, no
// overlay. These checks have to come before `configureStore`, after which `getStore` has a store
// to return.
beforeAll(() => {
  expect(getStore()).toBeNull();
  expect(sectionExists('home')).toBe(false);
  expect(isOverlayOpen()).toBe(false);
  store = configureStore();
});

// biome-ignore lint/suspicious/noExplicitAny: injected slices are known to their own domain only
const slice = (key: string) => (store.getState() as Record<string, any>)[key];

// The sum shows both halves of the rule. The first count adds 1, the second goes through the new
// reducer and adds 10, so 11. Had the state been lost it would be 10, and had the old reducer
// stayed it would be 2.
it('adds a slice at once and keeps the data of one that is injected again', () => {
  const counter =
    (step: number) =>
    (state = 0, action: { type: string }) =>
      action.type === 'count' ? state + step : state;
  store.injectReducer('counter', counter(1));
  expect(slice('counter')).toBe(0);
  store.dispatch({ type: 'count' });
  store.injectReducer('counter', counter(10));
  store.dispatch({ type: 'count' });
  expect(slice('counter')).toBe(11);

  // `toBe` asks for the very same object: injecting a slice that the store already has may not
  // even copy its data.
  const before = store.getState().content;
  store.injectReducer('content', contentReducer as never);
  expect(store.getState().content).toBe(before);
});

// Four actions go out: break, go, break, go. `takeEvery` hears all four and `takeLatest` the two
// it listens for, which makes six entries. The second round matters most, as a watcher ended by
// the first error would miss it. Nothing named "again" turns up, because the key 'test' was taken
// when that list was injected. The entries are sorted since the order between watchers is not part
// of the rule.
it('starts a saga once, and no handler or callback that throws can stop the others', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const seen: string[] = [];
  const record = (name: string) =>
    guarded(function* handler({ type }: { type: string }) {
      // Noted before anything can throw, so that a failing run is counted too.
      seen.push(`${name} ${type}`);
      if (type === 'break') throw new Error('unreadable answer');
      runCallback(() => {
        throw new Error('a screen that is gone');
      });
      // A callback may be missing, and that must not fail either.
      runCallback(undefined);
      yield put({ type: 'done' });
    });
  injectGeneratorSaga('test', [
    takeEvery(['break', 'go'], record('every')),
    takeLatest('go', record('latest')),
  ]);
  injectGeneratorSaga('test', [takeEvery('go', record('again'))]);
  for (const type of ['break', 'go', 'break', 'go']) store.dispatch({ type });
  expect(seen.sort()).toEqual([
    'every break',
    'every break',
    'every go',
    'every go',
    'latest go',
    'latest go',
  ]);
});

// A reducer that returned a new object for an action it doesn't know would break this, and would
// make selectors that compare by reference see a change where there is none.
it('keeps every slice as it is when an action concerns none', () => {
  const before = store.getState();
  store.dispatch({ type: 'nobody listens' });
  expect(store.getState()).toBe(before);
});

// The second overlay replaces the first whole: the payload `{ a: 1 }` may not linger beside the
// new route. The subtitles check is true with no overlay open and false for the watchlist.
it('keeps one overlay at most', () => {
  expect([isOverlayOpen(), isOverlayWithSubtitlesOffsetRoute()]).toEqual([false, true]);
  store.dispatch(OverlayActions.loadOverlay({ route: Overlays.ForgotPin, payload: { a: 1 } }));
  store.dispatch(OverlayActions.loadOverlay({ route: Overlays.Watchlist }));
  expect(store.getState().overlay).toEqual({ route: Overlays.Watchlist });
  expect([isOverlayOpen(), isOverlayWithSubtitlesOffsetRoute()]).toEqual([true, false]);
  store.dispatch(OverlayActions.closeOverlay());
  expect([isOverlayOpen(), isOverlayWithSubtitlesOffsetRoute()]).toEqual([false, true]);
  // Looks the names up by number, which pins the numbers themselves: inserting a member ahead of
  // these would shift them.
  expect([ERROR_CODES[1], PinOverlayMode[3]]).toEqual(['OFFLINE', 'PROFILE_LOCK_EDIT']);
  expect(getOverlayMessage(ERROR_CODES.OFFLINE)).toBe('unfortunatelyYouAreOffline');
});

it('keeps only what concerns the slice from a larger payload, and empties the whole player status', () => {
  store.dispatch(AppLocusActions.setAppLocus({ status: 'active', extra: 1 } as never));
  expect(store.getState().appLocus).toEqual({ status: 'active' });
  store.dispatch(AppLocusActions.clearAppLocus());
  expect(store.getState().appLocus).toEqual({ status: null });

  // `isPlayerReady` is in the payload but not in the expected state, so this action may not change
  // it.
  const initial = store.getState().videoPlayerStatus;
  const more = { isInBackground: true, isPlayerReady: true };
  store.dispatch(VideoPlayerStatusActions.setVideoPlayerStatus(more));
  expect(store.getState().videoPlayerStatus).toEqual({ ...initial, isInBackground: true });
  // Despite its name, `clearPlayerReady` also has to undo the offset of -10 and the background
  // flag set above.
  store.dispatch(VideoPlayerStatusActions.setVideoPlayerSkipOffset(-10));
  store.dispatch(VideoPlayerStatusActions.clearPlayerReady());
  expect(store.getState().videoPlayerStatus).toEqual(initial);
});

// Two begins and one finish give false: the delay is a flag and not a count, which would still
// stand at 1.
it('lets many delayed refreshes end in one, and a refresh take the screen saver away', () => {
  store.dispatch(CurrentRouteActions.beginDelayedAppRefresh());
  store.dispatch(CurrentRouteActions.beginDelayedAppRefresh());
  store.dispatch(CurrentRouteActions.finishDelayedAppRefresh());
  expect(store.getState().currentRoute.shouldDelayRefresh).toBe(false);

  // The callback is compared by identity, so the slice has to keep the function it was handed.
  const payload = { focusKeyOnClose: 'card', navigation: null, goBackCallback: () => {} };
  store.dispatch(ScreenSaverActions.loadScreenSaver({ payload }));
  expect(store.getState().screenSaver).toMatchObject({ isActive: true, payload });
  store.dispatch(ScreenSaverActions.beginScreenSaverRefresh());
  expect(store.getState().screenSaver).toMatchObject({ isActive: false, payload: null });
});

// Each row holds a route, its section and its endpoint. A custom section keeps its name as
// written, capitals and all, while a route without a section, or no route at all, gives undefined
// for both.
it.each([
  [{ name: 'Home' }, 'home', undefined],
  [{ name: 'History' }, 'history', '/customer/history/vod'],
  [{ name: 'Playlist' }, 'playlist', '/playlist'],
  [{ name: 'CustomSection', params: { section: 'Kids & Family' } }, 'Kids & Family', undefined],
  [{ name: 'Favourites' }, undefined, undefined],
  [{ name: 'VideoPlayer' }, undefined, undefined],
  [undefined, undefined, undefined],
])('the screen %o shows section %s', (route, section, endpoint) => {
  expect(getRouteSection(route)).toEqual({ section, endpoint });
});

// Emptying isn't removing: the section still exists afterwards but has no rows, and so is due for
// a fetch. The other two names are not.
it('empties a stored section and drops its rows', () => {
  const paging = { lastSeen: 's', moreDataAvailable: false };
  const type = 'VOD_VIDEO' as const;
  const bucket = { exid: 'A', name: 'A', type, paging, contentList: [] };
  store.dispatch(
    ContentActions.fetchContentSuccess({ section: 'home', buckets: [bucket], paging }),
  );
  // Reads the state afresh at each call, as a value kept from before `emptySection` would still
  // show the old row.
  const getRows = () => store.getState().content.sections.home?.bucketIds;
  expect(getRows()).toHaveLength(1);
  emptySection('home');
  expect(sectionExists('home')).toBe(true);
  expect(getRows() ?? []).toEqual([]);
  expect(['home', 'playlist', 'unheard-of'].map(shouldFetchSection)).toEqual([true, false, false]);
});

// The snapshot has to be free of viewer data: had an earlier test left some in these slices,
// forgetting would clear it and the comparison would fail. The content slice must come through as
// the same object, including the emptied section of the test before.
it("forgets a viewer's own slices on logout and keeps the others", () => {
  const before = store.getState();
  const [watchlists, pagingInfo] = [
    [{ watchlistExternalId: 'w1', name: 'Mine', ownership: 'OWNED', ownerExternalId: 'u-1' }],
    { lastSeen: 'w1', moreDataAvailable: false },
  ];
  store.dispatch(WatchlistActions.fetchSuccess({ watchlists, pagingInfo } as never));
  store.dispatch(AccountActions.fetchUserPreferencesSuccess({ audioLanguage: 'fr_FR' }));
  // Makes sure that there is something to forget, or the comparison below would prove nothing.
  expect(store.getState().watchlist.ids).toEqual(['w1']);
  store.dispatch(forgetViewer());
  expect(store.getState()).toEqual(before);
  expect(store.getState().content).toBe(before.content);
});
