/*
 * Walks through the account area with the remote's keys and checks both what the screen shows and
 * what the service was asked. The helpers open the app with a signed-in viewer, prepare the
 * service's answers, and go to the account tab; from there each test moves by keys and waits for a
 * focus key before it goes on. That waiting matters, because a key pressed too early would reach
 * whatever has the focus at that moment. Answers set through the demo control stand in for
 * failures, slow lines and special histories. Some tests run on both builds, the others on the web
 * build alone.
 */
import { describe, expect, test } from 'vitest';
import { now } from './clock';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness';
import { chooseTab, openTab } from './home.ts';
import { leavePicture, untilPlayed } from './picture.ts';

const BUILDS = ['androidtv', 'web'] as const;
type Build = (typeof BUILDS)[number];

const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };

/** Opens the account of a viewer who is at home; it begins with the history. */
async function openAccount(build: Build, prepare: (tv: Television) => Promise<unknown>) {
  // Opened and signed in before the preparation runs, so prepared answers are meant for what the
  // account tab asks for, not for the start of the app.
  const tv = await openTelevision({ build, tenant: 'open', signedIn });
  await prepare(tv);
  await openTab(tv, /-ACCOUNT$/);
  return tv;
}

/** With watchlists in the place of the favourites. */
async function openWatchlists(build: Build) {
  // The reload lets the app start again with the changed setting.
  const tv = await openAccount(build, async ({ demo, page }) => {
    await demo('settings', { watchlistsEnabled: true });
    await page.reload();
  });
  // The account begins in the history. Left goes from its cards to the menu, so a card must have
  // the focus first.
  await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
  await tv.press('ArrowLeft');
  await chooseTab(tv, /-WATCHLISTS-/);
  await tv.hasFocus('WATCHLISTS_CARD_ROW-w1-0');
  return tv;
}

const setAppState = ({ page }: Television, state: string) =>
  page.evaluate((next) => {
    // This runs in the browser, where nothing of the test's scope exists; the state is therefore
    // handed over as an argument. The cast describes just the part of the device object used here.
    const { __device } = window as unknown as {
      __device: { appState: { set: (state: string) => void } };
    };
    __device.appState.set(next);
  }, state);

/** The app goes to the background and comes back, and all content with it. */
async function leaveAndReturn(tv: Television, meanwhile?: () => Promise<unknown>) {
  await setAppState(tv, 'background');
  // Runs while the app is in the background, so the change is there before the app becomes active
  // and loads again.
  await meanwhile?.();
  await setAppState(tv, 'active');
}

/** Calls the service as another device of the same viewer. */
const call = ({ page }: Television, build: Build, method: string, path: string, body?: object) =>
  page.evaluate(
    async ([tokenKey, address, options]) => {
      // Read in the page at the time of the call, so it is the token the app holds now. The web
      // build keeps it under a prefixed key, the other one under the plain name.
      const authorization = `Bearer ${localStorage.getItem(tokenKey)}`;
      const headers = { authorization, 'content-type': 'application/json' };
      await fetch(address, { ...options, headers });
    },
    [
      `${build === 'web' ? WEB_STORAGE_PREFIX : ''}authToken`,
      `/api${path}`,
      { method, body: JSON.stringify(body) },
    ] as const,
  );

/** How many elements stand in each line of the screen. */
async function linesOf(tv: Television, focusKey: string) {
  // Dividing by 20 before rounding lets cards that differ by a few pixels share a line: tops of
  // 300 and 304 both give 15, while 640 gives 32.
  const tops = await tv.page
    .locator(`[data-focus-key^="${focusKey}"]`)
    .evaluateAll((cards) => cards.map((card) => Math.round(card.getBoundingClientRect().top / 20)));
  // A Set keeps the order in which values first appear, so the counts follow the order of the
  // cards: 15, 15, 15, 32 becomes [3, 1].
  return [...new Set(tops)].map((top) => tops.filter((other) => other === top).length);
}

const daysAgo = (days: number, hours: number, minutes: number) => {
  // Counted from the test clock in local time and then written in UTC. A day below the first of
  // the month rolls back into the month before.
  const date = new Date(now());
  date.setDate(date.getDate() - days);
  date.setHours(hours, minutes, 0, 0);
  return date.toISOString();
};

/**
 * The extra fields come last and so override the defaults, as with the entry made LIVE below.
 * Without a time the entry has no day to belong to.
 */
const watched = (id: number, watchedAt?: string, fields: object = {}) => ({
  id,
  type: 'VOD',
  title: `Video ${id}`,
  duration: 600,
  accessLevel: 'GRANTED',
  watchedAt,
  ...fields,
});

describe.each(BUILDS)('the account on the %s build', (build) => {
  test('shows the history by day, and plays an episode as part of its series', async () => {
    const episodeInformation = { season: 71, seriesInformation: { id: 7 } };
    // These six carry the start of today, and 1002 is one minute later, so all seven fall on today
    // whatever the hour of the run.
    const today = [1001, 1003, 1004, 1005, 1006, 1007].map((id) => watched(id, daysAgo(0, 0, 0)));
    const firstPage = [
      watched(1002, daysAgo(0, 0, 1), { episodeInformation }),
      ...today,
      watched(1008, daysAgo(1, 0, 30)),
      watched(1009, daysAgo(2, 23, 30)),
      watched(2001, daysAgo(0, 0, 0), { type: 'LIVE' }),
      watched(1010),
    ];
    const path = '/customer/history/vod';
    const tv = await openAccount(build, async ({ demo }) => {
      // The first request gets this page with its marker h1, and the next one gets the closing
      // page with a single video.
      const paging = { lastSeen: 'h1', moreDataAvailable: true };
      await demo('answer', { path, body: { vods: firstPage, paging } });
      const vods = [watched(1011, daysAgo(2, 23, 0))];
      await demo('answer', { path, body: { vods, paging: { moreDataAvailable: false } } });
    });
    await tv.hasFocus('HISTORY_VIDEO_CARD-1002');
    // Being in the document is enough here; the last card may lie below the visible part of the
    // screen.
    await tv.page.getByText('Video 1011').waitFor({ state: 'attached' });
    // Today has seven videos, in lines of 3, 3 and 1; yesterday has one; two days ago has 1009
    // from the first page and 1011 from the second, side by side. The LIVE entry and the one
    // without a time take no place.
    expect(await linesOf(tv, 'HISTORY_VIDEO_CARD')).toEqual([3, 3, 1, 1, 2]);
    const text = await tv.page.getByTestId('screen-history').innerText();
    // One date for each of the three days: the two pages must not give their shared day two
    // headings.
    expect(text.match(/[a-z]{3} \d+, \d{4}/gi)).toHaveLength(3);
    const asked = (await tv.requests(path)).map(({ query }) => query);
    // Arrays must match in length too, so exactly two requests were made, the second with the
    // marker from the first answer.
    expect(asked).toMatchObject([{ rpp: '12' }, { rpp: '5', lastSeen: 'h1' }]);

    await tv.press('Enter');
    // Heartbeats come some time after the video was opened, hence the polling. The numbers 71 and
    // 7 of the history entry must arrive as strings, season before series.
    await expect
      .poll(async () => (await tv.requests('/heartbeat')).map(({ body }) => body))
      .toContainEqual([
        expect.objectContaining({
          watchContext: [
            { type: 'SEASON', id: '71' },
            { type: 'SERIES', id: '7' },
          ],
        }),
      ]);
    await untilPlayed(tv);
    await leavePicture(tv);
    await tv.hasFocus('HISTORY_VIDEO_CARD-1002');
    expect(tv.errors).toEqual([]);
  });

  test('says when history or favourites fail, loads them on request, and keeps the place', async () => {
    const path = '/favourite/vods';
    const history = '/customer/history/vod';
    const tv = await openAccount(build, async ({ demo }) => {
      // Without a number of times, the failure is used up by one request, and the next one gets
      // the real answer.
      await demo('answer', { path, status: 500 });
      await demo('answer', { path: history, status: 500 });
    });
    // A locator looks anew at each use, so this one serves for the history and later for the
    // favourites.
    const failure = tv.page.getByText('Sorry, something went wrong.');
    await failure.waitFor();
    // Chosen once more it is asked for again, but not once it is there.
    for (let time = 0; time < 2; time += 1) {
      await tv.press('ArrowLeft');
      await chooseTab(tv, /-ACCOUNT-HISTORY/);
      await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
    }
    const firstPages = (await tv.requests(history)).filter(({ query }) => !query.lastSeen);
    // One request failed and the first round of the loop asked again; a third would mean that the
    // loaded history was fetched needlessly. Requests with lastSeen are further pages and do not
    // count.
    expect(firstPages).toHaveLength(2);
    await tv.press('ArrowLeft');
    await chooseTab(tv, /-FAVOURITES-/);
    await failure.waitFor();
    // Moving down and up first checks that the focus is still on the button, so that Enter loads
    // the list.
    await tv.press('ArrowDown', 'ArrowUp', 'Enter');
    await tv.hasFocus(/^FAVOURITE_/);
    for (const key of ['ArrowDown', 'ArrowDown', 'ArrowRight']) {
      // Remembered before the key, so that the next key waits until the focus has really moved.
      // Otherwise quick presses could be lost, and the place compared later would be a different
      // one.
      const before = await tv.focused();
      await tv.press(key);
      await expect.poll(tv.focused).not.toBe(before);
    }
    const place = (await tv.focused()) ?? '';
    await tv.press('Enter');
    // The list must be gone before the video is awaited, or the later check of the place could
    // pass without having left it.
    await tv.page.getByTestId('screen-favourites').waitFor({ state: 'hidden' });
    await untilPlayed(tv);
    await leavePicture(tv);
    await tv.hasFocus(place);
    // Near the end of the list, a further page may follow at any time.
    const asked = async () => (await tv.requests(path)).length;
    const before = await asked();
    await leaveAndReturn(tv);
    await expect.poll(asked).toBeGreaterThan(before);
    // The reloaded list has to give the focus to a favourite, not necessarily to the one from
    // before.
    await tv.hasFocus(/^FAVOURITE_/);
  });

  test('opens a watchlist, and takes a video out of it after asking', async () => {
    const tv = await openWatchlists(build);
    expect(await linesOf(tv, 'WATCHLISTS_CARD_ROW')).toEqual([3, 3, 1]);
    // Two seconds keep the loading indicator up long enough to be seen holding the focus.
    await tv.demo('answer', { path: '/v4/user/watchlist/w1', delay: 2000 });
    await tv.press('Enter');
    // A press meanwhile must not reach the menu, and lead away.
    await tv.hasFocus('LOADING_INDICATOR');
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-1001-0');
    // Up leads from the first card to the button that starts editing. The cancel button tells that
    // editing is on.
    await tv.press('ArrowUp', 'Enter');
    await tv.page.getByTestId('cancel-edit-watchlist-button').waitFor();
    await tv.press('ArrowDown');
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-1001-0');

    const question = tv.page.getByText('Are you sure you want to delete this video?');
    await tv.press('Enter');
    await question.waitFor();
    // Moves to the second button, which declines; it lies below the first on the web and beside it
    // on Android TV. Nothing may be deleted, and editing must go on.
    await tv.press(build === 'web' ? 'ArrowDown' : 'ArrowRight', 'Enter');
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-1001-0');
    await tv.page.getByTestId('cancel-edit-watchlist-button').waitFor();

    // Fails one deletion. Enter now confirms on the first button, the message appears, and the
    // video must keep its place and the focus.
    await tv.demo('answer', { path: '/w1/content', status: 500 });
    await tv.press('Enter');
    await question.waitFor();
    await tv.press('Enter');
    await tv.page.getByText('Sorry, something went wrong.').waitFor();
    await tv.press('Enter');
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-1001-0');
    await tv.press('Enter');
    await question.waitFor();
    await tv.press('Enter');
    // Keys end with the position. With 1001 gone, 42 moves up to position 0 and takes the focus.
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-42-0');

    await tv.press('ArrowRight', 'ArrowRight');
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-71-2');
    // Another device removes 42 in front of the focused card while the app is away. Video 71 moves
    // from position 2 to 1, and the focus has to follow the video, with editing still on.
    await leaveAndReturn(tv, () =>
      call(tv, build, 'DELETE', '/v4/user/watchlist/w1/content/PLAYLIST/42'),
    );
    await tv.hasFocus('WATCHLIST_VIDEO_CARD-71-1');
    await tv.page.getByTestId('cancel-edit-watchlist-button').waitFor();

    // A single press leaves the editing and the watchlist together, back to its card in the
    // overview.
    await tv.press('Escape');
    await tv.hasFocus('WATCHLISTS_CARD_ROW-w1-0');
    expect(tv.errors).toEqual([]);
  });

  test('saves each choice of a favourite at once, and takes back what was refused', async () => {
    const tv = await openAccount(build, async () => {});
    await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
    await tv.press('ArrowLeft');
    await chooseTab(tv, /-PARTITIONS-/);
    await tv.hasFocus('PARTITIONS-owls');
    // A tile counts as ticked when it contains an svg. The focus keys are returned, so a tick on
    // the wrong tile shows by name.
    const ticks = () =>
      tv.page
        .locator('[data-testid="partition-item"]:has(svg)')
        .evaluateAll((tiles) => tiles.map((tile) => (tile as HTMLElement).dataset.focusKey));
    // Loading the choices uses the same path, so just the PUT requests are kept, refused ones
    // included.
    const updates = async () =>
      (await tv.requests('/v4/partition'))
        .filter(({ method }) => method === 'PUT')
        .map(({ body }) => body);
    await expect.poll(ticks).toEqual(['PARTITIONS-ravens']);

    // Limited to PUT, so that reading the choices still works while the saving fails.
    await tv.demo('answer', { path: '/v4/partition', method: 'PUT', status: 500 });
    await tv.press('Enter');
    await tv.page.getByText('An error occurred. Please try again').waitFor();
    // The tick must be back on ravens once the message is shown; the failed choice leaves no
    // trace.
    expect(await ticks()).toEqual(['PARTITIONS-ravens']);
    await tv.press('Enter');
    await expect.poll(ticks).toEqual(['PARTITIONS-owls']);
    const change = {
      partitionDataToAdd: { favTeam: ['owls'] },
      partitionDataToDelete: { favTeam: [] },
    };
    // Two equal updates: the refused one and the one that succeeded. The team before is not listed
    // as deleted, although its tick goes.
    await expect.poll(updates).toEqual([change, change]);

    await tv.press('ArrowUp', 'ArrowRight');
    await tv.hasFocus('PARTITIONS-country');
    await tv.press('Enter');
    await tv.hasFocus('PARTITIONS-lantern-isles');
    // Enter on the country beside the chosen one changes nothing: the tick stays, and the number
    // of updates is still two.
    await tv.press('ArrowRight', 'Enter');
    await expect.poll(ticks).toEqual(['PARTITIONS-lantern-isles']);
    expect(await updates()).toHaveLength(2);
    expect(tv.errors).toEqual([]);
  });
});

test('in Arabic, the history runs from the right, beside a sidebar that answers while it loads', async () => {
  const page = '/device.html';
  // This page belongs to the same origin but is not the app, so the storage can be filled before
  // the app first starts and reads it.
  const tv = await openTelevision({ build: 'web', tenant: 'languages', signedIn, page });
  await tv.page.evaluate((prefix) => {
    localStorage.setItem(`${prefix}SELECTED_LOCALE`, 'ar_AE');
    localStorage.setItem('device:layoutDirection', '{"forced":true}');
  }, WEB_STORAGE_PREFIX);
  // The account's own language wins over the device's.
  await call(tv, 'web', 'PUT', '/v2/user/preferences', { language: 'ar_AE' });
  // Four seconds in which the sidebar has to take the focus while the history is still on its way.
  await tv.demo('answer', { path: '/customer/history/vod', delay: 4000 });
  await tv.page.goto(`${tv.url}/web/`);
  await tv.hasFocus(/HERO/);
  // The layout is mirrored: the sidebar is reached with Right, where the other layout takes Left.
  await tv.press('ArrowRight');
  await chooseTab(tv, /^SIDE_NAV_BAR-ACCOUNT/);
  await tv.hasFocus(/^SIDE_NAV_BAR-ACCOUNT-HISTORY/);
  await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
  // How many cards a day has depends on the hour, but the first one is always at its right end.
  const places = await tv.page
    .locator('[data-focus-key^="HISTORY_VIDEO_CARD"]')
    .evaluateAll((cards) => cards.map((card) => Math.round(card.getBoundingClientRect().right)));
  // Compares right edges. The first card must end within 20 pixels of the farthest one, which
  // would fail if the line began at the left.
  expect(Math.max(...places) - (places[0] ?? 0)).toBeLessThan(20);
  expect(Math.min(...places)).toBeLessThan(1200);
  await tv.press('ArrowRight');
  await tv.hasFocus(/^SIDE_NAV_BAR-ACCOUNT-HISTORY/);
});

test('a language is that of the next visit too, unless it could not be had, or kept for the account', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'languages', signedIn });
  // The focus on the English icon is a check as well: after a failed change and a reload, English
  // must still be the chosen language.
  const openLanguages = async () => {
    await openTab(tv, /-ACCOUNT$/);
    await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
    await tv.press('ArrowLeft');
    await chooseTab(tv, /LANGUAGE_TOGGLE$/);
    await tv.hasFocus(/LANGUAGE_ICON-en-US$/);
  };
  // The first round fails the texts of the new language, the second the saving for the account.
  // Either way the viewer gets the message and keeps the old language.
  for (const request of [{ path: '/label' }, { path: '/user/preferences', method: 'PUT' }]) {
    await openLanguages();
    await tv.demo('answer', { ...request, status: 500 });
    await tv.press('ArrowRight', 'Enter');
    await tv.page.getByText('Failed to change language').waitFor();
    await tv.press('Enter');
    await tv.hasFocus(/LANGUAGE_TOGGLE$/);
    await tv.page.reload();
  }
  await openLanguages();
  // A slow line: Arabic starts the app anew, which ends all requests.
  await tv.page.route('**/user/preferences', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    // By then the new start may have ended the request, and continuing it would reject; the catch
    // keeps that from failing the test.
    await route.continue().catch(() => undefined);
  });
  await tv.press('ArrowRight', 'ArrowRight', 'ArrowRight', 'Enter');
  await tv.page.getByText('الحساب').waitFor({ state: 'attached' });
  const [last] = (await tv.requests('/user/preferences')).reverse();
  expect(last?.body).toMatchObject({ language: 'ar_AE' });
});

test('who signs in next sees no list of the viewer before, and is told when their own fail to come', async () => {
  // The first viewer's watchlists are loaded here, so there is something that could wrongly remain
  // after the sign-out.
  const tv = await openWatchlists('web');
  await tv.press('ArrowLeft');
  await chooseTab(tv, /-LOGOUT$/);
  await tv.hasFocus(/^ALERT_BUTTON/);
  await tv.press('Enter');
  await openTab(tv, /-ACCOUNT$/);
  const code = tv.page.getByTestId('pin-login-pin');
  // The element may be there before its code is, so all six characters are awaited before it is
  // read.
  await expect.poll(() => code.textContent()).toHaveLength(6);
  const pin = (await code.textContent()) ?? '';
  // With times at 0 the failure holds for all requests until the answers are deleted further down.
  await tv.demo('answer', { path: '/user/watchlist', status: 500, times: 0 });
  // Waits until the television has begun to ask whether its code was used; the sign-in then
  // arrives while it is asking.
  await expect.poll(async () => (await tv.requests('pinLogin')).length).toBeGreaterThan(0);
  const body = new URLSearchParams({ pin, id: 'solo@parvel.test', secret: 'watch' });
  // Signs in from outside the browser, as on a second device. A URLSearchParams body is sent as a
  // form.
  await fetch(`${tv.url}/tv`, { method: 'POST', body });

  await openTab(tv, /-ACCOUNT$/);
  await tv.hasFocus(/^HISTORY_VIDEO_CARD/);
  await tv.press('ArrowLeft');
  await chooseTab(tv, /-WATCHLISTS-/);
  await tv.page.getByText('Sorry, something went wrong.').waitFor();
  // The error has to stand alone, without cards of the first viewer.
  expect(await tv.page.locator('[data-focus-key^="WATCHLISTS_CARD_ROW"]').count()).toBe(0);
  // Takes the failure away, so that Enter on the message loads the list again. The second viewer
  // has no watchlists, and the screen says so.
  await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
  await tv.press('Enter');
  await tv.page.getByText('No content available').waitFor();
}, 120_000);
