import { DAY } from './days.ts';
import { episodes } from './series.ts';
import { singleVideos } from './videos.ts';

const FILMS_A_WEEK = 6;
const HOUR = 3_600_000;
/** Each of its seasons belongs to a year long ago. */
const ARCHIVE_SERIES = 8;

/** When each video came to the service: six films every Friday evening, an episode a day. */
export const createReleaseDates = (startedAt: number): Map<number, number> => {
  const midnight = new Date(startedAt).setHours(0, 0, 0, 0);
  const lastFriday = midnight - ((new Date(midnight).getDay() + 2) % 7) * DAY;
  const dates = new Map<number, number>();
  singleVideos.forEach(({ id }, index) => {
    // The newest ones came last week, so that this evening has nothing that is not there yet.
    const weeks = Math.floor(index / FILMS_A_WEEK) + 1;
    dates.set(id, lastFriday - weeks * 7 * DAY + 20 * HOUR);
  });
  const series = episodes.filter(({ episode }) => episode?.series !== ARCHIVE_SERIES);
  series.forEach(({ id }, index) => {
    dates.set(id, midnight - (series.length - index) * DAY + 18 * HOUR);
  });
  return dates;
};
