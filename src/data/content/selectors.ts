import { memoiseLast } from '../core/memoiseLast';
import { generatePlaceholderProgramme, groupVideosByDay } from './contentUtils';
import { BucketType, ContentSection } from './enums';
import { sectionInitialState } from './initialState';
import { keepSame } from './keepSame';
import type { LiveEventState } from './liveEvent/reducer';
import { getContent, getContentArrayByIds } from './lookup';
import { isBucketEPG, isContentEPG, isContentVod } from './predicates';
import { getPlaylistBucketId } from './transformers';
import type {
  ContentBucket,
  ContentItem,
  ContentState,
  DenormalizedBucket,
  Id,
  SectionState,
} from './types';

type State = { content: ContentState };

/** A selector for one screen. It looks again only when the content or an argument changed. */
export const forScreen =
  <Args extends unknown[], Result>(select: (state: State, ...args: Args) => Result) =>
  () => {
    const selectLast = memoiseLast((content: ContentState, ...args: Args) =>
      select({ content }, ...args),
    );
    let last: Result | undefined;
    return (state: State, ...args: Args): Result => {
      last = keepSame(last, selectLast(state.content, ...args));
      return last;
    };
  };

type LiveState = State & { liveEvent: LiveEventState };

const getState = (state: State) => state.content;

// --- Sections and their rows ---

const getSection = (state: State, section: string): SectionState =>
  state.content.sections[section] ?? sectionInitialState;

const getSectionCanPaginate = (state: State, section: string) =>
  getSection(state, section).paging.moreDataAvailable;

const getBucketById = (state: State, bucketId: string): ContentBucket | undefined =>
  state.content.buckets[bucketId];

const getSectionBuckets = (state: State, section: string): ContentBucket[] =>
  getSection(state, section).bucketIds.flatMap((id) => getBucketById(state, id) ?? []);

/** The rows last read with their items, by their stored form. */
const lastRows = new WeakMap<ContentBucket, DenormalizedBucket>();

/** Stays the same object while the row and its items do, so that only changed rows draw again. */
function denormalize(state: State, bucket: ContentBucket): DenormalizedBucket {
  const contentList = getContentArrayByIds(state, bucket.contentList);
  const last = lastRows.get(bucket);
  if (last?.contentList === contentList) return last;
  const row = { ...bucket, contentList };
  lastRows.set(bucket, row);
  return row;
}

/** A channel whose guide opens with an empty stretch before its earliest programme. */
function withPlaceholder(channel: ContentItem): ContentItem {
  const [first, ...others] = channel.programmes ?? [];
  if (!first) return channel;
  return { ...channel, programmes: [generatePlaceholderProgramme(first), first, ...others] };
}

/** Each placeholder has an id of its own, so a guide row gets them once and not at every look. */
const rowsWithPlaceholders = new WeakMap<DenormalizedBucket, DenormalizedBucket>();

function generateEPGBucketWithPlaceholderProgramme(bucket: DenormalizedBucket): DenormalizedBucket {
  if (!isBucketEPG(bucket)) return bucket;
  const row = rowsWithPlaceholders.get(bucket) ?? {
    ...bucket,
    contentList: bucket.contentList.map(withPlaceholder),
  };
  rowsWithPlaceholders.set(bucket, row);
  return row;
}

/** The section's rows with their items; rows without any are left out. */
function getSectionBucketsDenormalized(
  state: State,
  section: string,
  hasPlaceholder = false,
): DenormalizedBucket[] {
  const buckets = getSectionBuckets(state, section)
    .map((bucket) => denormalize(state, bucket))
    .filter(({ contentList }) => contentList.length > 0);
  const [only] = buckets;
  return hasPlaceholder && only && buckets.length === 1 && only.type !== BucketType.EPG_NOW_NEXT
    ? [generateEPGBucketWithPlaceholderProgramme(only)]
    : buckets;
}

/** The watched videos of a section, by the day they were watched. */
const getDayGroups = (state: State, section: string) =>
  groupVideosByDay(
    getSectionBuckets(state, section)
      .flatMap((bucket) => getContentArrayByIds(state, bucket.contentList))
      .filter(isContentVod),
  );

// --- Rows of other kinds ---

function getPlaylistInfoById(state: State, playlistId: Id) {
  const { isFetching, error, isRefused } = getSection(state, ContentSection.PLAYLIST);
  const bucket = getBucketById(state, getPlaylistBucketId(playlistId));
  if (!bucket) return { data: null, isFetching, error, isRefused };
  const data = {
    bucketId: bucket.bucketId,
    coverUrl: bucket.coverUrl,
    description: bucket.description,
    id: bucket.id,
    metaFields: bucket.metaFields ?? {},
    name: bucket.name,
    smallCoverUrl: bucket.smallCoverUrl,
    socialSharingDetail: bucket.socialSharingDetail,
    tags: bucket.tags ?? [],
    title: bucket.title,
    videos: {
      isFetchingNext: bucket.isFetchingNext,
      paging: bucket.paging,
      vods: getContentArrayByIds(state, bucket.contentList),
    },
  };
  return { data, isFetching, error, isRefused };
}

const getEPGChannelIdsByBucketId = (state: State, bucketId: string): number[] =>
  getContentArrayByIds(state, getBucketById(state, bucketId)?.contentList ?? [])
    .filter(isContentEPG)
    .flatMap(({ channelId }) => channelId ?? []);

// --- Live events ---

const getLiveEventState = (state: LiveState) => state.liveEvent;
const getLiveEvents = (state: LiveState) => getContentArrayByIds(state, state.liveEvent.ids);

/** The live events in the shape of a row; the same one until the slice or an item changes. */
const toLiveEventBucket = memoiseLast((liveEvent: LiveEventState, contentList: ContentItem[]) => ({
  ...liveEvent,
  contentList,
  bucketId: 'LIVE',
  exid: null,
  type: BucketType.LIVE,
}));
const getLiveEventBucket = (state: LiveState) =>
  toLiveEventBucket(state.liveEvent, getLiveEvents(state));

const getLiveEventCount = (state: LiveState) => state.liveEvent.totalResults || 0;

export const LiveEventSelectors = {
  getState: getLiveEventState,
  getData: getLiveEvents,
  getBucket: getLiveEventBucket,
  getTotalCount: getLiveEventCount,
};

type RowWithItems = { contentList: ContentItem[] };

/**
 * Rows that other slices make up when they are read, by id; each slice adds its own once it is in
 * the store.
 */
export const composedRows: Record<string, (state: LiveState) => RowWithItems | null | undefined> = {
  LIVE: getLiveEventBucket,
};

function getRow(state: LiveState, bucketId?: string): RowWithItems {
  const compose = bucketId ? composedRows[bucketId] : undefined;
  const stored = bucketId ? getBucketById(state, bucketId) : undefined;
  const row = compose ? compose(state) : stored && denormalize(state, stored);
  return row ?? getLiveEventBucket(state);
}

/** A row with its items but one; the live events when there is no such row. */
function makeGetContentsByBucketId() {
  const leaveOut = memoiseLast((row: RowWithItems, withoutId?: Id) => {
    const contentList = row.contentList.filter(({ id }) => id !== withoutId);
    return contentList.length ? { ...row, contentList } : null;
  });
  return (state: LiveState, bucketId?: string, withoutId?: Id) =>
    leaveOut(getRow(state, bucketId), withoutId);
}

export const ContentSelectors = {
  getState,
  getContent,
  getContentArrayByIds,
  getSection,
  getSectionBucketsDenormalized,
  getBucketById,
  getSectionCanPaginate,
  getPlaylistInfoById,
  getEPGChannelIdsByBucketId,
  makeGetContentsByBucketId,
  makeGetDayGroups: forScreen(getDayGroups),
  makeGetPlaylistInfoById: forScreen(getPlaylistInfoById),
  makeGetSection: forScreen(getSection),
  makeGetSectionBucketsDenormalized: forScreen(getSectionBucketsDenormalized),
};
