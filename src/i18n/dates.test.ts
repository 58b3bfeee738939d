/*
 * Checks the date texts, durations and schedule groups against a clock stopped at one moment. The
 * two locale imports register French and Chinese with dayjs, which has English built in; that
 * decides which languages the texts can follow. Each test reads the language from Platform, so it
 * is put back to US English afterwards.
 */
import 'dayjs/locale/fr';
import 'dayjs/locale/zh-cn';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Platform } from '../core/platform/Platform';
import * as dates from './dates';

/**
 * Built from local parts, with months counted from 0, so the expected clock times hold in whatever
 * time zone the tests run.
 */
const NOW = new Date(2024, 4, 17, 18, 5); // a Friday

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  Platform.setLocale('en_US');
  vi.useRealTimers();
});

describe('texts follow the language of the app', () => {
  it.each([
    ['en_US', '6:05 PM', 'May 17, 6:05 PM', 'May 17, 2024, 6:05 PM', 'Fri, May 17', 'h:mm A'],
    ['fr_FR', '18:05', '17 mai, 18:05', '17 mai 2024, 18:05', 'ven., 17 mai', 'HH:mm'],
    ['zh_CN', '18:05', '5月17日, 18:05', '2024年5月17日, 18:05', '周五, 5月17日', 'HH:mm'],
    // No data for the language: English, as everywhere else.
    ['fa_IR', '6:05 PM', 'May 17, 6:05 PM', 'May 17, 2024, 6:05 PM', 'Fri, May 17', 'h:mm A'],
  ])('%s', (locale, time, short, full, event, pattern) => {
    Platform.setLocale(locale);
    const { upcomingEvent } = dates.FORMAT_KEYS;
    expect(dates.getLocalisedTime(NOW.valueOf())).toBe(time);
    expect(dates.getDateTimeShort(NOW.valueOf())).toBe(short);
    expect(dates.getLocalisedDateTime(NOW.toISOString())).toBe(full);
    // With the year hidden, only "ll" in the named pattern is replaced: "ddd, ll" becomes "ddd,
    // MMM D", hence "Fri, May 17".
    expect(dates.getLocalisedDateTime(NOW, { hideYear: true, dateFormat: upcomingEvent })).toBe(
      event,
    );
    expect(dates.getLocaleTimeFormat()).toBe(pattern);
  });

  it('writes a midnight as the day it stands for, and nothing for an unreadable date', () => {
    // The time is dropped because convertToDay gives exactly the local start of the day.
    expect(dates.getLocalisedDateTime(dates.convertToDay(NOW.valueOf()))).toBe('May 17, 2024');
    expect(dates.getLocalisedTime('soon')).toBe('');
    expect(dates.getFromDateFN('soon', dates.FORMAT_KEYS.shortMonth.dateFNS)).toBe('');
  });
});

it.each([
  [0, '0:00'],
  [45.9, '0:45'],
  [600, '10:00'],
  [3723, '1:02:03'],
  [-30, '-0:30'],
  [-3600, '-1:00:00'],
  [Number.NaN, '0:00'],
])('a duration of %s s reads %s', (seconds, text) => {
  expect(dates.getDuration(seconds)).toBe(text);
});

it('counts calendar days and whole hours to a release', () => {
  const tomorrowMorning = new Date(2024, 4, 18, 9).toISOString();
  expect(dates.getNumberOfDaysBetween(NOW.toISOString(), tomorrowMorning)).toBe(1);
  // From 18:05 to 9:00 is 14 hours 55 minutes, and the unfinished hour is cut off.
  expect(dates.hoursBetween(NOW.toISOString(), tomorrowMorning)).toBe(14);
});

it('sorts events into this week, the next one and later', () => {
  const inDays = (days: number) => NOW.valueOf() + days * 86_400_000;
  // In English the week ends on Saturday, May 18. One day on is that Saturday, five is Wednesday
  // the 22nd, and twelve is the 29th, past the end of the next week.
  expect([-1, 1, 5, 12].map((days) => dates.getScheduleBucketSubSection(inDays(days)))).toEqual([
    'liveThisWeek',
    'liveThisWeek',
    'nextWeek',
    'later',
  ]);
  expect(dates.getScheduleBucketSubSection(0)).toBe('later');
});
