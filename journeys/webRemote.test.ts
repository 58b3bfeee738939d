/*
 * Plays items in the whole web app and checks what the keys of a remote do to controls, playback
 * and the way back, and what the service hears of it. Each test starts with watch, which signs in,
 * opens the item by a deep link and returns only once the picture moves. After that the tests
 * press keys and compare the video element, the controls on the screen and the heartbeats that the
 * demo has recorded.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness.ts';

const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };

type Start = { preferences?: object; showVideoOverlay?: boolean };

/** The web build with an item that plays, as if the television had been asked for it. */
async function watch(id: number, type = 'VOD', start: Start = {}) {
  const { preferences, showVideoOverlay } = start;
  const tv = await openTelevision({ build: 'web', signedIn });
  // Needs the token of a viewer who is signed in, and reloads the page, so it has to come before
  // the link is opened.
  if (preferences) await prefer(tv, preferences);
  // The link is opened only when Home has the focus, so that Back has a screen to return to.
  await tv.hasFocus(/HERO/);
  await tv.page.evaluate(
    (params) => {
      type Host = { openDeepLink: (link: object) => void };
      const { host } = (globalThis as unknown as { __device: { host: Host } }).__device;
      host.openDeepLink({ stackName: 'VideoPlayer', params });
    },
    { id, type, showVideoOverlay },
  );
  // Here the details of the item come up first, and playback waits for Enter on their button.
  if (showVideoOverlay) {
    await tv.hasFocus('RESUME');
    await tv.press('Enter');
  }
  await expect.poll(() => video(tv).count()).toBe(1);
  // A video element may be there without playing, so only a position that grows counts as a start.
  const before = await position(tv);
  await expect.poll(() => position(tv)).toBeGreaterThan(before);
  return tv;
}

/** Stored for the account before the app reads it anew. */
async function prefer({ page, url }: Television, preferences: object) {
  // The request below is sent by the test and not by the page, so it has to bring the token of the
  // account itself.
  const token = await page.evaluate(
    (key) => localStorage.getItem(key),
    `${WEB_STORAGE_PREFIX}authToken`,
  );
  const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  const body = JSON.stringify(preferences);
  await fetch(`${url}/api/v2/user/preferences`, { method: 'PUT', headers, body });
  await page.reload();
}

const video = ({ page }: Television) => page.locator('#videoplayer video');
const position = (tv: Television) =>
  video(tv).evaluate((element: HTMLVideoElement) => element.currentTime);
const isPaused = (tv: Television) =>
  video(tv).evaluate((element: HTMLVideoElement) => element.paused);

const areControlsShown = ({ page }: Television) =>
  page.getByTestId('video-player-controls').evaluate((element) => {
    // Opacity is not inherited in computed styles: controls within a faded parent still report 1,
    // so every ancestor is asked. Only exactly 0 counts as hidden; halfway through a fade they are
    // still shown.
    for (let node: Element | null = element; node; node = node.parentElement) {
      if (getComputedStyle(node).opacity === '0') return false;
    }
    return true;
  });

type Beat = { action: number; progress?: number; nature?: string };
/**
 * A request carries a list of beats, of which the first is taken.
 */
const heartbeats = async (tv: Television) =>
  (await tv.requests('/heartbeat/')).map(({ body }) => (body as [Beat])[0]);

/** Keys of a remote that no keyboard has. */
const pressMedia = ({ page }: Television, key: string) =>
  page.evaluate((name) => {
    // The events bubble, so listeners on the document or the window hear them although they are
    // sent to the body.
    for (const type of ['keydown', 'keyup']) {
      document.body.dispatchEvent(new KeyboardEvent(type, { key: name, bubbles: true }));
    }
  }, key);

test('a key shows the controls, Back takes them away, and the next one leaves by one screen', async () => {
  const tv = await watch(1001);
  // The controls have to go by themselves first, or the key below would prove nothing.
  await expect.poll(() => areControlsShown(tv), { timeout: 15_000 }).toBe(false);
  await tv.press('ArrowUp');
  await expect.poll(() => areControlsShown(tv)).toBe(true);
  await tv.press('Escape');
  await expect.poll(() => areControlsShown(tv)).toBe(false);
  expect(await isPaused(tv)).toBe(false);
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
  const beats = await heartbeats(tv);
  // Leaving tells the end exactly once, and the next line makes sure that no beat follows it.
  expect(beats.filter(({ nature }) => nature === 'last')).toHaveLength(1);
  expect(beats.at(-1)).toMatchObject({ action: 2, nature: 'last', progress: expect.any(Number) });
});

test('a channel whose details came first leads home at once', async () => {
  const tv = await watch(2001, 'LIVE', { showVideoOverlay: true });
  await expect.poll(() => areControlsShown(tv), { timeout: 15_000 }).toBe(false);
  // One press has to reach Home, without a stop at the details the channel was started from.
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
});

test('a search runs ahead of the picture, which follows in one leap', async () => {
  const tv = await watch(1077);
  // The handle points to the list within the page, so each jsonValue reads what has been added
  // since.
  const seeks = await video(tv).evaluateHandle((element) => {
    const targets: number[] = [];
    element.addEventListener('seeking', () => {
      // The engine itself moves on a little where a part has no picture yet.
      const target = Math.floor((element as HTMLVideoElement).currentTime);
      // Places are kept by whole seconds: a move from 120.0 to 120.3 adds nothing, while one to
      // 121 would count as a second leap.
      if (!targets.includes(target)) targets.push(target);
    });
    return targets;
  });
  const badge = (speed: string) => tv.page.getByText(speed, { exact: true });
  await pressMedia(tv, 'MediaFastForward');
  await badge('x1').waitFor();
  await tv.page.waitForTimeout(250);
  await pressMedia(tv, 'MediaFastForward');
  await badge('x2').waitFor();
  // Two presses have sped up the search, yet the video itself must not have moved.
  expect(await seeks.jsonValue()).toEqual([]);
  await tv.page.waitForTimeout(250);
  await pressMedia(tv, 'MediaPlay');
  await expect.poll(() => badge('x2').count()).toBe(0);
  await expect.poll(() => seeks.jsonValue()).toHaveLength(1);
  const [found = 0] = await seeks.jsonValue();
  expect(found).toBeGreaterThanOrEqual(50);
  // The search goes in steps of ten seconds, so it may end at 70 but not at 73.
  expect(found % 10).toBe(0);
  await expect.poll(() => position(tv)).toBeGreaterThan(found);
  // Asked again once the film plays on, in case another leap came after the first.
  expect(await seeks.jsonValue()).toHaveLength(1);
});

test('a channel that can only be seen live plays on, whatever is pressed', async () => {
  const tv = await watch(2071, 'LIVE');
  for (const key of ['MediaPause', 'MediaRewind', 'MediaFastForward']) {
    await pressMedia(tv, key);
    await tv.page.waitForTimeout(250);
  }
  await tv.press('ArrowLeft', 'Enter');
  const before = await position(tv);
  await expect.poll(() => position(tv)).toBeGreaterThan(before);
  expect(await isPaused(tv)).toBe(false);
  // At least two beats are awaited, or the loop below could pass without having checked a thing.
  await expect
    .poll(async () => (await heartbeats(tv)).length, { timeout: 15_000 })
    .toBeGreaterThan(1);
  for (const beat of await heartbeats(tv)) {
    expect(beat.action).toBe(3);
    expect(beat).not.toHaveProperty('progress');
  }
});

test('a second device ends playback with a word why, and no more is reported', async () => {
  const tv = await watch(1001);
  // Set once the film plays, so that the refusal meets a session already under way.
  await tv.demo('answer', { path: '/heartbeat/', status: 409 });
  const { page } = tv;
  await page.getByText('You are currently watching a video on another device').waitFor();
  await page.getByText('ADTV-004').waitFor();
  expect(await video(tv).count()).toBe(0);
  // Counted after the message is up; the number has to be the same six seconds later.
  const told = (await heartbeats(tv)).length;
  await page.waitForTimeout(6000);
  expect(await heartbeats(tv)).toHaveLength(told);
  await tv.press('Enter');
  await tv.hasFocus(/HERO/);
});

test('captions begin as the viewer likes them, and run as they are written', async () => {
  const tv = await watch(1001, 'VOD', { preferences: { subTitleLanguage: 'ar_AE' } });
  // The class is part of the search, so captions that do not run from right to left are never
  // found.
  const captions = tv.page.locator('.subtitle-direction--rtl #CC_HTML_TEXT_TRACK');
  // The range is the Arabic block of Unicode; a single letter of it is enough.
  await expect.poll(() => captions.innerText(), { timeout: 15_000 }).toMatch(/[\u0600-\u06ff]/);
});
