/** The time toolkit of the guide's cards. It knows nothing of the app. */

export const ONE_SECOND = 1000;
export const ONE_MINUTE = 60_000;
export const FIFTEEN_MINUTES = 900_000;
export const THIRTY_MINUTES = 1_800_000;
export const ONE_HOUR = 3_600_000;
export const DAY_TIME = 86_400_000;

/**
 * Keyed by locale with an underscore, the form that getDateFormat makes of the page's locale.
 */
export const DATE_FORMATS: { [locale: string]: string; default: string } = {
  en_US: 'M/D',
  default: 'D/M',
};

/** How much of the day a screen shows at once. */
export const EPG_SIZES = {
  BIG: {
    className: 'six-columns',
    timeRange: 3 * ONE_HOUR,
    numberOfColumns: 6,
    screenBreakpoint: 1024,
  },
  MEDIUM: {
    className: 'three-columns',
    timeRange: 1.5 * ONE_HOUR,
    numberOfColumns: 3,
    screenBreakpoint: 860,
  },
  SMALL: { className: 'two-columns', timeRange: ONE_HOUR, numberOfColumns: 2 },
  MEDIUM_PLUS: { className: 'four-columns', timeRange: 2 * ONE_HOUR, numberOfColumns: 4 },
} as const;
type EPGSize = (typeof EPG_SIZES)[keyof typeof EPG_SIZES];

export const DateSliderActions = {
  SET_SLIDER_HOURS: 'SET_SLIDER_HOURS',
  SET_HIDE_LEFT_ARROW: 'SET_HIDE_LEFT_ARROW',
  SET_HIDE_RIGHT_ARROW: 'SET_HIDE_RIGHT_ARROW',
  SET_SHOW_DAY_ARROW: 'SET_SHOW_DAY_ARROW',
} as const;

export const EPGActions = {
  SET_TIME_RANGE: 'SET_TIME_RANGE',
  SET_COLUMNS_CLASS: 'SET_COLUMNS_CLASS',
  SET_TIME_RANGE_TO_PAGINATE: 'SET_TIME_RANGE_TO_PAGINATE',
  SET_CHANNELS: 'SET_CHANNELS',
} as const;

/** In epoch milliseconds. */
export type EPGTimeRange = { fromTs: number; toTs: number };
type Programme = { startDate: number; endDate: number };

/** The date library of whoever draws. */
export type DateFunction = (
  time: number | string,
  format?: string,
  locale?: string,
) => { format: (pattern: string) => string };

/**
 * Both breakpoints are exclusive: 1025 gives BIG, 1024 and 861 give MEDIUM, 860 and less give
 * SMALL. MEDIUM_PLUS is never chosen here; a caller who wants it passes it as the size argument of
 * the functions below.
 */
export function getSizeSpecifications(screenWidth: number): EPGSize {
  if (screenWidth > EPG_SIZES.BIG.screenBreakpoint) return EPG_SIZES.BIG;
  return screenWidth > EPG_SIZES.MEDIUM.screenBreakpoint ? EPG_SIZES.MEDIUM : EPG_SIZES.SMALL;
}

// --- Texts ---

/** Languages that write no ordinal after the day. */
const LOCALES_WITHOUT_ORDINALS = ['pt_PT', 'pt_BR', 'nl_NL', 'nl_BE'];

/**
 * LT is the locale's own short time, such as "10:00 PM" or "22:00", so the pattern needs no case
 * for each language.
 */
export const getTime = (time: number | string, date: DateFunction) => date(time).format('LT');

/**
 * The format argument is left undefined to reach the third one, the locale. With Moment's patterns
 * an English date reads "Tue, 5th Jan", a Dutch one has a plain 5.
 */
export const getDateWithWeekday = (time: number, locale: string, date: DateFunction) =>
  date(time, undefined, locale).format(
    LOCALES_WITHOUT_ORDINALS.includes(locale) ? 'ddd, D MMM' : 'ddd, Do MMM',
  );

export const getFormattedTimeValues = (
  { startDate, endDate }: { startDate: number | string; endDate: number | string },
  date: DateFunction,
) => ({
  startTime: getTime(startDate, date),
  endTime: getTime(endDate, date),
});

export function getFormattedTime(programme: Programme, date: DateFunction): string {
  const { startTime, endTime } = getFormattedTimeValues(programme, date);
  return `${startTime} - ${endTime}`;
}

/** By the language of the page that the cards are drawn in, where it names one. */
export function getDateFormat(): string {
  const { APP_CONF } = globalThis as { APP_CONF?: { activeLocale?: string } };
  const locale = APP_CONF?.activeLocale?.replace('-', '_') ?? '';
  // "en-US" has become "en_US" by now and finds M/D. The check for an own property keeps inherited
  // names of the object from passing as locales.
  return (Object.hasOwn(DATE_FORMATS, locale) && DATE_FORMATS[locale]) || DATE_FORMATS.default;
}

// --- Ranges ---

/** The start of the half hour that holds a time. */
export const getNearestHalfHour = (time: number) => time - (time % THIRTY_MINUTES);

/**
 * At 20:15 UTC with 2 hours this gives 18:00: first down to the half hour, then back by the hours.
 */
export const getLowestTR = (hours = 0) => getNearestHalfHour(Date.now()) - hours * ONE_HOUR;

const shift = ({ fromTs, toTs }: EPGTimeRange, by: number): EPGTimeRange => ({
  fromTs: fromTs + by,
  toTs: toTs + by,
});
export const getFuture = (range: EPGTimeRange, by: number) => shift(range, by);
export const getPast = (range: EPGTimeRange, by: number) => shift(range, -by);

type Ranges = { current: EPGTimeRange };

/**
 * The stretch that ends where the given range, or else the current one, starts. From a start at
 * 20:00 with offset 0 and a screen 1920 wide it runs from 17:00 to 20:00. A positive offset moves
 * both ends later, so the result then overlaps the range it was made from.
 */
export function getPastTimeRange(
  { current }: Ranges,
  offset: number,
  screenWidth: number,
  range?: EPGTimeRange,
  size = getSizeSpecifications(screenWidth),
): EPGTimeRange {
  const toTs = (range?.fromTs || current.fromTs) + offset;
  return { fromTs: toTs - size.timeRange, toTs };
}

export function getFutureTimeRange(
  { current }: Ranges,
  screenWidth: number,
  range?: EPGTimeRange,
  size = getSizeSpecifications(screenWidth),
): EPGTimeRange {
  // Starts at the very millisecond at which the other range ends, so paging forward leaves no gap.
  // An end of 0 counts as missing.
  const fromTs = range?.toTs || current.toTs;
  return { fromTs, toTs: fromTs + size.timeRange };
}

/** How a programme lies in the range that is shown. */
type Overlap = {
  /**
   * The flags are tried in the order written here and the first true one decides; with none set
   * the programme takes 0 percent. They must fit the dates, since the result isn't clamped.
   */
  endsAndStartsInTimeRange?: boolean;
  differenceInPast?: boolean;
  differenceInFuture?: boolean;
  fillsEntireTimeRange?: boolean;
};

/** How much of the range a programme takes, in percent. */
export function calculateProgrammePercentage(
  screenWidth: number,
  overlap: Overlap,
  { startDate, endDate }: Programme,
  { fromTs, toTs }: EPGTimeRange,
  size = getSizeSpecifications(screenWidth),
): number {
  let covered = 0;
  // A programme from 19:30 to 20:30 in a range of three hours from 20:00 has differenceInPast: 30
  // of 180 minutes are covered, about 16.7 percent.
  if (overlap.endsAndStartsInTimeRange) covered = endDate - startDate;
  else if (overlap.differenceInPast) covered = endDate - fromTs;
  else if (overlap.differenceInFuture) covered = toTs - startDate;
  else if (overlap.fillsEntireTimeRange) covered = getSizeSpecifications(screenWidth).timeRange;
  return (covered * 100) / size.timeRange;
}
