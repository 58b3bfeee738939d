import { getFutureDateFromDuration, getNumberOfDaysBetween, hoursBetween } from '../../i18n/dates';
import type { EPGProgrammeItem } from '../guide/types';
import {
  AccessTypes,
  BucketType,
  ComputedReleaseStates,
  ComputedReleaseType,
  type EContentType,
  ONLINE_PLAYBACK_STATUS,
  RowTypes,
  VideoContentReleaseState,
  VideoStates,
  VideoTypesConstants,
} from './enums';
import { PLACEHOLDER_EPG_PROGRAMME } from './epgProgrammeUtils';
import { getLocalisedValue, type LocalisedField } from './localisedValue';
import { isContentLive, isContentTypeLive, isContentVod } from './predicates';
import { convertISOToUnix, VOD_LIVE_BEGINNING_THRESHOLD_MS } from './time';
import type { ComputedRelease, ContentBucket, ContentItem } from './types';

// --- Kinds of content ---

/** A row answer has both; a section answer has no type. */
export function isBucket(answer: object): boolean {
  const { paging, type } = answer as { paging?: unknown; type?: unknown };
  return Boolean(paging && type);
}
export const isBucketResponse = isBucket;

type PlaybackType = 'VOD' | 'LIVE' | 'PLAYLIST';

/** How an item of the type is played; null for what can't be played itself. */
export function getContentType(type: EContentType | string): PlaybackType | null {
  return (VideoTypesConstants as Record<string, PlaybackType | undefined>)[type] ?? null;
}

export const isLive = (type: EContentType, state: VideoStates) =>
  getContentType(type) === 'LIVE' && state === VideoStates.LIVE_STARTED;

export const isUpcoming = (type: EContentType, state: VideoStates) =>
  getContentType(type) === 'LIVE' && state === VideoStates.LIVE_UPCOMING;

export const isVod = (type: EContentType) => getContentType(type) === 'VOD';

export function getIsUpcomingEvent(
  type: EContentType,
  live?: boolean,
  startDate?: number | null,
): boolean {
  if (getContentType(type) !== 'LIVE' || live) return false;
  return !startDate || startDate >= Date.now();
}

/** The state that a card shows. It depends on the clock and the viewer, so it is never stored. */
export function getVideoPlaybackState(item: ContentItem): VideoStates {
  if (item.accessLevel === AccessTypes.DENIED) return VideoStates.LOCKED;
  if (isContentVod(item)) {
    // An item without either number was never watched, though the two are equal.
    if (!item.watchProgress) return VideoStates.VOD;
    return item.duration === item.watchProgress ? VideoStates.VOD_ENDED : VideoStates.VOD_STARTED;
  }
  if (isContentLive(item)) return item.live ? VideoStates.LIVE_STARTED : VideoStates.LIVE_UPCOMING;
  return VideoStates.VOD;
}

const ENDPOINTS = {
  getData: { live: '/event', vod: '/vod' },
  getPlaybackUrl: { live: '/stream/event', vod: '/stream/vod' },
};

export function getContentEndpoint(type: EContentType, purpose: keyof typeof ENDPOINTS): string {
  return ENDPOINTS[purpose][isContentTypeLive(type) ? 'live' : 'vod'];
}

// --- Rows ---

type RowWithItems = Pick<ContentBucket, 'type' | 'rowTypeData'> & {
  contentList?: readonly unknown[];
};

const hasItems = (bucket: { contentList?: readonly unknown[] }) =>
  Boolean(bucket.contentList?.length);

export function getBucketsInfo(buckets: readonly { contentList?: readonly unknown[] }[]) {
  const firstBucketIndex = buckets.findIndex(hasItems);
  return {
    totalBuckets: buckets.length,
    renderedBuckets: buckets.filter(hasItems).length,
    firstBucketIndex: firstBucketIndex < 0 ? null : firstBucketIndex,
  };
}

/** Whether the page opens with a row that is taller than an ordinary one. */
export function isFirstBucketSpecial(buckets: readonly RowWithItems[]): boolean {
  const first = buckets.find(hasItems);
  if (!first) return false;
  const { rowType, displayPosters } = first.rowTypeData ?? {};
  return (
    rowType === RowTypes.INLINE ||
    rowType === RowTypes.FEATURED ||
    first.type === BucketType.VOD_PLAYLIST ||
    Boolean(displayPosters)
  );
}

// --- Watched videos by day ---

const watchedTime = (item: ContentItem) => new Date(item.watchedAt ?? 0).valueOf();

/** Sorts the list itself, latest first. */
export function sortVodsByWatchedAt(items: ContentItem[]): ContentItem[] {
  return items.sort((a, b) => (a.watchedAt && b.watchedAt ? watchedTime(b) - watchedTime(a) : 0));
}

interface DayGroup {
  /** Local midnight; 0 for videos without a known day, which the history leaves out. */
  timestamp: number;
  videos: ContentItem[];
}

export function groupVideosByDay(items: readonly ContentItem[]): DayGroup[] {
  const groups: DayGroup[] = [];
  const undated = items.filter((item) => !item.watchedAt);
  for (const video of sortVodsByWatchedAt(items.filter((item) => item.watchedAt))) {
    const timestamp = new Date(watchedTime(video)).setHours(0, 0, 0, 0);
    const last = groups.at(-1);
    if (last?.timestamp === timestamp) last.videos.push(video);
    else groups.push({ timestamp, videos: [video] });
  }
  return undated.length ? [...groups, { timestamp: 0, videos: undated }] : groups;
}

/** Each day's videos cut into rows of one card less than fit, as the day's heading takes a place. */
export function getTvDayRows(groups: readonly DayGroup[], cardsPerRow: number) {
  const perRow = Math.max(1, cardsPerRow - 1);
  return groups.map(({ timestamp, videos }) => ({
    timestamp,
    videos: Array.from({ length: Math.ceil(videos.length / perRow) }, (_, row) =>
      videos.slice(row * perRow, (row + 1) * perRow),
    ),
  }));
}

// --- Guide programmes ---

const PLACEHOLDER_DURATION = 5_400_000;

/** Ninety empty minutes before the first programme of a channel. */
export function generatePlaceholderProgramme(first: EPGProgrammeItem): EPGProgrammeItem {
  return {
    ...PLACEHOLDER_EPG_PROGRAMME,
    duration: PLACEHOLDER_DURATION,
    endDate: first.startDate,
    startDate: first.startDate - PLACEHOLDER_DURATION,
    id: first.startDate + Math.floor(Math.random() * 10_001),
  } as EPGProgrammeItem;
}

/** A programme as a now-playing message carries it. */
export interface LocalisedProgramme {
  startDate: string | number;
  endDate: string | number;
  description?: LocalisedField;
  episode?: LocalisedField;
  genre?: LocalisedField;
  programme?: LocalisedField;
}

export function getProgrammeFromMessage<Programme extends LocalisedProgramme>(
  programme: Programme,
  locale: string,
) {
  return {
    ...programme,
    duration: convertISOToUnix(programme.endDate) - convertISOToUnix(programme.startDate),
    description: getLocalisedValue(programme.description, locale),
    episode: getLocalisedValue(programme.episode, locale),
    genre: getLocalisedValue(programme.genre, locale),
    programme: getLocalisedValue(programme.programme, locale),
  };
}

// --- Releases of on-demand videos ---

type ReleasedVideo = Pick<ContentItem, 'type'> &
  Partial<Pick<ContentItem, 'duration' | 'computedReleases' | 'premiereRelease'>>;

export function getContentUpcomingReleaseLabelKey(
  days: number,
  state: ComputedReleaseStates,
): string {
  const key = `releaseState_${state}`;
  if (state !== ComputedReleaseStates.PLANNED) return key;
  if (days === 0) return `${key}_today`;
  return days === 1 ? `${key}_singular` : key;
}

/** The release badge of a card: a label key with its tokens. */
export function getContentUpcomingReleaseTag(releases?: readonly ComputedRelease[] | null) {
  const release =
    releases?.find(({ type }) => type === ComputedReleaseType.GENERAL) ?? releases?.[0];
  if (!release?.computedState) return undefined;
  const now = new Date().toISOString();
  // What is coming soon, or just out, needs no date to say so.
  const scheduledAt = release.scheduledAt ?? now;
  const days = getNumberOfDaysBetween(now, scheduledAt);
  return {
    label: getContentUpcomingReleaseLabelKey(days, release.computedState),
    payload: {
      days: String(days),
      hoursLeft: String(Math.abs(hoursBetween(now, scheduledAt))),
      title: release.description,
    },
  };
}

export function getPremiereOrFallbackComputedRelease(
  releases?: readonly ComputedRelease[] | null,
): ComputedRelease | null {
  return (
    releases?.find(({ type }) => type === ComputedReleaseType.PREMIERE) ?? releases?.[0] ?? null
  );
}

export function getVodRelease(item: Omit<ReleasedVideo, 'type'>): ComputedRelease | null {
  return item.premiereRelease || getPremiereOrFallbackComputedRelease(item.computedReleases);
}

export function getComputedReleaseVideoContentAvailable(state?: VideoContentReleaseState): boolean {
  return (
    state === VideoContentReleaseState.READY_FOR_RELEASE ||
    state === VideoContentReleaseState.RELEASED
  );
}

export function getTrailerThumbnailUrl(
  trailers?: readonly { thumbnailUrl?: string }[] | null,
): string | undefined {
  return trailers?.find(({ thumbnailUrl }) => thumbnailUrl)?.thumbnailUrl;
}

/** Whether a video waits for its premiere, or runs it right now. */
export function getVodReleaseStatus(item?: ReleasedVideo | null) {
  const release = item && isContentVod(item as ContentItem) ? getVodRelease(item) : null;
  if (!release?.scheduledAt || !getComputedReleaseVideoContentAvailable(release.state)) {
    return { isCountingDown: false, isLive: false };
  }
  const now = Date.now();
  const scheduled = convertISOToUnix(release.scheduledAt);
  const isCountingDown = now < scheduled;
  const end = scheduled + (item?.duration ?? 0) * 1000;
  return { isCountingDown, isLive: !isCountingDown && now < end };
}

export function getVodTimesForRelease(release?: ComputedRelease | null, duration = 0) {
  const timeNow = Date.now();
  const timeAtScheduled = release?.scheduledAt ? convertISOToUnix(release.scheduledAt) : undefined;
  return {
    timeNow,
    timeAtThreshold: timeNow - VOD_LIVE_BEGINNING_THRESHOLD_MS,
    timeAtScheduled,
    timeAtEnd: timeAtScheduled && timeAtScheduled + duration * 1000,
  };
}

/** True from half a minute into a premiere until its end: the viewer may join live or start over. */
export function checkShouldShowVodLiveModal(item?: ReleasedVideo | null): boolean {
  if (!item || !getVodReleaseStatus(item).isLive) return false;
  const times = getVodTimesForRelease(getVodRelease(item), item.duration);
  if (!times.timeAtEnd || !times.timeAtScheduled) return false;
  return times.timeAtThreshold > times.timeAtScheduled && times.timeAtEnd > times.timeNow;
}

/** When the countdown of a video that can't be watched yet ends, in epoch milliseconds. */
export function getVodReleaseScheduleAt(
  item: ReleasedVideo & Partial<Pick<ContentItem, 'countdownDuration' | 'onlinePlayback'>>,
): number | undefined {
  if (item.countdownDuration) return getFutureDateFromDuration(item.countdownDuration)?.valueOf();
  if (item.onlinePlayback !== ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE) return undefined;
  if (!getVodReleaseStatus(item).isCountingDown) return undefined;
  return getVodTimesForRelease(getVodRelease(item)).timeAtScheduled;
}
