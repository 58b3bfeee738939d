/*
 * Journeys of playing videos against the demo service: starting, resuming, failing and trying
 * again, moving on in a playlist, and breaks in which the app is in the background. A test usually
 * opens Home with openHome, sets the service's answers through tv.demo and steers with keys, while
 * helpers read the video element for what really plays. The list of streams asked for, in order,
 * shows what was loaded anew and what was not. Answers and routes have to be set before the press
 * or return that asks for them, and focus is awaited before the next key.
 */
import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { goToRow } from './home';
import { leavePicture } from './picture';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

/** The first button of a film's details. */
const BUILDS = [
  { build: 'androidtv', play: 'RESUME_BUTTON' },
  { build: 'web', play: 'RESUME' },
] as const;

/** A viewer at home, in whose account the next item starts by itself. */
async function openHome(
  item?: { type: string; id: number; playlistId: number },
  build: 'androidtv' | 'web' = 'androidtv',
) {
  // Opened on another page first, so that the tenant, the preferences and the item are in place
  // before the app starts with the goto below.
  const tv = await openTelevision({ build, signedIn: viewer, page: '/device.html' });
  await tv.demo('tenant', { name: 'classic' });
  await tv.demo('answer', { path: '/user/preferences', times: 0, body: { autoAdvance: true } });
  if (item) await tv.demo('item', item);
  await tv.page.goto(tv.url + (build === 'web' ? '/web/' : ''));
  await tv.hasFocus(/HERO/);
  return tv;
}

const isMoving = ({ page }: Television) =>
  page.evaluate(() => {
    const video = document.querySelector('video');
    // Not paused isn't enough: the time must have left 0 and readyState be above 2, which means
    // there is data to go on with.
    return Boolean(video && !video.paused && video.currentTime > 0 && video.readyState > 2);
  });

/** The whole start of the app may lie before it. */
const plays = (tv: Television) => expect.poll(() => isMoving(tv)).toBe(true);

const goNearEnd = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => {
    // Leaves five seconds, time for the offer of a next video to appear where there is one.
    video.currentTime = video.duration - 5;
  });

/** The video before may still be on screen for a moment, further on. */
const nextPlays = async (tv: Television) => {
  // No video counts as 100, so the wait goes on until one exists that is less than 30 seconds in;
  // the video before, brought near its end, is further on than that.
  await tv.page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 100) < 30);
  await plays(tv);
};

const setAppState = ({ page }: Television, state: string) =>
  page.evaluate((name) => {
    const { __device } = window as unknown as {
      __device: { appState: { set: (state: string) => void } };
    };
    __device.appState.set(name);
  }, state);

/** The language of the subtitles that go along; between their lines nothing is to be seen. */
const subtitles = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => {
    // A hidden track counts too, as it is in use though the browser doesn't draw its lines; with
    // all of them disabled the answer is undefined.
    const used = Array.from(video.textTracks).find(({ mode }) => mode !== 'disabled');
    return used?.language;
  });

/** Arabic is the last language of the subtitles. */
async function chooseArabic(tv: Television, build: 'androidtv' | 'web') {
  const isWeb = build === 'web';
  const button = isWeb ? 'PLAYER_CONTROL_LANGUAGE' : 'PLAYER_TRACKS';
  await tv.hasFocus(isWeb ? 'PLAYER_TIMELINE' : 'PLAYER_PLAY');
  // Used in the web build, where the focus starts on the timeline; on androidtv it starts on the
  // play button and this loop is passed over.
  while ((await tv.focused()) === 'PLAYER_TIMELINE') await tv.press('ArrowUp');
  while ((await tv.focused()) !== button) await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus(/AUDIO/);
  await tv.press('ArrowRight');
  await tv.hasFocus(/SUBTITLE/);
  while (!/SELECTION-3|SUBTITLES-2/.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
  // A quick thumb: what it chose counts all the same.
  await tv.press('Enter', 'Escape');
  await expect.poll(() => subtitles(tv)).toBe('ar');
  await tv.hasFocus(button);
}

/**
 * The ids of the streams in the order asked for: a path that ends in /playback/vod/1003 gives
 * 1003.
 */
const askedStreams = async (tv: Television) =>
  (await tv.requests('/playback/vod')).map(({ path }) => Number(path.split('/').at(-1)));

test.each(BUILDS)(
  '$build: what may not be watched any more says so and leads back',
  async ({ build, play }) => {
    const tv = await openHome(undefined, build);
    const card = await goToRow(tv, 'A');
    await tv.press('Enter');
    await tv.hasFocus(play);
    const asked = await askedStreams(tv);
    // Changed once the details are open, so that the press on play is what meets it. The list of
    // streams taken before must stay the same: no stream is asked for when the video may not be
    // watched.
    await tv.demo('item', { type: 'VOD', id: 1001, accessLevel: 'GEOBLOCKED' });
    await tv.press('Enter');
    await tv.page.getByText('This content is not available').last().waitFor();
    expect(await tv.page.locator('body').innerText()).not.toContain('__##');
    expect(await askedStreams(tv)).toEqual(asked);
    await expect
      .poll(() => tv.page.locator('[data-focused="true"]').innerText())
      .toMatch(/^(back|ok)$/i);
    await tv.press('Enter');
    await tv.hasFocus(card);
  },
);

test.each(BUILDS)(
  '$build: what the service could not give is there once it is tried again, also the next video',
  async ({ build }) => {
    const tv = await openHome(undefined, build);
    const button = tv.page.locator('[data-focused="true"]', { hasText: /^try again$/i });
    const breakDown = () => tv.demo('answer', { path: '/playback/vod/', status: 503, times: 0 });
    const tryAgain = async (id: number) => {
      // The button is proof that the failure was seen; then the service is mended, and the press
      // must lead to a video near its start whose id was asked for last.
      await button.waitFor();
      await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
      await tv.press('Enter');
      await nextPlays(tv);
      expect((await askedStreams(tv)).at(-1)).toBe(id);
    };
    await goToRow(tv, 'C');
    await tv.press('Enter');
    await tv.hasFocus(/PLAYLIST_VIDEO_CARD-/);
    await breakDown();
    await tv.press('Enter');
    await tryAgain(1003);
    // Broken again while 1003 plays, so that the request for 1004, the next video, is the one to
    // fail.
    await breakDown();
    await goNearEnd(tv);
    await tryAgain(1004);
  },
);

test.each(BUILDS)('$build: a video that was left goes on from there', async ({ build, play }) => {
  const tv = await openHome(undefined, build);
  const card = await goToRow(tv, 'A');
  await tv.press('Enter');
  await tv.hasFocus(play);
  await tv.press('Enter');
  await plays(tv);
  const position = () =>
    tv.page.locator('video').evaluate((player: HTMLVideoElement) => player.currentTime);
  await tv.page.locator('video').evaluate((player: HTMLVideoElement) => {
    player.currentTime = 60;
  });
  // Beyond 61 means that it really plays on after the leap to 60 and has not just been placed
  // there. The later check for more than 55 leaves room for going back a few seconds.
  await expect.poll(position).toBeGreaterThan(61);
  await leavePicture(tv);
  await tv.hasFocus(card);
  // Half of the bar along the card's edge.
  await tv.page.locator(`[data-focus-key="${card}"] [style*="width: 5"]`).waitFor();
  await tv.press('Enter');
  await tv.hasFocus('RESUME');
  await tv.press('Enter');
  await expect.poll(position).toBeGreaterThan(55);
});

test('a hero whose video is gone says so and leads back', async () => {
  const tv = await openHome();
  // The answer itself names it: no row of the page has brought it.
  await tv.page.route('**/v4/content/home*', async (route) => {
    const answer = await route.fetch();
    const home = await answer.json();
    for (const { primaryButton } of home.heroes) {
      if (primaryButton?.link) primaryButton.link.event = { id: 999_999, type: 'VOD' };
    }
    await route.fulfill({ response: answer, json: home });
  });
  // Home was loaded before the route was there, so it has to be had again for its heroes to point
  // to the missing video.
  await tv.page.reload();
  await tv.hasFocus(/HERO/);
  await tv.press('Enter');
  await tv.page.getByText('This content is not available').waitFor();
  await expect.poll(() => tv.page.locator('[data-focused="true"]').innerText()).toMatch(/^back$/i);
  await tv.press('Enter');
  await tv.hasFocus(/HERO/);
});

test('a video in forms that the player does not know says so and leads back', async () => {
  const tv = await openHome();
  // The answer itself succeeds, but gives a dash address alone and an empty list for hls.
  const body = { dash: [{ url: '/film.mpd' }], hls: [] };
  await tv.demo('answer', { path: '/playback/vod/', times: 0, body });
  await tv.press('Enter');
  await tv.hasFocus('RESUME_BUTTON');
  await tv.press('Enter');
  await tv.page.getByText('There was an error accessing this video').waitFor();
  await tv.press('Enter');
  await tv.hasFocus(/HERO/);
});

test('the details of a video are read before their picture has come', async () => {
  const tv = await openHome();
  await goToRow(tv, 'A');
  // A handler that does nothing leaves the request open: the pictures neither come nor fail.
  await tv.page.route('**/images/**', () => {});
  await tv.press('Enter');
  await tv.hasFocus('RESUME_BUTTON');
  const visibility = () =>
    tv.page.locator('[data-focused="true"]').evaluate((button) => {
      let opacity = 1;
      // An element's own opacity says nothing of those around it, so the button's and its
      // ancestors' are multiplied: 0.5 within 0.5 shows as 0.25. A result of 1 means that no layer
      // is still fading in.
      for (let element: Element | null = button; element; element = element.parentElement) {
        opacity *= Number(getComputedStyle(element).opacity);
      }
      return opacity;
    });
  await expect.poll(visibility, { timeout: 3000 }).toBe(1);
});

test('a page whose script is late says that it is on its way', async () => {
  const tv = await openTelevision({ page: '/device.html' });
  // Replaced at once by the promise below, whose function runs as it is made; calling it lets the
  // held script go.
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  await tv.page.route('**/assets/PlaylistContainer*.js', async (route) => {
    await isReleased;
    await route.continue();
  });
  await tv.page.goto(tv.url);
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'C');
  await tv.press('Enter');
  await tv.page.locator('[data-testid="loading-icon"]:visible').first().waitFor();
  release();
  await tv.hasFocus(/PLAYLIST_VIDEO_CARD-/);
});

test('a playlist that is kept as a season is still there after a break of the app', async () => {
  const tv = await openHome();
  await goToRow(tv, 'C');
  while (!(await tv.focused())?.includes('-309-')) await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus(/^Season-/);
  await setAppState(tv, 'background');
  await setAppState(tv, 'active');
  // The first request came with the opening, the second with the return; waiting for it makes sure
  // that the focus is checked after the playlist was asked for anew.
  await expect.poll(async () => (await tv.requests('/playlist/309')).length).toBe(2);
  await tv.hasFocus(/^Season-/);
});

test('after its end a video begins again without being asked for again', async () => {
  const tv = await openHome();
  await goToRow(tv, 'A');
  await tv.press('Enter');
  await tv.hasFocus('RESUME_BUTTON');
  await tv.press('Enter');
  await plays(tv);
  await goNearEnd(tv);
  await tv.page.getByText(/^restart$/i).waitFor();
  await tv.hasFocus('RESUME_BUTTON');
  await tv.press('Enter');
  await plays(tv);
  await tv.hasFocus(/^PLAYER/);
  // One entry for two starts: the second used the stream that was already there.
  expect(await askedStreams(tv)).toEqual([1001]);
});

test.each(BUILDS)(
  '$build: the next video of a playlist starts once, keeps the chosen subtitles, outlives a break of the app, and back leads to the playlist',
  async ({ build }) => {
    const tv = await openHome(undefined, build);
    /** The web player asks anew for an address that has grown old. */
    const asked = async () => {
      // A set keeps the first place of each id: 1003, 1004, 1004 becomes 1003, 1004.
      const ids = await askedStreams(tv);
      return build === 'web' ? [...new Set(ids)] : ids;
    };
    await goToRow(tv, 'C');
    await tv.press('Enter');
    await tv.hasFocus(/PLAYLIST_VIDEO_CARD-/);
    await tv.press('Enter');
    await plays(tv);
    await chooseArabic(tv, build);
    await goNearEnd(tv);
    await tv.hasFocus(/^TEASE_OVERLAY/);
    // The second press comes right after the first and must not skip to a further video.
    await tv.press('Enter', 'Enter');
    await expect.poll(asked).toEqual([1003, 1004]);
    await nextPlays(tv);
    await expect.poll(() => subtitles(tv)).toBe('ar');
    await tv.hasFocus(/^PLAYER/);
    await setAppState(tv, 'background');
    // Waiting until the video is gone makes sure that what plays afterwards is a new one.
    await expect.poll(() => tv.page.locator('video').count()).toBe(0);
    await setAppState(tv, 'active');
    await plays(tv);
    await expect.poll(() => subtitles(tv)).toBe('ar');
    await leavePicture(tv);
    await tv.hasFocus(/PLAYLIST_VIDEO_CARD-/);
    // The androidtv build asks once more for 1004 after the break; repeats on the web were taken
    // out above.
    expect(await asked()).toEqual(build === 'web' ? [1003, 1004] : [1003, 1004, 1004]);
    expect(tv.errors).toEqual([]);
  },
);

/** Opens the page of the playlist over its video. */
async function openPlaylist(tv: Television) {
  await tv.hasFocus(/^PLAYER_/);
  while ((await tv.focused()) !== 'PLAYER_MORE') await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus('PLAYLIST_VIDEO_CARD-1003-0');
  // The video may stay behind the page but has to stand still.
  await expect.poll(() => isMoving(tv)).toBe(false);
}

test('a video that has just followed another waits behind the page that is opened over it', async () => {
  const tv = await openHome({ type: 'VOD', id: 1003, playlistId: 300 });
  await goToRow(tv, 'A');
  await tv.press('ArrowRight', 'ArrowRight', 'Enter');
  await plays(tv);
  await goNearEnd(tv);
  await tv.hasFocus(/^TEASE_OVERLAY/);
  await tv.press('Enter');
  await nextPlays(tv);
  await openPlaylist(tv);
  await tv.press('Escape');
  await plays(tv);
});

test('a video waits behind the page of its playlist, however long the app is away, until another one takes its place; the next may be slow', async () => {
  const tv = await openHome({ type: 'VOD', id: 1003, playlistId: 300 });
  await goToRow(tv, 'A');
  await tv.press('ArrowRight', 'ArrowRight', 'Enter');
  // Presses within one second count as one.
  await tv.page.waitForFunction(() => Number(document.querySelector('video')?.currentTime) > 1);
  // Beyond the 30 seconds below which nextPlays takes a video for a new one.
  await tv.page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = 35;
  });
  await openPlaylist(tv);
  await setAppState(tv, 'background');
  // A picture would be there before the page, and what follows the video, have been had anew.
  await tv.demo('answer', { path: '/playlist/300', delay: 1500, times: 2 });
  // Listening starts before the app returns and is awaited after, or a quick answer could be
  // missed.
  const answer = tv.page.waitForResponse(/playlist\/300/);
  await setAppState(tv, 'active');
  await answer;
  expect(await tv.page.locator('video').count()).toBe(0);
  await tv.press('Escape');
  await plays(tv);
  await openPlaylist(tv);
  await tv.press('ArrowDown', 'Enter');
  // 1003 is there twice, as its stream was asked for again after the break.
  await expect.poll(() => askedStreams(tv)).toEqual([1003, 1003, 1004]);
  await nextPlays(tv);

  // This one is over before the next one comes.
  const isOver = () => Boolean(document.querySelector('video')?.ended);
  // Holds back the request for 1005 until the video on screen has ended; the service, and so the
  // list of streams, sees it after that.
  const hold = async (route: Route) => {
    await tv.page.waitForFunction(isOver);
    await route.continue();
  };
  await tv.page.route('**/vod/1005?*', hold, { times: 1 });
  // On a television a leap takes its time.
  const showsWait = async () => {
    // Sends the event alone, without moving the time, so the icon must appear at the mere start of
    // a leap.
    await tv.page.locator('video').dispatchEvent('seeking');
    return tv.page.locator('[data-testid="loading-icon"]:visible').count();
  };
  await expect.poll(showsWait).toBeGreaterThan(0);
  await goNearEnd(tv);
  await tv.hasFocus(/^TEASE_OVERLAY/);
  await tv.press('Enter');
  await expect.poll(() => askedStreams(tv)).toEqual([1003, 1003, 1004, 1005]);
  await nextPlays(tv);
});

test('a channel stops while the app is away and is there again with it, however often', async () => {
  const link = encodeURIComponent('parveltv://video/LIVE/2001');
  const tv = await openTelevision({ signedIn: viewer, page: `/?link=${link}` });
  await plays(tv);
  await setAppState(tv, 'background');
  await expect.poll(() => tv.page.locator('video').count()).toBe(0);
  // The newest heartbeat has to name itself the last one before the app comes back.
  await expect
    .poll(async () => JSON.stringify((await tv.requests('/api/heartbeat')).at(-1)?.body))
    .toContain('"nature":"last"');
  // Away again before there is a picture.
  const parts = '/media/live-2001/part-';
  await tv.demo('answer', { path: parts, delay: 60_000, times: 0 });
  const asked = (await tv.requests(parts)).length;
  await setAppState(tv, 'active');
  // New requests for parts show that the channel has begun to load; with answers a minute late,
  // the second break comes before a picture.
  await expect.poll(async () => (await tv.requests(parts)).length).toBeGreaterThan(asked);
  await setAppState(tv, 'background');
  await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
  await setAppState(tv, 'active');
  await plays(tv);
  const behind = await tv.page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.duration - video.currentTime);
  expect(behind).toBeLessThan(60);
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
  expect(tv.errors).toEqual([]);
});

test('a film that can not go on is tried again from where it was, and one without a network waits for it, on web televisions', async () => {
  const tv = await openHome(undefined, 'web');
  await goToRow(tv, 'A');
  const card = (await tv.focused()) ?? '';
  await tv.demo('answer', { path: '/media/vod-1001/main.m3u8', status: 404, times: 0 });
  await tv.press('Enter');
  await tv.hasFocus('RESUME');
  await tv.press('Enter');
  await tv.page.getByText('Sorry, something went wrong.').waitFor();
  await tv.page.getByText(/^[\da-f]{32}$/).waitFor();
  await tv.hasFocus(/HERO_ACTIONS_PRIMARY_BUTTON$/);
  await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
  await tv.press('Enter');
  await plays(tv);
  await tv.hasFocus('PLAYER_TIMELINE');

  // Takes the controls away; leavePicture waits until they have gone and presses again to leave.
  await tv.press('Escape');
  await leavePicture(tv);
  await tv.hasFocus(card);
  await tv.page.context().setOffline(true);
  await tv.page.getByText('you are offline').waitFor();
  // This press is for the notice and leads back to the card. The next one opens the film, which
  // waits under the loading sign and goes on by itself when the network returns.
  await tv.press('Enter');
  await tv.hasFocus(card);
  await tv.press('Enter');
  await tv.hasFocus('LOADING_INDICATOR');
  await tv.page.context().setOffline(false);
  await tv.hasFocus('RESUME');
});

test('back from a trailer leads to the button that opened it, on web televisions', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'built-in', signedIn: viewer });
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'A');
  await tv.press('Enter');
  await tv.hasFocus(/^VideoPlayer-/);
  const trailer = tv.page.locator('[data-focused="true"]', { hasText: 'Trailer' });
  while (!(await trailer.count())) await tv.press('ArrowRight');
  const button = (await tv.focused()) ?? '';
  // What is pressed to play within a second of the last such press counts as a repeat of it.
  await tv.page.waitForTimeout(1000);
  await tv.press('Enter');
  await plays(tv);
  // The details beneath must not keep a focus of their own beside the player's.
  expect(await tv.page.locator('[data-focused="true"]').count()).toBe(1);
  await leavePicture(tv);
  await tv.hasFocus(button);
});

test('a film that has ended begins again after its trailer, though the app was away meanwhile', async () => {
  const tv = await openHome();
  await tv.demo('tenant', { name: 'built-in' });
  await tv.page.reload();
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'A');
  await tv.press('Enter');
  const button = (name: RegExp) =>
    tv.page.locator('[data-focused="true"]', { hasText: name }).waitFor();
  await button(/play/i);
  await tv.press('Enter');
  await plays(tv);
  await goNearEnd(tv);
  await button(/play/i);
  await tv.press('ArrowRight', 'ArrowRight');
  await button(/trailer/i);
  await tv.press('Enter');
  // Looks at all videos, as the film's may still be there, paused, beside the trailer's; isMoving
  // would look at the first alone.
  const trailerPlays = () =>
    tv.page.waitForFunction(() =>
      Array.from(document.querySelectorAll('video')).some((video) => !video.paused),
    );
  await trailerPlays();
  await setAppState(tv, 'background');
  await setAppState(tv, 'active');
  await trailerPlays();
  await tv.press('Escape');
  await button(/trailer/i);
  // Back on the details, the first video in the page, if there is one, must stand still until play
  // is pressed.
  expect(await isMoving(tv)).toBe(false);
  await tv.press('ArrowLeft', 'ArrowLeft');
  await button(/play/i);
  await tv.press('Enter');
  await plays(tv);
  await tv.hasFocus(/^PLAYER/);
});
