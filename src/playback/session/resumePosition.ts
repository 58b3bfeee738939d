import type { ContentItem } from '../../data/content/types';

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
