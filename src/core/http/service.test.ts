import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../../demo/server';
import type { Services } from '../DependencyManager';
import type { Realm } from '../realm/Realm';
import type { StorageProvider } from '../storage/types';
import type { Http } from './Http';

/** The app's own client against the embedded back end: a viewer's session as it grows old. */

let demo: Awaited<ReturnType<typeof startDemo>>;
let $http: Http;
let $storage: StorageProvider;

const control = (path: string, body: object = {}) =>
  fetch(`${demo.url}/demo/${path}`, { method: 'POST', body: JSON.stringify(body) });

async function requestsTo(path: string): Promise<{ status: number; headers: object }[]> {
  return (await fetch(`${demo.url}/demo/requests?path=${path}`)).json();
}

beforeAll(async () => {
  demo = await startDemo();
  // Read as the app's modules load, some of which the service has loaded already.
  vi.stubGlobal('API_HOST_URL', `${demo.url}/`);
  vi.resetModules();
  ({ $http } = await import('./instances'));
  ({ $storage } = await import('../storage'));
});
afterAll(() => demo.close());

beforeEach(async () => {
  await control('reset');
  await $storage.set('realm', 'zop.parvel');
  const guest = await $http.post<{ authorisationToken: string; refreshToken: string }>(
    '/login/guest/checkin',
    {},
    { useAuth: false },
  );
  await $storage.set('authToken', guest?.parsedData.authorisationToken ?? '');
  await $storage.set('refresh', guest?.parsedData.refreshToken ?? '');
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
  expect((await requestsTo('/vod/1001')).map(({ status }) => status)).toEqual([401, 200]);
  expect(await $storage.get('authToken')).not.toBe(before);
});

test.each([
  ['refused', { status: 401 }, false],
  ['put off', { status: 429 }, true],
  ['not answered', { drop: true }, true],
])('a refresh that is %s fails the calls; whether the session stays', async (_, answer, isKept) => {
  await control('expire');
  await control('answer', { path: '/token/refresh', ...answer });
  const answers = await askThree();
  expect(answers).toMatchObject(Array(3).fill({ reason: { response: { status: 401 } } }));
  expect(Boolean(await $storage.get('authToken'))).toBe(isKept);
  expect(Boolean(await $storage.get('refresh'))).toBe(isKept);
  if (isKept) expect((await askThree())[0]?.status).toBe('fulfilled');
});

test('a viewer who signs in while an old session is refused stays signed in', async () => {
  await control('expire');
  await control('answer', { path: '/token/refresh', status: 401, delay: 100 });
  const late = askThree();
  await vi.waitFor(async () => expect(await requestsTo('/token/refresh')).toHaveLength(1));
  await $storage.set('authToken', 'of the new session');
  await $storage.set('refresh', 'of the new session');
  await late;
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
  expect((await requestsTo('/event/live'))[0]?.headers).not.toHaveProperty('cm-dvc-os');
});
