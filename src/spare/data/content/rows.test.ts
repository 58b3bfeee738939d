import { expect, test, vi } from 'vitest';
import { ContentActions } from '../../../data/content/actions';
import { contentReducer } from '../../../data/content/reducer';
import type { ContentItem, ServerBucket } from '../../../data/content/types';
import { getBucketsInfo, getScheduleBucketTitle, getTvDayRows } from './rows';
import { ContentSelectors } from './selectors';

const buckets = ['VOD_VIDEO', 'VOD_VIDEO', 'PLAYLISTS'].map(
  (type, exid) => ({ exid: `${exid}`, type, contentList: [] }) as object as ServerBucket,
);
const content = contentReducer(
  undefined,
  ContentActions.fetchContentSuccess({ section: 'home', buckets }),
);
const getHeight = (...args: [section: string, card?: number, playlistCard?: number]) =>
  ContentSelectors.makeGetTranslateYDistance()({ content }, ...args);

const days = [{ timestamp: 1, videos: [1, 2, 3, 4, 5, 6, 7, 8, 9] }];
const events = [null, 0, 5].map((startDate) => ({ startDate }) as ContentItem);

test.each([
  ['the height of unlike rows', () => getHeight('home', 200, 350), 250],
  ['the height of no rows', () => getHeight('news', 200, 300), 0],
  ['the height without one of a card', () => getHeight('home', 200), 0],
  [
    'a day of nine where five cards fit',
    () => getTvDayRows(days, 5)[0]?.videos,
    [[1, 2, 3, 4], [5, 6, 7, 8], [9]],
  ],
  [
    'rows of which none has items',
    () => getBucketsInfo([{}, { contentList: [] }]),
    { totalBuckets: 2, renderedBuckets: 0, firstBucketIndex: null },
  ],
  ['a schedule row whose first start is not known', () => getScheduleBucketTitle({}, events), null],
])('%s', (_, read, expected) => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  expect(read()).toEqual(expected);
});
