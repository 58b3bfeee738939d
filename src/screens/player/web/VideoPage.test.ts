/*
 * Tests the behaviour of the player's page without drawing it: a page is built by hand, its
 * methods are called, and its state and the recorded navigation are compared with what is
 * expected. A demo server started once answers the requests, and tests can tell it beforehand to
 * be slow or to fail. The server, the store and the list of moves are shared by the tests; the
 * list is emptied before each one, while the pages are built anew.
 */
import { Alert } from 'react-native';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { startDemo } from '../../../../demo/server';
import { configureStore } from '../../../app/store/configureStore';
import { DependencyManager, type Services } from '../../../core/DependencyManager';
import { Http } from '../../../core/http/Http';
import { createMemoryStorageProvider } from '../../../core/storage/providers';
import type { ContentItem } from '../../../data/content/types';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { VideoPageBase } from './VideoPageBase';
import type { PageProps, PageState } from './videoPageState';

/** The page without its picture, against the embedded back end. */
class Page extends VideoPageBase {
  /**
   * The defaults come first, so the props of a test win; its state is then laid over the one the
   * base class has set up.
   */
  constructor(props: Partial<PageProps>, state: Partial<PageState> = {}) {
    super({
      ...{ id: 1003, type: 'VOD', isAppConnected: true, userPreferences: {} },
      ...props,
    } as PageProps);
    this.state = { ...this.state, ...state };
    type Change = Partial<PageState> | ((state: PageState) => Partial<PageState>);
    // Takes the place of React's own queue, with the same arguments. Changes apply at once, so a
    // test can read the state on the next line, but no lifecycle method runs after them.
    const enqueueSetState = (_: unknown, change: Change, done?: () => void) => {
      const next = typeof change === 'function' ? change(this.state) : change;
      this.state = { ...this.state, ...next };
      done?.();
    };
    // This has to follow super, as React's constructor sets an updater of its own, which for an
    // unmounted component changes nothing.
    Object.assign(this, { updater: { enqueueSetState } });
  }
}

/**
 * Filled in by beforeAll, so it can be read inside the tests but not while the file is being
 * loaded.
 */
let demo: Awaited<ReturnType<typeof startDemo>>;
const moves: string[] = [];

beforeAll(async () => {
  demo = await startDemo();
  // The real function is taken before the stub replaces it; otherwise the stub would call itself
  // without end.
  const { fetch } = globalThis;
  // Requests to the local origin go to the demo server instead, and others pass unchanged. Its
  // trailing slash is cut first, so the joined address has just one.
  vi.stubGlobal('fetch', (url: string, options?: RequestInit) =>
    fetch(url.replace('http://localhost/', `${demo.url.replace(/\/$/, '')}/`), options),
  );
  vi.spyOn(Alert, 'alert').mockImplementation(() => {});
  const storageProvider = createMemoryStorageProvider();
  const httpService = new Http({ baseUrl: `${demo.url}/api/v2`, storageProvider });
  const { parsedData } = (await httpService.post('/login', {
    id: 'viewer@parvel.test',
    secret: 'watch',
  })) as { parsedData: { authorisationToken: string } };
  await storageProvider.set('authToken', parsedData.authorisationToken);
  DependencyManager.init({ httpService } as Services);
  configureStore();
  vi.spyOn(navigatorRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigatorRef, 'goBack').mockImplementation(() => void moves.push('back'));
  // The arguments are kept as JSON text, so going to season 71 is recorded as ["Season",{"id":71}]
  // and can be compared as a plain string.
  vi.spyOn(navigatorRef, 'navigate').mockImplementation((...target: unknown[]) => {
    moves.push(JSON.stringify(target));
  });
  // Vitest runs a function returned from beforeAll once the tests of the file are done.
  return () => demo.close();
});

beforeEach(() => {
  // Emptied in place, because the spies hold on to this very array.
  moves.length = 0;
});

const control = (name: string, body: object) =>
  fetch(`${demo.url}/demo/${name}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });

it('forgets the answer for an item that another one has taken the place of', async () => {
  const page = new Page({});
  // The first item is asked for first but answered last. Its late answer has to be reported as
  // overtaken and must leave the state of 1004 alone.
  await control('answer', { path: '/vod/1003', delay: 300 });
  const outcomes = await Promise.all([page.loadVideoInfo(1003), page.loadVideoInfo(1004)]);
  expect(outcomes).toEqual(['overtaken', 'loaded']);
  expect(page.state.video?.id).toBe(1004);
  expect(page.state.streamUrl).toContain('vod-1004');
});

it('never plays the last stream under the name of the next item', async () => {
  const page = new Page({ playlistId: 300 });
  await page.startVideo();
  expect(page.state.streamUrl).toContain('vod-1003');
  // When the next item fails, the stream of 1003 must be gone as well, and the loading flag must
  // be cleared so the page does not wait on.
  await control('answer', { path: '/vod/1004', status: 500 });
  await page.loadNextVideo(1004);
  expect(page.state).toMatchObject({ streamUrl: null, video: null, isLoadingNextVideo: false });
});

const episode = { id: 1, type: 'VOD', episodeInformation: { season: 71 } } as ContentItem;
const film = { id: 1, type: 'VOD' } as ContentItem;

// Each row gives a name, props and state laid over the defaults, and the expected moves in order.
// The default preferences are empty, so the rows show that a missing autoAdvance does not count as
// false: the last of a playlist still leads to the playlist.
it.each<[string, Partial<PageProps>, Partial<PageState>, string[]]>([
  [
    'who does not want to go on',
    { userPreferences: { data: { autoAdvance: false } } as PageProps['userPreferences'] },
    { video: episode, followingVods: [film] },
    ['back'],
  ],
  ['the last of a playlist', {}, { playlistId: 300 }, ['back', '["Playlist",{"id":300}]']],
  ['the last of a season', {}, { video: episode }, ['back', '["Season",{"id":71}]']],
  [
    'a next one on offer',
    {},
    { playlistId: 300, followingVods: [film], showTeaserOverlay: true },
    [],
  ],
  ['a film with details', { showVideoOverlay: true }, { video: film, playerReady: true }, []],
  ['a trailer', { isTrailer: true }, { video: film }, ['back']],
])('after its end: %s', (_, props, state, expected) => {
  const page = new Page(props, state);
  page.onVideoEnded();
  expect(moves).toEqual(expected);
  expect(page.state.playerReady).toBe(false);
});

it('begins once, however often Play is pressed', async () => {
  const page = new Page({ showVideoOverlay: true });
  page.onClickPressPlayRestartBtn();
  // The second press asks for the other kind of start; customStart staying false shows that the
  // first press stands.
  page.onClickCustomStart();
  expect(page.state).toMatchObject({ isStarting: true, customStart: false });
  // Repeats the check until it holds, for at most five seconds.
  await vi.waitFor(() => expect(page.state.playerReady).toBe(true), 5000);
  expect(page.state.isStarting).toBe(false);
});

it('tries a trailer that could not go on again, and stays', () => {
  new Page({ isTrailer: true }, { video: film }).handleTryAgainPress();
  expect(moves).toEqual([]);
});
