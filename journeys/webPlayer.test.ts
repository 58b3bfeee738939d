/*
 * Drives the web player alone on a gallery page and checks how it streams, fails, recovers and
 * shows captions with HLS, DASH and Shaka. The tests open it with openPlayer, pick an item or
 * action by remote keys through choose, and then wait on two sources: the events that the page
 * keeps in an attribute, read by heard, and the player object itself, questioned by ask. Faults
 * are set up only after openPlayer has returned, since it waits for a film that plays.
 */
import type Hls from 'hls.js';
import { expect, it } from 'vitest';
import lines from '../demo/media/subtitles.json' with { type: 'json' };
import type { Player } from '../src/tolvar/player/Player.ts';
import { openTelevision, type Television } from './harness.ts';
import { loseLine } from './picture.ts';

/** A player of the web build on its own, with a film that plays. */
async function openPlayer(engine = 'HLS') {
  const tv = await openTelevision({ build: 'web', page: '/web/gallery.html?show=WebPlayer' });
  await expect.poll(() => heard(tv)).toContain('playing');
  // The page begins with HLS, so another engine is chosen by its button. Its name is awaited
  // before the events, which could otherwise still be those of the HLS player.
  if (engine !== 'HLS') {
    await choose(tv, engine);
    await expect
      .poll(() => ask(tv, (player) => player.getHandler().getFriendlyName()))
      .toBe(engine);
    await expect.poll(() => heard(tv)).toContain('playing');
  }
  return tv;
}

const pageOf = ({ page }: Television) => page.getByTestId('web-player-page');

/** What the player has told since the last request. */
const heard = async (tv: Television) => {
  const events = ((await pageOf(tv).getAttribute('data-events')) ?? '').split(' ');
  // The request itself is kept: "loadrequest playing loadrequest error" gives loadrequest and
  // error, without the older playing. Where no request is noted yet, lastIndexOf gives -1 and the
  // slice holds the last event alone.
  return events.slice(events.lastIndexOf('loadrequest'));
};

/**
 * Steers by where things lie on the screen, so a test need not know the order of the buttons:
 * first up or down to the row of the goal, then sideways. It gives up after 24 steps, and the last
 * line then fails the test.
 */
async function focusOn(tv: Television, action: string) {
  const key = `WEB_PLAYER-${action}`;
  const placeOf = async (focusKey: string | null) =>
    (await tv.page.locator(`[data-focus-key="${focusKey}"]`).boundingBox()) ?? { x: 0, y: 0 };
  await tv.hasFocus(/^WEB_PLAYER-/);
  const goal = await placeOf(key);
  for (let step = 0; step < 24 && (await tv.focused()) !== key; step++) {
    const { x, y } = await placeOf(await tv.focused());
    // A row is recognised by exactly equal tops, so the buttons of one row have to be aligned.
    if (y === goal.y) await tv.press(x < goal.x ? 'ArrowRight' : 'ArrowLeft');
    else await tv.press(y < goal.y ? 'ArrowDown' : 'ArrowUp');
  }
  await tv.hasFocus(key);
}

async function choose(tv: Television, action: string) {
  await focusOn(tv, action);
  await tv.press('Enter');
}

/** Asks the player itself. */
const ask = <T>({ page }: Television, question: (player: Player) => T) =>
  page.evaluate(`(${question})(window.__device.webPlayer.player)`) as Promise<Awaited<T>>;

/**
 * A question to the player travels to the page as source text. It can use its parameter and the
 * page's globals, but no variable of the test around it.
 */
const isPlayingLive = (tv: Television) =>
  ask(tv, (player) => player.getIsLive() && player.getLoadState().hasPlayed);

/**
 * A readyState of 0 means that the element holds no media at all, so no frame of the item before
 * can remain.
 */
const isEmpty = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.readyState === 0);

it.each(['HLS', 'DASH', 'Shaka'])(
  'players that come and go leave nothing behind, and show a picture within a second: %s',
  async (engine) => {
    const tv = await openPlayer(engine);
    const devTools = await tv.page.context().newCDPSession(tv.page);
    // One duration for each player. The length also numbers the rounds, so playUntil(25) after
    // playUntil(5) adds twenty players.
    const times: number[] = [];
    /** Counts what the page holds after so many players. */
    const playUntil = async (last: number) => {
      while (times.length < last) {
        const start = Date.now();
        await tv.press('Enter');
        const round = times.length + 1;
        // The round has to match as well, or the playing of the player before would end the wait
        // at once.
        await tv.page.waitForSelector(`[data-round="${round}"][data-events*="playing"]`);
        times.push(Date.now() - start);
      }
      // Without a collection the counters would include nodes that nothing holds any more.
      await devTools.send('HeapProfiler.collectGarbage');
      return devTools.send('Memory.getDOMCounters');
    };

    // playUntil only presses Enter, so the focus has to be on this button beforehand.
    await focusOn(tv, 'New player');
    // The first five players warm the page up: what is set up once and kept is then in both counts
    // and cancels out.
    const before = await playUntil(5);
    const after = await playUntil(25);
    // What is left of the last one or two may not be collected yet.
    expect(after.nodes - before.nodes).toBeLessThan(20);
    // Twenty players lie between the counts, so even one listener left by each would reach the
    // limit.
    expect(after.jsEventListeners - before.jsEventListeners).toBeLessThan(20);
    expect(await tv.page.locator('video').count()).toBe(1);
    // On a busy machine most take longer.
    expect(Math.min(...times)).toBeLessThan(1000);
  },
  120_000,
);

it('another item takes the picture away at once, and begins by itself', async () => {
  const tv = await openPlayer();
  // The answer is held back for 3 seconds while the wait for an empty element ends after 2, so the
  // picture has to go before the service has answered.
  await tv.demo('answer', { path: '/v2/event/2001', delay: 3000 });
  await choose(tv, 'Channel');
  await expect.poll(() => isEmpty(tv), { timeout: 2000 }).toBe(true);
  await expect.poll(() => heard(tv)).toContain('playing');
});

// Each row holds the words for the title, the engine, the item to choose and the answer that the
// demo gives in place of its own. Rows without an answer name an item that fails by itself.
it.each([
  ['a manifest that is missing', 'HLS', 'Broken', undefined],
  ['an address that ran out', 'HLS', 'Expired', undefined],
  ['a page in place of the manifest', 'HLS', 'Short', { path: 'main.m3u8', body: '<html></html>' }],
  ['a service that fails', 'HLS', 'Short', { path: '/v2/vod/1003', status: 500 }],
  ['parts that are refused', 'HLS', 'Short', { path: 'vod-1003/part-', status: 403 }],
  ['a manifest that is missing', 'DASH', 'Broken', undefined],
  ['a page in place of the manifest', 'DASH', 'Short', { path: 'main.mpd', body: '<html></html>' }],
  ['parts that are refused', 'DASH', 'Short', { path: 'vod-1003/part-', status: 403 }],
  ['a manifest that is missing', 'Shaka', 'Broken', undefined],
  ['parts that are refused', 'Shaka', 'Short', { path: 'vod-1003/part-', status: 403 }],
])('%s ends in one error with %s', async (_, engine, item, answer) => {
  const tv = await openPlayer(engine);
  // Comes after openPlayer, whose own film must not be hit, and before the choice, whose first
  // request must be.
  if (answer) await tv.demo('answer', { times: 0, ...answer });
  await choose(tv, item);
  await expect.poll(() => heard(tv)).toContain('error');
  // Leaves time for a second error or a late attempt to show up before the events are read.
  await tv.page.waitForTimeout(1500);
  const told = await heard(tv);
  expect(told.filter((event) => event === 'error')).toHaveLength(1);
  // Nothing may follow the error, not even a playing from an attempt that went on behind it.
  expect(told.at(-1)).toBe('error');
});

it('plays on when the network comes back', async () => {
  const tv = await openPlayer();
  // The fault is limited to four times, so the player has to outlast it without telling an error.
  await tv.demo('answer', { path: 'vod-1003/part-', drop: true, times: 4 });
  await choose(tv, 'Short');
  await expect.poll(() => heard(tv)).toContain('playing');
  expect(await heard(tv)).not.toContain('error');
});

it('a channel goes on where it stood when its line comes back', async () => {
  const tv = await openPlayer();
  await choose(tv, 'Channel');
  // The line may go only once the channel has played, or there would be no place to go on from.
  await expect.poll(() => isPlayingLive(tv)).toBe(true);
  const { requests, leap } = await loseLine(tv);
  expect(requests).toBeLessThan(20);
  expect(leap).toBeLessThan(12);
});

it('captions follow the choice, and a file of theirs can style nothing else', async () => {
  const tv = await openPlayer();
  await choose(tv, 'Styled');
  await expect.poll(() => heard(tv)).toContain('playing');
  // Reads the colour as the browser works it out, after all style rules. The locator waits up to
  // 10 seconds for a caption with a bold word, as there is none between two lines.
  const getColour = () =>
    tv.page
      .locator('.kq-text-track__text b')
      .evaluate((word) => getComputedStyle(word).color, undefined, { timeout: 10_000 });
  // English, whose file is pleasant, then French, whose file would blank the page.
  await choose(tv, 'Captions');
  await expect.poll(getColour).toBe('rgb(255, 255, 255)');
  // The focus is still on the captions button, so Enter alone moves on to the next language.
  await tv.press('Enter');
  await expect.poll(getColour).toBe('rgb(0, 255, 255)');
  expect(await pageOf(tv).isVisible()).toBe(true);
  // A style sheet can also make the browser fetch things, so no request for this path may have
  // been made.
  expect(await tv.requests('/media/uninvited')).toEqual([]);
});

it('captions within a DASH stream show in each language, though off at first', async () => {
  const tv = await openPlayer('DASH');
  await choose(tv, 'Lines within');
  await expect.poll(() => heard(tv)).toContain('playing');
  // English comes in parts as WebVTT, French in one file as TTML.
  for (const language of ['en', 'fr'] as const) {
    // Each press moves the choice on by one: from off to English, then from English to French.
    await choose(tv, 'Captions');
    await expect
      .poll(() => tv.page.locator('#gallery-web-player-captions').innerText())
      .toBeOneOf(lines.map((line) => line[language]));
  }
});

it('with DASH the chosen quality holds, and each language has sound of its own', async () => {
  const tv = await openPlayer('DASH');
  await choose(tv, 'Quality');
  await expect
    .poll(() => ask(tv, (player) => player.getLevelState().currentLevel.label))
    .toBe('180p');
  // Jumps to a place far ahead, so that the width comes from parts loaded after the choice and not
  // from what was buffered before.
  await ask(tv, (player) => player.seekTo(60));
  const width = () => ask(tv, (player) => player.getDimensions().videoWidth);
  // A 16:9 picture of 180 lines is 180 × 16 / 9 = 320 pixels wide.
  await expect.poll(width).toBe(320);
  await ask(tv, (player) => player.seekTo(100));
  expect(await width()).toBe(320);

  // These parts carry the French sound, which must not be loaded before it is chosen.
  expect(await tv.requests('vod-1001/part-3-')).toEqual([]);
  await choose(tv, 'Sound');
  await expect.poll(async () => (await tv.requests('vod-1001/part-3-')).length).toBeGreaterThan(0);
  await expect.poll(() => ask(tv, (player) => player.getCurrentAudioTrack()?.label)).toBe('French');
});

it('a live DASH stream stays at its edge, falls behind in a pause, and comes back', async () => {
  const tv = await openPlayer('DASH');
  await choose(tv, 'Channel');
  // For a live stream the time counts from the edge: 0 is live and -60 a minute behind. It
  // therefore stands still while the stream plays, and falls during a pause.
  const time = () => ask(tv, (player) => player.getCurrentTime());
  await expect.poll(() => heard(tv)).toContain('playing');
  const before = await time();
  await tv.page.waitForTimeout(3000);
  expect(Math.abs((await time()) - before)).toBeLessThan(1);

  await ask(tv, (player) => player.seekTo(-60));
  // A precision of -1 allows a difference of less than 5, so -57 passes and -66 does not.
  await expect.poll(time).toBeCloseTo(-60, -1);
  await choose(tv, 'Pause or play');
  await expect.poll(time).toBeLessThan(-63);
  await ask(tv, (player) => player.seekTo(0));
  await expect.poll(time).toBeGreaterThan(-5);

  // Who wants to begin before the window gets as much as there is.
  await ask(tv, (player) => {
    const media = player.getMediaInfo();
    return media && player.load({ ...media, startFrom: new Date(Date.now() - 3_600_000) });
  });
  // The start asked for lies at -3600, far before the window. Beyond -150 the player has gone
  // back, rather than dropped the wish and begun at the edge.
  await expect.poll(time).toBeLessThan(-150);
});

it('a channel begins at the moment asked for, however late a television opens the stream or its line comes back', async () => {
  const tv = await openPlayer();
  await tv.page.evaluate(() => {
    const { prototype } = HTMLMediaElement;
    // The browser's own setter is kept, as the slow one below still needs it to open the stream.
    const source = Object.getOwnPropertyDescriptor(prototype, 'src') as PropertyDescriptor;
    const set = function (this: HTMLMediaElement, address: string) {
      setTimeout(() => source.set?.call(this, address), 1000);
    };
    // Replaces the setter for every media element from here on and keeps the getter. The player
    // that openPlayer started has its source already.
    Object.defineProperty(prototype, 'src', { ...source, set });
  });
  await choose(tv, 'Channel');
  await expect.poll(() => isPlayingLive(tv)).toBe(true);
  await ask(tv, (player) => {
    const media = player.getMediaInfo();
    return media && player.load({ ...media, startFrom: new Date(Date.now() - 90_000) });
  });
  const playsFromThere = async () => {
    await expect.poll(() => heard(tv)).toContain('playing');
    // The start lies at -90 and the live edge near 0, so -60 tells them apart with 30 seconds to
    // spare.
    expect(await ask(tv, (player) => player.getCurrentTime())).toBeLessThan(-60);
  };
  await playsFromThere();

  // The stream is known, then nothing comes until the engine gives up for a moment.
  let isKnown = false;
  let isLost = false;
  // Both flags stay true once set. The first part asked for after the manifest cuts the line, and
  // from then on everything under media fails, manifests included.
  await tv.page.route('**/media/**', (route) => {
    const address = route.request().url();
    isKnown ||= address.includes('main.m3u8');
    isLost ||= isKnown && address.includes('/part-');
    return isLost ? route.abort() : route.continue();
  });
  await ask(tv, (player) => {
    // The same media is loaded again with no new start, yet it has to begin as far back as before.
    const media = player.getMediaInfo();
    if (media) player.load(media);
  });
  const hasGivenUp = () =>
    ask(tv, (player) => !(player.getHandler().getEngine() as Hls).loadingEnabled);
  // isLost is asked first, because an engine that has not begun to load has its loading switched
  // off too.
  await expect.poll(async () => isLost && (await hasGivenUp())).toBe(true);
  await tv.page.unroute('**/media/**');
  await playsFromThere();
});

it('a live stream plays on from where its window begins', async () => {
  const tv = await openPlayer();
  await choose(tv, 'Channel');
  await expect.poll(() => isPlayingLive(tv)).toBe(true);
  await ask(tv, (player) => player.seekTo(player.getSeekableRange().start));
  // The date of the picture shows that it moves, which the time can't: that stays level while a
  // live stream plays.
  const date = () => ask(tv, (player) => Number(player.getCurrentDate()));
  const begin = await date();
  // By then the window has moved on.
  await expect.poll(date, { timeout: 20_000 }).toBeGreaterThan(begin + 5000);
  // A leap to the edge would have moved the date on as well, so the distance from the edge is
  // checked too.
  expect(await ask(tv, (player) => player.getCurrentTime())).toBeLessThan(-200);
});
