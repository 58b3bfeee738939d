import type { AdBreak, Range } from './types';

export const SECONDS_PER_HOUR = 3600;

export function clamp(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(max, value));
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "1:05", with hours "0:01:05", behind live "-1:05". Without a wish, hours show when there are any. */
export function formatTime(seconds: number, showHours = Math.abs(seconds) >= SECONDS_PER_HOUR) {
  if (!Number.isFinite(seconds)) return '0:00';
  // Streams end a hair before their last second.
  const whole = Math.floor(Math.abs(seconds) + 0.001);
  const minutes = Math.floor(whole / 60);
  const sign = seconds < 0 && whole > 0 ? '-' : '';
  return showHours
    ? `${sign}${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}:${twoDigits(whole % 60)}`
    : `${sign}${minutes}:${twoDigits(whole % 60)}`;
}

const inOrder = (breaks: readonly AdBreak[]) =>
  [...breaks].sort((one, other) => one.startTime - other.startTime);

/** Inside a break, content time stands still. */
export function getContentTimeFromStreamTime(time: number, breaks: readonly AdBreak[]): number {
  return breaks.reduce(
    (content, { startTime, duration }) => content - clamp(time - startTime, 0, duration),
    time,
  );
}

/** Leads before a break that begins there, or behind it once it was watched. */
export function getStreamTimeFromContentTime(time: number, breaks: readonly AdBreak[]): number {
  let stream = time;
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

/** What is left until the date. */
export function formatDateCountdown(date: Date, now: Date) {
  const left = Math.max(0, Math.floor((date.getTime() - now.getTime()) / 1000));
  return {
    days: Math.floor(left / (24 * SECONDS_PER_HOUR)),
    hours: Math.floor(left / SECONDS_PER_HOUR) % 24,
    minutes: Math.floor(left / 60) % 60,
    seconds: left % 60,
  };
}
