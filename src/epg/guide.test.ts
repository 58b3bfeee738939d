/*
 * Checks the guide's time arithmetic, focus keys and rows with the clock held at 10:47:13 UTC.
 * Expected times come from the same helper that sets the clock, so both sides share one date and
 * no time zone of the machine enters. The present focus key and epgDvrHoursLive are state that
 * outlives a test, so both are put back after use.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { $realm } from '../core/realm';
import type { DenormalizedBucket } from '../data/content/types';
import { currentFocusKeyRef } from '../focus/state';
import { EPG_TIMESLOT_WIDTH } from './epgConstants';
import {
  epgChannelTransform,
  getEPGFocusKey,
  isEPGFocused,
  validateEPGFocusKey,
} from './epgSectionUtils';
import {
  getCardWidth,
  getLiveIndicatorPositionsFromTimeRanges,
  getPresentTimeRange,
  getVisibleTimeRange,
  isProgrammePlayable,
} from './epgTimeUtils';

const at = (time: string) => Date.parse(`2024-05-17T${time}Z`);
const HOUR = 3_600_000;

beforeEach(() => {
  vi.useFakeTimers({ now: at('10:47:13') });
});
afterEach(() => {
  vi.useRealTimers();
  currentFocusKeyRef.current = '';
});

test('the guide opens at the present half hour and shows two hours', () => {
  const range = getPresentTimeRange();
  expect(range).toEqual({
    past: { fromTs: at('08:30'), toTs: at('10:30') },
    current: { fromTs: at('10:30'), toTs: at('12:30') },
    future: { fromTs: at('12:30'), toTs: at('14:30') },
  });
  // Narrows the type for the lines below; a missing range has already failed the check above.
  if (!range) return;
  const visibleTimeRange = getVisibleTimeRange(range);
  // The part from 10:00 to 10:30 lies before the visible range, so only the 30 minutes up to 11:00
  // count: one slot.
  expect(getCardWidth(at('10:00'), at('11:00'), visibleTimeRange)).toBeCloseTo(
    EPG_TIMESLOT_WIDTH,
    1,
  );
  // The live line stands only where the present is in sight.
  const entries = [range.current, range.future].map((current, index) => ({
    bucketId: String(index),
    visibleTimeRange: getVisibleTimeRange({ ...range, current }),
  }));
  const [line, ...others] = getLiveIndicatorPositionsFromTimeRanges(entries);
  expect(others).toEqual([]);
  // 10:47:13 is about 17.2 minutes past 10:30, or 0.57 of a slot of 30 minutes.
  expect((line?.liveIndicatorPosition ?? 0) / EPG_TIMESLOT_WIDTH).toBeCloseTo(17.2 / 30, 2);
});

test('a programme can be watched for as long as the tenant keeps it', () => {
  const hours = $realm.dataRaw.epgDvrHoursLive;
  $realm.dataRaw.epgDvrHoursLive = 24;
  // With 24 hours kept, a start 25 hours ago is too old, one 23 hours ago is within reach, and one
  // six minutes ahead has not begun.
  expect([-25, -23, 0.1].map((ago) => isProgrammePlayable(Date.now() + ago * HOUR))).toEqual([
    false,
    true,
    false,
  ]);
  $realm.dataRaw.epgDvrHoursLive = hours;
});

test('the keys of the guide tell which category has focus', () => {
  const key = getEPGFocusKey('EPG_CHANNEL_PROGRAMME', 'G001', '10001.201', 1234567, at('11:00'));
  expect(validateEPGFocusKey(key)).toBe(true);
  currentFocusKeyRef.current = key;
  // The category is what stands before the dot in 10001.201, and it may be asked for as a number
  // or as text.
  expect([isEPGFocused(10001), isEPGFocused('10002')]).toEqual([true, false]);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(validateEPGFocusKey('EPG_LOAD_MORE-G0001-1000.201')).toBe(false);
});

test('a guide is its time controls, its time bar and a row for each channel', () => {
  const channels = [201, 202, 203].map((id) => ({
    id: `10001.${id}`,
    type: 'EPG',
    categoryId: 10001,
  }));
  const rows = epgChannelTransform({
    bucketId: 'G001',
    contentList: channels,
  } as unknown as DenormalizedBucket);
  // Two rows numbered 0 come before the channels, which count from 1; only the last channel has
  // the footer.
  expect(rows.map(({ epgChannelNumber, showFooter }) => [epgChannelNumber, showFooter])).toEqual([
    [0, false],
    [0, false],
    [1, false],
    [2, false],
    [3, true],
  ]);
});
