import { expect } from 'vitest';
import type { Television } from './harness.ts';

const areControlsShown = async ({ page }: Television) => {
  const controls = page.getByTestId('video-player-controls');
  if (!(await controls.count())) return false;
  return controls.evaluate((element) => element.checkVisibility({ checkOpacity: true }));
};

/** On web televisions Back takes the controls away first; they also go by themselves. */
export async function leavePicture(tv: Television) {
  await expect.poll(() => areControlsShown(tv)).toBe(false);
  await tv.press('Escape');
}
