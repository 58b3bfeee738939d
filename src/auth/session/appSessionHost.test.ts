/*
 * Signs in and out against a demo server, with the real store and session service and a fake
 * navigator that records where the app goes. The setup loads the app's modules by dynamic import,
 * after the server's address is known. The tests then compare the recorded moves and the store's
 * slices with what they expect, and share one store and session.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { HostDeepLink } from '../../device/hostIntegrations';
import type { AppStore } from '../../store';
import type { AuthenticationService } from './AuthenticationService';

/** The session in the whole app but its screens: store, requests and moves. */

let demo: Awaited<ReturnType<typeof startDemo>>;
/**
 * Filled in during the setup. Above, these types are imported as types alone, since a plain import
 * would load the modules before the address is set.
 */
let $authentication: AuthenticationService;
let store: AppStore;
let setHostLinks: (deepLink?: (open: (link: HostDeepLink) => void) => void) => void;
/**
 * Both ways of moving end up here in order: `navigate` adds its arguments as an array, and
 * `dispatch` adds the routes of its payload.
 */
let moves: unknown[];
/**
 * Its size tells whether the app is still waiting for the navigator to change.
 */
const onStateChange = new Set<() => void>();

const VIEWER = { id: 'viewer@parvel.test', secret: 'watch' };

beforeAll(async () => {
  demo = await startDemo();
  // Read as the app's modules load, some of which the service has loaded already.
  vi.stubGlobal('API_HOST_URL', `${demo.url}/`);
  // Has the imports below evaluate their modules anew. They share one fresh registry, so the
  // `$storage` written to here is the one that the session reads.
  vi.resetModules();
  const { connectSession } = await import('./appSessionHost');
  const { configureStore } = await import('../../store/configureStore');
  const { DM } = await import('../../app/services/dependencyManager');
  const { DependencyManager } = await import('../../data/core/DependencyManager');
  const { navigatorRef } = await import('../../app/navigation/navigatorRef');
  const { usePlatformIntegrations } = await import('../../core/platform/integrations');
  const { $storage } = await import('../../core/storage');
  ({ $authentication } = await import('.'));
  setHostLinks = (deepLink) => usePlatformIntegrations({ deepLink });
  await $storage.set('realm', 'zop.parvel');
  DependencyManager.init(DM);
  store = configureStore();
  connectSession();
  // Ready from the start but without any route, so a link can find no screen to open on until a
  // listener is called. `addListener` returns the function that takes the listener off again.
  navigatorRef.current = {
    isReady: () => true,
    getRootState: () => ({ routes: [] }),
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

/**
 * The routes of one recorded move, so two moves home read `[HOME, HOME]`.
 */
const HOME = [{ name: 'Main', params: { screen: 'Home' } }];

test('a sign-in opens the first section; a sign-out leaves nothing of the viewer', async () => {
  const before = store.getState();
  await $authentication.authenticate(VIEWER);
  expect(moves).toEqual([HOME]);
  // The move home is there once `authenticate` resolves, but the profile and preferences may
  // arrive later, hence the polling.
  await vi.waitFor(() => {
    const { profile, account } = store.getState();
    expect(profile.data.contactEmail).toBe(VIEWER.id);
    expect(account.userPreferences.data.language).not.toBe('');
  });
  await $authentication.logout();
  expect(moves).toEqual([HOME, HOME]);
  const { account, profile, userProfile, watchlist } = store.getState();
  expect({ account, profile, userProfile, watchlist }).toMatchObject({
    account: before.account,
    profile: before.profile,
    userProfile: before.userProfile,
    watchlist: before.watchlist,
  });
});

// The host gives its link away once, as `shift` empties the list. Two sign-ins may leave one
// listener between them, and after it has run the link is opened behind both moves home and the
// listener is gone.
test('a link that the host holds back opens once, however often somebody signed in', async () => {
  const links: HostDeepLink[] = [{ stackName: 'Playlist', params: { id: 42 } }];
  setHostLinks((open) => {
    const link = links.shift();
    if (link) open(link);
  });
  await $authentication.authenticate(VIEWER);
  await $authentication.authenticate(VIEWER);
  expect(onStateChange.size).toBe(1);
  for (const listener of onStateChange) listener();
  expect(moves).toEqual([HOME, HOME, ['Playlist', { id: 42 }]]);
  expect(onStateChange.size).toBe(0);
});
