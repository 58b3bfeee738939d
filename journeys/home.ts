import type { Television } from './harness.ts';

/** The rows of the sample service's Home, from its top. */
const ROWS = ['B', 'A', 'C', 'D', 'E', 'F', 'NOWN', 'G', 'H', 'J', 'K', 'L', 'M'];

const inRow = (row: string) => new RegExp(`^VIDEO_LIST-home-${row}-`);

/** Goes down from the heroes, one press a row, and gives the card that has focus then. */
export async function goToRow(tv: Television, row: string) {
  for (const next of ROWS.slice(0, ROWS.indexOf(row) + 1)) {
    await tv.press('ArrowDown');
    await tv.hasFocus(inRow(next));
  }
  return (await tv.focused()) ?? '';
}
