/*
 * Two checks of the build for older televisions: the built scripts are parsed against the language
 * of their time, and the app is then steered through its screens in a real old browser. A trial
 * start decides first whether that browser runs here; if not, the journeys are skipped with a
 * warning and the parsing still takes place. Each journey opens a television of its own and waits
 * for focus before pressing on, and all but the last end by asking whether a style or script was
 * beyond the browser.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { parse } from 'acorn';
import { describe, expect, test } from 'vitest';
import { WEB_STORAGE_PREFIX } from './harness.ts';
import { openOlderBrowser } from './olderBrowser.ts';
import { openOlderTelevision } from './olderTelevision.ts';

const FOLDER = 'dist/test/older';

test('every script is in words that a browser of 2016 can read, the first one in any', () => {
  const page = readFileSync(`${FOLDER}/index.html`, 'utf8');
  const loader = /<script>([\s\S]*?)<\/script>/.exec(page)?.[1] ?? '';
  expect(loader).toContain('too-old');
  // The loader has to run even where the rest can't, so it is held to ES5; parse throws by itself
  // at anything later, such as an arrow function or const.
  parse(loader, { ecmaVersion: 5 });
  const scripts = readdirSync(`${FOLDER}/assets`).filter((name) => name.endsWith('.js'));
  for (const name of scripts) {
    const script = readFileSync(`${FOLDER}/assets/${name}`, 'utf8');
    // Async functions, which came in 2017, would already fail here, and so would import or export,
    // as acorn reads a file as a plain script unless told otherwise. The name tells which file it
    // was.
    expect(() => parse(script, { ecmaVersion: 2016 }), name).not.toThrow();
  }
});

/**
 * Tried once while the file loads, because skipIf needs the answer before the tests are set up. A
 * browser that opens is closed again and leaves undefined; one that doesn't leaves the first line
 * of its error, which skips the suite.
 */
const problem = await openOlderBrowser().then(
  (browser) => browser.close(),
  (error: Error) => error.message.split('\n')[0],
);
if (problem) console.warn(`Left out what needs an older browser: ${problem}`);

type OlderTelevision = Awaited<ReturnType<typeof openOlderTelevision>>;

const getPosition = (tv: OlderTelevision) =>
  tv.evaluate<number>(`(document.querySelector('#videoplayer video') || {}).currentTime || 0`);

/** Starts the film that this browser has the codecs for. */
async function watch(tv: OlderTelevision) {
  // Goes straight to the player by a deep link, without walking there by keys, and returns once
  // more than a second has played.
  await tv.evaluate(
    `__device.host.openDeepLink({ stackName: 'VideoPlayer', params: { id: 1096, type: 'VOD' } })`,
  );
  await expect.poll(() => getPosition(tv)).toBeGreaterThan(1);
}

async function openGuide(tv: OlderTelevision) {
  // The sidebar must already have the focus: from there down is pressed until the entry is
  // reached, however many lie between.
  await tv.hasFocus(/^SIDE_NAV_BAR/);
  while (!(await tv.focused())?.endsWith('GUIDE')) await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus(/^EPG_CHANNEL_PROGRAMME/);
}

describe.skipIf(problem)('on a television of 2019', () => {
  test('Home, its rows, the sidebar and a section follow the remote', async () => {
    const tv = await openOlderTelevision();
    await tv.hasFocus(/HERO_ACTIONS_PRIMARY_BUTTON$/);
    expect(await tv.evaluate('location.pathname')).toBe('/older/');
    await tv.press('ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST-home-B-/);
    await tv.press('ArrowDown', 'ArrowRight', 'ArrowRight');
    await tv.hasFocus(/^VIDEO_LIST-home-A-.*-2$/);
    // The third number is the width: the card in focus has to become wider than 300 pixels.
    await expect.poll(async () => (await tv.place())?.[2]).toBeGreaterThan(300);

    // Two presses go from card 2 back to card 0, the third leaves the row for the sidebar.
    await tv.press('ArrowLeft', 'ArrowLeft', 'ArrowLeft');
    await tv.hasFocus(/^SIDE_NAV_BAR-HOME-HOME$/);
    while (!(await tv.focused())?.endsWith('DOCS')) await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.hasFocus(/HERO|VIDEO_LIST-docs/);
    expect(await tv.place('[data-testid="screen-docs"]')).not.toBeNull();
    await tv.press('Escape');
    await tv.hasFocus(/^VIDEO_LIST-home-A-/);
    await tv.hasUnderstood();
  });

  test('Arabic runs from the right', async () => {
    const chosen = JSON.stringify(`${WEB_STORAGE_PREFIX}SELECTED_LOCALE`);
    // Stored before the app's own scripts run, so the very first start is already in Arabic and
    // mirrored. The key was made a quoted string above since it becomes part of a script's text.
    const before = `localStorage.setItem(${chosen}, 'ar_AE');
      localStorage.setItem('device:layoutDirection', '{"forced":true}');`;
    const tv = await openOlderTelevision({ tenant: 'languages', before });
    await tv.hasFocus(/HERO/);
    await tv.press('ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST.*-0$/);
    const [first = 0] = (await tv.place()) ?? [];
    // The window is 1920 pixels wide, so a first card whose left edge is beyond 1200 stands in its
    // right part; the next one must lie more than 100 further left.
    expect(first).toBeGreaterThan(1200);
    await tv.press('ArrowLeft');
    await expect.poll(async () => (await tv.place())?.[0]).toBeLessThan(first - 100);
    await tv.press('ArrowRight');
    await tv.hasFocus(/^VIDEO_LIST.*-0$/);
    await tv.press('ArrowRight');
    await tv.hasFocus(/^SIDE_NAV_BAR/);
    await tv.hasUnderstood();
  });

  test('a page whose script is gone, as a new version has come, leads to a new start', async () => {
    const tv = await openOlderTelevision();
    await tv.hasFocus(/HERO/);
    await tv.order('Network.enable');
    // Blocked after Home is up, so that just the script for the search is missing when its section
    // is opened.
    await tv.order('Network.setBlockedURLs', { urls: ['*/assets/SearchContainer*'] });
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^SIDE_NAV_BAR/);
    while (!(await tv.focused())?.endsWith('SEARCH')) await tv.press('ArrowDown');
    await tv.press('Enter');
    await expect.poll(() => tv.place('[data-testid="error-button-0"]')).not.toBeNull();
    await tv.press('Enter');
    await tv.hasFocus(/^Home.*HERO/);
    await tv.hasUnderstood();
  });

  test('a film has its page, and one that the television can not play says so', async () => {
    const tv = await openOlderTelevision({});
    await tv.hasFocus(/HERO/);
    // The film behind the hero is one that this browser can't play, unlike the one in watch.
    await tv.press('Enter');
    await tv.hasFocus(/_elements\[0\]-actions\[0\]/);
    await tv.press('Enter');
    // "Try again", and beside it the way back.
    await tv.hasFocus(/^VideoPlayer.*HERO_ACTIONS_PRIMARY_BUTTON$/);
    await tv.press('ArrowRight', 'Enter');
    await tv.hasFocus(/^Home.*HERO/);
    await tv.hasUnderstood();
  });

  test('a film plays, is wound forward and left', async () => {
    const tv = await openOlderTelevision();
    await tv.hasFocus(/HERO/);
    await watch(tv);
    await tv.press('MediaFastForward');
    await expect.poll(() => tv.evaluate('document.body.textContent')).toMatch(/x1/);
    await tv.press('MediaPlay');
    await expect.poll(() => getPosition(tv)).toBeGreaterThan(10);
    while (!/HERO/.test((await tv.focused()) ?? '')) await tv.press('Escape');
    await tv.hasFocus(/^Home.*HERO/);
    await tv.hasUnderstood();
  });

  test('an alert has the remote to itself and gives it back', async () => {
    const tv = await openOlderTelevision({ page: '/web/gallery.html?show=Overlays' });
    await tv.hasFocus(/^MENU/);
    await tv.press('ArrowRight');
    while ((await tv.focused()) !== 'OVERLAY-Question') await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.hasFocus(/^OVERLAY_GENERIC_MESSAGE$/);
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^OVERLAY_GENERIC_MESSAGE$/);
    await tv.press('Escape');
    await tv.hasFocus(/^OVERLAY-Question$/);
    await tv.hasUnderstood();
  });

  test('the keyboard writes', async () => {
    const tv = await openOlderTelevision({ page: '/web/gallery.html?show=Keyboard' });
    await tv.hasFocus(/^MENU/);
    await tv.press('ArrowRight');
    while (!(await tv.focused())?.startsWith('MAIL')) await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.hasFocus(/^CUSTOM_KEYBOARD_1-1$/);
    // The first key writes q, its neighbour to the right w.
    await tv.press('Enter', 'ArrowRight', 'Enter');
    await expect.poll(() => tv.text('text-preview')).toBe('qw');
    await tv.press('Escape');
    await tv.hasFocus(/^MAIL/);
    await tv.hasUnderstood();
  });

  test('the app also starts without what browsers learnt from 2016 to 2018', async () => {
    // Takes away or wraps what came later, before the app starts. The braces matter: the note of
    // unknown styles stands ahead in the same script and has a constant insertRule of its own,
    // which a second one at the top would clash with. The wrapper here lies around that note, so a
    // rule with position:sticky reaches it as top:0 and isn't reported.
    const before = `{
      const later = ['AbortController', 'ResizeObserver', 'DOMMatrixReadOnly', 'PointerEvent'];
      for (const name of [...later, 'queueMicrotask']) delete window[name];
      for (const name of ['scroll', 'append', 'prepend']) delete Element.prototype[name];
      delete Node.prototype.getRootNode;
      delete Intl.getCanonicalLocales;
      for (const name of ['entries', 'values']) delete Object[name];
      for (const name of ['padStart', 'padEnd']) delete String.prototype[name];
      delete Promise.prototype.finally;
      // Browsers without AbortController know nothing of a signal either.
      delete Request.prototype.signal;
      const send = window.fetch;
      window.fetch = (url, options) => send(url, Object.assign({}, options, { signal: undefined }));
      const listen = EventTarget.prototype.addEventListener;
      EventTarget.prototype.addEventListener = function (type, listener, options) {
        const isCapturing = options && typeof options === 'object' ? options.capture : options;
        listen.call(this, type, listener, isCapturing);
      };
      const Query = URLSearchParams;
      window.URLSearchParams = class extends Query {
        constructor(init) {
          super(String(init === undefined ? '' : init));
        }
      };
      const { supports } = CSS;
      CSS.supports = (...words) => !/sticky/.test(words) && supports.apply(CSS, words);
      const { insertRule } = CSSStyleSheet.prototype;
      CSSStyleSheet.prototype.insertRule = function (text, place) {
        return insertRule.call(this, text.replace('position:sticky', 'top:0'), place);
      };
      const Face = FontFace;
      window.FontFace = function (family, source, descriptors) {
        if (/ /.test(descriptors.weight)) throw new SyntaxError('No ranges yet');
        return new Face(family, source, descriptors);
      };
    }`;
    const tv = await openOlderTelevision({ before });
    await tv.hasFocus(/HERO/);
    await tv.press('ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowRight');
    await tv.hasFocus(/^VIDEO_LIST-home-C-.*-1$/);
    await expect.poll(async () => (await tv.place())?.[1]).toBeLessThan(500);
    await tv.press('ArrowLeft', 'ArrowLeft');
    await openGuide(tv);
    // A missing row of hours counts as 0. That would pass as having moved up, so the last look
    // also asks for more than 0.
    const getHours = async () => (await tv.place('[data-testid="epg-time"]'))?.[1] ?? 0;
    const top = await getHours();
    for (let channel = 0; channel < 6; channel += 1) await tv.press('ArrowDown');
    await expect.poll(getHours).toBeLessThan(top);
    expect(await getHours()).toBeGreaterThan(0);
    await watch(tv);
    await tv.hasUnderstood();
  });

  test('one that is too old for the app says so', async () => {
    const tv = await openOlderTelevision({ before: 'delete window.Proxy;' });
    await expect.poll(() => tv.place('#too-old')).not.toBeNull();
  });
});
