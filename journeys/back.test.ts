/*
 * Follows the back key and the focus through notices, videos, reloads and failed screens. The
 * helpers bring the app to a known place by keys; each test then disturbs it, by cutting the
 * network, moving the clock or changing an answer, and checks where Back leads or which card has
 * the focus. Positions are compared by focus key, which for a video card names the row, the video
 * and its place in the row.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { goToRow, openTab } from './home';
import { leavePicture } from './picture';

/**
 * A count instead of a yes or no, so that two notices on top of each other would fail the
 * comparison with 1.
 */
const isOffline = ({ page }: Television) => page.getByText(/you are offline/).count();
const focusedElements = ({ page }: Television) => page.locator('[data-focused="true"]').count();

const openMenu = async (tv: Television) => {
  // Without this wait the loop would send keys to an app that is still starting.
  await tv.hasFocus(/HERO/);
  // How many presses it takes depends on where in the hero the focus is, so the loop goes by the
  // focus itself.
  while (!(await tv.focused())?.startsWith('SIDE_NAV_BAR')) await tv.press('ArrowLeft');
};

async function openFirstVideo(tv: Television) {
  await tv.hasFocus(/HERO/);
  await tv.press('ArrowDown', 'ArrowDown');
  await tv.hasFocus(/^VIDEO_LIST-home-A-1001/);
  await tv.press('Enter');
  await expect.poll(() => tv.page.locator('video').count()).toBe(1);
}

test('the notice over a panel takes the focus and the back key, and leaves both behind', async () => {
  const tv = await openTelevision({ build: 'web' });
  // By then the screen that asks before the app closes is there too.
  await tv.page.waitForRequest(/PlaylistContainer/);
  await openMenu(tv);
  // Steps down the menu until the entry for live channels has the focus, wherever it stands in the
  // order.
  while (!/LIVE/.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus(/VIDEO_CARD-\d+$/);

  await tv.page.context().setOffline(true);
  await expect.poll(() => isOffline(tv)).toBe(1);
  // The panel must have given up its focus: two focused elements would mean that a key has two
  // receivers.
  await expect.poll(() => focusedElements(tv)).toBe(1);
  // The first press closes just the notice. The second goes to what lies beneath and brings the
  // question about leaving, with its button in focus.
  await tv.press('Escape');
  await expect.poll(() => isOffline(tv)).toBe(0);
  await tv.press('Escape');
  await tv.hasFocus('ALERT_BUTTON_OK');
});

test('the notice over a video closes first, and after it the way leads back as from the picture', async () => {
  const tv = await openTelevision({ build: 'web' });
  await openFirstVideo(tv);
  const card = 'VIDEO_LIST-home-A-1001-0';
  await tv.page.context().setOffline(true);
  await expect.poll(() => isOffline(tv)).toBe(1);
  await tv.press('Escape');
  await expect.poll(() => isOffline(tv)).toBe(0);
  // With the notice gone, this press belongs to the video and has to end on the card it was opened
  // from.
  await tv.press('Escape');
  await tv.hasFocus(card);
});

test('where Android TV reads from right to left, Back on a message with one button is that button', async () => {
  // Opened on a page beside the app, so that language and direction are stored before the app
  // starts.
  const tv = await openTelevision({ tenant: 'languages', page: '/device.html' });
  await tv.page.evaluate(() => {
    localStorage.setItem('SELECTED_LOCALE', 'ar_AE');
    localStorage.setItem('device:layoutDirection', '{"forced":true}');
  });
  // None of its streams can be played.
  await tv.page.goto(`${tv.url}/?link=${encodeURIComponent('parveltv://video/VOD/1011')}`);
  await tv.hasFocus(/^ALERT_BUTTON/);
  // Must do what the message's single button does: close it and go on to Home, instead of asking
  // about leaving.
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
});

describe.each(['androidtv', 'web'] as const)('in the %s build', (build) => {
  const start = build === 'web' ? '/web/' : '/';

  test('from a channel watched for long, back leads to its card, on a Home that is loaded anew', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO/);
    const card = await goToRow(tv, 'E');
    // Installed after Home has loaded and before the video opens, so the long stay can be skipped
    // by a jump.
    await tv.page.clock.install();
    await tv.press('Enter');
    await expect.poll(() => tv.page.locator('video').count()).toBe(1);
    const asked = async () => (await tv.requests('/v4/content/home')).length;
    // Taken while the video is open, so just the requests made afterwards raise the number.
    const before = await asked();
    // One second more than fifteen minutes.
    await tv.page.clock.fastForward(901_000);
    await leavePicture(tv);
    // Checked here and again after the reload: the card gets the focus, and the fresh content must
    // not take it away.
    await tv.hasFocus(card);
    // Both pages down to the row.
    await expect.poll(asked).toBeGreaterThan(before + 1);
    await tv.hasFocus(card);
  });

  test('a film that came first in its row while the app was away has the focus there', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO/);
    await goToRow(tv, 'A');
    await tv.press('ArrowRight', 'ArrowRight');
    await tv.hasFocus('VIDEO_LIST-home-A-1003-2');
    await tv.press('Enter');
    await tv.page.getByTestId('screen-home').waitFor({ state: 'hidden' });
    await tv.page.route(/content\/home\?/, async (route) => {
      const response = await route.fetch();
      const page = (await response.json()) as { buckets: { contentList: { id: number }[] }[] };
      for (const { contentList } of page.buckets) {
        // Moves 1003 to the front and leaves the rest in order, since sorting is stable: 1001,
        // 1002, 1003 becomes 1003, 1001, 1002. In rows without it nothing changes.
        contentList.sort((one, other) => Number(other.id === 1003) - Number(one.id === 1003));
      }
      await route.fulfill({ response, json: page });
    });
    // Going away and coming back makes the app load its content again, this time through the
    // changed answer.
    for (const state of ['background', 'active']) {
      await tv.page.evaluate(`__device.appState.set('${state}')`);
    }
    await tv.press('Escape');
    // Same film, new position: the key ends in 0 where it ended in 2. The focus follows the film,
    // not the place.
    await tv.hasFocus('VIDEO_LIST-home-A-1003-0');
  });

  test('a row that came first on its page while the app was away leaves the focus on the card', async () => {
    const tv = await openTelevision({ build });
    await openTab(tv, /BROWSE/);
    await tv.hasFocus(/^VIDEO_LIST-browse-drama-/);
    await tv.press('ArrowDown');
    // Accepts a card of any browse row except drama, so the press down must have left the first
    // row.
    await tv.hasFocus(/^VIDEO_LIST-browse-(?!drama)/);
    const card = (await tv.focused()) ?? '';
    await tv.page.route(/content\/browse\?/, async (route) => {
      const response = await route.fetch();
      const page = (await response.json()) as { buckets: { exid: string }[] };
      // Puts a copy of the first row before it under another id, so that all rows move down by
      // one. An empty page is passed on as it is.
      if (page.buckets[0]) page.buckets.unshift({ ...page.buckets[0], exid: 'new' });
      await route.fulfill({ response, json: page });
    });
    for (const state of ['background', 'active']) {
      await tv.page.evaluate(`__device.appState.set('${state}')`);
    }
    // The new row must be on the screen first; otherwise the focus would be checked on the old
    // content and prove nothing.
    await tv.page.locator('[data-focus-key^="VIDEO_LIST-browse-new-"]').first().waitFor();
    await tv.hasFocus(card);
  });

  test('a screen whose script did not come is asked for again, and again by a new start', async () => {
    const tv = await openTelevision({ build, page: '/device.html' });
    // Blocks just the script of this screen; the rest of the app loads as usual.
    await tv.page.route(/assets\/Browse-/, (route) => route.abort());
    await tv.page.goto(tv.url + start);
    const openBrowse = async () => {
      await openMenu(tv);
      while (!/BROWSE/i.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
      await tv.press('Enter');
      await tv.page.getByTestId('error-button-0').waitFor();
    };
    await openBrowse();
    // As if a new version had taken the place of the script.
    await Promise.all([tv.page.waitForEvent('load'), tv.press('Enter')]);
    // The page has started anew at Home, so the way through the menu is taken again, and the
    // script is still blocked.
    await openBrowse();
    // From here on the script can be had, and the same button now has to lead to the rows.
    await tv.page.unroute(/assets\/Browse-/);
    await tv.press('Enter');
    await tv.hasFocus(/^VIDEO_LIST-browse-/);
  });

  test('Back on the notice that a video is watched elsewhere leaves the video', async () => {
    const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };
    const tv = await openTelevision({ build, signedIn });
    // Every heartbeat is refused, so the notice does not depend on which one the app sends first.
    await tv.demo('answer', { path: '/api/heartbeat', status: 409, times: 0 });
    await openFirstVideo(tv);
    await tv.page.getByText('You are currently watching a video on another device').waitFor();
    await tv.press('Escape');
    // One press has to end the video itself; closing the notice alone would leave the element in
    // place.
    await expect.poll(() => tv.page.locator('video').count()).toBe(0);
  });
});
