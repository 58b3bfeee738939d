/**
 * Splits the time left until a moment into units and prepares their texts.
 */
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** What is left until a moment; nothing once it is over. */
export function getTimeParts(target: number) {
  const remaining = Math.max(target - Date.now(), 0);
  // Each remainder drops the larger units: 90,061,000 ms gives 1 day, 1 hour, 1 minute and 1
  // second.
  return {
    days: Math.trunc(remaining / DAY),
    hours: Math.trunc((remaining % DAY) / HOUR),
    minutes: Math.trunc((remaining % HOUR) / MINUTE),
    seconds: Math.trunc((remaining % MINUTE) / SECOND),
  };
}

export const getPaddedTime = (value: number) =>
  value < 0 ? '0' : String(Math.trunc(value)).padStart(2, '0');

/**
 * Zero takes the plural.
 */
export const getTimeLabel = (count: number, singular: string, plural: string) =>
  count === 1 ? singular : plural;
