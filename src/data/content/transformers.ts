/*
 * Turns served rows and items into maps by key, with rows that list keys in place of items.
 * Favourites, history and playlists are first wrapped as server rows, which gives them the shape
 * `normalizeData` takes. Later programme answers are merged into the stored channels, and the last
 * functions read stored items for cards, channel videos and schedule headings. Inputs are not
 * changed: results are new objects, or the same object where nothing had to change, and only the
 * map handed to `addNormalized` is written into.
 */
import { AvailabilityState } from '../../core/realm/enums';
import { getScheduleBucketSubSection } from '../../i18n/dates';
import { sortBy, uniqBy } from '../core/dataUtils';
import type { EPGChannelItem, EPGProgrammeAnswer, EPGProgrammeItem } from '../guide/types';
import type { PlaylistAnswer, SectionAnswer } from './actions';
import { getVideoPlaybackState } from './contentUtils';
import {
  BucketType,
  ContentDownloadPermissions,
  ContentSection,
  EContentType,
  OriginalBucketType,
  VideoStates,
} from './enums';
import { keepSame } from './keepSame';
import {
  isBucketEPG,
  isContentEPG,
  isContentLive,
  isContentSectionLink,
  isContentVod,
} from './predicates';
import { convertISOToUnix } from './time';
import type { ContentBucket, ContentItem, ContentState, Id, Paging, ServerBucket } from './types';

// --- Items ---

function normalizeEPGProgrammes(
  programmes: readonly (EPGProgrammeAnswer | EPGProgrammeItem)[],
): EPGProgrammeItem[] {
  return programmes.map((programme) => {
    const startDate = convertISOToUnix(programme.startDate);
    // The converted fields follow the spread so that they replace the served ones. Without an id
    // the start serves as one, which keeps programmes distinct where they are later made unique by
    // id.
    return {
      ...programme,
      id: programme.id || startDate,
      live: programme.live === 'LIVE',
      startDate,
      endDate: convertISOToUnix(programme.endDate),
    };
  });
}

function withProgrammes(item: ContentItem): ContentItem {
  const info = item.programmingInfo;
  // Anything but a live item with programming info goes back as the same object.
  if (!info || !isContentLive(item)) return item;
  // Current comes before next, so `programmes[0]` below is the current programme, or the next one
  // if there is no current. With neither, the list is empty and `programmesLoadedFrom` is
  // undefined.
  const served = [info.currentProgramme, info.nextProgramme].filter(
    (programme) => programme != null,
  );
  const programmes = normalizeEPGProgrammes(served);
  return {
    ...item,
    programmingInfo: { ...info, programmes, programmesLoadedFrom: programmes[0]?.startDate },
  };
}

/**
 * The overload hands the caller's type through: a value that cannot be null does not become
 * nullable, and null or undefined comes back unchanged.
 */
function normalizeContent<Item extends ContentItem | null | undefined>(served: Item): Item;
function normalizeContent(served: ContentItem | null | undefined) {
  if (!served) return served;
  const item = withProgrammes(served);
  if (isContentVod(item)) {
    // An item that says nothing of downloads is not downloadable.
    const isDownloadable = item.contentDownload?.permission === ContentDownloadPermissions.ALLOWED;
    return { ...item, isDownloadable };
  }
  // The served id is replaced by category and channel: 12 and 34 give "12.34" and so the key
  // "EPG.12.34". The event's id moves to `eventId`, and missing programmes become an empty list.
  if (isContentEPG(item)) {
    return {
      ...item,
      id: `${item.categoryId}.${item.channelId}`,
      eventId: item.liveEventId,
      programmes: normalizeEPGProgrammes(item.programmes ?? []),
    };
  }
  return item;
}

/**
 * The type is part of the key because ids repeat between types: VOD 1 and LIVE 1 are two entries.
 */
export const getContentKey = ({ type, id }: { type: string; id: Id }) => `${type}.${id}`;
export const getLiveKey = (id: Id) => getContentKey({ type: EContentType.LIVE, id });

/**
 * Puts the items into the map and gives their keys in the list's order. Each key once, also where an
 * answer names an item twice: lists draw their cards by them.
 */
function addNormalized(items: readonly ContentItem[], entities: Record<string, ContentItem>) {
  // The key has to be taken after normalizing, as that changes a channel's id. The map is filled
  // along the way, and a later copy of an item replaces the earlier one.
  const keys = items.map((served) => {
    const item = normalizeContent(served);
    const key = getContentKey(item);
    entities[key] = item;
    return key;
  });
  // A `Set` keeps the order of first insertion: VOD.1, VOD.2, VOD.1, LIVE.1 becomes VOD.1, VOD.2,
  // LIVE.1.
  return [...new Set(keys)];
}

function normalizeContentList(items: readonly ContentItem[]) {
  const entities: Record<string, ContentItem> = {};
  return { ids: addNormalized(items, entities), entities };
}

// --- Guide programmes ---

/** New and stored programmes in start order; of two with one id the earlier start stays. */
function mergeProgrammingInfo(
  programmes: readonly EPGProgrammeItem[] | null | undefined,
  stored: readonly EPGProgrammeItem[] = [],
): EPGProgrammeItem[] {
  // An answer without programmes gives an empty list, whatever is stored.
  if (!programmes?.length) return [];
  // Sorting comes before removing doubles, so the earliest start of an id is the one kept. New
  // programmes stand first in the input and thereby win a tie.
  return uniqBy(sortBy([...programmes, ...stored], 'startDate'), 'id');
}

/** The channels of a guide row with more programmes; one that is stored stays as it is. */
function normalizeEPGProgrammeResponse(
  state: ContentState,
  channels: Record<string, EPGProgrammeAnswer[]> = {},
  bucketId: string,
): Record<string, ContentItem> {
  const updated: Record<string, ContentItem> = {};
  // A row that is not stored gives an empty result, and keys without a stored item are skipped.
  for (const key of state.buckets[bucketId]?.contentList ?? []) {
    const item = state.contents[key];
    if (!item) continue;
    // The answer is keyed by `channelId` alone, not by the item's id, which also holds the
    // category.
    const added = normalizeEPGProgrammes(channels[item.channelId ?? ''] ?? []);
    // Here doubles go first, with the stored programmes in front, so a stored copy wins whatever
    // the new start is. Sorting must follow, since an answer can reach back: stored 1 at 10
    // o'clock with new 2 at 9 gives 2, 1.
    const all = sortBy(uniqBy([...(item.programmes ?? []), ...added], 'id'), 'startDate');
    // `keepSame` gives back the stored array when nothing differs. The comparison below relies on
    // that identity to return the channel itself, so that code comparing references sees no
    // change.
    const programmes = keepSame(item.programmes, all);
    updated[key] = programmes === item.programmes ? item : { ...item, programmes };
  }
  return updated;
}

// --- Rows ---

const ROW_KINDS: Partial<Record<string, BucketType>> = {
  [OriginalBucketType.PLAYLISTS]: BucketType.VOD_PLAYLIST,
  [OriginalBucketType.UPCOMING]: BucketType.LIVE,
  [OriginalBucketType.VOD_FAVOURITES]: BucketType.VOD,
  [OriginalBucketType.VOD_PLAYLIST]: BucketType.VOD,
  [OriginalBucketType.VOD_RECOMMENDATIONS]: BucketType.VOD,
  [OriginalBucketType.VOD_RESUME]: BucketType.VOD,
  [OriginalBucketType.VOD_VIDEO]: BucketType.VOD,
};

/** Server types without a kind of their own name it themselves. */
const transformBucketType = (type: OriginalBucketType) => ROW_KINDS[type] ?? (type as BucketType);

/**
 * `allIds` keeps the served order. An item in two rows has one entry in `contents.byId` but
 * appears in `contents.allIds` once for each row.
 */
export type NormalizedSection = {
  buckets: { allIds: string[]; byId: Record<string, ContentBucket> };
  contents: { allIds: string[]; byId: Record<string, ContentItem> };
  sectionHasBackgroundVideo: boolean;
};

function normalizeData(rows: readonly ServerBucket[]): NormalizedSection {
  const buckets: NormalizedSection['buckets'] = { allIds: [], byId: {} };
  const contents: NormalizedSection['contents'] = { allIds: [], byId: {} };
  let sectionHasBackgroundVideo = false;
  for (const row of rows) {
    // `||` and not `??`, so that an empty `bucketId` also falls through. A row with neither id is
    // known by type and name, as in "VOD_VIDEO.Top".
    const bucketId = row.bucketId || (row.exid ? String(row.exid) : `${row.type}.${row.name}`);
    // All rows write into one map; if two carry the same item, the later row's copy is stored.
    const ids = addNormalized(row.contentList ?? [], contents.byId);
    const type = transformBucketType(row.type);
    buckets.allIds.push(bucketId);
    // These fields must follow the spread to replace the served type and items. `originalType`
    // keeps what the mapping loses, since several server types become VOD.
    buckets.byId[bucketId] = { ...row, bucketId, originalType: row.type, type, contentList: ids };
    contents.allIds.push(...ids);
    // One matching guide row is enough; once true, later rows cannot reset it.
    sectionHasBackgroundVideo ||=
      isBucketEPG({ type }) && row.backgroundVideoState === AvailabilityState.ENABLED;
  }
  return { buckets, contents, sectionHasBackgroundVideo };
}

/**
 * One object shared by all rows without paging of their own, so it must not be changed in place.
 */
const NO_PAGING: Paging = { lastSeen: null, moreDataAvailable: false };

export const FAVOURITE_BUCKET_ID = 'VOD.favourite';

/** The one row of a section that is a plain list of videos. */
const toVideoRow = (
  bucketId: string,
  section: ContentSection,
  contentList: ContentItem[] = [],
  paging = NO_PAGING,
): ServerBucket[] => [
  {
    bucketId,
    contentList,
    paging,
    exid: null,
    name: section,
    section,
    type: OriginalBucketType.VOD_VIDEO,
  },
];

/**
 * Favourites arrive in `content`, history below in `vods`; both become a single row with a fixed
 * id, so a later answer has the same row id.
 */
const transformFavouritesToBuckets = ({ content, paging }: SectionAnswer) =>
  toVideoRow(FAVOURITE_BUCKET_ID, ContentSection.FAVOURITE, content, paging);

const transformHistoryToBuckets = ({ vods, paging }: SectionAnswer) =>
  toVideoRow('VOD.history', ContentSection.HISTORY, vods, paging);

export const getPlaylistBucketId = (id: Id) => `PLAYLIST.${id}`;

/**
 * The server type VOD_PLAYLIST makes this a VOD row once normalized. Paging counts only together
 * with videos: an answer without `vods` gets an empty row with nothing more to load.
 */
const transformPlaylistInfoToBuckets = (playlist: PlaylistAnswer): ServerBucket[] => [
  {
    bucketId: getPlaylistBucketId(playlist.id),
    contentList: playlist.vods ?? [],
    paging: (playlist.vods && playlist.paging) || NO_PAGING,
    exid: null,
    name: playlist.title,
    section: ContentSection.PLAYLIST,
    type: OriginalBucketType.VOD_PLAYLIST,
    id: playlist.id,
    title: playlist.title,
    description: playlist.description,
    coverUrl: playlist.coverUrl,
    smallCoverUrl: playlist.smallCoverUrl,
    metaFields: playlist.metaFields,
    tags: playlist.tags,
    socialSharingDetail: playlist.socialSharingDetail,
  },
];

// --- What screens draw ---

/** An item as a card draws it, with its state of the moment. */
export const transformBucketToVideoInfo = (item: ContentItem) => {
  const state = getVideoPlaybackState(item);
  // Spreading `false` adds no field, so items that are not on-demand videos are not given a
  // progress of 0.
  const hasProgress = isContentVod(item) && state !== VideoStates.LOCKED;
  // Links and channels get an empty poster even if they carry a `posterUrl`.
  const hasNoPoster = isContentSectionLink(item) || isContentEPG(item);
  return {
    ...item,
    ...(hasProgress && { watchProgress: item.watchProgress || 0 }),
    state,
    posterUrl: (!hasNoPoster && item.posterUrl) || '',
  };
};

/** The on-demand videos of a guide channel's past programmes, each once. */
const transformEPGContentToVods = ({ programmes }: Pick<EPGChannelItem, 'programmes'>) =>
  uniqBy(
    programmes.filter(({ vodId }) => vodId),
    'vodId',
  ).map(
    (programme): ContentItem => ({
      id: programme.vodId as Id,
      type: EContentType.VOD,
      title: programme.episode,
      description: programme.description,
      thumbnailUrl: programme.thumbnailUrl,
      duration: programme.duration / 1000,
      favourite: false,
    }),
  );

/**
 * Accepts rows that list keys as well as rows that hold the items themselves.
 */
type RowList = { bucketId: string; contentList?: readonly (string | ContentItem)[] };

/** The heading over the first schedule row of this week, of the next and of all later ones. */
export function getScheduleSubSections(
  state: { content: ContentState },
  rows: readonly RowList[],
): Record<string, { label: string }> {
  const labels: Record<string, { label: string }> = {};
  // A heading goes to the first row that yields it, so the rows have to come in schedule order.
  // With A and B in this week and C later, A and C get one.
  const taken = new Set<string>();
  for (const { bucketId, contentList } of rows) {
    // The first item alone dates a row; an empty row is passed over and does not use up a heading.
    const first = contentList?.[0];
    if (!first) continue;
    const key = typeof first === 'string' ? first : getContentKey(first);
    // The start is read from the store even if the row holds the item itself. An item that is not
    // stored, or has no start, is dated 0.
    const label = getScheduleBucketSubSection(state.content.contents[key]?.startDate ?? 0);
    if (taken.has(label)) continue;
    taken.add(label);
    labels[bucketId] = { label };
  }
  return labels;
}

export const ContentTransformers = {
  normalizeData,
  normalizeContentList,
  normalizeContent,
  normalizeEPGProgrammes,
  normalizeEPGProgrammeResponse,
  mergeProgrammingInfo,
  transformFavouritesToBuckets,
  transformHistoryToBuckets,
  transformPlaylistInfoToBuckets,
  transformEPGContentToVods,
};
