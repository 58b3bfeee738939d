/*
 * Checks which actions reach the store and which moves reach the navigator when a section, the
 * screen in front or the whole app is refreshed. One real store serves all the tests; a wrapper
 * around its dispatch notes each action and still passes it on, so reducers and sagas run as
 * usual. A fake navigator supplies the screen in front and notes where it is sent. Only the notes
 * are emptied between tests: what one test puts into the store is still there for the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ContentActions, ContentActionTypes } from '../../data/content/actions';
import { MenuActions, MenuActionTypes } from '../../data/content/menu/actions';
import { DEFAULT_SECTION_LOAD_PROPS } from '../../data/content/sectionRequests';
import { navigatorRef } from '../../navigation/navigatorRef';
import type { AppStore } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { configureStore } from '../store/configureStore';
import { refreshAppData, refreshContent } from './refresh';

let store: AppStore;
/** What the store was told, by type, and what the mounted navigation container was. */
let actions: { type: string; payload?: unknown }[];
/**
 * A navigate call is kept as its list of arguments, a dispatched reset as the names of its routes,
 * so going to Main reads ['Main'] either way.
 */
let moves: unknown[];

/** Puts a screen in front. */
function show(name: string, params?: object) {
  const state = { index: 0, routes: [{ name, key: 'key', params }] };
  navigatorRef.current = {
    isReady: () => true,
    getCurrentRoute: () => state.routes[0],
    getRootState: () => state,
    navigate: (...target: unknown[]) => moves.push(target),
    dispatch: (action: unknown) => {
      // An action may also come as a function of the navigation state, so it is called with the
      // same state that the fake reports.
      const { payload } = (typeof action === 'function' ? action(state) : action) as {
        payload: typeof state;
      };
      moves.push(payload.routes.map((route) => route.name));
    },
  } as never;
}

beforeAll(() => {
  // What is asked for is all that counts here.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  store = configureStore();
  // Taken before the spy replaces it; the spy would otherwise call itself without end.
  const { dispatch } = store;
  // Only calls through the store object are noted. What sagas put goes through the middleware's
  // own dispatch and does not show up in the lists.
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
const renewed = () =>
  actions.flatMap(({ type, payload }) =>
    type === ContentActionTypes.RENEW_SECTION_REQUEST ? [payload] : [],
  );

it('reloads a stored section only, and never the playlist', () => {
  // No name, a name that is excepted and a name nobody knows: each has to end without a single
  // action.
  for (const section of [undefined, 'playlist', 'unheard-of']) refreshSection(section);
  expect(actions).toEqual([]);
  refreshSection('home', undefined, { resultPerPage: 3 });
  expect(actions).toEqual([
    ContentActions.emptySection({ section: 'home' }),
    request({ section: 'home', sectionProps: { resultPerPage: 3 } }),
  ]);
});

const sectionProps = DEFAULT_SECTION_LOAD_PROPS;

// An empty list means that the route gave no section or no endpoint, so nothing was renewed by
// address.
it.each([
  ['Home', undefined, []],
  ['Search', undefined, []],
  [
    'History',
    undefined,
    [{ section: 'history', endpoint: '/customer/history/vod', id: undefined, sectionProps }],
  ],
  ['Playlist', { id: 42 }, [{ section: 'playlist', endpoint: '/playlist', id: 42, sectionProps }]],
])(
  'empties nothing and leaves %s in front; what it asks for by itself: %j',
  (name, params, expected) => {
    show(name, params);
    refreshAppData();
    const types = actions.map(({ type }) => type);
    expect(types).toContain(ContentActionTypes.EXPIRE);
    expect(types).not.toContain(ContentActionTypes.EMPTY);
    expect(renewed()).toEqual(expected);
    expect(moves).toEqual([]);
  },
);

it('leaves a screen without a stored section alone', () => {
  show('CustomSection', { section: 'Docs' });
  refreshContent();
  expect([actions, moves]).toEqual([[], []]);
});

// Needs a store without menus at the beginning, so no earlier test may store any. The menu check
// comes before the player check, which is why the player still lets that one request through.
it('asks the menus that a failed start left out, and leaves a running player alone', () => {
  show('VideoPlayer');
  refreshAppData();
  expect(actions).toEqual([MenuActions.fetchRequest({ deviceType: 'TV' })]);

  const menus = [{ type: 'PRIMARY', layout: 'SIDEBAR', items: [] }] as never;
  store.dispatch(MenuActions.fetchSuccess({ menus, deviceType: 'TV' }));
  // The success action was noted as well, so the list starts again before the second half.
  actions = [];
  show('Home');
  refreshAppData();
  expect(actions.map(({ type }) => type)).not.toContain(MenuActionTypes.FETCH_REQUEST);
});

it('goes back to the main screens when the data cannot be refreshed', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Only the first dispatch throws, whichever action that is; the refresh catches it and resets
  // the navigator instead.
  vi.mocked(store.dispatch).mockImplementationOnce(() => {
    throw new Error('no content');
  });
  show('Home');
  refreshAppData();
  expect(moves).toEqual([['Main']]);
});
