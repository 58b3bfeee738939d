/*
 * One viewer's way through a live channel: a link opens it, the choice between start and live is
 * made, the app goes away and returns, and a second channel is visited before the first is chosen
 * again. How many seconds the picture lies behind the end of what can be sought tells both choices
 * apart. The clock is set before the television opens, and each step starts from the focus the
 * last one left, so their order counts.
 */
import { expect, test } from 'vitest';
import { startAtMinute } from './clock';
import { openTelevision } from './harness';

test('a live programme is offered from its start first, and plays from where the viewer says', async () => {
  startAtMinute(20);
  const link = encodeURIComponent('parveltv://video/LIVE/2001?action=play');
  const tv = await openTelevision({ tenant: 'catch-up', page: `/?link=${link}` });
  const focusedText = () => tv.page.locator('[data-focused="true"]').textContent({ timeout: 1000 });
  await expect.poll(focusedText).toBe('Watch From Start');
  await tv.press('Enter');
  const getDelay = () =>
    tv.page.evaluate(() => {
      const video = document.querySelector('video');
      return video && video.readyState > 2 ? video.seekable.end(0) - video.currentTime : Infinity;
    });
  const playsFromStart = async () => {
    await tv.hasFocus(/^PLAYER/);
    // Infinity means that there is no picture yet and would pass for more than 1000, so a finite
    // delay is awaited first.
    await expect.poll(getDelay).toBeLessThan(Infinity);
    expect(await getDelay()).toBeGreaterThan(1000);
  };
  await playsFromStart();
  await tv.page.evaluate(`__device.appState.set('background')`);
  await expect.poll(() => tv.page.locator('video').count()).toBe(0);
  await tv.page.evaluate(`__device.appState.set('active')`);
  await playsFromStart();

  // Another channel, and back: the place before the break counts no more.
  for (const [channel, towards] of [
    [2002, 'ArrowRight'],
    [2001, 'ArrowLeft'],
  ] as const) {
    const isInStrip = async () => {
      // Each poll presses down at most once, until the focus reaches the strip of channels.
      if (!(await tv.focused())?.startsWith('LIVE_CHANNELS')) await tv.press('ArrowDown');
      return tv.focused();
    };
    await expect.poll(isInStrip).toMatch(/^LIVE_CHANNELS/);
    await tv.press(towards);
    await tv.hasFocus(new RegExp(`^LIVE_CHANNELS.*-${channel}$`));
    await tv.press('Enter');
    await expect.poll(focusedText).toBe('Watch From Start');
    await tv.press('ArrowUp', 'ArrowRight');
    await expect.poll(focusedText).toBe('Watch From Live');
    await tv.press('Enter');
    await tv.hasFocus(/^PLAYER/);
    await expect.poll(getDelay).toBeLessThan(60);
    expect(await tv.page.getByText('Watch From Live').count()).toBe(0);
  }
});
