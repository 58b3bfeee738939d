import type { SeekableRange, SkipMarker } from './types';

/** A stretch of the stream, in its own seconds. */
export type Stretch = { start: number; end: number };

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
  const end = limit.end ? Math.min(whole.end, toPosition(limit.end, epoch)) : whole.end;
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
