/*
 * Measures the content reducer and one selector against a store of thousands of items. The
 * fixtures are built once, when the module loads, and the rounds share the same stored state, so
 * no round may change it in place. The actions are prepared beforehand too, except that of the
 * event that began, so that mostly the reducer's own work is timed.
 */
import { bench, describe } from 'vitest';
import { ContentActions } from '../actions';
import { LiveEventActions } from '../liveEvent/actions';
import { ContentSelectors } from '../selectors';
import type { ContentItem, ContentState, ServerBucket } from '../types';
import { contentReducer } from './index';

const STORED_ITEMS = 5_000;
const ROWS = 20;
const ITEMS_PER_ROW = 20;

/**
 * The given fields are spread last, so they can replace a default such as the type.
 */
const item = (id: number, fields: object = {}) =>
  ({
    id,
    type: 'VOD',
    title: `Video ${id}`,
    description: 'What it is about',
    thumbnailUrl: `/pictures/${id}`,
    coverUrl: `/pictures/${id}`,
    smallCoverUrl: `/pictures/${id}`,
    posterUrl: `/pictures/${id}`,
    titleUrl: `/pictures/${id}`,
    duration: 600,
    watchProgress: 0,
    favourite: false,
    accessLevel: 'GRANTED',
    maxHeight: 1080,
    onlinePlayback: 'AVAILABLE',
    contentDownload: { permission: 'DISALLOWED' },
    computedReleases: [],
    ...fields,
  }) as object as ContentItem;

/**
 * Ids run on from firstId across the rows: row 2, column 3 of a page from 1,000 is item 1,043, and
 * the last is 1,399. Row ids contain the cursor, so two pages share no rows.
 */
const page = (lastSeen: string, firstId: number) =>
  ContentActions.fetchContentSuccess({
    section: 'home',
    paging: { lastSeen, moreDataAvailable: true },
    buckets: Array.from({ length: ROWS }, (_, row) => ({
      exid: `${lastSeen}-${row}`,
      name: `Row ${row}`,
      type: 'VOD_VIDEO',
      paging: { lastSeen: 'i', moreDataAvailable: true },
      contentList: Array.from({ length: ITEMS_PER_ROW }, (_, column) =>
        item(firstId + row * ITEMS_PER_ROW + column),
      ),
    })) as ServerBucket[],
  });

/**
 * Months count from zero in Date.UTC, so 4 is May. A programme lasts one hour.
 */
const programme = (id: number, hour: number) => ({
  id,
  startDate: new Date(Date.UTC(2026, 4, 17, hour)).toISOString(),
  endDate: new Date(Date.UTC(2026, 4, 17, hour + 1)).toISOString(),
  episode: { localisedValues: { en_US: 'News' } },
});

/** Stored after all others, where a search for its channel takes longest. */
const live = item(1, { type: 'LIVE', programmingInfo: { channelId: 7 } });
/**
 * Shares channelId 7 with the live item, which is how a message about the event reaches the guide.
 */
const channel = item(1, { type: 'EPG', categoryId: 1, channelId: 7, programmes: [] });

/**
 * Leaves two places for the live item and the channel. The ids start at 100,000 to stay clear of
 * those of the pages.
 */
const items = Array.from({ length: STORED_ITEMS - 2 }, (_, id) => item(100_000 + id));
const stored: ContentState = [
  ContentActions.fetchContentsByTagSuccess({
    id: 'all',
    contentList: [...items, live, channel],
    paging: { lastSeen: null, moreDataAvailable: false },
  }),
  page('first', 0),
].reduce<ContentState | undefined>(contentReducer, undefined) as ContentState;

/**
 * Its cursor differs from the stored one, so its rows count as new and are added.
 */
const nextPage = page('next', 1_000);
const nowPlaying = ContentActions.updateLocalisedLiveProgramme({
  programmingInfo: [
    {
      liveEventId: 1,
      defaultLocale: { language: 'en', region: 'US' },
      currentProgramme: programme(1, 10),
      nextProgramme: programme(2, 11),
    },
  ],
});

describe(`a store of ${STORED_ITEMS} items`, () => {
  bench(`stores a section page of ${ROWS} rows with ${ITEMS_PER_ROW} items`, () => {
    contentReducer(stored, nextPage);
  });
  bench('takes a message of what is on now', () => {
    contentReducer(stored, nowPlaying);
  });
  bench('takes a message that an event began', () => {
    contentReducer(stored, LiveEventActions.addedEvent({ id: 1, live: true }));
  });
  bench('reads a section anew after a change', () => {
    // A new state object around the same parts, so the selector meets a state it has not seen
    // before.
    const content = { ...stored };
    ContentSelectors.getSectionBucketsDenormalized({ content }, 'home');
  });
});
