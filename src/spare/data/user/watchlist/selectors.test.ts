/*
 * Draws the listed watchlists from a hand-made store state, with and without shared ones, then
 * sorts records into detailed and not detailed. The state has gaps on purpose, so the tests also
 * pin down what is dropped.
 */
import { expect, test } from 'vitest';
import { isDetailedWatchlist, WatchlistSelectors } from './selectors';

test.each([
  [false, ['own', 'shared']],
  [true, ['own']],
])('the listed watchlists, without shared ones: %s', (excludeShared, names) => {
  // Neither 'VOD.gone' nor the id 'gone' leads to anything stored, so both must vanish without an
  // error. Record 3 is stored but has no place in `ids`, so it must not appear.
  const data = {
    1: { name: 'own', ownership: 'OWNED', content: ['VOD.1', 'VOD.gone'] },
    2: { name: 'shared', ownership: 'SHARED' },
    3: { name: 'not listed', ownership: 'OWNED' },
  };
  const film = { id: 1, type: 'VOD' };
  const state = {
    watchlist: { ids: [1, 'gone', 2], data, isFetching: false },
    content: { contents: { 'VOD.1': film } },
  } as never;
  const { watchlists, isFetching } = WatchlistSelectors.getState(state, excludeShared);
  expect(isFetching).toBe(false);
  expect(watchlists.map(({ name }) => name)).toEqual(names);
  expect(watchlists[0]?.content).toEqual([film]);
});

test('a watchlist is detailed when it holds videos, or nothing yet', () => {
  // The third list fails because its first entry is a playlist, although a video follows. Keys
  // such as 'VOD.1' are not videos yet.
  const lists = [[], [{ type: 'VOD' }], [{ type: 'PLAYLIST' }, { type: 'VOD' }], ['VOD.1'], null];
  const records = [...lists.map((content) => ({ content }) as never), undefined];
  expect(records.map(isDetailedWatchlist)).toEqual([true, true, false, false, false, false]);
});
