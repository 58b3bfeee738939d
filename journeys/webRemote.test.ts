import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';

const signedIn = { id: 'viewer@parvel.test', secret: 'watch' };

/** The web build with an item that plays at once. */
async function watch(item: string, prepare?: (tv: Television) => Promise<unknown>) {
  const tv = await openTelevision({ build: 'web', signedIn, page: '/web/device.html' });
  await prepare?.(tv);
  await tv.page.goto(`${tv.url}/web/`);
  await tv.hasFocus(/HERO/);
  const link = encodeURIComponent(`parveltv://video/${item}?action=play`);
  await tv.page.goto(`${tv.url}/web/?link=${link}`);
  await expect.poll(() => position(tv)).toBeGreaterThan(0.5);
  return tv;
}

const video = ({ page }: Television) => page.locator('#videoplayer video');
const position = (tv: Television) =>
  video(tv).evaluate((element: HTMLVideoElement) => element.currentTime);
const isPaused = (tv: Television) =>
  video(tv).evaluate((element: HTMLVideoElement) => element.paused);
const heartbeats = async (tv: Television) =>
  (await tv.requests('/heartbeat/')).map(({ body }) => (body as Record<string, unknown>[])[0]);

/** Keys of a remote that no keyboard has. */
const pressMedia = ({ page }: Television, key: string) =>
  page.evaluate((name) => {
    for (const type of ['keydown', 'keyup']) {
      document.activeElement?.dispatchEvent(
        new KeyboardEvent(type, { key: name, bubbles: true }),
      );
    }
  }, key);

test('a press shows the controls and Back takes them away; the next one leaves', async () => {
  const tv = await watch('VOD/1077');
  const controls = tv.page.getByTestId('video-player-controls');
  await controls.waitFor({ state: 'hidden' });
  await tv.press('ArrowUp');
  await controls.waitFor({ state: 'visible' });
  await tv.press('Escape');
  await controls.waitFor({ state: 'hidden' });
  expect(await isPaused(tv)).toBe(false);
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
  const last = (await heartbeats(tv)).filter((beat) => beat?.nature === 'last');
  expect(last).toHaveLength(1);
});
