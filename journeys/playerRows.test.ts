/*
 * Checks the rows below a playing picture: focus goes down into them, moves along them, and a
 * press or back leads to the picture again. Both tests prepare storage or demo data on another
 * page, then let play load the app and wait for a moving picture before enterRow walks down.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';

async function play(tv: Television, path: string) {
  await tv.page.goto(`${tv.url}/?link=${encodeURIComponent(`parveltv://video/${path}`)}`);
  // While the page has no readable video the error counts as 0, so the poll tries again.
  const time = () => position(tv).catch(() => 0);
  await expect.poll(time).toBeGreaterThan(0);
}

const position = ({ page }: Television) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

async function enterRow(tv: Television, firstCard: RegExp) {
  await expect.poll(() => tv.page.locator('[data-last-row]').count()).toBe(1);
  // Presses only while the wanted card lacks focus; a pattern that matches nothing would loop
  // until the test times out.
  while (!firstCard.test((await tv.focused()) ?? '')) await tv.press('ArrowDown');
}

test.each([
  { direction: 'ltr', locale: 'en_US', forward: 'ArrowRight', restsAt: 770 },
  { direction: 'rtl', locale: 'ar_AE', forward: 'ArrowLeft', restsAt: 96 },
])(
  '$direction: the row of channels follows the remote, with one more page of them',
  async ({ direction, locale, forward, restsAt }) => {
    const tv = await openTelevision({ tenant: 'languages', page: '/device.html' });
    await tv.page.evaluate(
      ([chosen, forced]) => {
        localStorage.setItem('SELECTED_LOCALE', chosen as string);
        localStorage.setItem('device:layoutDirection', JSON.stringify({ forced }));
      },
      [locale, direction === 'rtl'],
    );
    await play(tv, 'LIVE/2001');
    await enterRow(tv, /^LIVE_CHANNELS.*2001$/);

    const cards = tv.page.locator('[data-focus-key^="LIVE_CHANNELS"]');
    const left = async () => (await tv.page.locator('[data-focused="true"]').boundingBox())?.x;
    expect(await cards.count()).toBe(10);
    await tv.press(...Array(7).fill(forward));
    await expect.poll(() => cards.count()).toBeGreaterThan(10);
    // A precision of -1 allows a difference below 5, so 770 accepts 766 but not 776.
    await expect.poll(left).toBeCloseTo(restsAt, -1);

    const lastKey = await cards.last().getAttribute('data-focus-key');
    await tv.press(...Array(20).fill(forward));
    // More presses than cards remain must stop at the last one, without asking for a third page.
    await tv.hasFocus(lastKey ?? '');
    await expect.poll(left).toBeCloseTo(direction === 'rtl' ? restsAt : 1446, -1);
    expect((await tv.requests('/event/live')).filter(({ query }) => query.p === '3')).toEqual([]);

    await tv.press('Escape');
    await tv.hasFocus(/^PLAYER/);
    expect(await position(tv)).toBeGreaterThan(0);
  },
);

test('a press on an event of a recorded match leads to its place', async () => {
  const tv = await openTelevision({ tenant: 'football', page: '/device.html' });
  const plugins = [{ type: 'kelvor', configuration: { kelvorMatchId: '4207' } }];
  await tv.demo('item', { type: 'VOD', id: 1001, plugins });
  await play(tv, 'VOD/1001?action=play');
  await enterRow(tv, /^4207-1$/);
  // Past 6 seconds first, so that a place below 4 can only come from a jump back.
  await expect.poll(() => position(tv)).toBeGreaterThan(6);
  await tv.press('Enter');
  await expect.poll(() => position(tv)).toBeLessThan(4);
});
