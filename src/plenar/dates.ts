const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const MILLISECONDS = 1000;

/** A date of the date library, in the caller's locale. */
type FormattableDate = { format: (pattern: string) => string };
type ToDate<Value> = (value: Value) => FormattableDate;

const isJapanese = (locale?: string) => ['ja', 'ja_jp'].includes(locale?.toLowerCase() ?? '');

export const getTime = <Value>(value: Value, toDate: ToDate<Value>) => toDate(value).format('LT');

export const getDate = <Value>(value: Value, toDate: ToDate<Value>) => toDate(value).format('LL');

type Format = <Value>(value: Value, locale: string | undefined, toDate: ToDate<Value>) => string;

export const getDateTime: Format = (value, locale, toDate) =>
  toDate(value).format(isJapanese(locale) ? 'LT - MMM Do' : 'LT dddd, MMMM Do');

export const getShortDateTime: Format = (value, locale, toDate) =>
  toDate(value).format(isJapanese(locale) ? 'LL LT' : 'LT L');

export const getShortDate: Format = (value, locale, toDate) =>
  toDate(value).format(isJapanese(locale) ? 'LL' : 'L');

const WITH_DAY: Partial<Record<string, string>> = {
  tr_TR: 'DD MMMM dddd',
  ja_JP: 'LL (dddd)',
  en_US: 'dddd MMMM Do YYYY',
};

export const getDateWithDay: Format = (value, locale = '', toDate) =>
  toDate(value).format(WITH_DAY[locale] ?? 'dddd Do MMMM YYYY');

/** In seconds, or in milliseconds when the flag says so. */
const count = (value: number, unit: number, isMilliseconds: boolean) =>
  Math.trunc(value / (isMilliseconds ? unit * MILLISECONDS : unit));

export const getDays = (value: number, isMilliseconds = false) => count(value, DAY, isMilliseconds);

export const getHours = (value: number, isMilliseconds = false) =>
  count(value, HOUR, isMilliseconds) % 24;

export const getMinutes = (value: number, isMilliseconds = false) =>
  count(value, MINUTE, isMilliseconds) % 60;

export const getSeconds = (value: number, isMilliseconds = false) =>
  count(value, 1, isMilliseconds) % 60;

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
  if (!units) return [...(hours ? [hours] : []), minutes, seconds].map(padded).join(':');
  const parts = [hours && hours + units.hours, minutes + units.minutes];
  if (hasSeconds) parts.push(seconds + units.seconds);
  return parts.filter(Boolean).join(' ');
}
