/**
 * Splits a duration into hours, minutes and seconds and joins them as text. Each part is counted
 * in whole units first, then cut to what the next larger unit leaves over.
 */
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const MILLISECONDS = 1000;

/** In seconds, or in milliseconds when the flag says so. */
const count = (value: number, unit: number, isMilliseconds: boolean) =>
  Math.trunc(value / (isMilliseconds ? unit * MILLISECONDS : unit));

const getHours = (value: number, isMilliseconds = false) => count(value, HOUR, isMilliseconds) % 24;

/**
 * 3725 seconds are 62 whole minutes, and 62 % 60 leaves 2.
 */
const getMinutes = (value: number, isMilliseconds = false) =>
  count(value, MINUTE, isMilliseconds) % 60;

const getSeconds = (value: number, isMilliseconds = false) => count(value, 1, isMilliseconds) % 60;

type Units = { hours: string; minutes: string; seconds: string };

const padded = (value: number) => `0${value}`.slice(-2);

/** "1h 2m 5s" with units, "01:02:05" without. Whole days are left out. */
export function formatDuration(
  value: number,
  isMilliseconds = false,
  hasSeconds = true,
  units?: Units,
): string {
  const hours = getHours(value, isMilliseconds);
  const minutes = getMinutes(value, isMilliseconds);
  const seconds = getSeconds(value, isMilliseconds);
  // Hours appear only when they aren't 0: 65 gives "01:05".
  if (!units) return [...(hours ? [hours] : []), minutes, seconds].map(padded).join(':');
  // Zero hours stay the number 0, which the filter drops; "0m" is a filled string and stays.
  const parts = [hours && hours + units.hours, minutes + units.minutes];
  if (hasSeconds) parts.push(seconds + units.seconds);
  return parts.filter(Boolean).join(' ');
}
