/*
 * Checks the arithmetic behind the account grids: cutting lists into rows, splitting days into
 * rows, and the empty height below a short grid.
 */
import { expect, test } from 'vitest';
import { Styles } from '../../../theme/styles';
import { getDayRows } from '../history/dayRows';
import { calculateFocusGuideFooter, getGridVideoRows } from './gridRows';

const videos = (...ids: number[]) =>
  ids.map((id) => ({ id, type: 'VOD' as const, title: `${id}` }));

// Seven items at three a row need ceil(7 / 3) = 3 rows, and the last slice ends with the list. A
// missing list counts as empty.
test('a list is cut into rows, the last of which may be short', () => {
  const lengths = (count: number, perRow?: number) =>
    getGridVideoRows(Array(count).fill(0), perRow).map((row) => row.videos.length);
  expect(lengths(7, 3)).toEqual([3, 3, 1]);
  expect(lengths(6, 3)).toEqual([3, 3]);
  expect(lengths(0)).toEqual([]);
  expect(getGridVideoRows(undefined)).toEqual([]);
});

// Four videos at three a row spread the first day over two rows, of which only the first is
// flagged. Timestamp 0 means an unknown day.
test('a day has its date once, and videos of an unknown day are left out', () => {
  const rows = getDayRows(
    [
      { timestamp: 2000, videos: videos(1, 2, 3, 4) },
      { timestamp: 0, videos: videos(5) },
      { timestamp: 1000, videos: videos(6) },
    ],
    3,
  );
  expect(rows).toMatchObject([
    { timestamp: 2000, isFirstDateRow: true, videos: [{ id: 1 }, { id: 2 }, { id: 3 }] },
    { timestamp: 2000, isFirstDateRow: false, videos: [{ id: 4 }] },
    { timestamp: 1000, isFirstDateRow: true, videos: [{ id: 6 }] },
  ]);
});

// Three rows fill the view, so one row leaves 3 - 1 = 2 missing. Five would give -2 and is held at
// 0; NaN also ends as 0.
test.each([
  [1, 2],
  [2, 1],
  [3, 0],
  [5, 0],
  [Number.NaN, 0],
])('below %d rows there is room for %d more', (rowCount, missing) => {
  const row = Styles.CARD_HEIGHT + Styles.GUTTER_LARGE;
  expect(calculateFocusGuideFooter(rowCount)).toBe(missing * row);
});
