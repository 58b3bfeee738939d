/*
 * Runs the app's client and store against a demo server that is started once and reset before each
 * test. Through its control addresses a test expires tokens or plans the answer for a path, and
 * then reads back which requests arrived and how they were answered. The client is loaded only
 * after the server's address is known, so modules that must share its state are imported inside
 * the tests. Each test starts as a freshly checked-in guest; those about a viewer sign in again
 * over that.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { Services } from '../DependencyManager';
import type { Realm } from '../realm/Realm';
import type { StorageProvider } from '../storage/types';
import { failureFields, isRefusal, parsedAnswer } from './answers';
import type { Http, TokenPair } from './Http';

/** The app's own client against the embedded back end: a viewer's session as it grows old. */

let demo: Awaited<ReturnType<typeof startDemo>>;
let $http: Http;
let $storage: StorageProvider;

const control = (path: string, body: object = {}) =>
  fetch(`${demo.url}/demo/${path}`, { method: 'POST', body: JSON.stringify(body) });

/**
 * Gives the requests the server has noted for a path, with the status each was answered with;
 * refused and repeated calls show up separately.
 */
async function requestsTo(path: string): Promise<{ status: number; headers: object }[]> {
  return (await fetch(`${demo.url}/demo/requests?path=${path}`)).json();
}

beforeAll(async () => {
  demo = await startDemo();
  // Read as the app's modules load, some of which the service has loaded already.
  vi.stubGlobal('API_HOST_URL', `${demo.url}/`);
  // Without this the import below could return modules that had already read another address. It
  // also starts a new set of module instances: a static import of the same module would have
  // separate state.
  vi.resetModules();
  ({ $http } = await import('./instances'));
  ({ $storage } = await import('../storage'));
});
afterAll(() => demo.close());

async function signIn(path: string, account = {}) {
  // Goes out without a token, so what an earlier test left in the store plays no part in signing
  // in.
  const answer = await $http.post<TokenPair>(path, account, { useAuth: false });
  await $storage.set('authToken', answer?.parsedData.authorisationToken ?? '');
  await $storage.set('refresh', answer?.parsedData.refreshToken ?? '');
}
const signInViewer = () => signIn('/login', { id: 'viewer@parvel.test', secret: 'watch' });

// The order matters: a reset after the check-in could undo it, and the check-in is itself one of
// the requests that tests count.
beforeEach(async () => {
  await control('reset');
  await $storage.set('realm', 'zop.parvel');
  await signIn('/login/guest/checkin');
});

const askThree = () =>
  Promise.allSettled(
    ['/vod/1001', '/vod/1002', '/event/live'].map((path) =>
      $http.get(path, { useAuth: true, queryParams: { p: 1 } }),
    ),
  );

test('an expired token is renewed once for all calls, and each is answered', async () => {
  const before = await $storage.get('authToken');
  await control('expire');
  const answers = await askThree();
  expect(answers.map((answer) => answer.status)).toEqual(Array(3).fill('fulfilled'));
  expect(await requestsTo('/token/refresh')).toHaveLength(1);
  // The call was refused once and repeated once, not tried further.
  expect((await requestsTo('/vod/1001')).map(({ status }) => status)).toEqual([401, 200]);
  expect(await $storage.get('authToken')).not.toBe(before);
});

const JSON_HEADERS = { 'content-type': 'application/json' };

// The last column says whether the service itself turned the request down. Of the plain statuses
// 400, 401, 403 and 404 do; 429 and the 5xx ones leave the question open, as do lost or unreadable
// answers. A 401 stops counting when the refresh it calls for fails with 503.
test.each<[string, { refresh?: object; [field: string]: unknown }, boolean]>([
  ['a dropped line', { drop: true }, false],
  ['500', { status: 500 }, false],
  ['503', { status: 503 }, false],
  ['429', { status: 429 }, false],
  ['400', { status: 400 }, true],
  ['401', { status: 401 }, true],
  ['403', { status: 403 }, true],
  ['404', { status: 404 }, true],
  ['half an answer', { body: '{"id":', headers: JSON_HEADERS }, false],
  ['a web page', { body: '<html>Welcome to the hotel</html>' }, false],
  ['401 while no new token can be had', { status: 401, refresh: { status: 503 } }, false],
])(
  'whether %s is a refusal, as thrown and as stored',
  async (_, { refresh, ...answer }, isRefused) => {
    await control('answer', { path: '/vod/1001', times: 0, ...answer });
    if (refresh) await control('answer', { path: '/token/refresh', ...refresh });
    // The reason is turned into a value so that both of its forms, as thrown and as reduced to
    // fields, can be put to the same question.
    const error = await parsedAnswer($http.get('/vod/1001')).catch((reason) => reason);
    expect(error).toBeInstanceOf(Object);
    expect([isRefusal(error), isRefusal(failureFields(error))]).toEqual([isRefused, isRefused]);
  },
);

test.each([
  ['400', { status: 400 }, false],
  ['401', { status: 401 }, false],
  ['403', { status: 403 }, false],
  ['503', { status: 503 }, true],
  ['429', { status: 429 }, true],
  ['nothing', { drop: true }, true],
])(
  'when a refresh is answered with %s, a session ends only if refused, and once',
  async (...row) => {
    const [, answer, isKept] = row;
    // Imported here to reach the instance that the client uses; a handler set on another instance
    // would not be called.
    const { onSessionRefused } = await import('./requestSession');
    const onRefused = vi.fn();
    onSessionRefused(onRefused);
    // A viewer is needed, since a guest whose session is refused gets a new one instead of losing
    // it.
    await signInViewer();
    await control('expire');
    await control('answer', { path: '/token/refresh', ...answer });
    const unanswered = { status: 'fulfilled', value: undefined };
    // The callers see no difference between a refused and a failed refresh: each call resolves
    // with undefined. What differs is the store and whether the handler is told.
    expect(await askThree()).toEqual([unanswered, unanswered, unanswered]);
    expect(onRefused).toHaveBeenCalledTimes(isKept ? 0 : 1);
    expect(Boolean(await $storage.get('authToken'))).toBe(isKept);
    expect(Boolean(await $storage.get('refresh'))).toBe(isKept);
    // Nobody has signed in meanwhile, so this answer shows that the kept tokens still serve for
    // another refresh.
    if (isKept) expect((await askThree())[0]).toMatchObject({ value: { parsedData: {} } });
  },
);

test('a guest whose session is refused goes on with a new one', async () => {
  const { sub } = await $storage.getDecodedToken();
  await control('expire');
  await control('answer', { path: '/token/refresh', status: 401 });
  for (const { status } of await askThree()) expect(status).toBe('fulfilled');
  expect((await requestsTo('/vod/1001')).map(({ status }) => status)).toEqual([401, 200]);
  // One check-in came from the preparation of the test, the other replaced the refused session.
  // Three calls failing together must share it.
  expect(await requestsTo('/checkin')).toHaveLength(2);
  const renewed = await $storage.getDecodedToken();
  expect(renewed.gue && renewed.sub !== sub).toBe(true);
});

test('a viewer who signs in while an old session is refused stays signed in', async () => {
  await signInViewer();
  await control('expire');
  // The delay holds the refusal back long enough for new tokens to be stored while the refresh is
  // on its way.
  await control('answer', { path: '/token/refresh', status: 401, delay: 100 });
  const late = askThree();
  await vi.waitFor(async () => expect(await requestsTo('/token/refresh')).toHaveLength(1));
  await $storage.set('authToken', 'of the new session');
  await $storage.set('refresh', 'of the new session');
  await late;
  // The refusal concerns the tokens that were sent, so it must not clear those that have since
  // taken their place.
  expect(await $storage.get('authToken')).toBe('of the new session');
});

test('a token that an answer brings takes the place of the stored one', async () => {
  const refresh = await $storage.get('refresh');
  const headers = { replacementAuthorisation: 'replacement' };
  await control('answer', { path: '/vod/1001', headers });
  await $http.get('/vod/1001');
  expect(await $storage.get('authToken')).toBe('replacement');
  expect(await $storage.get('refresh')).toBe(refresh);
});

test('a repeated call without an answer counts as unanswered, not as refused', async () => {
  // The two planned answers are used in turn: the first sets off a refresh, the second meets the
  // repeated call.
  await control('answer', { path: '/vod/1001', status: 401 });
  await control('answer', { path: '/vod/1001', drop: true });
  expect(await $http.get('/vod/1001')).toBeUndefined();
});

test('playback information is asked with the ad headers, once the settings switch ads on', async () => {
  const { $realm } = await import('../realm');
  const { DependencyManager } = await import('../DependencyManager');
  const realmService: Realm = $realm;
  DependencyManager.init({ realmService } as Services);
  await $realm.fetch();
  await $http.get('/vod/1001');
  await $http.get('/event/live');
  const [video] = await requestsTo('/vod/1001');
  expect(video?.headers).toMatchObject({
    'cm-app-bundle': expect.stringMatching(/./),
    'cm-cst-tcf': '',
    'cm-dvc-dnt': '0',
    'cm-dvc-os': '2',
    'cm-dvc-type': '3',
  });
  expect(video?.headers).not.toHaveProperty('cm-dvc-ifa');
  // The live request is made under the same settings, so the headers depend on the address and not
  // on the ads switch alone.
  expect((await requestsTo('/event/live'))[0]?.headers).not.toHaveProperty('cm-dvc-os');
});
