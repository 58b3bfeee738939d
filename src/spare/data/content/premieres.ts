import dayjs from 'dayjs';
import duration from 'dayjs/plugin/duration';
import {
  ComputedReleaseType,
  ONLINE_PLAYBACK_STATUS,
  VideoContentReleaseState,
} from '../../../data/content/enums';
import { isContentVod } from '../../../data/content/predicates';
import { convertISOToUnix } from '../../../data/content/time';
import type { ComputedRelease, ContentItem } from '../../../data/content/types';

dayjs.extend(duration);

/** A premiere has begun once its time lies further back than this. */
const VOD_LIVE_BEGINNING_THRESHOLD_MS = 30_000;

/** Films that begin for everyone at the same time. */

type ReleasedVideo = Pick<ContentItem, 'type'> &
  Partial<Pick<ContentItem, 'duration' | 'computedReleases' | 'premiereRelease'>>;

function getPremiereOrFallbackComputedRelease(
  releases?: readonly ComputedRelease[] | null,
): ComputedRelease | null {
  return (
    releases?.find(({ type }) => type === ComputedReleaseType.PREMIERE) ?? releases?.[0] ?? null
  );
}

function getVodRelease(item: Omit<ReleasedVideo, 'type'>): ComputedRelease | null {
  return item.premiereRelease || getPremiereOrFallbackComputedRelease(item.computedReleases);
}

function getComputedReleaseVideoContentAvailable(state?: VideoContentReleaseState): boolean {
  return (
    state === VideoContentReleaseState.READY_FOR_RELEASE ||
    state === VideoContentReleaseState.RELEASED
  );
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

function getVodTimesForRelease(release?: ComputedRelease | null, duration = 0) {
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

/** Now plus an ISO 8601 duration ("PT10M") or a number of seconds. */
function getFutureDateFromDuration(value: string | number): Date | undefined {
  const span = typeof value === 'number' ? value * 1000 : dayjs.duration(value).asMilliseconds();
  return Number.isFinite(span) && span > 0 ? new Date(Date.now() + span) : undefined;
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

export const getTrailerThumbnailUrl = (trailers?: readonly { thumbnailUrl?: string }[] | null) =>
  trailers?.find(({ thumbnailUrl }) => thumbnailUrl)?.thumbnailUrl;
