import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { goToRow } from './home';

const isOffline = ({ page }: Television) => page.getByText(/you are offline/).count();
const focusedElements = ({ page }: Television) => page.locator('[data-focused="true"]').count();

const openMenu = async (tv: Television) => {
  await tv.hasFocus(/HERO/);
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
  while (!/LIVE/.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus(/VIDEO_CARD-\d+$/);

  await tv.page.context().setOffline(true);
  await expect.poll(() => isOffline(tv)).toBe(1);
  await expect.poll(() => focusedElements(tv)).toBe(1);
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
  await tv.press('Escape');
  await tv.hasFocus(card);
});

test('from a channel watched for long, back leads to a Home that is loaded anew', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'E');
  await tv.page.clock.install();
  await tv.press('Enter');
  await expect.poll(() => tv.page.locator('video').count()).toBe(1);
  await tv.page.clock.fastForward(901_000);
  await tv.press('Escape');
  await tv.hasFocus(/HERO|VIDEO_LIST-home/);
});

describe.each(['androidtv', 'web'] as const)('in the %s build', (build) => {
  const start = build === 'web' ? '/web/' : '/';

  test('a screen whose script did not come says so, and comes when asked again', async () => {
    const tv = await openTelevision({ build, page: '/device.html' });
    await tv.page.route(/assets\/Browse-/, (route) => route.abort());
    await tv.page.goto(tv.url + start);
    await openMenu(tv);
    while (!/BROWSE/i.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.page.getByTestId('error-button-0').waitFor();
    await tv.page.unroute(/assets\/Browse-/);
    await tv.press('Enter');
    await tv.page.getByTestId('screen-browse').waitFor();
  });

  // The dialog of Android TV itself can't be closed without an answer.
  const key = build === 'web' ? 'Escape' : 'Enter';
  test(`${key} on the notice that a video is watched elsewhere leaves the video`, async () => {
    const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };
    const tv = await openTelevision({ build, signedIn });
    await tv.demo('answer', { path: '/api/heartbeat', status: 409, times: 0 });
    await openFirstVideo(tv);
    await tv.page.getByText('You are currently watching a video on another device').waitFor();
    await tv.press(key);
    await expect.poll(() => tv.page.locator('video').count()).toBe(0);
  });
});
