import { expect, test } from 'vitest';
import { openTelevision } from './harness';

test('a live programme is offered from its start first, and plays from where the viewer says', async () => {
  const link = encodeURIComponent('parveltv://video/LIVE/2001?action=play');
  const tv = await openTelevision({ tenant: 'catch-up', page: `/?link=${link}` });
  const focusedText = () => tv.page.locator('[data-focused="true"]').textContent({ timeout: 1000 });
  await expect.poll(focusedText).toBe('Watch From Start');
  await tv.press('ArrowUp', 'ArrowRight');
  await expect.poll(focusedText).toBe('Watch From Live');
  await tv.press('Enter');
  await expect.poll(() => tv.page.locator('video').count()).toBe(1);
  await tv.hasFocus(/^PLAYER/);
  expect(await tv.page.getByText('Watch From Live').count()).toBe(0);
});
