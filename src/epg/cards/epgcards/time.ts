/** The time toolkit of the guide's cards. It knows nothing of the app. */

export const ONE_MINUTE = 60_000;
const THIRTY_MINUTES = 1_800_000;
export const ONE_HOUR = 3_600_000;
export const DAY_TIME = 86_400_000;

/** In epoch milliseconds. */
export type EPGTimeRange = { fromTs: number; toTs: number };

/** The date library of whoever draws. */
export type DateFunction = (
  time: number | string,
  format?: string,
  locale?: string,
) => { format: (pattern: string) => string };

const getTime = (time: number | string, date: DateFunction) => date(time).format('LT');

export const getFormattedTimeValues = (
  { startDate, endDate }: { startDate: number | string; endDate: number | string },
  date: DateFunction,
) => ({
  startTime: getTime(startDate, date),
  endTime: getTime(endDate, date),
});

/** The start of the half hour that holds a time. */
export const getNearestHalfHour = (time: number) => time - (time % THIRTY_MINUTES);

const shift = ({ fromTs, toTs }: EPGTimeRange, by: number): EPGTimeRange => ({
  fromTs: fromTs + by,
  toTs: toTs + by,
});
export const getFuture = (range: EPGTimeRange, by: number) => shift(range, by);
export const getPast = (range: EPGTimeRange, by: number) => shift(range, -by);
