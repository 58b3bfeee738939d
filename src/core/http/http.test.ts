/*
 * Puts the request client through token renewal, sign-outs, step order, time limits and unreadable
 * answers without a network. The first tests build an Http on a memory store and a scripted driver
 * that records what goes out, so they can count refreshes and read the headers sent. The later
 * ones take the client that the app builds, with its own steps, and feed it a queue of answers,
 * one for each request sent, or a stubbed fetch. That client works on the shared $storage, so a
 * test that puts tokens there has to remove them.
 */
import { expect, test, vi } from 'vitest';
import { $storage } from '../storage';
import { createMemoryStorageProvider } from '../storage/providers';
import { Http } from './Http';
import { createApiClient } from './instances';
import type { HttpRequestOptions } from './types';

/**
 * Only the middle part carries anything: the payload as base64url JSON between two dummy parts.
 * That is enough for code that reads a token without checking its signature.
 */
const jwt = (payload: object) =>
  `x.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.x`;

/**
 * Its audience is the realm that createClient puts into the store.
 */
const REFRESH = jwt({ aud: ['zop.parvel'] });

type Sent = { url: string } & HttpRequestOptions;

const json = (body: unknown, status = 200, headers: Record<string, string> = {}) =>
  new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json', ...headers },
  });

/** A client whose token is "old" and whose service accepts only "new". */
function createClient(
  answerRefresh: () => Response | Promise<Response>,
  tokens: Record<string, string> = { authToken: 'old', refresh: REFRESH },
) {
  // The tokens are spread over a fixed realm and key, so passing an empty record gives a store
  // without a session but with everything else in place.
  const storage = createMemoryStorageProvider({ realm: 'zop.parvel', apiKey: 'key', ...tokens });
  const sent: Sent[] = [];
  const http = new Http({
    baseUrl: 'http://tv/api/v2',
    storageProvider: storage,
    appVersion: '3.3.0',
    // A request is recorded before the wait, so refused ones count too. The five milliseconds keep
    // calls made together in flight together, all with the old token. A refresh is answered before
    // the token is looked at, because it goes out with the old one itself.
    async driver(url, options) {
      sent.push({ url, ...options });
      await new Promise((resolve) => setTimeout(resolve, 5));
      if (url.endsWith('/token/refresh')) return answerRefresh();
      const isAccepted = options.headers?.Authorization === 'Bearer new';
      // The echo shows what a repeated call carried. JSON leaves out an undefined body, which is
      // why a DELETE or GET comes back with its method alone.
      return isAccepted ? json({ method: options.method, body: options.body }) : json({}, 401);
    },
  });
  const refreshCalls = () => sent.filter(({ url }) => url.endsWith('/token/refresh'));
  return { http, sent, storage, refreshCalls };
}

test('many calls refused at once cost one refresh, and each is repeated as it was sent', async () => {
  const { http, sent, storage, refreshCalls } = createClient(() =>
    json({ authorisationToken: 'new' }),
  );
  const answers = await Promise.all([
    http.post('/favourite', { channels: [1] }),
    http.delete('/favourite'),
    http.get('/a', { queryParams: { id: ['7', '9'], none: undefined } }),
  ]);
  expect(answers.map((answer) => answer?.parsedData)).toEqual([
    { method: 'POST', body: '{"channels":[1]}' },
    { method: 'DELETE' },
    { method: 'GET' },
  ]);
  expect(refreshCalls()).toMatchObject([
    { method: 'POST', body: JSON.stringify({ refreshToken: REFRESH }) },
  ]);
  expect(refreshCalls()[0]?.headers).toMatchObject({
    Authorization: 'Bearer old',
    Realm: 'zop.parvel',
    'x-api-key': 'key',
  });
  // Twice means once refused and once repeated, with the same query both times: the list became
  // two id parameters and the undefined value was left out.
  expect(sent.filter(({ url }) => url === 'http://tv/api/v2/a?id=7&id=9')).toHaveLength(2);
  expect(await storage.get('authToken')).toBe('new');
  // The refresh answer brought no refresh token, so the stored one has to survive.
  expect(await storage.get('refresh')).toBe(REFRESH);
});

test.each([
  ['meets a fault', () => json({}, 500)],
  ['brings no token', () => json({})],
  ['gets no answer', () => Promise.reject(new TypeError('offline'))],
])('a refresh that %s fails the call and blocks no later one', async (_, firstAnswer) => {
  // Read anew at each refresh, so the same client can fail first and succeed later. A fresh client
  // would not show whether a failed refresh leaves something behind that blocks the next.
  let answerRefresh: () => Response | Promise<Response> = firstAnswer;
  const { http, storage } = createClient(() => answerRefresh());
  // The caller must learn of the failed refresh, not of the 401 that set it off.
  await expect(http.get('/a')).rejects.not.toMatchObject({ status: 401 });
  expect(await storage.get('authToken')).toBe('old');

  answerRefresh = () => json({ authorisationToken: 'new' });
  expect((await http.get('/a'))?.parsedData).toEqual({ method: 'GET' });
});

test('a sign-out during a refresh stands', async () => {
  // The store is emptied while the refresh is still being answered. Writing the new tokens
  // afterwards would sign the viewer in again.
  const { http, storage } = createClient(async () => {
    await storage.remove('authToken');
    await storage.remove('refresh');
    return json({ authorisationToken: 'new', refreshToken: REFRESH });
  });
  await expect(http.get('/a')).rejects.toThrow('The session ended');
  expect(await storage.get('authToken')).toBeUndefined();
  expect(await storage.get('refresh')).toBeUndefined();
});

test('a refresh that ends after a change of profile leaves the token of the new one', async () => {
  const rotated = jwt({ aud: ['zop.parvel'], again: true });
  const { http, storage } = createClient(async () => {
    await storage.set('authToken', 'new');
    return json({ authorisationToken: 'of the profile before', refreshToken: rotated });
  });
  // The driver accepts "new" alone, so this answer proves that the call was repeated with the
  // token found in the store and not with the one the refresh brought.
  expect((await http.get('/a'))?.parsedData).toEqual({ method: 'GET' });
  expect(await storage.get('authToken')).toBe('new');
  // The account's own: the old one may be spent.
  expect(await storage.get('refresh')).toBe(rotated);
});

test('a call that reads the old token just before a refresh ends starts no second one', async () => {
  let answer: (value?: unknown) => void = () => undefined;
  const isTime = new Promise((resolve) => {
    answer = resolve;
  });
  const { http, storage, refreshCalls } = createClient(async () => {
    await isTime;
    return json({ authorisationToken: 'new' });
  });
  const first = http.refresh();
  await vi.waitFor(() => expect(refreshCalls()).toHaveLength(1));
  const { get } = storage;
  // Reads the value at once but hands it over only when the first refresh is done. The second call
  // therefore holds "old" at a moment when the store already has "new", and must notice that.
  storage.get = async (key) => {
    const value = await get(key);
    await first;
    return value;
  };
  const second = http.refresh({ headers: { Authorization: 'Bearer old' } });
  // The second call has already begun its read through the slow version; what is read from here on
  // is quick again.
  storage.get = get;
  answer();
  expect((await second).parsedData.authorisationToken).toBe('new');
  expect(refreshCalls()).toHaveLength(1);
});

test('without a session nothing is refreshed and no token goes out', async () => {
  const { http, sent } = createClient(() => json({ authorisationToken: 'new' }), {});
  await expect(http.get('/a')).rejects.toMatchObject({ status: 401 });
  expect(sent).toHaveLength(1);
  expect(sent[0]?.headers).not.toHaveProperty('Authorization');
});

test("steps run in the order of their list, a call's own steps alone", async () => {
  const { http, sent } = createClient(() => json({}));
  const mark = (name: string) => (next: (url: string, options: HttpRequestOptions) => unknown) =>
    ((url: string, options: HttpRequestOptions) => next(`${url}/${name}`, options)) as never;
  await http
    .get('http://x', { middlewares: [mark('a'), mark('b')], useErrorMiddlewares: false })
    .catch(() => undefined);
  expect(sent[0]).toMatchObject({ url: 'http://x/a/b' });
  // The call's own list stands in for the client's, so the steps that would add headers did not
  // run.
  expect(sent[0]?.headers).toBeUndefined();
});

test('the app fails a call with the answer and its body, and resolves one without an answer', async () => {
  const answers = [
    () => json({ status: 409, messages: ['taken'] }, 409),
    () => Promise.reject(new TypeError('offline')),
    () => json({ ok: true }, 200, { 'x-device-id': 'd-1' }),
    (options: HttpRequestOptions) => json(options.headers),
  ];
  const http = createApiClient('v2', async (_, options) =>
    (answers.shift() as (sent: HttpRequestOptions) => Response)(options),
  );
  await expect(http.get('/a')).rejects.toMatchObject({
    response: { status: 409 },
    messages: ['taken'],
  });
  expect(await http.get('/a')).toBeUndefined();
  await http.get('/a');
  const headers = (await http.get('/a', { headers: { 'Accept-Language': 'xx' } }))?.parsedData;
  // The device id came with the answer before and goes out with this request. The language asked
  // for by the caller gives way to the app's.
  expect(headers).toMatchObject({ 'x-device-id': 'd-1', 'Accept-Language': 'en-US' });
});

test('a token that comes with an answer is kept while the call went out with the stored one', async () => {
  const replace = (token: string) => json({}, 200, { replacementAuthorisation: token });
  // Taken in order, one for each request sent. The third call uses three of them: its refusal, the
  // refresh and the repeat.
  const answers: ((options: HttpRequestOptions) => Response | Promise<Response>)[] = [
    () => replace('b'),
    // The viewer changes over to another profile before the answer is there.
    async () => {
      await $storage.set('authToken', 'other profile');
      return replace('of the profile before');
    },
    () => json({}, 401),
    () => json({ authorisationToken: 'renewed' }),
    ({ headers }) => replace(`after ${headers?.Authorization}`),
    () => replace('of nobody'),
  ];
  const http = createApiClient(
    'v2',
    async (_, options) => answers.shift()?.(options) ?? json({}, 500),
  );
  await $storage.set('authToken', 'a');
  await $storage.set('refresh', REFRESH);
  const stored: unknown[] = [];
  // The last call goes out without a token, so the one its answer brings belongs to no session and
  // must not be stored.
  for (const useAuth of [true, true, true, false]) {
    await http.get('/a', { useAuth });
    stored.push(await $storage.get('authToken'));
  }
  const repeated = 'after Bearer renewed';
  expect(stored).toEqual(['b', 'other profile', repeated, repeated]);
  await Promise.all([$storage.remove('authToken'), $storage.remove('refresh')]);
});

test.each([
  ['an answer', false, 'nothing'],
  ['the rest of an answer that stalls', true, 'an error'],
])('a device waits ten seconds for %s', async (_, hasHeaders, outcome) => {
  vi.useFakeTimers();
  // The first case leaves fetch pending until it is aborted. The second delivers the headers at
  // once and a body that stays open until the abort breaks it, so the limit has to cover reading
  // the body as well.
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    if (!hasHeaders) return new Promise((_, reject) => signal.addEventListener('abort', reject));
    const start = (body: ReadableStreamDefaultController) =>
      signal.addEventListener('abort', () => body.error(new Error('aborted')));
    return Promise.resolve(new Response(new ReadableStream({ start })));
  });
  const settled = vi.fn();
  createApiClient('v2')
    .get('/a')
    .then(() => settled('nothing'))
    .catch(() => settled('an error'));
  await vi.advanceTimersByTimeAsync(9_900);
  // At 9.9 seconds nothing may have happened yet; the next step goes to 10.1, just past the limit.
  expect(settled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(settled).toHaveBeenCalledWith(outcome);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a web page is no answer, whatever its status', async () => {
  const page = '<!DOCTYPE html><title>Welcome to the hotel</title>';
  const headers = { 'content-type': 'text/html' };
  // The status is the default 200, so the content has to give the page away.
  const http = createApiClient('v2', async () => new Response(page, { headers }));
  await expect(http.get('/a')).rejects.toThrow();
});
