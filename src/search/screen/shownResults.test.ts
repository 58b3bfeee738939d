/*
 * Checks which rows and message stand below the search input, and which row is offered as a
 * suggestion. The table of cases starts from one base search and changes a few fields at a time,
 * while the last test calls `getFallbackRow` directly.
 */
import { describe, expect, it } from 'vitest';
import { BucketType } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import { getFallbackRow, getShownResults, type Row } from './shownResults';

/**
 * `Array(count)` has a length but no items, which is enough because only the length of
 * `contentList` is read.
 */
const row = (bucketId: string, count = 1, type: string = BucketType.VOD) =>
  ({
    bucketId,
    type,
    contentList: Array<ContentItem>(count),
    rowTypeData: { title: 'Own' },
  }) as Row;

const full = row('videos');
const empty = row('live', 0);
const fallback = row('popular');

describe('below the input stand', () => {
  const search = {
    rows: [empty, full],
    fallback,
    isFetching: false,
    hasFailed: false,
    hasPopularFailed: false,
    searchTerm: 'har',
    didFirstSearch: true,
  };
  // Each case gives its name, the changed fields, the expected bucket ids and the expected
  // message.
  it.each([
    ['what was found', {}, ['videos'], undefined],
    ['a loader over a suggestion', { isFetching: true }, ['popular'], 'loader'],
    [
      'a suggestion alone at first',
      { isFetching: true, didFirstSearch: false },
      ['popular'],
      undefined,
    ],
    ['the word that nothing was found', { rows: [empty] }, ['popular'], 'nothingFound'],
    ['the same without a suggestion', { rows: [], fallback: undefined }, [], 'nothingFound'],
    ['a failure as what it is', { hasFailed: true }, ['popular'], 'failed'],
    [
      'no word about popular rows that failed',
      { rows: [empty], hasPopularFailed: true, searchTerm: '' },
      [],
      undefined,
    ],
  ])('%s', (_, change, rows, message) => {
    // `change` is spread last so that it wins; even `fallback: undefined` overrides, which is how
    // one case takes the suggestion away.
    const shown = getShownResults({ ...search, ...change });
    expect(shown.rows.map(({ bucketId }) => bucketId)).toEqual(rows);
    expect(shown.message).toBe(message);
  });
});

it('suggests what is popular, else the best row of the first page under another name', () => {
  const live = row('live', 1, BucketType.LIVE);
  const playlist = row('lists', 1, BucketType.VOD_PLAYLIST);
  expect(getFallbackRow([full], [live], 'Popular')?.bucketId).toBe('videos-SEARCH_FALLBACK');
  // The live row comes first and the seasons second, yet the playlist is chosen, because the order
  // of the suggested types counts before that of the rows.
  const suggestion = getFallbackRow(
    [],
    [live, row('s', 1, BucketType.SEASONS), playlist],
    'Popular',
  );
  expect(suggestion).toMatchObject({
    bucketId: 'lists-SEARCH_FALLBACK',
    rowTypeData: { title: 'Popular' },
  });
  // The new title must land in a copy and leave the source row as it was.
  expect(playlist.rowTypeData?.title).toBe('Own');
  expect(getFallbackRow([], [], 'Popular')).toBeUndefined();
});
