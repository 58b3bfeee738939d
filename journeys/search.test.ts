/*
 * Types into the search page with the on-screen keyboard and checks both what the viewer sees and
 * what the search index was asked for. The way leads from the side bar to the input, into the
 * keyboard and down to the rows of results or of suggestions. Failing answers show that a search
 * can be repeated and that an unavailable film leaves its row in place.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';
import { openTab } from './home.ts';
import { pressKey } from './typing.ts';

async function openSearch(tv: Television) {
  await openTab(tv, /SEARCH/);
  await tv.page.getByTestId('search-input').waitFor();
}

/** The cards of a row. */
const results = (tv: Television, row: string) =>
  tv.page.locator(`[data-focus-key^="VIDEO_LIST-search-${row}-"]`);

/** What the search index was asked for, in order. */
const queries = async (tv: Television) =>
  (await tv.requests('/1/indexes/')).map(
    ({ body }) => (body as { requests: { query: string }[] }).requests[0]?.query,
  );

test.each(['androidtv', 'web'] as const)(
  'three letters find the film in the %s build',
  async (build) => {
    const tv = await openTelevision({ build });
    await openSearch(tv);
    await expect.poll(() => tv.page.getByText('Popular Videos').count()).toBe(1);
    // One build starts on the first row of suggestions and the other in the input; after this both
    // are in the input.
    if (build === 'androidtv') {
      await tv.hasFocus(/^VIDEO_LIST-search-popularEvents/);
      await tv.press('ArrowUp');
    }
    await tv.hasFocus(/^SEARCH_INPUT-TEXT_INPUT-/);

    await tv.press('Enter');
    await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
    for (const letter of 'har') await pressKey(tv, letter);
    await results(tv, 'search-VOD-bucket').getByText('Harbour Lights').waitFor();
    // One search for each kind; a slow thumb may have asked for fewer letters first.
    expect((await queries(tv)).slice(-5)).toEqual(Array(5).fill('har'));
    expect(await tv.page.getByTestId('search-input').textContent()).toBe('har');

    // Closing the keyboard leads to the input first, and the results lie one press below it.
    await tv.press('Escape');
    await tv.hasFocus(/^SEARCH_INPUT-TEXT_INPUT-/);
    await tv.press('ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST-search-search-VOD-bucket/);
    await tv.press('ArrowUp', 'Enter');
    await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
    for (const letter of 'zzz') await pressKey(tv, letter);
    await tv.page.getByText('No Results were found').waitFor();
    // Something to watch all the same.
    await tv.press('Escape');
    await tv.hasFocus(/^SEARCH_INPUT-TEXT_INPUT-/);
    await tv.press('ArrowDown');
    await tv.hasFocus(/SEARCH_FALLBACK/);

    // Closing the keyboard confirms the words, and so asks again for what failed.
    await tv.demo('answer', { path: '/1/indexes/', status: 503, times: 0 });
    await tv.press('ArrowUp', 'Enter');
    await tv.hasFocus(/^CUSTOM_KEYBOARD_/);
    await pressKey(tv, 'z');
    await tv.page.getByText('Sorry, something went wrong.').waitFor();
    await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
    // No letter is typed here: closing the keyboard alone has to send the search again, and its
    // answer replaces the error.
    await tv.press('Escape');
    await tv.page.getByText('No Results were found').waitFor();
  },
);

test('a film that is gone says so, and the results stay', async () => {
  const tv = await openTelevision({ tenant: 'built-in' });
  await openSearch(tv);
  await tv.hasFocus(/^VIDEO_LIST-search-popularEvents/);
  // The second row has to be drawn before ArrowDown, or the press would have nowhere to go.
  await results(tv, 'popularVods').first().waitFor();
  await tv.press('ArrowDown');
  await tv.hasFocus(/^VIDEO_LIST-search-popularVods/);
  // Only the first request fails. Closing the message leads back to the same row, where a second
  // Enter opens the film.
  await tv.demo('answer', { path: '/v2/vod/', status: 404 });
  await tv.press('Enter');
  await tv.page.getByText('404 Not Found').waitFor();
  await tv.press('Enter');
  await tv.hasFocus(/^VIDEO_LIST-search-popularVods/);
  await tv.press('Enter');
  await tv.page.getByTestId('button-Play').waitFor();
});
