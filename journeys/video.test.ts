/*
 * Tests the player on the gallery's Video page: its controls, its events, and how it copes with
 * lost, damaged or restarted streams. The page writes the events into its data-events attribute,
 * one to a line, and heard splits them into a list that tests compare in order. Tests that tamper
 * with the network open /demo/requests first and go to the gallery afterwards, so that routes and
 * prepared answers are in place before the player's first request.
 */
import { expect, it } from 'vitest';
import { openTelevision, type Television } from './harness.ts';
import { loseLine } from './picture.ts';

/**
 * The search text is appended to a query that already exists, so it has to begin with an
 * ampersand.
 */
const openPlayer = (search = '') => openTelevision({ page: `/gallery.html?show=Video${search}` });

/** What the player has told so far. */
const heard = async ({ page }: Television) =>
  ((await page.getByTestId('video-page').getAttribute('data-events')) ?? '').split('\n');

const position = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

const isPaused = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);

const label = (tv: Television) =>
  tv.page.locator('[data-focused="true"]').getAttribute('aria-label');

it('starts with its controls, leaves the picture alone and comes back with any key', async () => {
  const tv = await openPlayer();
  await tv.hasFocus('PLAYER_PLAY');
  expect(await heard(tv)).toEqual([
    'onBuffer',
    'onLoad',
    'onPlaybackRateChange {"playbackRate":1}',
    'onBuffer',
    'onReadyForDisplay',
  ]);
  // Focus on PLAYER itself means that the controls have gone.
  await tv.hasFocus('PLAYER');
  await tv.press('Enter');
  await tv.hasFocus('PLAYER_PLAY');
  // One Enter has both brought the controls back and paused the film, so the button now offers
  // Play.
  expect([await isPaused(tv), await label(tv)]).toEqual([true, 'Play']);
  await tv.press('Enter');
  await expect.poll(() => isPaused(tv)).toBe(false);
  // A video plays a moment before it tells.
  await expect
    .poll(async () => (await heard(tv)).slice(-2))
    .toEqual([
      'onPlaybackRateChange {"playbackRate":0}',
      'onPlaybackRateChange {"playbackRate":1}',
    ]);
});

it('leaps over the intro, and steps by arrows with one leap of the picture for several presses', async () => {
  const tv = await openPlayer();
  await tv.hasFocus('PLAYER_SKIP');
  await tv.press('Enter');
  await expect.poll(() => position(tv)).toBeGreaterThanOrEqual(15);
  await tv.hasFocus('PLAYER');
  // Counts pictures shown anew, which is how the test tells one seek from several.
  const leaps = async () =>
    (await heard(tv)).filter((event) => event === 'onReadyForDisplay').length;
  // The first picture, and the one after the intro.
  await expect.poll(leaps).toBe(2);
  await tv.press('ArrowRight');
  await tv.hasFocus('PLAYER_SEEK_BAR');
  await tv.press('ArrowRight', 'ArrowRight');
  await expect.poll(() => position(tv)).toBeGreaterThanOrEqual(45);
  // Three arrow presses have added one picture, not three, so they were gathered into a single
  // seek.
  await expect.poll(leaps).toBe(3);
  // Three steps of ten seconds from 15 give 45. A fourth would reach 55, so this bound shows that
  // no press counted twice.
  expect(await position(tv)).toBeLessThan(50);
});

it('offers the languages of sound and subtitles', async () => {
  const tv = await openPlayer();
  const subtitles = tv.page.getByTestId('subtitles');
  await expect
    .poll(() => subtitles.textContent())
    .toBe('The lamp was lit at dusk, as it had been for two hundred years.');
  // Either may have the focus, depending on whether the offer to skip the intro is up at that
  // moment.
  await tv.hasFocus(/^PLAYER(_SKIP)?$/);
  await tv.press('ArrowDown');
  await tv.hasFocus('PLAYER_PLAY');
  await tv.press('ArrowRight', 'ArrowRight', 'ArrowRight', 'Enter');
  await tv.hasFocus('PLAYER_AUDIO-0');
  await tv.press('ArrowDown', 'Enter', 'ArrowRight');
  await tv.hasFocus('PLAYER_SUBTITLES-0');
  // Focus enters at the first language and the entry for no subtitles lies above it. Down and
  // Enter choose French; two Ups and Enter then turn subtitles off, which is told as an event
  // without a language.
  await tv.press('ArrowDown', 'Enter', 'ArrowUp', 'ArrowUp', 'Enter', 'Escape');
  await tv.hasFocus('PLAYER_TRACKS');
  // Other events may come in between, and tracks may be told at the start, so the list is filtered
  // and only its last three entries are compared.
  const chosen = async () => (await heard(tv)).filter((event) => event.includes('TrackChanged'));
  await expect
    .poll(async () => (await chosen()).slice(-3))
    .toEqual([
      'onAudioTrackChanged {"nativeEvent":{"language":"fr","name":"Français"}}',
      'onSubtitleTrackChanged {"nativeEvent":{"language":"fr"}}',
      'onSubtitleTrackChanged {"nativeEvent":{}}',
    ]);
});

it('goes back in a live channel and to what is on now, and shows the part of the app below it', async () => {
  const tv = await openPlayer('&item=channel');
  await tv.hasFocus('PLAYER_PLAY');
  const live = await position(tv);
  await tv.press('ArrowRight', 'Enter', 'Enter', 'Enter');
  // The bound leaves room for what plays on during the three presses.
  await expect.poll(() => position(tv)).toBeLessThan(live - 20);
  // The button must exist before the arrows are pressed, or the focus could stop short of it.
  await tv.page.locator('[data-focus-key="PLAYER_GO_LIVE"]').waitFor();
  await tv.press('ArrowRight', 'ArrowRight');
  await tv.hasFocus('PLAYER_GO_LIVE');
  await tv.press('Enter');
  // The broadcast has moved on meanwhile, so being back at its edge means a position beyond the
  // first one.
  await expect.poll(() => position(tv)).toBeGreaterThan(live);
  await tv.press('ArrowDown');
  await tv.hasFocus('BAND-One');
  await tv.press('ArrowRight', 'ArrowUp');
  await tv.hasFocus(/^PLAYER_/);
});

it('goes on where it stood when the line of a channel comes back', async () => {
  const tv = await openPlayer('&item=channel');
  await tv.hasFocus('PLAYER_PLAY');
  const { requests, leap } = await loseLine(tv);
  // Both figures vary with the timing of a run, so they are held under a limit instead of to a
  // value.
  expect(requests).toBeLessThan(20);
  expect(leap).toBeLessThan(12);
  expect(await heard(tv)).not.toContain('onError');
});

it('plays on past a part that only the decoder finds damaged', async () => {
  const tv = await openTelevision({ page: '/demo/requests' });
  let parts = 0;
  await tv.page.route(/part-[23]-/, async (route) => {
    const response = await route.fetch();
    const body = await response.body();
    parts += 1;
    // Overwrites only the payload after the four letters of the mdat box. The boxes around it stay
    // readable, so the damage shows up first in decoding. Only the second matching response is
    // spoiled; asking for that part again brings good bytes.
    if (parts === 2) body.fill(0x55, body.indexOf('mdat') + 4);
    await route.fulfill({ response, body });
  });
  await tv.page.goto(`${tv.url}/gallery.html?show=Video`);
  // With parts of four seconds the second one ends at 8, so 9 lies beyond the damage.
  await expect.poll(() => position(tv)).toBeGreaterThan(9);
  expect(await heard(tv)).not.toContain('onError');
});

it.each(['plays', 'is paused'])(
  'loads no part over and over where a channel begins anew while it %s',
  async (state) => {
    const tv = await openTelevision({ page: '/demo/requests' });
    // A channel that has run for days, by the clock of its parts.
    await tv.page.route('**/part-*', async (route) => {
      const response = await route.fetch();
      const body = await response.body();
      // Ticks per second differ between the tracks. Both must move by the same million seconds,
      // about eleven and a half days, or sound and picture would drift apart.
      const perSecond = /part-[23]-/.test(route.request().url()) ? 44_100n : 12_288n;
      // Skips the four letters of tfdt and the four bytes of version and flags, to reach the
      // 64-bit decode time. The shifted value, 44_100_000_000 for one of the tracks, would not fit
      // in 32 bits.
      const clock = body.indexOf('tfdt') + 8;
      body.writeBigUInt64BE(body.readBigUInt64BE(clock) + 1_000_000n * perSecond, clock);
      await route.fulfill({ response, body });
    });
    await tv.page.goto(`${tv.url}/gallery.html?show=Video&item=channel`);
    await tv.hasFocus('PLAYER_PLAY');
    await tv.page.locator('video').evaluate((video: HTMLVideoElement, isPaused) => {
      if (isPaused) video.pause();
      video.currentTime = 95;
    }, state === 'is paused');
    // The dot after the number keeps part 1 from also counting 10 or 11.
    const countOf = async (part: number) => (await tv.requests(`/part-0-${part}.`)).length;
    // Without this wait, a part that was never asked for would pass the upper bound below.
    await expect.poll(() => countOf(1)).toBeGreaterThan(0);
    // Gives a loop of repeated requests time to pile up before they are counted.
    await tv.page.waitForTimeout(2000);
    expect(await countOf(1)).toBeLessThan(10);
  },
);

it('stays in the past of a channel when its place there goes before it has come', async () => {
  const tv = await openPlayer('&item=channel');
  await tv.hasFocus('PLAYER_PLAY');
  const live = await position(tv);
  const hasMoved = () => Number(document.querySelector('video')?.currentTime) > 1;
  // Keeps back the parts until the position has passed 1, so the place that was sought has no data
  // until the player itself moves on.
  await tv.page.route('**/part-*', (route) =>
    // The first ones are given up by then, and the last ones when the page closes.
    tv.page
      .waitForFunction(hasMoved)
      .then(() => route.continue())
      .catch(() => {}),
  );
  await tv.page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = 1;
  });
  const hasPicture = () =>
    tv.page.locator('video').evaluate((video: HTMLVideoElement) => video.readyState > 2);
  // The picture must first be seen to go, or the next poll could pass on the one from before the
  // seek.
  await expect.poll(hasPicture).toBe(false);
  await expect.poll(hasPicture).toBe(true);
  // A player that had given up and returned to the live edge would fail here.
  expect(await position(tv)).toBeLessThan(live - 100);
});

it('tells once that a stream is broken', async () => {
  const tv = await openTelevision({ page: '/demo/requests' });
  await tv.demo('answer', { path: '/media/vod-1001/main.m3u8', status: 404, times: 0 });
  await tv.page.goto(`${tv.url}/gallery.html?show=Video`);
  // The whole list is compared, which also shows that nothing was loaded or displayed before the
  // error.
  await expect.poll(() => heard(tv)).toEqual(['onBuffer', 'onBuffer', 'onError']);
});
