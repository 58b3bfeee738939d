/*
 * Runs the session with its real HTTP and storage modules against a demo server and checks what it
 * returns, what it stores and what it asks of the app. `host` writes the app's calls into `asked`
 * in order, so comparing that list also checks the order of steps. `control` bends the server: it
 * sets answers, changes the tenant's settings or ends a session. All tests share one
 * `$authentication`, so `beforeEach` puts server, tokens, realm and session state back.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { StorageProvider } from '../storage/types';
import type { AuthenticationService } from './AuthenticationService';
import type { SessionHost } from './sessionHost';

/** The app's session against the embedded back end; what it asks of the app is written down. */

const VIEWER = { id: 'viewer@parvel.test', secret: 'watch' };
const SOLO = { id: 'solo@parvel.test', secret: 'watch' };

let demo: Awaited<ReturnType<typeof startDemo>>;
let $authentication: AuthenticationService;
let $storage: StorageProvider;
let asked: string[];

/**
 * Answers any property name with a recording function, so `leave(true)` becomes "leave true". Do
 * not await `host` itself: its `then` would be such a function too and would never settle.
 */
const host = new Proxy({} as SessionHost, {
  get:
    (_, name) =>
    async (...args: unknown[]) => {
      // With the state of that moment: the app loads what the session of then may see.
      const state = name === 'enter' ? [$authentication.sessionState] : [];
      // `reportUser` comes from `setSentry`, which runs in the background, so its place among the
      // other calls is not fixed.
      if (name !== 'reportUser') asked.push([name, ...args, ...state].join(' '));
    },
});

const control = (path: string, body: object = {}) =>
  fetch(`${demo.url}/demo/${path}`, { method: 'POST', body: JSON.stringify(body) });

const getStoredPair = () => Promise.all([$storage.get('authToken'), $storage.get('refresh')]);

beforeAll(async () => {
  demo = await startDemo();
  // Read as the app's modules load, some of which the service has loaded already.
  vi.stubGlobal('API_HOST_URL', `${demo.url}/`);
  // The app's modules are imported only after the stub and this reset, so that they load afresh
  // with the demo's address. With no reset between the two imports, `$storage` is the instance
  // that the session uses.
  vi.resetModules();
  ({ $authentication } = await import('.'));
  ({ $storage } = await import('../storage'));
  $authentication.connect(host);
});
afterAll(() => demo.close());

beforeEach(async () => {
  await control('reset');
  await $storage.set('realm', 'zop.parvel');
  await $storage.remove('authToken');
  await $storage.remove('refresh');
  await $authentication.realmService.fetch();
  // Set by hand, because `initState` leaves the state alone when no token is stored.
  $authentication.setSessionState('LOGGED_OUT');
  asked = [];
});

test('a viewer signs in: the session is theirs before the app loads anything', async () => {
  const id = await $authentication.authenticate(VIEWER);
  expect(id).toBe((await $storage.getDecodedToken()).sub);
  // `forgetViewer` is expected even at a first sign-in: without a stored token the previous `sub`
  // is undefined and differs from the new one.
  expect(asked).toEqual(['forgetViewer', 'enter credentials LOGGED_IN']);
  expect($authentication.profileState).toMatchObject({ tp: 'a' });
  expect($authentication.isKidsProfile).toBe(false);
  expect(await $authentication.hasParentalControls()).toBe(false);
});

test.each([
  ['refused', { status: 403, body: { messages: ['x'] } }, null, 'alert failedAuthentication'],
  ['not answered', { drop: true }, undefined, 'tellFailure'],
  ['answered with a fault', { status: 503 }, undefined, 'tellFailure'],
  ['answered with half a pair', { body: { authorisationToken: 'half' } }, undefined, 'tellFailure'],
])('a sign-in that is %s leaves the session as it was, and says so', async (...row) => {
  const [, answer, outcome, message] = row;
  await $authentication.guest();
  // The guest's pair is there to be lost: `toPair` turns away half a pair before anything is
  // stored, so these tokens must survive each row.
  const pair = await getStoredPair();
  await control('answer', { path: '/login', ...answer });
  expect(await $authentication.authenticate(VIEWER)).toBe(outcome);
  expect(asked).toEqual([message]);
  expect($authentication.isGuest).toBe(true);
  expect(await getStoredPair()).toEqual(pair);
});

test('another viewer finds nothing of the one before, and is asked about cookies again', async () => {
  await $authentication.authenticate(VIEWER);
  // Set only now, because the first sign-in counts as another viewer and puts the consent back to
  // false.
  await $storage.set('cookiePolicyAgreed', 'true');
  asked = [];
  await $authentication.authenticate(VIEWER);
  expect(asked).toEqual(['enter credentials LOGGED_IN']);
  expect(await $storage.get('cookiePolicyAgreed')).toBe('true');
  await $authentication.authenticate(SOLO);
  // The first entry is still the repeated sign-in of the same viewer, which forgot nothing.
  expect(asked.slice(1)).toEqual(['forgetViewer', 'enter credentials LOGGED_IN']);
  expect(await $storage.get('cookiePolicyAgreed')).toBe('false');
});

test('a PIN that was entered on another device signs in', async () => {
  const { anchor, pin } = await (
    await fetch(`${demo.url}/api/v3/token/alt/pin`, { method: 'POST' })
  ).json();
  // Plays the other device: the viewer's credentials go in with the PIN, while the anchor stays
  // with the device that waits.
  const form = new URLSearchParams({ pin, ...VIEWER });
  await fetch(`${demo.url}/tv`, { method: 'POST', body: form });
  await $authentication.loginWithAnchor(anchor, pin);
  expect(asked).toEqual(['forgetViewer', 'enter pin LOGGED_IN']);
});

// Either setting brings a guest session after the sign-out, but only `fullGuestAccess` decides
// what `leave` is told. The second row therefore ends as GUEST with "leave false"; the third turns
// both off and stays LOGGED_OUT.
test.each([
  ['guests may browse', {}, 'GUEST', ['requestGuestContent', 'leave true']],
  [
    'guests see the schedule',
    { fullGuestAccess: 'DISALLOWED' },
    'GUEST',
    ['requestGuestContent', 'leave false'],
  ],
  [
    'guests see nothing',
    { fullGuestAccess: 'DISALLOWED', allowGuestSchedule: false },
    'LOGGED_OUT',
    ['requestStartData', 'leave false'],
  ],
])('signing out where %s', async (_, settings, state, steps) => {
  await control('settings', settings);
  await $authentication.realmService.fetch();
  await $authentication.authenticate(VIEWER);
  const [token] = await getStoredPair();
  asked = [];
  await $authentication.logout();
  expect(asked).toEqual(['forgetViewer', ...steps]);
  expect($authentication.sessionState).toBe(state);
  // Holds in every row: a guest has a token of their own, and without a guest session none is
  // stored.
  expect((await getStoredPair())[0]).not.toBe(token);
});

test('a sign-out without a guest session after it still leads to a screen', async () => {
  await $authentication.authenticate(VIEWER);
  asked = [];
  await control('answer', { path: '/checkin', status: 503 });
  await $authentication.logout();
  // `finally` asks for guest content even though the check-in failed. The failure is told after
  // `leave`, since a message shown earlier would go with the old screen.
  expect(asked.slice(1)).toEqual(['requestGuestContent', 'leave true', 'tellFailure']);
  expect($authentication.isLoggedOut).toBe(true);
});

test('a viewer whose session the service has ended is signed out, and told once', async () => {
  await $authentication.authenticate(VIEWER);
  await control('expire');
  await control('answer', { path: '/token/refresh', status: 401 });
  asked = [];
  const ask = () => $authentication.httpService.get('/user/profile');
  await Promise.all([ask(), ask()]);
  const steps = ['forgetViewer', 'requestGuestContent', 'leave true'];
  // The sign-out runs in the background, so the list is polled. Two calls were refused, yet the
  // steps and the message appear once.
  await vi.waitFor(() => expect(asked).toEqual([...steps, 'alert refreshTokenExpiredMessage']));
  expect($authentication.isGuest).toBe(true);
});

test('who has no session at all, as after a failed check-in, is a guest from the next call on', async () => {
  await control('answer', { path: '/event/live', status: 401, times: 2 });
  const ask = () => $authentication.httpService.get('/event/live');
  expect(await Promise.all([ask(), ask()])).toMatchObject(Array(2).fill({ parsedData: {} }));
  expect($authentication.isGuest).toBe(true);
  // Both calls lacked a token but share one check-in: `guest` hands its running promise to whoever
  // asks meanwhile, and a later caller finds the token stored.
  const checkIns = await fetch(`${demo.url}/demo/requests?path=/checkin`);
  expect(await checkIns.json()).toHaveLength(1);
});

test('signing out without a session only opens the first screen', async () => {
  await $authentication.logout();
  // Logged out and without tokens, `logout` skips `#end`, so nothing is forgotten or requested.
  expect(asked).toEqual(['leave true']);
});

test('a forgotten password: the viewer and the screen learn whether help is on its way', async () => {
  expect(await $authentication.resetPwd({ id: VIEWER.id })).toBe(true);
  // A fault of the service is no refusal, so the viewer hears of a failure and not of a wrong
  // account.
  await control('answer', { path: '/reset-password', status: 500 });
  expect(await $authentication.resetPwd({ id: VIEWER.id })).toBe(false);
  expect(asked).toEqual(['alert resetPasswordInstructions', 'tellFailure']);
});

// Both flows must be CREATE_PROFILE to give an id. Null means that there is no such profile,
// undefined that the request failed and nothing is known.
test.each([
  ['viewers make profiles', 'CREATE_PROFILE', 'CREATE_PROFILE', 200, 'p-1', []],
  ['the tenant has other profiles', 'DEFAULT_PROFILE', 'CREATE_PROFILE', 200, null, []],
  ['the account has other profiles', 'CREATE_PROFILE', 'NONE', 200, null, []],
  ['the service fails', 'CREATE_PROFILE', '', 503, undefined, ['reportError']],
])('the main profile where %s', async (_, tenantFlow, flow, status, id, told) => {
  await $authentication.authenticate(VIEWER);
  await control('settings', { profileConfiguration: { flow: tenantFlow } });
  await $authentication.realmService.fetch();
  // The main profile stands second, so taking simply the first item would fail the test.
  const items = [
    { category: 'SECONDARY', profileId: 'p-2' },
    { category: 'MAIN', profileId: 'p-1' },
  ];
  await control('answer', { path: '/v1/profile', status, body: { flow, items } });
  asked = [];
  expect(await $authentication.getMainProfileId()).toBe(id);
  // Only the call's name is compared, as `reportError` is recorded together with the text of its
  // error.
  expect(asked.map((words) => words.split(' ')[0])).toEqual(told);
});
