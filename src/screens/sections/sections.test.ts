/*
 * Tests the logic behind a section's screen without rendering anything: where cards lead, which
 * rows and views are shown, when a section is loaded and which rows are drawn. Small builders make
 * partial items and rows and cast them to the full types, so each case names only the fields it
 * depends on. The window test differs from the rest in carrying its state from one focus position
 * to the next.
 */
import { expect, test } from 'vitest';
import { sectionInitialState } from '../../data/content/initialState';
import type { ContentItem, DenormalizedBucket } from '../../data/content/types';
import { getRowItems, getRowTitle } from '../../rows/rowItems';
import { getCardDestination } from './cardPress';
import { getNextWindow, isInWindow, isWindowUrgent, type RowWindow } from './rowWindow';
import { getSectionView, isSectionDue } from './sectionView';
import { getRowKey, getShownRows } from './shownRows';
import { areRowsSame, combineRows } from './useSectionDataHook';

/**
 * `fields` is spread last, so a case can replace the default id and title.
 */
const item = (fields: object) => ({ id: 1, title: 'T', ...fields }) as ContentItem;

// The current section is 'home' throughout, so the 'Home' case shows that letter case is ignored.
// A section link without a name leads nowhere.
test.each([
  [{ type: 'EPG' }, true, 'nowhere'],
  [{ type: 'SECTION_LINK', sectionName: 'docs' }, false, 'otherSection'],
  [{ type: 'SECTION_LINK', sectionName: 'Home' }, false, 'thisSection'],
  [{ type: 'SECTION_LINK' }, false, 'nowhere'],
  [{ type: 'VOD_PLAYLIST' }, true, 'playlist'],
  [{ type: 'PLAYLIST' }, false, 'player'],
  [{ type: 'VOD_SEASON' }, false, 'season'],
  [{ type: 'VOD_SERIES' }, false, 'series'],
  [{ type: 'SERIES' }, false, 'player'],
  [{ type: 'VOD' }, false, 'player'],
])('a press on %j leads to its place', (fields, isPlaylistCard, destination) => {
  expect(getCardDestination(item(fields), 'home', isPlaylistCard)).toBe(destination);
});

/**
 * The programmes are one object repeated, which is enough where only their number matters.
 */
const channel = (id: string, programmes: number) =>
  item({ type: 'EPG', id, categoryId: 10001, programmes: Array(programmes).fill({ id: 1 }) });
const row = (bucketId: string, type: string, contentList: ContentItem[]) =>
  ({ bucketId, type, name: bucketId, contentList }) as unknown as DenormalizedBucket;

test('a guide stands among the rows with its controls, its time bar and its channels', () => {
  const films = row('A', 'VOD', [item({ type: 'VOD' })]);
  const nowNext = row('N', 'EPG_NOW_NEXT', [channel('1', 1)]);
  // A now-and-next row passes through unchanged, unlike a guide, which is split up.
  expect(combineRows([films, nowNext])).toEqual([films, nowNext]);

  const guide = row('G', 'EPG', [
    channel('a', 0),
    channel('b', 2),
    channel('c', 1),
    channel('d', 1),
  ]);
  const rows = combineRows([films, guide]);
  // One film row, two rows for the controls and the time bar, and four channels make seven.
  expect(rows).toHaveLength(7);
  // A channel without programmes has nothing to show; the controls above it serve the others.
  expect(getShownRows(rows).map(getRowKey)).toEqual(['A', 'a_1', 'a_2', 'b_3', 'c_4', 'd_5']);
  // When no channel has programmes, the controls and the time bar go too.
  expect(getShownRows(combineRows([row('G', 'EPG', [channel('a', 0)])]))).toEqual([]);
});

test('rows stay the same until a count changes, but for those of programmes', () => {
  const vod = (watchProgress: number) => item({ type: 'VOD', watchProgress });
  const films = [row('A', 'VOD', [vod(0)])];
  // Progress moving from 0 to 9 leaves the rows the same, while another item or another bucket id
  // does not.
  expect(areRowsSame(films, [row('A', 'VOD', [vod(9)])])).toBe(true);
  expect(areRowsSame(films, [row('A', 'VOD', [vod(0), vod(0)])])).toBe(false);
  expect(areRowsSame(films, [row('B', 'VOD', [vod(0)])])).toBe(false);
  for (const type of ['EPG', 'EPG_NOW_NEXT']) {
    // Called twice to get separate but equal rows: even equal content counts as changed for these
    // types.
    const programmes = () => [row('G', type, [channel('a', 1)])];
    expect(areRowsSame(programmes(), programmes())).toBe(false);
  }
});

/**
 * The base for each case below, which overrides only what it names. The combined cases fix the
 * precedence: content before loading, loading before failure.
 */
const nothing = {
  isFetching: false,
  hasRows: false,
  hasHeroes: false,
  hasFailed: false,
  isInFront: true,
};
test.each([
  [{ isFetching: true }, 'loader'],
  [{}, 'noContent'],
  [{ hasFailed: true }, 'loadError'],
  [{ isInFront: false }, 'content'],
  [{ hasHeroes: true }, 'content'],
  [{ hasHeroes: true, hasFailed: true }, 'content'],
  [{ hasHeroes: true, isFetching: true }, 'content'],
  [{ isFetching: true, hasFailed: true }, 'loader'],
  [{ isFetching: true, hasRows: true }, 'content'],
])('a section that is %j shows its %s', (state, view) => {
  expect(getSectionView({ ...nothing, ...state })).toBe(view);
});

/**
 * `isSectionDue` recognises an untouched section by identity, so this very object has to be passed
 * both as the stored state and as `initial`.
 */
const initial = { ...sectionInitialState };
test.each([
  ['that was never named', undefined, [true, true]],
  ['that nobody opened yet', initial, [true, true]],
  ['that loads', { isFetching: true }, [false, false]],
  ['with rows', { bucketIds: ['A'] }, [false, false]],
  ['without rows', { heroes: [{}] }, [true, false]],
  ['that failed', { error: true }, [true, true]],
])('a section %s is asked for, as the default one and as another: %j', (_, fields, due) => {
  const isStored = fields && fields !== initial;
  // The untouched section is handed on as it is, since a copy would no longer be identical to
  // `initial`. The others start with `isFetching` off, so that only their own fields decide.
  const stored = isStored ? { ...initial, isFetching: false, ...fields } : fields;
  const ask = (isDefault: boolean) =>
    isSectionDue(stored as Parameters<typeof isSectionDue>[0], { initial, isDefault });
  expect([ask(true), ask(false)]).toEqual(due);
});

/** The steps that the window takes until it comes to rest. */
function getWindows(window: RowWindow, focused: number, count: number): RowWindow[] {
  // Ends only because the window settles: a rule that widened and narrowed in turn would recurse
  // without end. A window already at rest gives an empty list.
  const next = getNextWindow(window, focused, count);
  const isAtRest = next.from === window.from && next.to === window.to;
  return isAtRest ? [] : [next, ...getWindows(next, focused, count)];
}

test('the rows around the focus are drawn one by one, the focused one first', () => {
  // The window carries over between positions. From 3 to 12 the focus lies beyond the drawn rows 0
  // to 8, so drawing restarts at row 12 alone and grows to rows 7 to 17.
  let window = { from: 0, to: 2 };
  for (const focused of [0, 1, 2, 3, 12, 29, 28, 10, 0]) {
    for (const next of getWindows(window, focused, 30)) {
      expect(isInWindow(next, focused)).toBe(true);
      // Each step adds one row at most; a jump passes as well, because it shrinks the window to
      // one row.
      expect(next.to - next.from).toBeLessThanOrEqual(window.to - window.from + 1);
      window = next;
    }
    expect(isInWindow(window, Math.max(0, focused - 5))).toBe(true);
    expect(isInWindow(window, Math.min(29, focused + 5))).toBe(true);
    // Eight rows kept on each side and the focused one make 17.
    expect(window.to - window.from).toBeLessThanOrEqual(17);
    // Who goes back and forth draws nothing anew.
    const below = Math.min(focused + 1, 29);
    // With focus on 3 the window ends at 9. Stepping to 4 moves the end to 10, and stepping back
    // keeps it there, so the second step down has nothing to draw. The fallback covers a focus
    // change that takes no steps.
    const there = getWindows(window, below, 30).at(-1) ?? window;
    const back = getWindows(there, focused, 30).at(-1) ?? there;
    expect(getWindows(back, below, 30)).toEqual([]);
    expect(isWindowUrgent(window, focused, 30)).toBe(false);
  }
  // Only row 4 is drawn beyond row 3, one fewer than the reserve of two, and more rows follow.
  expect(isWindowUrgent({ from: 0, to: 5 }, 3, 30)).toBe(true);
});

test('a row names its day in words, and shows only playlists with videos', () => {
  // Only a full date is put into words; a title that merely begins with a year stays as it is.
  expect(getRowTitle('2024-05-17')).toBe('MAY 17, 2024');
  expect(getRowTitle('2024 in Review')).toBe('2024 in Review');
  // The index serves as id, so playlist 0 has three videos and playlist 1 has none. Passing true
  // keeps the empty one.
  const playlists = [3, 0].map((vodCount, id) => item({ type: 'PLAYLIST', id, vodCount }));
  expect(getRowItems(playlists)).toEqual([playlists[0]]);
  expect(getRowItems(playlists, true)).toHaveLength(2);
});
