/*
 * Plays a film with one ad break in the web build and skips the first ad with the remote. What the
 * service and the analytics were told is read back from the requests the demo received. Those
 * checks come after the break, when all its events are in.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

const FILM = 1001;
const advert = (id: string, duration: number, skipAfter?: number) => ({ id, duration, skipAfter });
/**
 * Only the first advert can be skipped, after 2 of its 30 seconds; the second has to run out its
 * 3.
 */
const breaks = [{ start: 4, adverts: [advert('kettle', 30, 2), advert('ferry', 3)] }];

/** How far the service believes the viewer has got, in seconds without ads. */
const progress = async (tv: Television) =>
  (await tv.requests('/api/heartbeat')).flatMap(({ body }) =>
    (body as { progress: number }[]).map((beat) => beat.progress),
  );

type Report = { event: string; data?: object };

test('ads within a film can be skipped in time, are told to the analytics service, and count for nothing', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'built-in', signedIn: viewer });
  await tv.demo('item', { type: 'VOD', id: FILM, stream: { breaks } });
  await tv.hasFocus(/HERO/);
  await tv.press('Enter');
  await tv.hasFocus(/^VideoPlayer-/);
  await tv.press('Enter');

  const { page } = tv;
  await page.getByText(/^Ad 1 of 2/).waitFor();
  await tv.hasFocus('SKIP_AD');
  // As long as a thumb takes.
  await page.keyboard.press('Enter', { delay: 150 });
  // Long before the first would have ended by itself.
  await page.getByText(/^Ad 2 of 2/).waitFor({ timeout: 15_000 });
  await page.getByText(/^Ad /).waitFor({ state: 'detached' });

  // Waits for a beat newer than the break, or the largest progress might date from before the ads.
  const before = (await progress(tv)).length;
  await expect.poll(async () => (await progress(tv)).length).toBeGreaterThan(before);
  // Had the break's 33 seconds counted, the beats after it would tell at least 4 + 33 = 37.
  expect(Math.max(...(await progress(tv)))).toBeLessThan(15);

  const reports = (await tv.requests('/analytics/reports')).map(({ body }) => body as Report);
  const [start, ...more] = reports.filter(({ event }) => event === 'monitor');
  expect(start?.data).toMatchObject({ video_id: `${FILM}`, engines: ['hlsjs', 'Hls'] });
  expect(more).toEqual([]);
  // Lets through the events of the break and adplay itself, so that other ad events don't upset
  // the order.
  const told = reports.map(({ event }) => event).filter((event) => /^ad(break|play$)/.test(event));
  expect(told).toEqual(['adbreakstart', 'adplay', 'adplay', 'adbreakend']);
  expect(tv.errors).toEqual([]);
});
