/*
 * Checks how a row of season tabs is first put together and how it then grows at one end,
 * comparing the ids in order and the flags for open ends.
 */
import { expect, it } from 'vitest';
import { addTabs, getFirstTabs } from './tabUtils';

const seasons = (from: number, count: number, episodeCount = 3) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index, episodeCount }));

const current = { id: 100 };
const getIds = ({ tabs }: { tabs: readonly { id: string | number }[] }) => tabs.map(({ id }) => id);

it('the current season stands among its neighbours that have episodes', () => {
  const answer = {
    precedingSeasons: [...seasons(80, 19), { id: 99, episodeCount: 0 }],
    followingSeasons: seasons(101, 20),
  };
  const row = getFirstTabs(current, answer);
  expect(getIds(row)).toEqual([...Array(19).keys()].map((n) => 80 + n).concat(100, getRange(101)));
  expect(row.openEnds).toEqual({ precedingSeasons: false, followingSeasons: true });
  // An empty answer leaves the current season alone; it has no `episodeCount` and stays, because
  // the filter is applied to its neighbours.
  expect(getIds(getFirstTabs(current, {}))).toEqual([100]);
});

/**
 * The table below calls this while the module loads, so it must stand above it; the test before
 * runs later and can use it too.
 */
const getRange = (from: number) => [...Array(20).keys()].map((n) => from + n);

it.each([
  ['precedingSeasons', 7, [1, 2, 3, 4, 5, 6, 7, 100], false],
  ['followingSeasons', 20, [100, ...getRange(1)], true],
] as const)('%s join at their end, which a short page closes', (end, count, ids, isOpen) => {
  const row = getFirstTabs(current, {});
  // An empty answer closes both ends, and `addTabs` can't open a closed one, so they are opened by
  // hand.
  const open = { ...row, openEnds: { precedingSeasons: true, followingSeasons: true } };
  // Both lists are filled, to show that the one for `end` alone is read.
  const answer = { precedingSeasons: seasons(1, count), followingSeasons: seasons(1, count) };
  const grown = addTabs(open, end, answer);
  expect(getIds(grown)).toEqual(ids);
  expect(grown.openEnds).toEqual({ ...open.openEnds, [end]: isOpen });
});
