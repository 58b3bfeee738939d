import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';

const PRIMARY_BUTTON = /HERO_ACTIONS_PRIMARY_BUTTON$/;

const askedSections = async (tv: Television) =>
  (await tv.requests('/v4/content/')).map(({ path }) => path.split('/content/')[1]);

/** Goes down until a row of this id has focus, as fast as rows come. */
async function goToRow(tv: Television, row: string) {
  await expect
    .poll(
      async () => {
        const key = await tv.focused();
        if (!key?.startsWith(`VIDEO_LIST-home-${row}-`)) await tv.press('ArrowDown');
        return key;
      },
      { timeout: 15_000, interval: 100 },
    )
    .toContain(`VIDEO_LIST-home-${row}-`);
}

test('rows come into view as focus goes down, and more of them before the last', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  expect(await askedSections(tv)).toEqual(['home']);

  await goToRow(tv, 'K');
  const card = tv.page.locator('[data-focused="true"]');
  await expect.poll(async () => (await card.boundingBox())?.y).toBeLessThan(400);
  expect((await tv.requests('/v4/content/home')).map(({ query }) => query.lastSeen)).toEqual([
    undefined,
    'D',
    'G',
    'L',
  ]);
});

test('a section link opens its section, and back leads to the card', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  await goToRow(tv, 'H');
  const link = (await tv.focused()) ?? '';
  await tv.press('Enter');
  await tv.hasFocus(/^CustomSection.*PRIMARY_BUTTON$/);
  await tv.press('Escape');
  await tv.hasFocus(link);
});

test('a link to the section it stands in starts that over', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  await goToRow(tv, 'H');
  for (let card = 0; card < 5; card += 1) await tv.press('ArrowRight');
  await tv.hasFocus('VIDEO_LIST-home-H-906-5');
  const before = await askedSections(tv);
  await tv.press('Enter');
  await tv.hasFocus(PRIMARY_BUTTON);
  expect(await askedSections(tv)).toEqual([...before, 'home']);
});

test('a series that can not be loaded says so and leaves the viewer on its card', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  await goToRow(tv, 'D');
  const series = (await tv.focused()) ?? '';
  await tv.demo('answer', { path: '/v4/series/', times: 0, status: 500 });
  await tv.press('Enter');
  await expect.poll(() => tv.page.getByText('Sorry, something went wrong').count()).toBe(1);
  await tv.press('Enter');
  await tv.hasFocus(series);
});

test('a Home without content offers a way on', async () => {
  const tv = await openTelevision({ page: '/device.html' });
  await tv.demo('answer', { path: '/v4/content/home', times: 0, status: 500 });
  await tv.page.goto(tv.url);
  await expect
    .poll(() => tv.page.getByTestId('error-heading').textContent())
    .toBe('No content available');
  await tv.hasFocus('ERROR_BUTTON-home');
});
