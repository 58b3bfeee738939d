/*
 * Tests the demo service mostly from outside, by HTTP requests to a running server and through its
 * control addresses, which expire tokens, force answers, change settings and reset. Each test sets
 * up what it needs for itself, so the order of the tests does not matter. Within a test the order
 * does matter, since forced answers, the request log and saved preferences build up from call to
 * call. The test of who may use the controls calls their router directly, with a made-up socket.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, onTestFinished, test, vi } from 'vitest';
import { createControls } from './controls.ts';
import { startDemo } from './server.ts';
import { createService } from './service.ts';
import { claimsOf, openDemo } from './testClient.ts';

test('a first start gets a guest pair, settings, labels and a menu', async () => {
  const { ask, url } = await openDemo();
  const { body, headers } = await ask('GET', '/api/v1/init/?lk=language&menuTargetPlatform=TV');
  const { authorisationToken, refreshToken } = body.authentication;
  expect(claimsOf(authorisationToken)).toMatchObject({ aud: ['zop.parvel'], gue: true });
  expect(claimsOf(refreshToken)).toMatchObject({ aud: ['zop.parvel'] });
  expect(headers.get('x-device-id')).toBeTruthy();
  expect(body.settings).toMatchObject({ realm: 'zop.parvel', settings: expect.anything() });
  // Settings are built with the origin the request came in on, so the logo must point at this very
  // server and its port.
  expect(body.settings.settings.LOGO).toContain(url);
  expect(body.labels.translations.en_US.home).toBeTruthy();
  expect(body.menu.menus[0].items[0]).toMatchObject({ data: { section: 'home' }, default: true });

  // Both tokens travel in one header, access first. A caller that already has a pair must not be
  // handed another.
  const again = `Mixed ${authorisationToken} ${refreshToken}`;
  expect((await ask('GET', '/api/v1/init/', undefined, again)).body.authentication).toBeUndefined();
});

test('a start gets the preferences that it names, and the menu in the language they tell', async () => {
  const { ask, signIn } = await openDemo();
  const { access, refresh } = await signIn();
  // This has to come before the start below: the French menu title shows that the saved language
  // is used.
  await ask('PUT', '/api/v2/user/preferences', { language: 'fr_FR' }, access);
  // The access token comes with its Bearer prefix, which is swapped to make the two-token header.
  const pair = `${access.replace('Bearer', 'Mixed')} ${refresh}`;
  const { body } = await ask(
    'GET',
    '/api/v1/init/?lk=language&pk=autoAdvance&pk=audioLanguage',
    undefined,
    pair,
  );
  expect(body.menu.menus[0].items[0].title).toBe('Accueil');
  // toEqual allows no further keys, so preferences that were not named by lk or pk must stay out
  // of the answer.
  expect(body.preferences).toEqual({
    language: 'fr_FR',
    autoAdvance: true,
    audioLanguage: 'en_US',
  });
});

test('labels come in the language asked for, and no language lacks any', async () => {
  const { url } = await openDemo();
  const labels = async (language: string) => {
    const answer = await fetch(`${url}/api/v2/label`, { headers: { 'accept-language': language } });
    const { selected_locale: locale, translations } = await answer.json();
    return { locale, texts: translations[locale] as Record<string, string> };
  };
  // English is the yardstick: every other language must have all of its keys and a different text
  // for home.
  const english = (await labels('en-US')).texts;
  for (const language of ['fr-FR', 'de-DE', 'ar-AE', 'zh-CN']) {
    const { locale, texts } = await labels(language);
    // The request writes the language with a hyphen, the answer with an underscore, and the
    // translations are keyed by the latter.
    expect(locale).toBe(language.replace('-', '_'));
    expect(texts.home).not.toBe(english.home);
    // Filtering out the missing keys makes a failure list them by name. Keys that only the other
    // language has would pass.
    expect(Object.keys(english).filter((key) => !(key in texts))).toEqual([]);
  }
  // A language that is not known falls back to English.
  expect((await labels('xx-XX')).locale).toBe('en_US');
});

test('expired access tokens are refused until they are refreshed', async () => {
  const { ask, control, signIn } = await openDemo();
  const { access, refresh } = await signIn();
  // From here the access token from signIn counts as run out, while the refresh token must go on
  // working.
  await control('expire');
  const refused = await ask('GET', '/api/v2/user/profile', undefined, access);
  expect(refused).toMatchObject({ status: 401, body: { status: 401 } });
  expect(refused.headers.get('content-type')).toBe('application/json');

  // The expired access token is sent along on purpose: the token check lets this path through, or
  // nobody could renew.
  const { body } = await ask('POST', '/api/v2/token/refresh', { refreshToken: refresh }, access);
  const renewed = `Bearer ${body.authorisationToken}`;
  expect((await ask('GET', '/api/v2/user/profile', undefined, renewed)).body.contactEmail).toBe(
    'viewer@parvel.test',
  );
  // Only the last four characters change, so the length stays right and the content alone must
  // give the forgery away.
  const forged = { refreshToken: `${refresh.slice(0, -4)}AAAA` };
  expect((await ask('POST', '/api/v2/token/refresh', forged)).status).toBe(401);
});

test('forced answers come as often as asked, then the true one', async () => {
  const { ask, control } = await openDemo();
  const menu = () => ask('GET', '/api/v2/navigation/menu/TV');
  // This one waits for a PUT, so the GET requests below must pass it by.
  await control('answer', { path: '/menu', method: 'PUT', status: 500 });
  // Answers for the same path are used up in the order they were set: two with 503, one with a
  // header, one dropped, and then the true answer.
  await control('answer', { path: '/menu', times: 2, status: 503, body: { messages: ['down'] } });
  // Without a status the true answer goes out with the header added, which is why the menus are
  // still checked below.
  await control('answer', { path: '/menu', headers: { replacementAuthorisation: 'new' } });
  await control('answer', { path: '/menu', drop: true });
  await control('answer', { path: '/login', drop: true });
  expect(await menu()).toMatchObject({ status: 503, body: { messages: ['down'] } });
  expect((await menu()).status).toBe(503);
  const withHeader = await menu();
  expect(withHeader.headers.get('replacementAuthorisation')).toBe('new');
  expect(withHeader.body.menus).toBeTruthy();
  // A dropped call gets no answer at all, so the request itself fails instead of giving a status.
  await expect(menu()).rejects.toThrow();
  await expect(ask('POST', '/api/v2/login', { id: 'a', secret: 'b' })).rejects.toThrow();
  expect((await menu()).headers.has('replacementAuthorisation')).toBe(false);

  const log = (await ask('GET', '/demo/requests?path=/menu')).body as unknown as object[];
  // Five menu calls were made, and the dropped one counts too. The login call is left out by the
  // path filter, and the oldest entry comes first.
  expect(log).toHaveLength(5);
  expect(log[0]).toMatchObject({ method: 'GET', path: '/api/v2/navigation/menu/TV', status: 503 });
});

test('the log keeps queries and bodies; a reset forgets it with all else', async () => {
  const { ask, control } = await openDemo();
  await control('settings', { settings: { BG_COLOR: '#123456' } });
  await ask('POST', '/api/v2/log?a=1&a=2&b=3', { message: 'hello' });
  const settings = async () => (await ask('GET', '/api/v2/realm-settings/realm/zop.parvel')).body;
  const { settings: before } = await settings();
  // PRIMARY_COLOR must survive, because changed settings are merged into the others and do not
  // replace them as a whole.
  expect(before).toMatchObject({ BG_COLOR: '#123456', PRIMARY_COLOR: expect.anything() });
  // A repeated query name is logged as a list, a single one as plain text.
  expect((await ask('GET', '/demo/requests?path=/log')).body).toMatchObject([
    { query: { a: ['1', '2'], b: '3' }, body: { message: 'hello' } },
  ]);
  await control('reset');
  expect((await ask('GET', '/demo/requests?path=/log')).body).toEqual([]);
  expect((await settings()).settings.BG_COLOR).not.toBe('#123456');
});

test('the controls answer this machine alone', async () => {
  const { routes } = createControls(() => createService(Date.now), vi.fn());
  const ask = async (remoteAddress: string) => {
    // The machine's own network address counts as this machine: a caller from the same address as
    // the local end gets 200, a neighbour 403.
    const socket = { localAddress: '192.168.0.2', remoteAddress };
    return (await routes.request('/demo/requests', {}, { incoming: { socket } })).status;
  };
  expect([await ask('192.168.0.2'), await ask('192.168.0.7')]).toEqual([200, 403]);
});

test('both builds are served, compressed, and nothing outside them', async () => {
  const dist = mkdtempSync(join(tmpdir(), 'dist-'));
  onTestFinished(() => rmSync(dist, { recursive: true }));
  for (const build of ['androidtv', 'web']) {
    mkdirSync(join(dist, build, 'assets'), { recursive: true });
    writeFileSync(join(dist, build, 'index.html'), `the ${build} app`);
    writeFileSync(join(dist, build, 'assets/index-a1B2c3D4.js'), `let ${build};`);
  }
  writeFileSync(join(dist, 'secret.txt'), 'secret');
  const { ask, url } = await openDemo({ dist });

  expect((await ask('GET', '/')).body).toBe('the androidtv app');
  // A path with no file behind it gets the index page of its build, so the app can handle the
  // address itself.
  expect((await ask('GET', '/web/some/place')).body).toBe('the web app');
  for (const encoding of ['br', 'gzip']) {
    const script = await fetch(`${url}/web/assets/index-a1B2c3D4.js`, {
      headers: { 'accept-encoding': encoding },
    });
    // fetch unpacks the body by itself, so the text reads the same for both encodings and only the
    // header tells them apart.
    expect(await script.text()).toBe('let web;');
    expect(script.headers.get('cache-control')).toContain('immutable');
    expect(script.headers.get('content-encoding')).toBe(encoding);
  }
  // A missing file under assets must be a 404, not the index page.
  expect((await ask('GET', '/assets/fonts/None')).status).toBe(404);
  // The client would tidy these addresses up before it sends them.
  for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '/%E0%A4%A']) {
    const answer = await new Promise<IncomingMessage>((resolve) => get(url, { path }, resolve));
    // Either refusal will do. The last path is a broken percent escape, which must also get an
    // answer.
    expect([400, 404], path).toContain(answer.statusCode);
    expect(await text(answer), path).not.toContain('secret');
  }
});

test('a taken port is reported to the caller', async () => {
  // Without options the server takes a free port, so only the second start can clash.
  const first = await startDemo();
  onTestFinished(first.close);
  await expect(startDemo({ port: first.port })).rejects.toMatchObject({ code: 'EADDRINUSE' });
});
