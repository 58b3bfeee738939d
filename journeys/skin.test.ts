/*
 * Drives the web player's skin by keyboard and mouse, then reads the outcome from the DOM, the
 * video element and the clipboard. The tests share no state: openPlayer gives each a television of
 * its own and returns only once the play button is there, so the first keys have something to act
 * on. Changes are mostly polled, because a press can return before the player has acted on it.
 */
import { expect, it } from 'vitest';
import { openTelevision, type Television } from './harness.ts';

type Devices = { player: { getPluginByName(name: string): { getState(): string } } };

/** The web player with its face for the pointer; the film plays once its controls are there. */
async function openPlayer() {
  const tv = await openTelevision({ build: 'web', page: '/web/gallery.html?show=Skin' });
  await waitForControls(tv);
  // The menu test reads the copied address back with navigator.clipboard.readText, which needs
  // this grant.
  await tv.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  return tv;
}

/**
 * A const may stand below openPlayer because that function is first called inside a test, after
 * the module has run.
 */
const waitForControls = ({ page }: Television) =>
  page.locator('.kq-control-bar .kq-play-pause').waitFor();

const choose = ({ page }: Television, item: string) =>
  page.getByTestId('skin-page').getByText(item, { exact: true }).click();

/** Goes on by Tab until the control with this name has the focus. */
async function tabTo(tv: Television, name: string) {
  const getName = () =>
    tv.page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? '');
  // The name is compared before each press, so a control that already has the focus costs no Tab.
  // After 20 presses the loop gives up, and the expect below reports where the focus stopped.
  for (let step = 0; step < 20 && (await getName()) !== name; step += 1) await tv.press('Tab');
  expect(await getName()).toBe(name);
}

/** The pointer comes from elsewhere, so that the controls show before it arrives. */
async function point({ page }: Television, selector: string) {
  await page.mouse.move(900, 300);
  await page.mouse.move(920, 310);
  await page.locator(selector).hover();
}

/**
 * Rounded because steps of 0.05 leave binary remainders: 1 - 0.05 - 0.05 gives 0.8999999999999999,
 * which toEqual would not take for 0.9.
 */
const getSound = ({ page }: Television) =>
  page.locator('#gallery-skin video').evaluate((video: HTMLVideoElement) => ({
    volume: Math.round(video.volume * 100) / 100,
    isMuted: video.muted,
  }));

it('the whole bar is led by the keyboard, and shows at once what was asked for', async () => {
  const tv = await openPlayer();
  // Takes the two numbers just before the slash, so "1:05 / 9:56" gives 65.
  const getPosition = async () => {
    const [, minutes, seconds] =
      /(\d+):(\d+) \//.exec((await tv.page.locator('.kq-time-label').textContent()) ?? '') ?? [];
    return Number(minutes) * 60 + Number(seconds);
  };

  await tabTo(tv, 'Pause');
  await tv.press('Enter');
  await expect.poll(() => tv.page.locator('.kq-control-bar .kq-paused').count()).toBe(1);
  // Read while paused, so that only the two arrows can move it: 2 × 5 = 10 seconds.
  const before = await getPosition();
  await tabTo(tv, 'Seek');
  await tv.press('ArrowRight', 'ArrowRight');
  await expect.poll(getPosition).toBe(before + 10);

  await tabTo(tv, 'Mute');
  await tv.press('ArrowDown', 'ArrowDown');
  await expect.poll(() => getSound(tv)).toEqual({ volume: 0.9, isMuted: false });
  await tv.press('Enter');
  await expect.poll(() => getSound(tv)).toMatchObject({ isMuted: true });

  await tabTo(tv, 'Settings');
  await tv.press('Enter');
  const getRow = () => tv.page.evaluate(() => document.activeElement?.textContent);
  await expect.poll(getRow).toBe('Playback speed');
  await tv.press('Enter');
  await expect.poll(getRow).toBe('Playback speed');
  await tv.press('ArrowDown', 'ArrowDown', 'Enter');
  const getSpeed = () =>
    tv.page
      .locator('#gallery-skin video')
      .evaluate((video: HTMLVideoElement) => video.playbackRate);
  await expect.poll(getSpeed).toBe(0.5);
  await tv.press('Escape');
  await expect.poll(() => tv.page.locator('.kq-settings--open').count()).toBe(0);

  await choose(tv, 'Channel');
  await tv.page.locator('.kq-live-label').waitFor();
  // Needs no poll, as the live label has already been waited for.
  expect(await tv.page.locator('.kq-time-label').count()).toBe(0);
  await tabTo(tv, 'Settings');
  await tv.press('Enter');
  await expect.poll(getRow).toBe('Audio');
});

it('the pointer has a menu of its own, and a list of what went wrong', async () => {
  const tv = await openPlayer();
  const { page } = tv;
  await point(tv, '.kq-overlay');
  await page.mouse.click(700, 300, { button: 'right' });
  await page.getByText('Copy stream URL', { exact: true }).click();
  await page.getByText('Copy stream URL - Copied!').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/main\.m3u8/);
  await expect.poll(() => page.locator('.kq-context-menu--in').count()).toBe(0);

  // Set before the film is chosen, so that its first parts already meet the 500.
  await tv.demo('answer', { path: 'vod-1077/part-', status: 500, times: 2 });
  await page.keyboard.press('Shift+M');
  // On a slow machine the list already says that the picture stood.
  await page.getByText('Playback Errors').waitFor();
  await choose(tv, 'An hour');
  // The same error may be listed more than once, and a locator that matches several elements would
  // fail without first().
  await page.getByText('HLS Error: networkError - fragLoadError.').first().waitFor();
  await page.getByText('Clear', { exact: true }).click();
  await page.getByText('No Errors!').waitFor();
});

it('a channel is replayed over its own picture, until a key is pressed', async () => {
  const tv = await openPlayer();
  const { page } = tv;
  await choose(tv, 'Channel');
  // Gives undefined while there is no webPlayer, so the poll for IDLE simply asks again.
  const getReplay = () =>
    page.evaluate(() => {
      const { webPlayer } = (window as unknown as { __device: Record<string, Devices> }).__device;
      return webPlayer?.player.getPluginByName('replay').getState();
    });
  await page.locator('.kq-live-label').waitFor();
  await expect.poll(getReplay).toBe('IDLE');
  await tv.press('r');
  await page.locator('.kq-replay-wrapper-playing').waitFor();
  await page.getByText('REPLAY COUNTDOWN').waitFor();
  // The replay's width as a percentage of the container: 320 of 1280 gives 25. A wrapper without a
  // box counts as 0 and so meets neither expected share.
  const getShare = async () => {
    const [small, whole] = await Promise.all(
      ['.kq-replay-wrapper', '.kq-container'].map((part) => page.locator(part).boundingBox()),
    );
    return Math.round(((small?.width ?? 0) / (whole?.width ?? 1)) * 100);
  };
  await expect.poll(getShare).toBe(25);
  await expect.poll(() => getSound(tv)).toMatchObject({ isMuted: true });

  await tv.press('x');
  await expect.poll(getShare).toBe(100);
  // The sound comes back with the full width, so the key has ended the muting as well as the small
  // picture.
  await expect.poll(() => getSound(tv)).toMatchObject({ isMuted: false });
});
