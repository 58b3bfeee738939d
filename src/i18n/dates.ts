import { format as formatDateFn } from 'date-fns';
import dayjs, { type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import { Platform } from '../core/platform/Platform';
import { formatTime } from '../device/formatTime';
import { secondaryDateLocaleData } from './loadLocale';

dayjs.extend(localizedFormat);
dayjs.extend(utc);

/** What an answer or a screen may hand over as a moment: epoch milliseconds, ISO text or date. */
type Moment = number | string | Date;

export const HALF_HOUR = 1_800_000;
const HOUR = 3_600_000;

/** Named date formats: each as a pattern of either date library, both following the locale. */
export const FORMAT_KEYS = {
  /** "Fri, May 17, 2024" */
  upcomingEvent: { dateFNS: 'EEE, PP', dayjs: 'ddd, ll' },
  /** "May 17, 2024" */
  shortMonth: { dateFNS: 'PP', dayjs: 'll' },
} as const;
type DateFormat = (typeof FORMAT_KEYS)[keyof typeof FORMAT_KEYS];

// --- Locale ---

/**
 * The primary library's id for the app's language: the most exact one whose data are loaded, so
 * that a date drawn while a language still loads reads as English rather than not at all.
 */
export function getMomentLocale(): string {
  return loadedLocale(Platform.locale());
}

function loadedLocale(locale: string): string {
  const id = locale.toLowerCase().replace('_', '-');
  const language = id.split('-')[0] ?? 'en';
  return [id, language].find((candidate) => candidate in dayjs.Ls) ?? 'en';
}

/** A moment that writes itself in the language of the app. */
export function localised(moment: Moment): Dayjs {
  return dayjs(moment).locale(getMomentLocale());
}

/** The pattern of a clock time: "h:mm A" for US English. */
export function getLocaleTimeFormat(): string {
  return dayjs.Ls[getMomentLocale()]?.formats?.LT ?? 'h:mm A';
}

/** "MMMM D, YYYY" gives "MMM D", "YYYY年M月D日" gives "M月D日". */
function shortDatePatternWithoutYear(): string {
  const pattern = dayjs.Ls[getMomentLocale()]?.formats?.LL ?? 'MMMM D, YYYY';
  const withoutYear = pattern.startsWith('Y')
    ? pattern.replace(/^Y[^DM]*/, '')
    : pattern.replace(/[\s,./-]*(\[[^\]]*\]\s*)?Y.*$/, '');
  return withoutYear.replace('MMMM', 'MMM');
}

// --- Texts ---

/** An unreadable date is an empty text, never the words "Invalid Date". */
function toText(date: Dayjs, pattern: string): string {
  return date.isValid() ? date.format(pattern) : '';
}

/** "6:05 PM" */
export function getLocalisedTime(moment: Moment): string {
  return toText(localised(moment), 'LT');
}

/** "May 17, 6:05 PM": the start on the badge of a coming event. */
export function getDateTimeShort(moment: Moment): string {
  return toText(localised(moment), `${shortDatePatternWithoutYear()}, LT`);
}

/**
 * "May 17, 2024, 6:05 PM", or the date alone in a named format. Local midnight stands for the day
 * itself, as in the headings of the history, and is written without a time.
 */
export function getLocalisedDateTime(
  moment: Moment,
  options: { hideYear?: boolean; ignoreTimezone?: boolean; dateFormat?: DateFormat } = {},
): string {
  const local = localised(moment);
  const date = options.ignoreTimezone ? local.utc() : local;
  const pattern = options.dateFormat?.dayjs ?? (isStartOfDay(date) ? 'll' : 'll, LT');
  return toText(
    date,
    options.hideYear ? pattern.replace('ll', shortDatePatternWithoutYear()) : pattern,
  );
}

function isStartOfDay(date: Dayjs): boolean {
  return date.valueOf() === date.startOf('day').valueOf();
}

/** "Friday, May 17, 2024 6:05 PM" in a given language, on the clock of a given offset. */
export function getDateTimeLong(moment: Moment, locale: string, offsetInMs: number): string {
  // The device's own offset means its own clock, which may be on summer time by that date.
  const date =
    offsetInMs === getTimezoneOffsetInMs()
      ? dayjs(moment)
      : dayjs(moment).utcOffset(offsetInMs / 60_000);
  return toText(date.locale(loadedLocale(locale)), 'LLLL');
}

export function getFromDateFN(moment: Moment, pattern: string): string {
  const date = new Date(moment);
  if (Number.isNaN(date.valueOf())) return '';
  return formatDateFn(date, pattern, { locale: secondaryDateLocaleData });
}

/** "0:45", "10:00", "1:02:03"; seconds behind the live edge are negative: "-0:30". */
export function getDuration(seconds: number): string {
  return formatTime(seconds);
}

/** The start of a chapter; with hours when the reference time has any. */
export function getAnnotationFormattedTime(timeInMs: number, referenceInMs: number): string {
  return formatTime(timeInMs / 1000, Math.max(timeInMs, referenceInMs) >= HOUR);
}

// --- Time zone ---

/** "+02:00" */
export function getTimezoneOffset(): string {
  return dayjs().format('Z');
}

/** "Europe/Paris"; the offset on a television that can't name its zone. */
export function getTimezoneTZ(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone || getTimezoneOffset();
}

/** East of Greenwich is positive. */
export function getTimezoneOffsetInMs(): number {
  return dayjs().utcOffset() * 60_000;
}

// --- Comparisons: the start belongs to a span, the end to the next one ---

export function isCurrentTimeBetween(start: number, end: number): boolean {
  const now = Date.now();
  return start <= now && now < end;
}

export function isBetween(date: string, start: string, end: string): boolean {
  const time = Date.parse(date);
  return Date.parse(start) <= time && time < Date.parse(end);
}

export function isToday(time: number): boolean {
  return convertToDay(time) === convertToDay(Date.now());
}

/** Local midnight of the day that holds the time. */
export function convertToDay(time: number): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

/** Calendar days: from tonight to tomorrow morning is one. */
export function getNumberOfDaysBetween(from: Moment, to: Moment): number {
  return dayjs(to).startOf('day').diff(dayjs(from).startOf('day'), 'day');
}

/** Whole hours, negative when `to` has passed. */
export function hoursBetween(from: Moment, to: Moment): number {
  return dayjs(to).diff(from, 'hour');
}

type ScheduleSubSection = 'liveThisWeek' | 'nextWeek' | 'later';

/** The group of the schedule that an event belongs to; 0 stands for an event without a start. */
export function getScheduleBucketSubSection(start: number): ScheduleSubSection {
  if (!start) return 'later';
  const endOfWeek = localised(Date.now()).endOf('week');
  if (start <= endOfWeek.valueOf()) return 'liveThisWeek';
  return start <= endOfWeek.add(1, 'week').valueOf() ? 'nextWeek' : 'later';
}
