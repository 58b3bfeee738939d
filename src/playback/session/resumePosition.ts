import type { ContentItem, Id } from '../../data/content/types';

/** How a start is meant: where the viewer was, from the beginning, or what is on air. */
export type Start = 'resume' | 'beginning' | 'live';

/** Buttons and routes know two starts: the usual one, and the other that a kind of item has. */
export const getStart = (isLive: boolean, isCustom = false): Start => {
  if (isLive) return isCustom ? 'beginning' : 'live';
  return isCustom ? 'resume' : 'beginning';
};

export const isCustomStart = (isLive: boolean, start: Start) =>
  isLive ? start !== 'live' : start === 'resume';

/** So close to its end a video counts as watched. */
const END_IN_S = 2;

/** On Android TV a video that was watched further than this begins anew. */
const WATCHED_PART = 0.95;

type Watched = Pick<ContentItem, 'watchProgress' | 'duration'>;

/** Where to go on; none for what was not begun, has been watched, or is no place of the stream. */
export function getResumePosition(
  { watchProgress, duration }: Watched,
  streamDuration?: number,
): number | undefined {
  const position = Number(watchProgress) || 0;
  const end = Math.min(Number(duration) || Infinity, streamDuration || Infinity);
  return position > 0 && position < end - END_IN_S ? position : undefined;
}

export function getNativeResumePosition(item: Watched): number | undefined {
  const position = getResumePosition(item);
  const isKept = position && position <= Math.floor(Number(item.duration) * WATCHED_PART);
  return isKept ? position : undefined;
}

/** Where an item's picture was: seconds of a recording, a moment of a channel's in epoch ms. */
export type Place = {
  of: Id;
  at: number;
  /** What the service may say of it, in seconds, while nobody has watched on elsewhere. */
  known: number[];
  /** So much time has passed that the service's word counts, if it is news. */
  isOld?: boolean;
};

/** How long there was no picture, in milliseconds, and of what. */
export type Break = { length: number; isLive: boolean; isReplay: boolean };

const LONGEST_BREAK_IN_MS = 60_000;

/** Who comes back to a channel later than this wants to see what is on. */
const LONGEST_LIVE_BREAK_IN_MS = 4 * 3_600_000;

/** What was known of the item before the break is out of date; a programme that is over stays. */
export function isLongBreak({ length, isLive, isReplay }: Break): boolean {
  return !isReplay && length > (isLive ? LONGEST_LIVE_BREAK_IN_MS : LONGEST_BREAK_IN_MS);
}

/** What a break leaves of the place before it. */
export function getPlaceAfterBreak(place: Place | undefined, from: Break): Place | undefined {
  if (!place || !isLongBreak(from)) return place;
  return from.isLive ? undefined : { ...place, isOld: true };
}

/** What the service heard before an earlier break it may still say, if it heard nothing since. */
export const keepPlace = (last: Place | undefined, place: Place): Place =>
  last?.of === place.of ? { ...place, known: [...last.known, ...place.known] } : place;

/** Where this item goes on after a break or an error, if there was one. */
export function getLeftAt(
  place: Place | undefined,
  item: Pick<ContentItem, 'id'> & Watched,
): Place['at'] | undefined {
  if (!place || place.of !== item.id) return undefined;
  const told = Number(item.watchProgress) || 0;
  const isNews = place.isOld && told > 0 && !place.known.includes(told);
  // Who has been in the last minutes here has watched it as far as the service is concerned.
  const lastMinutes = Number(item.duration) * WATCHED_PART;
  const isFinishedHere = [place.at, ...place.known].some((at) => at > lastMinutes);
  const isFinished = getResumePosition(item) === undefined;
  return isNews && !(isFinished && isFinishedHere) ? told : place.at;
}

/** A channel's picture counts as live when it is no older than this. */
const LIVE_ZONE_IN_MS = 60_000;

/** Who watches what is live comes back to what is live by then. */
export const isLivePlace = ({ at }: Place) => Date.now() - at < LIVE_ZONE_IN_MS;

type Beginning = {
  video: Watched;
  isLive: boolean;
  start: Start;
  /** Where the picture was before a break or an error. */
  leftAt?: Place['at'];
  /** Of an earlier visit, as far as that counts. */
  stored?: number;
  /** Where the programme on the channel begins. */
  programmeStart?: number;
};

/** Where both players begin; nowhere in particular at the beginning, and with what is live. */
export function getFirstPlace({ video, isLive, start, leftAt, ...starts }: Beginning) {
  if (isLive) return leftAt ?? (start === 'live' ? undefined : starts.programmeStart);
  // Who comes back is where they were, with something left to see.
  if (leftAt !== undefined) {
    return Math.min(leftAt, (Number(video.duration) || Infinity) - END_IN_S);
  }
  return start === 'resume' ? starts.stored : undefined;
}
