import type { SeekableRange, SkipMarker } from './types';

/** A stretch of the stream, in its own seconds. */
export type Stretch = { start: number; end: number };

/** Loading a part may take as long as these last: so many are about to leave a live stream. */
export const PARTS_ABOUT_TO_GO = 3;

/** Seconds by which the engine may take a part for the one before it. */
export const PART_EDGE = 0.25;

/** Of a live stream: where the viewer may go now, and the oldest picture that there is. */
export type LiveWindow = Stretch & { oldest: number; firstPart: number };

type Parts = { fragmentStart: number; startSN: number; targetduration: number };

/** What has just begun can be seen from its start, until its first parts go. */
export function findLiveWindow(
  { fragmentStart: oldest, startSN, targetduration }: Parts,
  end: number,
  before?: LiveWindow,
): LiveWindow {
  const firstPart = before?.firstPart ?? startSN;
  const margin = startSN !== firstPart ? PARTS_ABOUT_TO_GO * targetduration : PART_EDGE;
  // A short stream is left half of its length.
  const start = oldest + Math.min(margin, (end - oldest) / 2);
  return { start, end, oldest, firstPart };
}

/** Where a moment of the clock (in ms) lies in the stream; `epoch` is the clock at its second 0. */
const toPosition = (moment: number, epoch: number) => (moment - epoch) / 1000;

/** The part of a stream that the viewer may move in. Nothing when the asked part is gone. */
export function limitRange(
  whole: Stretch,
  limit: SeekableRange = {},
  epoch?: number,
): Stretch | undefined {
  if (epoch === undefined) return whole;
  const start = limit.start ? Math.max(whole.start, toPosition(limit.start, epoch)) : whole.start;
  // What is on now may have just begun, and be ahead of what is shown as live.
  if (!limit.end) return { start: Math.min(start, whole.end), end: whole.end };
  const end = Math.min(whole.end, toPosition(limit.end, epoch));
  return end > start ? { start, end } : undefined;
}

/** Whether both are watched the same way: a programme that is over, one from its start, or live. */
export const isSameStretch = (one: SeekableRange = {}, other: SeekableRange = {}) =>
  one.end === other.end && Boolean(one.seekToStart) === Boolean(other.seekToStart);

/** What a channel shows next takes nothing from who still watches the programme before. */
export const keepReach = (next: SeekableRange = {}, before: SeekableRange = {}): SeekableRange =>
  next.start && before.start ? { ...next, start: Math.min(next.start, before.start) } : next;

export const clamp = (position: number, { start, end }: Stretch) =>
  Math.max(start, Math.min(position, end));

export const findSkipMarker = (
  markers: readonly SkipMarker[] | null | undefined,
  position: number,
) => markers?.find(({ startTime, stopTime }) => startTime <= position && position < stopTime);
