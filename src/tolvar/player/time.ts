/*
 * Converts between stream time, which counts ad breaks, and content time, which leaves them out.
 */
import type { AdBreak, Range } from './types';

export function clamp(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(max, value));
}

const inOrder = (breaks: readonly AdBreak[]) =>
  [...breaks].sort((one, other) => one.startTime - other.startTime);

/** Inside a break, content time stands still. */
export function getContentTimeFromStreamTime(time: number, breaks: readonly AdBreak[]): number {
  // With a break at 10 that lasts 30, stream time 25 gives 25 - 15 = 10, and 50 gives 50 - 30 =
  // 20.
  return breaks.reduce(
    (content, { startTime, duration }) => content - clamp(time - startTime, 0, duration),
    time,
  );
}

/** Leads before a break that begins there, or behind it once it was watched. */
export function getStreamTimeFromContentTime(time: number, breaks: readonly AdBreak[]): number {
  let stream = time;
  // Order matters, since each break passed moves the time that the next is compared with. With
  // that same break, 20 becomes 50.
  for (const { startTime, duration, isWatched } of inOrder(breaks)) {
    if (startTime < stream || (startTime === stream && isWatched)) stream += duration;
  }
  return stream;
}

export function getContentRangeFromStreamRange(range: Range, breaks: readonly AdBreak[]): Range {
  return {
    start: getContentTimeFromStreamTime(range.start, breaks),
    end: getContentTimeFromStreamTime(range.end, breaks),
  };
}
