import { expect } from 'vitest';
import type { Television } from './harness.ts';

const areControlsShown = async ({ page }: Television) => {
  const controls = page.getByTestId('video-player-controls');
  if (!(await controls.count())) return false;
  return controls.evaluate((element) => element.checkVisibility({ checkOpacity: true }));
};

/** With the picture, the controls of web televisions come: just before, Back may meet them or not. */
export const untilPlayed = ({ page }: Television) =>
  expect
    .poll(() =>
      page.locator('video').evaluateAll((videos: HTMLVideoElement[]) =>
        videos.some(({ played }) => {
          const last = played.length - 1;
          return last >= 0 && played.end(last) > played.start(last) + 1;
        }),
      ),
    )
    .toBe(true);

/** On web televisions Back takes the controls away first; they also go by themselves. */
export async function leavePicture(tv: Television) {
  await expect.poll(() => areControlsShown(tv)).toBe(false);
  await tv.press('Escape');
}

/**
 * Goes back in a channel and loses its parts there until the picture stands. Gives how often they
 * were asked for, and by how many seconds the picture has leapt when they come again.
 */
export async function loseLine({ page }: Television) {
  const video = page.locator('video');
  const hasFuture = () => video.evaluate((one: HTMLVideoElement) => one.readyState > 2);
  let left = 4;
  await page.route('**/part-*', (route) => {
    left -= 1;
    return left < 0 ? route.abort() : route.continue();
  });
  await video.evaluate((one: HTMLVideoElement) => {
    one.currentTime -= 150;
    one.playbackRate = 4;
  });
  await expect.poll(hasFuture).toBe(true);
  await expect.poll(hasFuture).toBe(false);
  const stoodAt = await video.evaluate((one: HTMLVideoElement) => {
    one.playbackRate = 1;
    return one.currentTime;
  });
  await page.unroute('**/part-*');
  await expect.poll(hasFuture).toBe(true);
  const time = await video.evaluate((one: HTMLVideoElement) => one.currentTime);
  return { requests: -left, leap: time - stoodAt };
}
