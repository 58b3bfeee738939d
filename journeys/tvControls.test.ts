/*
 * Plays films and channels in the web build and steers them with remote keys, checking focus keys,
 * the video's position and whether the controls can be seen. A test starts with open, which brings
 * the app up and sends it a link to the item, and goes on to isPlaying before it uses the player's
 * keys. holdAt freezes the stream at a chosen second where a test depends on intro or ad times, so
 * slow key presses can't run past them.
 */
import { expect, test } from 'vitest';
import { startAtMinute } from './clock';
import { openTelevision, type Television } from './harness';

type Device = {
  linking: { receive: (url: string) => void };
  network: { setConnected: (isConnected: boolean) => void };
};

const picture = ({ page }: Television) => page.locator('#videoplayer video');

const position = (tv: Television) =>
  picture(tv).evaluate((video: HTMLVideoElement) => video.currentTime);

/** Stops the picture at a second of its stream, though it counts as playing: nothing runs away. */
const holdAt = (tv: Television, second: number) =>
  picture(tv).evaluate((video: HTMLVideoElement, second) => {
    // The rate goes to 0 before the seek, so the position stays exactly at the second asked for.
    video.playbackRate = 0;
    video.currentTime = second;
  }, second);

const isPaused = (tv: Television) =>
  picture(tv).evaluate((video: HTMLVideoElement) => video.paused);

/**
 * Opacity is checked too, since controls that are merely transparent would otherwise count as
 * shown.
 */
const areControlsShown = ({ page }: Television) =>
  page
    .getByTestId('video-player-controls')
    .evaluate((controls) => controls.checkVisibility({ checkOpacity: true }));

type Viewer = { signedIn?: { id: string; secret: string }; settings?: object };

/**
 * The order matters: a plain page comes first so that settings are in place before the app loads,
 * and the link is sent only when the hero has the focus, which shows that the app is up.
 */
async function open(item: string, tenant: string, { signedIn, settings }: Viewer = {}) {
  const tv = await openTelevision({ build: 'web', tenant, signedIn, page: '/device.html' });
  if (settings) await tv.demo('settings', settings);
  await tv.page.goto(`${tv.url}/web/`);
  await tv.hasFocus(/HERO/);
  await tv.page.evaluate((link) => {
    (globalThis as unknown as { __device: Device }).__device.linking.receive(link);
  }, `parveltv://video/${item}?action=play`);
  return tv;
}

/** Until then the player is not ready for keys. */
async function isPlaying(tv: Television) {
  await tv.hasFocus('PLAYER_TIMELINE');
  const start = await position(tv);
  // Measured from where it started, so a film resumed at 12 must pass 12.5; a position above zero
  // alone would prove nothing.
  await expect.poll(() => position(tv)).toBeGreaterThan(start + 0.5);
}

async function enterHeader(tv: Television, button: RegExp) {
  // If the controls have hidden, the first key only brings them back.
  while (!(await tv.focused())?.startsWith('PLAYER_CONTROL')) await tv.press('ArrowUp');
  // Goes only to the right, so the button must lie on that side of where ArrowUp lands.
  while (!button.test((await tv.focused()) ?? '')) await tv.press('ArrowRight');
}

test('the remote moves through a film, past its intro, and leaves the picture alone', async () => {
  const tv = await open('VOD/1001', 'built-in');
  await isPlaying(tv);
  await tv.press('ArrowRight');
  await expect.poll(() => position(tv)).toBeGreaterThanOrEqual(10);
  // The intro lasts however long the next keys take.
  await holdAt(tv, 10);

  await tv.press('ArrowDown');
  await tv.hasFocus('PLAYER_CONTROL_PLAY_PAUSE');
  await tv.press('Enter');
  await expect.poll(() => isPaused(tv)).toBe(true);
  await tv.press('ArrowRight', 'ArrowRight');
  await tv.hasFocus('PLAYER_SKIP_CREDITS');
  await tv.press('Enter');
  // An exact match is possible because the video is paused and its rate is still 0 from holdAt.
  await expect.poll(() => position(tv)).toBe(15);
  // The button has gone with the intro.
  await tv.hasFocus(/^PLAYER_CONTROL/);
  while ((await tv.focused()) !== 'PLAYER_CONTROL_FAST_FORWARD') await tv.press('ArrowRight');
  await tv.press('Enter');
  // One press of fast forward adds 30 seconds: 15 + 30 = 45.
  await expect.poll(() => position(tv)).toBe(45);

  await tv.press('ArrowLeft');
  await tv.hasFocus('PLAYER_CONTROL_PLAY_PAUSE');
  await tv.press('Enter');
  await expect.poll(() => isPaused(tv)).toBe(false);
  // Comes after playback has resumed, with ten seconds allowed for the controls to hide by
  // themselves.
  await expect.poll(() => areControlsShown(tv), { timeout: 10_000 }).toBe(false);
  // The first key only brings them back.
  await tv.press('ArrowUp');
  await expect.poll(() => areControlsShown(tv)).toBe(true);
  await tv.hasFocus('PLAYER_CONTROL_PLAY_PAUSE');
});

test('what was on air is seen again, and there is a way back to this moment', async () => {
  // Set before the television opens, so that it starts out with this time.
  startAtMinute(20);
  const tv = await open('LIVE/2001', 'catch-up');
  await tv.page.getByText('WATCH FROM LIVE').waitFor();
  await tv.press('ArrowRight', 'Enter');
  await isPlaying(tv);
  await tv.page.getByText('PLAYING LIVE').waitFor();
  await tv.page.evaluate(() => {
    // The driver knows no such key.
    for (const type of ['keydown', 'keyup']) {
      // The event is sent to the body and must bubble to reach listeners on the document or
      // window.
      document.body.dispatchEvent(new KeyboardEvent(type, { key: 'MediaRewind', bubbles: true }));
    }
  });
  // Both pass by.
  await Promise.all([/^-1:/, 'x1'].map((text) => tv.page.getByText(text).waitFor()));
  // Enter ends the rewind. The label then reads NOW PLAYING instead of PLAYING LIVE, which shows
  // that the picture is behind the broadcast.
  await tv.press('Enter');
  await tv.page.getByText('NOW PLAYING').waitFor();
  await tv.press('ArrowDown');
  while ((await tv.focused()) !== 'PLAYER_GO_LIVE') await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.page.getByText('PLAYING LIVE').waitFor();
  await tv.hasFocus(/^PLAYER/);

  // News that come while the controls are hidden can be answered too.
  await expect.poll(() => areControlsShown(tv), { timeout: 10_000 }).toBe(false);
  await tv.page.evaluate(() => {
    (globalThis as unknown as { __device: Device }).__device.network.setConnected(false);
  });
  const notice = tv.page.getByText('Unfortunately, you are offline');
  await notice.waitFor();
  await tv.press('Enter');
  await notice.waitFor({ state: 'detached' });
});

test('ads say how long they take, and go when they may be skipped', async () => {
  const tv = await open('VOD/1092', 'built-in');
  await isPlaying(tv);
  // Second 15 lies before the ads, so the audio menu can be opened before one begins.
  await holdAt(tv, 15);
  await enterHeader(tv, /LANGUAGE$/);
  await tv.press('Enter');
  await tv.hasFocus('AUDIO_TRACK_SELECTION-0');
  // At 22 the first ad has 8 seconds left, so it ends at 30, and it may be skipped from 22 + 3 =
  // 25. Holding at 26 therefore puts the skip within reach.
  await holdAt(tv, 22);
  await tv.page.getByText('Ad 1 of 2 : (0:08)').waitFor();
  await tv.page.getByText(/^SKIP AD IN 3s$/i).waitFor();
  // They take no one out of a menu.
  await holdAt(tv, 26);
  await tv.press('ArrowDown');
  await tv.hasFocus('AUDIO_TRACK_SELECTION-1');
  await tv.press('Escape');
  // The ad can be skipped by now, so closing the menu gives the focus to its button rather than
  // back to the header.
  await tv.hasFocus('SKIP_AD');
  await tv.press('Enter');
  await tv.page.getByText('Ad 2 of 2').waitFor();
  // There is nothing to press yet.
  await tv.hasFocus('LOADING_INDICATOR');
  await holdAt(tv, 36);
  await tv.hasFocus('SKIP_AD');
  await tv.press('Enter');
  await tv.hasFocus('PLAYER_TIMELINE');
  // The second ad runs up to 40, so skipping it at 36 must land there or later.
  expect(await position(tv)).toBeGreaterThanOrEqual(40);
});

test('what plays goes into a watchlist, and focus back to the button that led there', async () => {
  const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };
  const tv = await open('VOD/1004', 'classic', { signedIn, settings: { watchlistsEnabled: true } });
  await isPlaying(tv);
  await enterHeader(tv, /WATCHLIST/);
  let release = () => {};
  // Holds back the watchlist answer until release is called, so the loading state lasts long
  // enough to be seen however fast the server is.
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  // In place before the press that opens the box, so the request can't slip past it.
  await tv.page.route('**/v3/user/watchlist*', async (route) => {
    await isReleased;
    await route.continue();
  });
  await tv.press('Enter');
  // Until the lists are there, a press must not reach what lies below the box.
  await tv.hasFocus('LOADING_INDICATOR');
  release();
  await tv.hasFocus('ADD_TO_WATCHLIST-w1');
  await tv.press('Enter');
  await tv.hasFocus('WATCHLIST_ADD_TO_BUTTON');
  await tv.page.getByText('Added to Watchlist').waitFor();
  await tv.press('Enter');
  await tv.hasFocus(/^PLAYER_CONTROL.*WATCHLIST/);
});

test('a press on an event of a match leads back to its place', async () => {
  const tv = await open('LIVE/2028', 'football');
  await isPlaying(tv);
  // Playing on only raises the position, so ending more than 30 seconds below this value takes a
  // real leap back.
  const before = await position(tv);
  await tv.press('ArrowDown');
  await tv.hasFocus('PLAYER_CONTROL_PLAY_PAUSE');
  await tv.press('ArrowDown');
  await tv.hasFocus('4207-4');
  // Focus enters the row at 4207-4, and the event wanted lies further left.
  while ((await tv.focused()) !== '4207-1') await tv.press('ArrowLeft');
  await tv.press('Enter');
  await expect.poll(() => position(tv)).toBeLessThan(before - 30);
});

test('back closes a fight, then the fight card, then the controls', async () => {
  const tv = await open('LIVE/2025', 'classic');
  // The fights stand beside the details, too.
  await tv.hasFocus('RESUME');
  await tv.press('ArrowRight');
  await tv.hasFocus(/^EVENT_LIST/);
  await tv.press('ArrowLeft');
  await tv.hasFocus('RESUME');
  await tv.press('Enter');
  await isPlaying(tv);
  await enterHeader(tv, /SUBEVENTS/);
  await tv.press('Enter');
  await tv.hasFocus('EVENT_LIST-41');
  await tv.press('Enter');
  await tv.page.getByText('Reach').waitFor();
  await tv.press('Escape');
  await tv.hasFocus('EVENT_LIST-41');
  await tv.press('Escape');
  await tv.hasFocus(/^PLAYER_CONTROL.*SUBEVENTS/);
  await tv.press('Escape');
  await expect.poll(() => areControlsShown(tv)).toBe(false);
  // The video is still there, so the last Escape hid the controls without leaving the player.
  expect(await tv.page.locator('video').count()).toBe(1);
});
