/**
 * Splits the time between two dates into whole days, hours, minutes and seconds.
 */
export const SECONDS_PER_HOUR = 3600;

/** What is left until the date. */
export function formatDateCountdown(date: Date, now: Date) {
  // A past date gives zeros; 90061 seconds give one of each unit.
  const left = Math.max(0, Math.floor((date.getTime() - now.getTime()) / 1000));
  return {
    days: Math.floor(left / (24 * SECONDS_PER_HOUR)),
    hours: Math.floor(left / SECONDS_PER_HOUR) % 24,
    minutes: Math.floor(left / 60) % 60,
    seconds: left % 60,
  };
}
