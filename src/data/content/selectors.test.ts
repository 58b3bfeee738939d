/*
 * Checks the content selectors on small states made by the real reducer. Helpers build videos,
 * guide channels and rows, and `home` stores them as a section. Many checks compare with `toBe`,
 * since screens rely on unchanged rows staying the same object. The rest cover placeholders in
 * guides, the fallback to live events and what is read before loading.
 */
import { describe, expect, test } from 'vitest';
import { ContentActions } from './actions';
import { contentReducer } from './reducer';
import { ContentSelectors, LiveEventSelectors } from './selectors';
import type { ContentItem, ContentState, ServerBucket } from './types';

const HOUR = 3_600_000;
/**
 * A fixed start, 18:00 UTC, keeps the expected times independent of the clock.
 */
const START = Date.parse('2026-05-17T18:00:00.000Z');

const video = (id: number) => ({ id, type: 'VOD', title: `Video ${id}` }) as ContentItem;

/**
 * One programme of an hour for each offset: `channel(7, 0, 1)` runs 18:00 to 19:00 and 19:00 to
 * 20:00, and `channel(8)` has none.
 */
const channel = (channelId: number, ...hours: number[]) =>
  ({
    type: 'EPG',
    categoryId: 1,
    channelId,
    programmes: hours.map((hour) => ({
      startDate: new Date(START + hour * HOUR).toISOString(),
      endDate: new Date(START + (hour + 1) * HOUR).toISOString(),
    })),
  }) as object as ContentItem;

const row = (exid: string, type: string, contentList: ContentItem[]) =>
  ({ exid, name: exid, type, contentList, paging: { lastSeen: exid } }) as ServerBucket;

/**
 * An undefined state makes the reducer begin with its initial one, so no test sees another's rows.
 */
const home = (...buckets: ServerBucket[]): ContentState =>
  contentReducer(
    undefined,
    ContentActions.fetchContentSuccess({
      section: 'home',
      buckets,
      paging: { lastSeen: 'r', moreDataAvailable: false },
    }),
  );

/**
 * Its one id points at `video(1)`, so the event has an item only where the content holds that
 * video.
 */
const liveEvent = {
  ids: ['VOD.1'],
  totalResults: 0,
  paging: { lastSeen: null, moreDataAvailable: false },
  isFetching: false,
  isFetchingNext: false,
  error: false,
};

test('only the row whose item changed is a new one, whatever else the store does', () => {
  const select = ContentSelectors.makeGetSectionBucketsDenormalized();
  const content = home(row('A', 'VOD_VIDEO', [video(1)]), row('B', 'VOD_VIDEO', [video(2)]));
  const before = select({ content }, 'home');
  expect(before.map(({ contentList }) => contentList)).toMatchObject([[{ id: 1 }], [{ id: 2 }]]);
  // The content object is new but its parts are not, so even the list of rows must be the same
  // one.
  expect(select({ content: { ...content } }, 'home')).toBe(before);

  // Only video 2 changes, and it is in row B alone: row A must stay the same object.
  const news = ContentActions.fetchContentByIdSuccess({ ...video(2), title: 'New' });
  const after = select({ content: contentReducer(content, news) }, 'home');
  expect(after[0]).toBe(before[0]);
  expect(after[1]?.contentList[0]?.title).toBe('New');
});

describe('the rows of a section', () => {
  // Channel 8 has no programmes, so it gets no placeholder and its first start reads as undefined.
  const guide = [channel(7, 0, 1), channel(8)];
  const firstStarts = (content: ContentState) =>
    ContentSelectors.getSectionBucketsDenormalized({ content }, 'home', true)[0]?.contentList.map(
      ({ programmes }) => programmes?.[0]?.startDate,
    );

  test.each([
    ['a guide alone opens with 90 empty minutes', [row('G', 'EPG', guide)], START - 1.5 * HOUR],
    ['a now-and-next row does not', [row('G', 'EPG_NOW_NEXT', guide)], START],
    [
      'nor does a guide among others',
      [row('G', 'EPG', guide), row('A', 'VOD_VIDEO', [video(1)])],
      START,
    ],
    [
      'rows without items do not count',
      [row('G', 'EPG', guide), row('A', 'VOD_VIDEO', [])],
      START - 1.5 * HOUR,
    ],
  ])('%s', (_, rows, start) => {
    const content = home(...rows);
    // The placeholder moves the first start of channel 7 from 18:00 to 16:30.
    expect(firstStarts(content)).toEqual([start, undefined]);
    const look = () =>
      ContentSelectors.getSectionBucketsDenormalized({ content }, 'home', true).at(0);
    // The list around the row is made anew at each call, so the row inside it is compared. A
    // second placeholder would make it differ.
    expect(look()).toBe(look());
  });
});

test('a row by id leaves out one item; live events stand in for a row that is not there', () => {
  const content = home(row('A', 'VOD_VIDEO', [video(1), video(2)]), row('B', 'VOD', [video(2)]));
  const select = ContentSelectors.makeGetContentsByBucketId();
  const ids = (bucketId?: string, withoutId?: number) =>
    select({ content, liveEvent }, bucketId, withoutId)?.contentList.map(({ id }) => id);
  expect(ids('A', 1)).toEqual([2]);
  // Row B holds video 2 only. Without it nothing is left, and the selector gives null instead of
  // an empty row.
  expect(ids('B', 2)).toBeUndefined();
  // No row has this id, so the live events are read; with no id to leave out, all their items
  // stay.
  expect(ids('gone')).toEqual([1]);
  expect(LiveEventSelectors.getBucket({ content, liveEvent })).toMatchObject({ bucketId: 'LIVE' });
});

test('what was never loaded reads as loading and empty', () => {
  const state = { content: home() };
  // This section is not in the state, so the initial section state is read.
  const section = ContentSelectors.getSection(state, 'Kids & Family');
  expect(section).toMatchObject({ bucketIds: [], isFetching: true });
  expect(ContentSelectors.getSectionCanPaginate(state, 'Kids & Family')).toBe(false);
  // With neither the playlist's row nor its section stored, `data` is null and the flags come from
  // the initial section state.
  expect(ContentSelectors.getPlaylistInfoById(state, 4)).toMatchObject({
    data: null,
    isFetching: true,
  });
});
