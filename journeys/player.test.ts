/*
 * Drives the television app with remote keys in a browser page and checks where focus lands and
 * where the video stands. Each test opens a television, brings it to a video by a link or a card,
 * and then presses keys one wait at a time. Keys act on whatever has focus, so a press is safe
 * only after hasFocus or a poll has shown that the screen has settled. Some tests change settings
 * or items through demo first, so that the app finds them when it loads or opens the video.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { leavePicture, untilPlayed } from './picture';

/**
 * The callback runs inside the page and can't see this module's variables, so the link is handed
 * over as an argument.
 */
const receive = ({ page }: Television, link: string) =>
  page.evaluate((url) => {
    type Device = { linking: { receive: (url: string) => void } };
    (globalThis as unknown as { __device: Device }).__device.linking.receive(url);
  }, link);

/** On web televisions a link comes from outside once the app has started. */
async function openVideo(path: string, build: 'androidtv' | 'web' = 'androidtv') {
  const link = `parveltv://video/${path}`;
  if (build === 'androidtv') {
    // Encoded, so that a link with a query of its own, such as VOD/1001?action=play, arrives as
    // one value.
    return openTelevision({ page: `/?link=${encodeURIComponent(link)}` });
  }
  const tv = await openTelevision({ build });
  await tv.hasFocus(/HERO/);
  await receive(tv, link);
  return tv;
}

/**
 * Waits for a video element if there is none, so tests that expect a gap look at the count first.
 */
const position = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

/**
 * Above 2, the element has data for the current place and beyond. A seek changes currentTime
 * before that, so the time alone doesn't prove a picture.
 */
const hasPicture = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.readyState > 2);

test.each([
  { build: 'androidtv', first: 'RESUME_BUTTON' },
  { build: 'web', first: 'RESUME' },
] as const)(
  '$build: a card shows its details, which begin to play by themselves; back leads to the card',
  async ({ build, first }) => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO/);
    await tv.press('ArrowDown', 'ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST-home-A-1001/);
    // The pattern matches only the start of the key; the whole key is kept to prove that back
    // finds this very card.
    const card = (await tv.focused()) ?? '';
    await tv.press('Enter');
    await tv.hasFocus(first);
    // Looked at once, without polling: the details must have focus before their video exists.
    expect(await tv.page.locator('video').count()).toBe(0);
    await expect.poll(() => tv.page.locator('video').count()).toBe(1);
    await untilPlayed(tv);
    await leavePicture(tv);
    await tv.hasFocus(card);
    expect(await tv.page.locator('video').count()).toBe(0);
  },
);

const BUILDS = [
  { build: 'androidtv', first: /^PLAYER/, towardsButtons: 'ArrowDown', guide: 'PLAYER_EPG' },
  // A button has the focus until the controls are there.
  {
    build: 'web',
    first: 'PLAYER_TIMELINE',
    towardsButtons: 'ArrowUp',
    guide: 'PLAYER_CONTROL_CALENDAR',
  },
] as const;

/** From the place that has focus first; a key that finds no controls only brings them back. */
async function enterButtons(tv: Television, towardsButtons: string) {
  // Pressed at least once, since web televisions start on PLAYER_TIMELINE itself. If focus is
  // still there afterwards, the press only woke the controls and another is due.
  do await tv.press(towardsButtons);
  while ((await tv.focused()) === 'PLAYER_TIMELINE');
}

test.each(BUILDS)(
  '$build: a chapter leads to where it begins, and back to the button that showed them; a break of the app closes them',
  async ({ build, first, towardsButtons }) => {
    const tv = await openVideo('VOD/1001?action=play', build);
    await expect.poll(() => tv.page.locator('video').count()).toBe(1);
    await expect.poll(() => position(tv)).toBeGreaterThan(1);
    await tv.hasFocus(first);
    await enterButtons(tv, towardsButtons);
    while (!(await tv.focused())?.includes('ANNOTATION')) await tv.press('ArrowRight');
    const button = (await tv.focused()) ?? '';
    await tv.press('Enter');
    await tv.hasFocus(/^ANNOTATION_CARD/);
    await tv.press('ArrowDown', 'ArrowDown', 'Enter');
    // Playback was little past 1 second, so playing on would take some 47 seconds to get here; the
    // chapter's jump is what brings it at once.
    await expect.poll(() => position(tv)).toBeGreaterThanOrEqual(48);
    await tv.press('Escape');
    await tv.hasFocus(button);
    // Opened again, so that the break finds the chapters open and the focus on PLAYER at the end
    // shows that they closed.
    await tv.press('Enter');
    await tv.hasFocus(/^ANNOTATION_CARD/);
    await tv.page.evaluate(`__device.appState.set('background')`);
    await expect.poll(() => tv.page.locator('video').count()).toBe(0);
    await tv.page.evaluate(`__device.appState.set('active')`);
    await tv.hasFocus(/^PLAYER/);
  },
);

test.each(BUILDS)(
  '$build: the guide of a channel opens over its picture and closes with one step back',
  async ({ build, first, towardsButtons, guide }) => {
    const tv = await openVideo('LIVE/2001', build);
    await expect.poll(() => tv.page.locator('video').count()).toBe(1);
    await tv.hasFocus(first);
    await expect.poll(() => position(tv)).toBeGreaterThan(1);
    // For a channel, androidtv reaches the buttons with Enter instead of the ArrowDown used for a
    // film.
    await enterButtons(tv, build === 'web' ? towardsButtons : 'Enter');
    while ((await tv.focused()) !== guide) await tv.press('ArrowRight');
    await tv.press('Enter');
    await tv.hasFocus('EPG_HEADER_TAB-today');
    await expect.poll(() => tv.page.getByText('LIVE NOW', { exact: true }).count()).toBe(1);
    await tv.press('Escape');
    await tv.hasFocus(guide);
  },
);

test('what plays goes into a watchlist, and focus back to the button that led there', async () => {
  const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };
  // Another page is opened first, so that the watchlists are already enabled when goto loads the
  // app.
  const tv = await openTelevision({ signedIn, page: '/device.html' });
  await tv.demo('settings', { watchlistsEnabled: true });
  await tv.page.goto(
    `${tv.url}/?link=${encodeURIComponent('parveltv://video/VOD/1004?action=play')}`,
  );
  await tv.hasFocus(/^PLAYER/);
  await expect.poll(() => position(tv)).toBeGreaterThan(0);
  await tv.press('ArrowDown');
  while (!(await tv.focused())?.includes('WATCHLIST')) await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus('ADD_TO_WATCHLIST-w1');
  await tv.press('Enter');
  await tv.hasFocus('WATCHLIST_ADD_TO_BUTTON');
  await tv.page.getByText('Added to Watchlist').waitFor();
  // If no request was made, addition is undefined and the comparison fails with a readable
  // difference instead of a TypeError.
  const [addition] = await tv.requests('/watchlist/w1/content');
  expect(addition?.body).toEqual({ content: [{ contentType: 'VOD', id: '1004' }] });
  await tv.press('Enter');
  await tv.hasFocus('PLAYER_WATCHLIST');
});

test('channels that arrive late leave the arrows to the open guide, and are found below', async () => {
  const tv = await openTelevision({ page: '/device.html' });
  // A Promise runs its callback at once, so release is the real resolver before the route can use
  // it.
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Set before goto, or the first request for channels could slip through. Once released, the
  // promise stays resolved and later requests pass without delay.
  await tv.page.route('**/event/live*', async (route) => {
    await isReleased;
    await route.continue();
  });
  await tv.page.goto(`${tv.url}/?link=${encodeURIComponent('parveltv://video/LIVE/2001')}`);
  await expect.poll(() => tv.page.locator('video').count()).toBe(1);
  await tv.hasFocus(/^PLAYER/);
  await tv.press('Enter');
  while (!(await tv.focused())?.includes('EPG')) await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus('EPG_HEADER_TAB-today');

  release();
  const channel = tv.page.locator('[data-focus-key^="LIVE_CHANNELS"]');
  await expect.poll(() => channel.count()).toBeGreaterThan(1);
  // The channels are there now, yet this key must still move from today to tomorrow within the
  // guide.
  await tv.press('ArrowRight');
  await tv.hasFocus('EPG_HEADER_TAB-tomorrow');
  await tv.press('Escape');
  await tv.hasFocus('PLAYER_EPG');
  await tv.press('ArrowDown');
  await tv.hasFocus(/^LIVE_CHANNELS/);
});

test('what happens in a match stands below its picture, and a press leads back to it', async () => {
  const tv = await openTelevision({ tenant: 'football', page: '/device.html' });
  await tv.page.goto(`${tv.url}/?link=${encodeURIComponent('parveltv://video/LIVE/2028')}`);
  await tv.hasFocus(/^PLAYER/);
  await expect.poll(() => position(tv)).toBeGreaterThan(0);
  const goals = tv.page.getByText('Goal', { exact: true });
  await expect.poll(() => goals.count()).toBe(1);
  await tv.demo('publish', {
    channel: 'zop.kelvortv_prod_kelvor-match-events_4207',
    message: [null, { id: 'late', type: 'GOAL', periodName: 'SECOND_HALF', gameClockSec: 4100 }],
  });
  await expect.poll(() => goals.count()).toBe(2);

  const before = await position(tv);
  // The controls lie between the two, and may have gone by now.
  const goDown = async () => {
    await tv.press('ArrowDown');
    return tv.focused();
  };
  // Each try of the poll presses the key once more, and it stops at the first press that lands on
  // the event.
  await expect.poll(goDown).toBe('4207-1');
  await tv.press('Enter');
  // With before at 100, the place must fall below 70. Playing on only raises it, so nothing but a
  // jump back passes.
  await expect.poll(() => position(tv)).toBeLessThan(before - 30);
  await expect.poll(() => hasPicture(tv)).toBe(true);
  // Asked again once the picture is there, because a place that was set but not kept would have
  // passed the first check.
  expect(await position(tv)).toBeLessThan(before - 30);
});

test('back closes a fight, then the fight card, and only then leaves the player', async () => {
  const tv = await openVideo('LIVE/2025');
  await tv.hasFocus(/^PLAYER/);
  await expect.poll(() => position(tv)).toBeGreaterThan(0);
  await tv.press('Enter');
  while (!(await tv.focused())?.includes('STATS')) await tv.press('ArrowRight');
  await tv.press('Enter');
  await tv.hasFocus('EVENT_LIST-41');
  await tv.press('Enter');
  await tv.page.getByText('Reach').waitFor();
  await tv.press('Escape');
  // The first back closes only the fight; the list stays open with focus on the same row.
  await tv.hasFocus('EVENT_LIST-41');
  await tv.press('Escape');
  await tv.hasFocus('PLAYER_STATS');
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
  expect(await tv.page.locator('video').count()).toBe(0);
});

test('the fights of an event that begins late can be looked at on web televisions', async () => {
  const tv = await openTelevision({ build: 'web' });
  await tv.hasFocus(/HERO/);
  // Changed before the link is received, so that the event is not live when it opens and its
  // fights take the focus.
  await tv.demo('item', { type: 'LIVE', id: 2025, live: false });
  await receive(tv, 'parveltv://video/LIVE/2025');
  await tv.hasFocus('EVENT_LIST-41');
});

test('an open fight and the one in focus beside it are whole, also in long words', async () => {
  const tv = await openTelevision({ page: '/device.html' });
  await tv.demo('settings', { realmLanguages: [{ language: 'fr', region: 'FR' }] });
  // Storage belongs to the site's origin, so a page of it must be open before the language can be
  // stored for the app's start.
  await tv.page.evaluate(() => localStorage.setItem('SELECTED_LOCALE', 'fr_FR'));
  await tv.page.goto(`${tv.url}/?link=${encodeURIComponent('parveltv://video/LIVE/2021')}`);
  await tv.hasFocus('EVENT_LIST-31');
  while ((await tv.focused()) !== 'EVENT_LIST-32') await tv.press('ArrowDown');
  await tv.press('Enter');
  // The French word shows both that the fight is open and that the language took hold.
  await tv.page.getByText('Allonge').waitFor();
  await tv.press('ArrowUp');
  await tv.hasFocus('EVENT_LIST-31');
  const getEdges = async () => {
    const boxes = [31, 32].map((id) =>
      tv.page.locator(`[data-focus-key="EVENT_LIST-${id}"]`).boundingBox(),
    );
    const [closed, open] = await Promise.all(boxes);
    // A missing box must fail: without the closed row top is -1, and without the open one bottom
    // is 0 + 1080, which is not below 1080.
    return { top: closed?.y ?? -1, bottom: (open?.y ?? 0) + (open?.height ?? 1080) };
  };
  await expect.poll(async () => (await getEdges()).bottom).toBeLessThan(1080);
  expect((await getEdges()).top).toBeGreaterThanOrEqual(0);
});

test.each(['androidtv', 'web'] as const)(
  '%s: who leaves the app comes back to the same place in a film, or to where it was watched on elsewhere, also shortly before its end',
  async (build) => {
    const tv = await openVideo('VOD/1001?action=play', build);
    await expect.poll(() => position(tv)).toBeGreaterThan(0);
    await tv.page.locator('video').evaluate((video: HTMLVideoElement) => {
      video.currentTime = 30;
    });
    await expect.poll(() => position(tv)).toBeGreaterThan(30);
    await tv.page.evaluate(`__device.appState.set('background'); __device.appState.set('active')`);
    // Between leaving and returning there may be no video; 0 keeps the poll trying instead of
    // waiting inside position.
    const newPosition = async () => ((await tv.page.locator('video').count()) ? position(tv) : 0);
    await expect.poll(newPosition).toBeGreaterThan(31);

    await tv.holdClock();
    await tv.page.evaluate(`__device.appState.set('background')`);
    const lastHeartbeat = async () => JSON.stringify((await tv.requests('/api/heartbeat')).at(-1));
    // The item changes only after the last heartbeat is out, so its 70 stands for watching done
    // elsewhere after this television stopped.
    await expect.poll(lastHeartbeat).toContain('"nature":"last"');
    await tv.demo('item', { type: 'VOD', id: 1001, watchProgress: 70 });
    await tv.page.clock.fastForward('02:00');
    await tv.page.evaluate(`__device.appState.set('active')`);
    // The app's own place was little past 31, so only the item's new progress explains more than
    // 70.
    await expect.poll(newPosition).toBeGreaterThan(70);

    await tv.page.locator('video').evaluate((video: HTMLVideoElement) => {
      // Paused first, so that the time stays at 116 seconds, shown as 1:56, until the app goes to
      // the background.
      video.pause();
      video.currentTime = 116;
    });
    await tv.press('ArrowUp');
    await tv.page.getByText('1:56', { exact: true }).waitFor();
    await tv.page.evaluate(`__device.appState.set('background')`);
    await expect.poll(() => tv.page.locator('video').count()).toBe(0);
    // The four seconds that are left may be over before anyone looks.
    await tv.page.evaluate(() => {
      const hear = ({ target }: Event) => {
        document.body.dataset.place = String((target as HTMLVideoElement).currentTime);
      };
      // timeupdate doesn't bubble, so only capturing lets the document hear it, even from a video
      // element created later.
      document.addEventListener('timeupdate', hear, true);
    });
    await tv.page.evaluate(`__device.appState.set('active')`);
    // Until the first event the dataset entry is undefined and Number gives NaN, which is not
    // above 115, so the poll goes on.
    const place = () => tv.page.evaluate(() => Number(document.body.dataset.place));
    await expect.poll(place).toBeGreaterThan(115);
  },
);

test('what was watched to its end begins anew, with the remote on the first button', async () => {
  const tv = await openTelevision({
    page: `/?link=${encodeURIComponent('parveltv://video/VOD/1004?action=play')}`,
    signedIn: { id: 'viewer@parvel.test', secret: 'watch' },
  });
  await tv.hasFocus(/^PLAYER/);
  await expect.poll(() => position(tv)).toBeGreaterThan(0);
  while ((await tv.focused()) !== 'PLAYER_SEEK_BAR') await tv.press('ArrowUp');
  await tv.press('ArrowRight');
  const preview = tv.page.locator('[data-focus-key="PLAYER_SEEK_BAR"] img');
  await expect.poll(() => preview.isVisible()).toBe(true);
  // With the press before, seven steps along the seek bar carry the film to its end, where
  // RESUME_BUTTON takes the focus.
  await tv.press(...Array(6).fill('ArrowRight'));
  await tv.hasFocus('RESUME_BUTTON');
  await tv.press('Enter');
  await tv.hasFocus('PLAYER_PLAY');
  expect(await position(tv)).toBeLessThan(10);
});
