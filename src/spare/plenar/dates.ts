/** How composed pages write dates. */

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

const DAY_IN_SECONDS = 86_400;

/** Whole days of a duration in seconds, or in milliseconds when the flag says so. */
export const getDays = (duration: number, isMilliseconds = false) =>
  Math.trunc(duration / (isMilliseconds ? 1000 : 1) / DAY_IN_SECONDS);
