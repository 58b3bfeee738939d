import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

const FILM = 1001;
const advert = (id: string, duration: number, skipAfter?: number) => ({ id, duration, skipAfter });
const breaks = [{ start: 4, adverts: [advert('kettle', 30, 2), advert('ferry', 3)] }];

/** How far the service believes the viewer has got, in seconds without ads. */
const progress = async (tv: Television) =>
  (await tv.requests('/api/heartbeat')).flatMap(({ body }) =>
    (body as { progress: number }[]).map((beat) => beat.progress),
  );

test('ads within a film can be skipped in time, and count for nothing', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'built-in', signedIn: viewer });
  await tv.demo('item', { type: 'VOD', id: FILM, stream: { breaks } });
  await tv.hasFocus(/HERO/);
  await tv.press('Enter');
  await tv.hasFocus(/^VideoPlayer-/);
  await tv.press('Enter');

  const { page } = tv;
  await page.getByText(/^Ad 1 of 2/).waitFor();
  await tv.hasFocus('SKIP_AD');
  await tv.press('Enter');
  await page.getByText(/^Ad 2 of 2/).waitFor();
  await page.getByText(/^Ad /).waitFor({ state: 'detached' });

  const before = (await progress(tv)).length;
  await expect.poll(async () => (await progress(tv)).length).toBeGreaterThan(before);
  expect(Math.max(...(await progress(tv)))).toBeLessThan(15);
  expect(tv.errors).toEqual([]);
});
