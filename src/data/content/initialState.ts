/*
 * Gives the content store its starting values, with an empty entry ready for the sections that are
 * known beforehand.
 */
import { ContentSection } from './enums';
import type { ContentListState, ContentState, SectionState } from './types';

/**
 * Starts as fetching, so that an empty section reads as loading and not as empty.
 */
export const sectionInitialState: SectionState = {
  bucketIds: [],
  bucketShortcuts: {
    items: [],
    paging: { lastSeen: null, moreDataAvailable: false },
    isFetchingNext: false,
  },
  heroes: [],
  paging: { lastSeen: null, moreDataAvailable: false },
  isFetching: true,
  isFetchingNext: false,
  error: false,
  sectionHasBackgroundVideo: false,
};

export const eventsInitialState: ContentListState = {
  contentList: [],
  isFetching: false,
  isFetchingNext: false,
  error: false,
  paging: { lastSeen: null, moreDataAvailable: false },
};

/**
 * Unlike events, a tag's list counts as loading from the start.
 */
export const tagInitialState: ContentListState = { ...eventsInitialState, isFetching: true };

const BUILT_IN_SECTIONS = [
  ContentSection.BROWSE,
  ContentSection.FAVOURITE,
  ContentSection.HISTORY,
  ContentSection.HOME,
  ContentSection.NEWS,
  ContentSection.PLAYLIST,
  ContentSection.SCHEDULE,
];

/**
 * The copies are shallow: sections share their nested arrays and paging objects, which must be
 * replaced and never changed in place.
 */
export const contentInitialState: ContentState = {
  sections: Object.fromEntries(BUILT_IN_SECTIONS.map((name) => [name, { ...sectionInitialState }])),
  buckets: {},
  contents: {},
  events: {},
  tags: {},
};
