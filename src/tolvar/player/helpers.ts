/*
 * Small functions that keep no state: finding an element, judging and wording errors, tidying
 * records and language codes, and comparing event payloads. The two comparisons tell whether a new
 * payload differs from an earlier one in the fields they read.
 */
import { ErrorTypes } from './enums';
import type { DurationChangeEvent, LevelState, PlayerError, Range } from './types';

/** An element, or the one with that id. */
export function getEl(reference: HTMLElement | string): HTMLElement | undefined {
  return typeof reference === 'string'
    ? (document.getElementById(reference) ?? undefined)
    : reference;
}

/** Whether nothing plays on after it. */
export const isFatal = ({ type }: PlayerError) =>
  type === ErrorTypes.SOURCE_ERROR || type === ErrorTypes.TOTAL_FAILURE;

export function errorToString(error: unknown): string {
  // An error with an empty message is told by its name, such as "TypeError".
  if (error instanceof Error) return error.message || error.name;
  if (typeof error === 'string') return error;
  const message = (error as { message?: unknown } | undefined)?.message;
  if (typeof message === 'string' && message) return message;
  try {
    // `JSON.stringify` gives undefined for undefined itself and for functions, so `String` steps
    // in.
    return JSON.stringify(error) ?? String(error);
  } catch {
    // Reached by what JSON refuses, such as a record that contains itself.
    return String(error);
  }
}

export function removeUndefinedProps<T extends object>(record: T): T {
  // Goes one level deep; null, 0, false and empty strings stay.
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
}

/** A language as the standard writes it, so that a track is found again by it. */
export function normalizeTextTrackLang(lang?: string): string {
  // "en_us" becomes "en-us" here and "en-US" below. What `Intl` refuses is returned trimmed and
  // with hyphens.
  const code = (lang ?? '').trim().replaceAll('_', '-');
  try {
    return Intl.getCanonicalLocales(code)[0] ?? code;
  } catch {
    return code;
  }
}

const isRangeEqual = (one: Range, other: Range) =>
  one.start === other.start && one.end === other.end;

/** True when equal. */
export function compareDurationChangeEvents(
  one: DurationChangeEvent,
  other: DurationChangeEvent,
): boolean {
  // `Object.is` takes NaN as equal to NaN, so an unknown duration is no change. Dates are compared
  // by time, and two missing ones are equal.
  return (
    one.canDvr === other.canDvr &&
    Object.is(one.duration, other.duration) &&
    one.isLive === other.isLive &&
    one.seekableDuration === other.seekableDuration &&
    isRangeEqual(one.seekableRange, other.seekableRange) &&
    one.startDate?.getTime() === other.startDate?.getTime()
  );
}

/** True when equal. */
export function compareLevelChangeEvents(one: LevelState, other: LevelState): boolean {
  // `levelVariants` is compared by identity, so a new list with the same content counts as
  // different. Levels must match in order too.
  return (
    one.currentLevel.id === other.currentLevel.id &&
    one.currentLevelVariant === other.currentLevelVariant &&
    one.frameRate === other.frameRate &&
    one.levelVariants === other.levelVariants &&
    one.levels.length === other.levels.length &&
    one.levels.every((level, index) => {
      const twin = other.levels[index];
      return (
        level.id === twin?.id &&
        level.bitrate === twin.bitrate &&
        level.width === twin.width &&
        level.height === twin.height &&
        level.label === twin.label
      );
    })
  );
}
