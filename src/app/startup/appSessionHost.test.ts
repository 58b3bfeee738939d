/*
 * Runs sign-in, sign-out and deep links against a demo service, with the real store and session
 * and a fake navigator that writes down each move. The modules are loaded once in beforeAll, after
 * the service's address is known, and all tests share the same session and store. They therefore
 * run in order on what the one before left behind; only the list of moves starts afresh.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { AuthenticationService } from '../../core/session/AuthenticationService';
import type { HostDeepLink } from '../../device/hostIntegrations';
import type { AppStore } from '../../store';

// Replaces restartApp alone, as restartAfterChoice is run below and must not restart anything
// here; the rest of the module stays real.
vi.mock('../../device/lifecycle', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  restartApp: vi.fn(),
}));

/** The session in the whole app but its screens: store, requests and moves. */

let demo: Awaited<ReturnType<typeof startDemo>>;
let $authentication: AuthenticationService;
let store: AppStore;
let setHostLinks: (deepLink?: (open: (link: HostDeepLink) => void) => void) => void;
let moves: unknown[];
/**
 * Holds the listeners given to the fake navigator. Nothing fires them by itself: a test calls them
 * to play a change of screen, and counts them to see who is still waiting.
 */
const onStateChange = new Set<() => void>();

const VIEWER = { id: 'viewer@parvel.test', secret: 'watch' };

beforeAll(async () => {
  demo = await startDemo();
  // Read as the app's modules load, some of which the service has loaded already.
  vi.stubGlobal('API_HOST_URL', `${demo.url}/`);
  // Clears the module cache so that the imports below read the stubbed address. The tests import
  // dynamically for the same reason: they get the instances set up here, while a static import
  // would bring in those loaded earlier.
  vi.resetModules();
  const { connectSession } = await import('./appSessionHost');
  const { configureStore } = await import('../store/configureStore');
  const { appServices } = await import('./appServices');
  const { DependencyManager } = await import('../../core/DependencyManager');
  const { navigatorRef } = await import('../../navigation/navigatorRef');
  const { setPlatformIntegrations } = await import('../../core/platform/integrations');
  const { $storage } = await import('../../core/storage');
  ({ $authentication } = await import('../../core/session'));
  setHostLinks = (deepLink) => setPlatformIntegrations({ deepLink });
  await $storage.set('realm', 'zop.parvel');
  DependencyManager.init(appServices);
  store = configureStore();
  connectSession();
  // A reset arrives through dispatch and is noted as its routes, a plain navigate as its list of
  // arguments. So HOME in moves means a reset to the first section, and ['Playlist', { id: 42 }] a
  // screen opened over it.
  navigatorRef.current = {
    isReady: () => true,
    getRootState: () => ({ index: 0, routes: HOME }),
    getCurrentRoute: () => undefined,
    navigate: (...target: unknown[]) => moves.push(target),
    dispatch: ({ payload }: { payload: { routes: object[] } }) => moves.push(payload.routes),
    addListener(_: string, listener: () => void) {
      onStateChange.add(listener);
      return () => onStateChange.delete(listener);
    },
  } as never;
});
afterAll(() => demo.close());
beforeEach(() => {
  moves = [];
});

const HOME = [{ name: 'Main', params: { screen: 'Home' } }];

test('a sign-in opens the first section; a sign-out leaves nothing of the viewer', async () => {
  const { noteProfileChoice, restartAfterChoice } = await import('../../navigation/profileChoice');
  const { $storage } = await import('../../core/storage');
  // The state before anybody signed in is the measure for what a sign-out must restore.
  const before = store.getState();
  await $authentication.authenticate(VIEWER);
  expect(moves).toEqual([HOME]);
  // Signing in only sends these requests off; their answers reach the store later, so the check is
  // repeated until they have.
  await vi.waitFor(() => {
    const { profile, account } = store.getState();
    expect(profile.data.contactEmail).toBe(VIEWER.id);
    expect(account.userPreferences.data.language).not.toBe('');
  });
  // Noted before the sign-out, which has to forget it: otherwise the restart below could still
  // find a profile change under way.
  noteProfileChoice();
  await $authentication.logout();
  expect(moves).toEqual([HOME, HOME]);
  await restartAfterChoice();
  expect(await $storage.get('isChangingProfile')).toBeFalsy();
  const { account, profile, userProfile, watchlist } = store.getState();
  expect({ account, profile, userProfile, watchlist }).toMatchObject({
    account: before.account,
    profile: before.profile,
    userProfile: before.userProfile,
    watchlist: before.watchlist,
  });
});

test('an answer that comes after the sign-out reaches neither the store nor the session', async () => {
  const { AccountHolderActions } = await import('../../data/user/accountHolder');
  const { $http } = await import('../../core/http/instances');
  const { $storage } = await import('../../core/storage');
  await $authentication.authenticate(VIEWER);
  const isProfileThere = () => store.getState().profile.data.contactEmail === VIEWER.id;
  await vi.waitFor(() => expect(isProfileThere()).toBe(true));

  const headers = { replacementAuthorisation: 'of the viewer before' };
  // One answer for each path is held back by 400 ms, long enough for the sign-out to overtake it,
  // and carries a token that would replace the session's own.
  const late = { times: 1, delay: 400, headers };
  for (const path of ['/user/profile', '/customer/history/vod']) {
    const body = JSON.stringify({ path, ...late });
    await fetch(`${demo.url}/demo/answer`, { method: 'POST', body });
  }
  // One request goes by way of the store and one straight through $http, as both ways must drop a
  // late answer.
  store.dispatch(AccountHolderActions.fetchRequest());
  const history = $http.get('/customer/history/vod');
  // The sign-out has to wait until the service has seen the request; otherwise nothing would be
  // under way to be dropped.
  await vi.waitFor(async () => {
    const asked = await fetch(`${demo.url}/demo/requests?path=/customer/history/vod`);
    expect(await asked.json()).not.toHaveLength(0);
  });
  await $authentication.logout();
  expect(store.getState().profile.fetching).toBe(false);
  expect(await history).toBeUndefined();
  // The sign-out has already cleared fetching, so the error is what shows that the dropped profile
  // request has settled. Checking for the profile earlier would prove nothing.
  await vi.waitFor(() => expect(store.getState().profile.error).toBe(true));
  expect(isProfileThere()).toBe(false);
  expect(await $storage.get('authToken')).not.toBe(headers.replacementAuthorisation);
});

test('a link that the host holds back opens once, however often somebody signed in', async () => {
  // The list holds a single link and shift takes it out, so a second call of the integration finds
  // none to open.
  const links: HostDeepLink[] = [{ stackName: 'Playlist', params: { id: 42 } }];
  setHostLinks((open) => {
    const link = links.shift();
    if (link) open(link);
  });
  await $authentication.authenticate(VIEWER);
  await $authentication.authenticate(VIEWER);
  // Two sign-ins leave one listener, because the second removes that of the first. Without this
  // the link could be asked for twice.
  expect(onStateChange.size).toBe(1);
  // The listener removes itself while the set is being walked, which a Set allows; hence the size
  // of 0 below.
  for (const listener of onStateChange) listener();
  expect(moves).toEqual([HOME, HOME, ['Playlist', { id: 42 }]]);
  expect(onStateChange.size).toBe(0);
});
