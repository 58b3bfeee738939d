/*
 * Walks through the rows of Home and the pages behind their cards, and checks where the focus is
 * and which pages were asked for. Lists come in parts, each request naming in `lastSeen` what the
 * viewer already has, so the recorded requests show when more was loaded and whether anything was
 * asked for twice. Delayed and failing answers bring about the moments in which a press or a late
 * page could move the focus wrongly.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';
import { goToRow, openTab } from './home.ts';

const PRIMARY_BUTTON = /HERO_ACTIONS_PRIMARY_BUTTON$/;

/** Of each section asked for, its name; further pages of it may come at any time. */
const askedSections = async (tv: Television) =>
  (await tv.requests('/v4/content/'))
    .filter(({ query }) => !query.lastSeen)
    .map(({ path }) => path.split('/content/')[1]);

test.each(['androidtv', 'web'] as const)(
  'each press leads one row further, however quick, in the %s build',
  async (build) => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(PRIMARY_BUTTON);
    // The presses go out without a wait for the focus in between, so one that is lost or counted
    // twice ends on another row.
    await tv.press('ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST-home-D-/);
    await tv.press('ArrowUp', 'ArrowUp', 'ArrowUp');
    await tv.hasFocus(/^VIDEO_LIST-home-B-/);
  },
);

test.each(['androidtv', 'web'] as const)(
  'rows come into view as focus goes down, and more of them before the last, in the %s build',
  async (build) => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(PRIMARY_BUTTON);
    expect(await askedSections(tv)).toEqual(['home']);

    // The focus key of the card that was reached, kept to check the way back from the side bar.
    const place = await goToRow(tv, 'K');
    const card = tv.page.locator('[data-focused="true"]');
    await expect.poll(async () => (await card.boundingBox())?.y).toBeLessThan(400);
    // The first request has no `lastSeen`, and the later ones continue after D, G and L. The focus
    // is on K, which comes before L, so the part after L was fetched before the last row was
    // reached.
    expect((await tv.requests('/v4/content/home')).map(({ query }) => query.lastSeen)).toEqual([
      undefined,
      'D',
      'G',
      'L',
    ]);

    // This one is indented: what stands further left above and below it isn't meant.
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^SIDE_NAV_BAR/);
    await tv.press('ArrowRight');
    await tv.hasFocus(place);
  },
);

test('rows that did not come are asked for again with down on the last one', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  // Set only after Home has come, so the first rows are there and each further part fails until
  // the answer is deleted.
  await tv.demo('answer', { path: '/content/home', status: 500, times: 0 });
  await goToRow(tv, 'D');
  // D ends the first part. With nothing below it the focus must stay there.
  await tv.press('ArrowDown');
  await tv.hasFocus(/home-D-/);
  await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
  // A press while the failed page is still on its way asks for nothing.
  const nextRow = tv.page.getByText('While the Kettle Boils');
  // Presses only while the row is missing. A press after it has come would move the focus past
  // what is being checked.
  const askAgain = async () => {
    if (!(await nextRow.count())) await tv.press('ArrowDown');
    return nextRow.count();
  };
  await expect.poll(askAgain, { interval: 1000 }).toBeGreaterThan(0);
  await tv.press('ArrowDown');
  // The press that asked leads on by itself where the place of the next row was drawn in time.
  await tv.hasFocus(/home-[EF]-/);
});

test('a row goes on as long as the arrow is held, and asks for a page again only if it failed', async () => {
  const tv = await openTelevision();
  await tv.demo('answer', { path: '/bucket/A', status: 500 });
  await tv.hasFocus(PRIMARY_BUTTON);
  await goToRow(tv, 'A');
  // The first cards come along with the row itself, so reaching it asks for nothing more.
  expect(await tv.requests('/bucket/A')).toEqual([]);
  // Pressing a key down again without letting it go counts as holding it, and at 40 ms between
  // rounds it repeats quickly enough to meet pages that are still loading.
  const holdOn = async () => {
    await tv.page.keyboard.down('ArrowRight');
    return tv.focused();
  };
  await expect.poll(holdOn, { interval: 40 }).toMatch(/-44$/);
  await tv.page.keyboard.up('ArrowRight');
  const pages = (await tv.requests('/bucket/A')).map(({ query }) => query.lastSeen);
  // The part after c8 is there twice because it failed once. The next two, 15 cards further on
  // each time, were asked for once although the key went on repeating while they loaded.
  expect(pages).toEqual(['c8', 'c8', 'c23', 'c38']);
});

test('a section link opens its section, and back leads to the card', async () => {
  const tv = await openTelevision();
  // The same card must have the focus again after Back.
  await tv.hasFocus(PRIMARY_BUTTON);
  const link = await goToRow(tv, 'H');
  await tv.press('Enter');
  await tv.hasFocus(/^CustomSection.*PRIMARY_BUTTON$/);
  await tv.press('Escape');
  await tv.hasFocus(link);
});

test('a page that is left while its rows are still drawn stands still on the way back', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  const link = await goToRow(tv, 'H');
  const focused = tv.page.locator('[data-focused="true"]');
  // The list is given time to scroll the row up first, so that the page is left from its final
  // place.
  await expect.poll(async () => (await focused.boundingBox())?.y).toBeLessThan(300);
  await tv.press('Enter');
  // Matches a key without `-home-` in it, which means that the focus has moved to the new page.
  await tv.hasFocus(/^(?!.*-home-)/);
  // Rows go on being drawn behind the new page.
  await tv.page.waitForTimeout(1500);
  await tv.press('Backspace');
  await tv.hasFocus(link);
  // Runs in the page itself and notes the card's top edge in each frame for half a second. The set
  // holds different values only, so a card that stands still leaves one entry. The last three rows
  // are measured as well.
  const { places, rowHeights } = await tv.page.evaluate(async () => {
    const card = document.querySelector('[data-focused="true"]') as Element;
    const places = new Set<number>();
    for (const end = performance.now() + 500; performance.now() < end; ) {
      await new Promise(requestAnimationFrame);
      places.add(Math.round(card.getBoundingClientRect().top));
    }
    const column = card.closest('[data-testid="contentList"]') as Element;
    const rows = [...(column.firstElementChild as Element).children].slice(-3);
    return { places: [...places], rowHeights: rows.map((row) => row.clientHeight) };
  });
  // A height of zero would mean a row that was never drawn, and a card could stand still merely
  // because nothing above or below it was filled in.
  expect(places).toHaveLength(1);
  expect(Math.min(...rowHeights)).toBeGreaterThan(0);
});

test('a link to the section it stands in starts that over', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  await goToRow(tv, 'H');
  // Four steps lead to the fifth card, number 4 in the focus key, which links to Home itself.
  for (let card = 0; card < 4; card += 1) await tv.press('ArrowRight');
  await tv.hasFocus('VIDEO_LIST-home-H-906-4');
  const before = await askedSections(tv);
  await tv.press('Enter');
  await tv.hasFocus(PRIMARY_BUTTON);
  // One more request for Home must follow those made so far: the section is loaded again and
  // starts at its top.
  expect(await askedSections(tv)).toEqual([...before, 'home']);
});

test('a series that can not be loaded, or comes after Back, leaves the viewer on its card', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(PRIMARY_BUTTON);
  const series = await goToRow(tv, 'D');
  await tv.demo('answer', { path: '/v4/series/', delay: 1000 });
  // Listening starts before the press, as an answer that comes sooner would be missed. Back is
  // pressed within the second that it is held up, so the series arrives when nobody waits for it.
  const answer = tv.page.waitForResponse(/\/v4\/series\//);
  await tv.press('Enter', 'Escape');
  await answer;
  await tv.press('ArrowRight', 'Enter');
  await tv.hasFocus(series);

  await tv.demo('answer', { path: '/v4/series/', times: 0, status: 500 });
  await tv.press('Enter');
  // One message and no second one on top of it; closing it leads back to the card.
  await expect.poll(() => tv.page.getByText('Sorry, something went wrong').count()).toBe(1);
  await tv.press('Enter');
  await tv.hasFocus(series);
});

test.each(['androidtv', 'web'] as const)(
  'a press while a page loads does not reach the one that is still in sight, in the %s build',
  async (build) => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(PRIMARY_BUTTON);
    await goToRow(tv, 'C');
    await tv.demo('answer', { path: '/v4/playlist/', delay: 5000 });
    await tv.press('Enter');
    // Only once the loading page shows are the next keys pressed, with most of the five seconds
    // still to go.
    await tv.page.getByTestId('playlist-loading').waitFor();
    await tv.press('ArrowDown', 'Enter');
    await tv.hasFocus(/^PLAYLIST_VIDEO_CARD/);
    // An Enter that reached the old page would have opened a playlist a second time.
    expect(await tv.requests('/v4/playlist/')).toHaveLength(1);
  },
);

test('a Home that could not be loaded can be tried again', async () => {
  // Opens on a page other than the app, so that the failure is in place before the app makes its
  // first request.
  const tv = await openTelevision({ page: '/device.html' });
  await tv.demo('answer', { path: '/v4/content/home', times: 0, status: 500 });
  await tv.page.goto(tv.url);
  await expect
    .poll(() => tv.page.getByTestId('error-heading').textContent())
    .toBe('Sorry, something went wrong.');
  await tv.hasFocus('ERROR_BUTTON-tryAgain-home');
  await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
  await tv.press('Enter');
  await tv.hasFocus(PRIMARY_BUTTON);

  // Whatever script is lost soon after, the app goes on and doesn't look for a new version of itself.
  const pages: string[] = [];
  // Listens only from here on, so the page load above isn't counted. A request for `/` would mean
  // that the app had started itself again over the missing script.
  tv.page.on('request', (request) => pages.push(new URL(request.url()).pathname));
  await tv.page.route(/assets\/Browse-/, (route) => route.abort());
  await openTab(tv, /BROWSE/);
  await tv.page.getByTestId('error-button-0').waitFor();
  expect(pages).not.toContain('/');
});
