import {
  type DateFunction,
  type EPGTimeRange,
  getFormattedTimeValues,
  getNearestHalfHour,
  ONE_HOUR,
} from '../../../../epg/cards/epgcards/time';

/** A guide that measures programmes by the width of the screen, and the texts of its dates. */

const DATE_FORMATS: { [locale: string]: string; default: string } = {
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

type Programme = { startDate: number; endDate: number };

export function getSizeSpecifications(screenWidth: number): EPGSize {
  if (screenWidth > EPG_SIZES.BIG.screenBreakpoint) return EPG_SIZES.BIG;
  return screenWidth > EPG_SIZES.MEDIUM.screenBreakpoint ? EPG_SIZES.MEDIUM : EPG_SIZES.SMALL;
}

/** Languages that write no ordinal after the day. */
const LOCALES_WITHOUT_ORDINALS = ['pt_PT', 'pt_BR', 'nl_NL', 'nl_BE'];

export const getDateWithWeekday = (time: number, locale: string, date: DateFunction) =>
  date(time, undefined, locale).format(
    LOCALES_WITHOUT_ORDINALS.includes(locale) ? 'ddd, D MMM' : 'ddd, Do MMM',
  );

export function getFormattedTime(programme: Programme, date: DateFunction): string {
  const { startTime, endTime } = getFormattedTimeValues(programme, date);
  return `${startTime} - ${endTime}`;
}

/** By the language of the page that the cards are drawn in, where it names one. */
export function getDateFormat(): string {
  const { APP_CONF } = globalThis as { APP_CONF?: { activeLocale?: string } };
  const locale = APP_CONF?.activeLocale?.replace('-', '_') ?? '';
  return (Object.hasOwn(DATE_FORMATS, locale) && DATE_FORMATS[locale]) || DATE_FORMATS.default;
}

/** Every half hour of the day on which the app started. */
export const epgTimes: readonly number[] = Array.from({ length: 48 }, (_, index) =>
  new Date().setHours(0, 30 * index, 0, 0),
);

export const getLowestTR = (hours = 0) => getNearestHalfHour(Date.now()) - hours * ONE_HOUR;

type Ranges = { current: EPGTimeRange };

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
  const fromTs = range?.toTs || current.toTs;
  return { fromTs, toTs: fromTs + size.timeRange };
}

/** How a programme lies in the range that is shown. */
type Overlap = {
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
  if (overlap.endsAndStartsInTimeRange) covered = endDate - startDate;
  else if (overlap.differenceInPast) covered = endDate - fromTs;
  else if (overlap.differenceInFuture) covered = toTs - startDate;
  else if (overlap.fillsEntireTimeRange) covered = getSizeSpecifications(screenWidth).timeRange;
  return (covered * 100) / size.timeRange;
}
