/*
 * Drives the search screen and the content grid with remote keys, and checks both where the focus
 * stands and what the service was asked. The three search journeys run the web build: they open
 * the search tab, type through the on-screen keyboard and then hold back, delay or fail answers,
 * so that the order of answers and key presses is certain. The grid journey scrolls until a page
 * fails and has to be asked for again. Waiting for a focus or a request between presses keeps a
 * key from arriving too early.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';
import { openTab } from './home.ts';

/**
 * One entry for each search so far, oldest first, and undefined where no filter was sent. So
 * at(-1) is the latest search, and the length tells how many there were.
 */
const facets = async (tv: Television) =>
  (await tv.requests('/v1/search')).map(({ query }) => query.facet);

test('results are filtered in a panel that Back closes step by step', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'composed-search' });
  await openTab(tv, /SEARCH/);
  await tv.hasFocus(/SEARCH_INPUT/);
  await tv.press('Enter');
  await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
  await tv.press('h', 'a', 'r');
  await tv.page.getByTestId('screen-search').getByText('Harbour Lights').waitFor();
  await tv.press('Escape');
  await tv.hasFocus(/SEARCH_INPUT/);

  await tv.press('ArrowDown');
  await tv.hasFocus(/buttonList-buttons\[0\]$/);
  await tv.press('Enter');
  await tv.hasFocus('contentType');
  await tv.press('Enter');
  await tv.hasFocus('FILTER_OPTION-Videos-0');
  // The promise runs its function at once, so release already resolves it by the time the route
  // below can use it.
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Searches wait here in the browser, so the first choice stays unanswered until release() is
  // called, however fast the service is.
  await tv.page.route('**/v1/search*', async (route) => {
    await isReleased;
    await route.continue();
  });
  // What is chosen while the page is on its way shows at once, and is asked for after it.
  await tv.press('Enter');
  await tv.page.getByTestId('Videos-button-selected').waitFor();
  await tv.press('ArrowDown', 'Enter');
  await tv.page.getByTestId('Series-button-selected').waitFor();
  release();
  await expect.poll(async () => (await facets(tv)).at(-1)).toBe('contentType:VOD,VOD_SERIES');
  // The first choice went out alone and the second followed in a request of its own, rather than
  // being lost or replacing the first.
  expect((await facets(tv)).at(-2)).toBe('contentType:VOD');

  // One Escape leads from the options back to their category, where (2) counts the two chosen. The
  // next one closes the panel and returns the focus to the button that opened it.
  await tv.press('Escape');
  await tv.hasFocus('contentType');
  await tv.page.getByText('(2)').waitFor();
  await tv.press('Escape');
  await expect.poll(() => tv.page.getByTestId('filter-menu').count()).toBe(0);
  await tv.hasFocus(/buttonList-buttons\[0\]$/);

  // The way up from the first result leads there too, though it stands far from it.
  await tv.press('ArrowDown', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft');
  await tv.hasFocus(/cards\[0\]$/);
  await tv.press('ArrowUp');
  await tv.hasFocus(/buttonList-buttons\[0\]$/);
});

test('results that come late leave the focus in the field', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'composed-search' });
  await openTab(tv, /SEARCH/);
  await tv.hasFocus(/SEARCH_INPUT/);
  await tv.press('Enter');
  await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
  await tv.press('h', 'a', 'r');
  await tv.page.getByTestId('screen-search').getByText('Harbour Lights').waitFor();
  const cards = tv.page.getByTestId('search-result-list').locator('[data-focus-key]');
  // The number of results for "har", to be compared with the fewer that "harb" finds.
  const found = await cards.count();
  const asked = (await facets(tv)).length;
  await tv.demo('answer', { path: '/v1/search', delay: 2000 });
  await tv.press('b');
  // The request must be out before Escape, so that the keyboard closes while the answer is still
  // held back for two seconds.
  await expect.poll(async () => (await facets(tv)).length).toBe(asked + 1);
  await tv.press('Escape');
  await tv.hasFocus(/SEARCH_INPUT/);
  // Fewer cards show that the late answer has been drawn. Only then does ArrowDown prove that the
  // focus was still in the field.
  await expect.poll(() => cards.count()).toBeLessThan(found);
  await tv.press('ArrowDown');
  await tv.hasFocus(/buttonList-buttons\[0\]$/);
});

test('a search that fails while the viewer types is told after that, and tried again', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'composed-search' });
  const asked = async () => (await tv.requests('/v1/search')).at(-1)?.query.query;
  await openTab(tv, /SEARCH/);
  await tv.hasFocus(/SEARCH_INPUT/);
  await tv.press('Enter');
  await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
  // Two failures, one for "har" and one for "harb", so that the third request, made by the retry,
  // succeeds.
  await tv.demo('answer', { path: '/v1/search', status: 500, times: 2 });
  const letters = [...'harb'];
  // splice takes the three letters out of the array as it returns them, which leaves just "b" for
  // the second press.
  await tv.press(...letters.splice(0, 3));
  await expect.poll(asked).toBe('har');
  await tv.press(...letters);
  await expect.poll(asked).toBe('harb');
  // Both searches have been sent by now, and the keyboard still has the focus. The error is waited
  // for only after Escape.
  await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
  expect(await tv.page.getByTestId('search-input').textContent()).toBe('harb');

  await tv.press('Escape');
  await tv.page.getByTestId('error-button-0').waitFor();
  await tv.press('Enter');
  await tv.page.getByTestId('screen-search').getByText('Harbour Lights').waitFor();
  expect(await asked()).toBe('harb');
  await tv.hasFocus(/SEARCH_INPUT/);

  // A filter whose answer fails meanwhile still holds for the next words.
  await tv.press('ArrowDown', 'Enter');
  await tv.hasFocus('contentType');
  await tv.press('Enter');
  await tv.hasFocus('FILTER_OPTION-Videos-0');
  let fail = () => {};
  const hasFailed = new Promise<void>((resolve) => {
    fail = resolve;
  });
  // A search stays pending until fail() is called and is then aborted in the browser, so it does
  // not reach the service.
  await tv.page.route('**/v1/search*', (route) => hasFailed.then(() => route.abort()));
  await tv.press('Enter');
  await tv.page.getByTestId('Videos-button-selected').waitFor();
  await tv.press('Escape');
  await tv.hasFocus('contentType');
  await tv.press('Escape');
  await tv.hasFocus(/buttonList-buttons\[0\]$/);
  await tv.press('ArrowUp', 'Enter');
  await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
  fail();
  // The icon goes once the aborted search has been dealt with. Lifting the route earlier could mix
  // that failure with the next search.
  await tv.page
    .getByTestId('screen-search')
    .getByTestId('loading-icon')
    .waitFor({ state: 'hidden' });
  await tv.page.unroute('**/v1/search*');
  await tv.press('o');
  await expect.poll(asked).toBe('harbo');
  // The filter went out with "harbo" although its own request was never answered, so the choice
  // does not depend on a successful answer.
  expect((await facets(tv)).at(-1)).toBe('contentType:VOD');
});

test('the grid shows all titles, and more of them further down', async () => {
  const tv = await openTelevision({ tenant: 'built-in' });
  await openTab(tv, /GRID/);
  await tv.page.getByTestId('search-result-list').waitFor();
  const pages = async () =>
    (await tv.requests('/view/content-grid')).map(({ query }) => query.lastSeen);
  // One page is asked for before any move. The failure set next therefore meets a later page, not
  // the first.
  await expect.poll(pages).toHaveLength(1);
  await tv.demo('answer', { path: '/view/content-grid', status: 500 });
  for (let row = 0; row < 5; row += 1) {
    const before = await tv.focused();
    await tv.press('ArrowDown');
    // Each step waits until the focus has moved, so all five presses count even while rows are
    // still being drawn.
    await expect.poll(() => tv.focused()).not.toBe(before);
  }
  // There is no way down from the last row until the page that failed has come after all.
  const last = await tv.focused();
  // Presses and reports in one step, so the poll below keeps pressing Down until the missing page
  // is there and the focus can leave the last row.
  const goOn = async () => {
    await tv.press('ArrowDown');
    return tv.focused();
  };
  await expect.poll(goOn).not.toBe(last);
  // It was asked for once more, and no page before or after it twice.
  const [, failed, again, ...later] = await pages();
  // With pages asked for as first, x, x, y, both failed and again are x, and later holds just y.
  expect(again).toBe(failed);
  expect(later).not.toContain(failed);
});
