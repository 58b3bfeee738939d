import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ContentActions, ContentActionTypes } from '../../data/content/actions';
import { MenuActions, MenuActionTypes } from '../../data/content/menu/actions';
import { DEFAULT_SECTION_LOAD_PROPS, displayGeoblocked } from '../../data/content/sectionRequests';
import { navigatorRef } from '../../navigation/navigatorRef';
import type { AppStore } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { configureStore } from '../store/configureStore';
import { refreshAppContent, refreshAppData, refreshContent } from './refresh';

let store: AppStore;
/** What the store was told, by type, and what the mounted navigation container was. */
let actions: { type: string; payload?: unknown }[];
let moves: unknown[];

/** Puts a screen in front. */
function show(name: string, params?: object) {
  const state = { index: 0, routes: [{ name, key: 'key', params }] };
  navigatorRef.current = {
    isReady: () => true,
    getCurrentRoute: () => state.routes[0],
    navigate: (...target: unknown[]) => moves.push(target),
    dispatch: (action: unknown) => {
      const { payload } = (typeof action === 'function' ? action(state) : action) as {
        payload: typeof state;
      };
      moves.push(payload.routes.map((route) => route.name));
    },
  } as never;
}

beforeAll(() => {
  store = configureStore();
  const { dispatch } = store;
  vi.spyOn(store, 'dispatch').mockImplementation((action) => {
    actions.push(action);
    return dispatch(action);
  });
});
beforeEach(() => {
  actions = [];
  moves = [];
});

const request = (fields: object) => ContentActions.fetchContentRequest(fields as never);
const asked = () => actions.filter(({ type }) => type === ContentActionTypes.FETCH_CONTENT_REQUEST);

it('reloads a stored section only, and never the playlist', () => {
  for (const section of [undefined, 'playlist', 'unheard-of']) refreshSection(section);
  expect(actions).toEqual([]);
  refreshSection('home', undefined, { resultPerPage: 3 });
  expect(actions).toEqual([
    ContentActions.emptySection({ section: 'home' }),
    request({ section: 'home', sectionProps: { resultPerPage: 3 } }),
  ]);
});

it.each([
  ['Home', undefined, { section: 'home', sectionProps: DEFAULT_SECTION_LOAD_PROPS }, true],
  [
    'History',
    undefined,
    {
      section: 'history',
      endpoint: '/customer/history/vod',
      sectionProps: DEFAULT_SECTION_LOAD_PROPS,
    },
    true,
  ],
  ['Search', undefined, { section: 'search', sectionProps: DEFAULT_SECTION_LOAD_PROPS }, true],
  [
    'Playlist',
    { id: 42 },
    {
      section: 'playlist',
      endpoint: '/playlist',
      id: 42,
      sectionProps: { resultPerPage: 20, displayGeoblocked },
    },
    false,
  ],
])('loads %s anew and mounts its screen afresh', async (name, params, expected, navigates) => {
  show(name, params);
  await refreshAppContent(true);
  expect(asked()).toEqual([request(expected)]);
  expect(moves).toEqual(navigates ? [[name], [name, params]] : [[name]]);
});

it('leaves a screen without a stored section alone', () => {
  show('CustomSection', { section: 'Docs' });
  refreshContent(true);
  expect([actions, moves]).toEqual([[], []]);
});

it('asks the menus that a failed start left out, and leaves a running player alone', async () => {
  show('VideoPlayer');
  await refreshAppData();
  expect(actions).toEqual([MenuActions.fetchRequest({ deviceType: 'TV' })]);
  expect(moves).toEqual([]);

  const menus = [{ type: 'PRIMARY', layout: 'SIDEBAR', items: [] }] as never;
  store.dispatch(MenuActions.fetchSuccess({ menus, deviceType: 'TV' }));
  actions = [];
  show('Home');
  await refreshAppData();
  const types = actions.map(({ type }) => type);
  expect(types).toContain(ContentActionTypes.EMPTY);
  expect(types).not.toContain(MenuActionTypes.FETCH_REQUEST);
  expect(asked()).toHaveLength(1);
});

it('goes back to the main screens when the data cannot be refreshed', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.mocked(store.dispatch).mockImplementationOnce(() => {
    throw new Error('no content');
  });
  show('Home');
  await refreshAppData();
  expect(moves).toEqual([['Main']]);
});
