/*
 * Checks which content getPlayedContent builds from an item and its row. A minimal store holds two
 * watchlists, and the cases differ in season, watchlist and row type.
 */
import { expect, it } from 'vitest';
import type { ContentItem } from '../../../data/content/types';
import { type AppStore, setStore } from '../../../store';
import { getPlayedContent } from './bucketPress';

/**
 * The episode below belongs to season 71, so w1 contains its season and w2 does not.
 */
const watchlist = {
  data: { w1: { content: ['VOD_SEASON.71'] }, w2: { content: ['VOD_SEASON.72'] } },
};
const contents = {
  'VOD_SEASON.71': { id: 71, type: 'VOD_SEASON' },
  'VOD_SEASON.72': { id: 72, type: 'VOD_SEASON' },
};
// The watchlist lookup reads the global store, so it has to be set before the cases run.
setStore({ getState: () => ({ watchlist, content: { contents } }) } as unknown as AppStore);

const film = { id: 1, type: 'VOD' };
const episode = { ...film, episodeInformation: { season: 71 } };

// toMatchObject compares only the fields listed, so each case names just what matters to it.
it.each([
  ['an episode', episode, { type: 'season' }, { type: 'VOD_SEASON', seasonId: 71 }],
  ['one from a watchlist', episode, { watchlistId: 'w1' }, { watchlistId: 'w1' }],
  [
    'one whose season is not in the watchlist',
    episode,
    { watchlistId: 'w2' },
    { watchlistId: undefined },
  ],
  [
    'a film of a playlist',
    film,
    { type: 'playlist', id: 42 },
    { type: 'VOD_PLAYLIST', playlistId: 42 },
  ],
  ['an episode of a playlist', episode, { type: 'playlist', id: 42 }, { type: 'VOD_SEASON' }],
  ['a related film', film, { type: 'related', id: 'x', seriesId: 7 }, { ...film, seriesId: 7 }],
])('%s is watched as a part of what it belongs to', (_name, item, row, content) => {
  expect(getPlayedContent(item as unknown as ContentItem, row)).toMatchObject(content);
});
