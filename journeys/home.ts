import type { Television } from './harness.ts';

/** The rows of the sample service's Home, from its top. */
const ROWS = ['B', 'A', 'C', 'D', 'E', 'F', 'NOWN', 'G', 'H', 'J', 'K', 'L', 'M'];

const inRow = (row: string) => new RegExp(`^VIDEO_LIST-home-${row}-`);

/** Goes down from the heroes, one press a row, and gives the card that has focus then. */
export async function goToRow(tv: Television, row: string) {
  for (const next of ROWS.slice(0, ROWS.indexOf(row) + 1)) {
    // Further rows come page by page: until then there is nowhere to go.
    const card = tv.page.locator(`[data-focus-key^="VIDEO_LIST-home-${next}-"]`);
    await card.first().waitFor({ state: 'attached' });
    await tv.press('ArrowDown');
    await tv.hasFocus(inRow(next));
  }
  return (await tv.focused()) ?? '';
}

/** Goes down the open sidebar to an entry, and presses it. */
export async function chooseTab(tv: Television, entry: RegExp) {
  await tv.hasFocus(/^SIDE_NAV_BAR/);
  for (let press = 0; press < 20 && !entry.test((await tv.focused()) ?? ''); press += 1) {
    await tv.press('ArrowDown');
  }
  await tv.hasFocus(entry);
  await tv.press('Enter');
}

/** Opens a page from the heroes of Home. */
export async function openTab(tv: Television, entry: RegExp) {
  await tv.hasFocus(/HERO/);
  await tv.press('ArrowLeft');
  await chooseTab(tv, entry);
}
