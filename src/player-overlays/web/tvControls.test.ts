/*
 * Checks the pure helpers behind the controls: places on the timeline, the choice of a skip
 * marker, and the title and times in the header. Tables of cases run against a few shared
 * fixtures, and variants are spread from these so that a case shows just what differs. No
 * component is rendered.
 */
import { expect, test } from 'vitest';
import type { ContentItem } from '../../data/content/types';
import type { EpgProgramme } from '../../playback/session/liveProgramme';
import { findSkipMarker } from './controls/skipMarkers';
import { getTimeRange, getTitle } from './programmeTexts';
import { getMarkers, getPressedTime, getProgressWidth, type Scale } from './timeline/positions';

const film: Scale = { live: false, seekable: { start: 0, end: 120 }, duration: 120, breaks: [] };
/**
 * A window of two hours, whose times count back from the live edge at 0.
 */
const channel: Scale = {
  live: true,
  seekable: { start: -7200, end: 0 },
  duration: 7200,
  breaks: [],
};
/**
 * The breaks take 40 s of the 120 s, which leaves 80 s of content.
 */
const withBreaks: Scale = {
  ...film,
  breaks: [
    { startTime: 0, duration: 20, isWatched: true },
    { startTime: 70, duration: 10, isWatched: false },
    { startTime: 110, duration: 10, isWatched: false },
  ],
};

// With ads, 45 of 80 s is 56.25%, rounded to 56.3%. In the part of a film, 60 lies 30 s into a
// range of 60 s. Ten minutes of a 7200 s window are 8.3%, which leaves 91.7%. An empty range
// returns early, hence "0%" without a decimal.
test.each<[string, number, Scale, string]>([
  ['a quarter of a film', 30, film, '25.0%'],
  ['beyond the end', 130, film, '100.0%'],
  ['a film whose ads are no part of it', 45, withBreaks, '56.3%'],
  ['a part of a film', 60, { ...film, seekable: { start: 30, end: 90 } }, '50.0%'],
  ['ten minutes behind live', -600, channel, '91.7%'],
  ['live', 0, channel, '100.0%'],
  ['the first moment of the window', -7200, channel, '0.0%'],
  ['nothing loaded', 0, { ...film, seekable: { start: 0, end: 0 } }, '0%'],
])('the timeline shows %s', (_, position, scale, width) => {
  expect(getProgressWidth(position, scale)).toBe(width);
});

test('breaks that are still to come are marked, also those at the very end', () => {
  // The first break is watched and gets no marker. The second starts at 70 s, which is 50 s of
  // content after the 20 s break: 50 / 80 is 62.5%. The third starts at 110 s, or 80 s of content,
  // the very end.
  expect(getMarkers(withBreaks)).toEqual(['62.5%', '100%']);
});

test('a press on the bar leads to the place that the bar shows there', () => {
  // The two functions must stay inverse to each other for recordings, for streams with ads and for
  // live alike.
  for (const scale of [film, withBreaks, channel]) {
    const time = getPressedTime(0.25, scale);
    expect(getProgressWidth(time, scale)).toBe('25.0%');
  }
});

// The time is in seconds, the markers in milliseconds. At exactly 5 s, where the first marker
// starts, there is nothing to skip yet; at 41 s there is nothing either, although the third marker
// spans 40 to 44 s.
test.each<[number, number | undefined]>([
  [5, undefined],
  [5.1, 15_000],
  [14.9, 15_000],
  // Two in a row: each has its own end.
  [15.1, 30_000],
  [41, undefined],
])('at %s s the viewer can skip to %s ms', (time, end) => {
  const skipMarkerType = 'SKIP_INTRO' as never;
  const markers = [
    { startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType },
    { startTimeMs: 15_000, stopTimeMs: 30_000, skipMarkerType },
    { startTimeMs: 40_000, stopTimeMs: 44_000, skipMarkerType },
  ];
  expect(findSkipMarker(markers, time)?.stopTimeMs).toBe(end);
});

/**
 * Month 0 is January, and the hour is in local time.
 */
const at = (hour: number) => new Date(2026, 0, 1, hour).getTime();
const programme = { episode: 'Headlines', startDate: at(10), endDate: at(11) };
const live = { id: 1, type: 'LIVE', title: 'Channel', programmingInfo: {} } as ContentItem;
const onAir = { ...live, programmingInfo: { currentProgramme: programme } } as ContentItem;
/**
 * Here the start is in milliseconds but the duration in seconds: 3600 turns noon into an end at 1
 * PM.
 */
const inTable = { ...live, epgItem: { title: 'Cup', startTime: at(12), duration: 3600 } };
const now = { title: 'Noon', startTime: new Date(at(12)), endTime: new Date(at(13)) };
const past = { programme: 'Yesterday', startDate: at(8), endDate: at(9) };

// The cases also fix which source wins: the guide's entry over the channel's current programme,
// and a past programme over both. Without programme data the title is the video's own and the time
// range is empty.
test.each<[string, object, string | undefined, string]>([
  ['a film', { video: { id: 2, type: 'VOD', title: 'Film' } }, 'Film', ''],
  ['a channel without a guide', { video: live }, 'Channel', ''],
  ['a programme', { video: onAir }, 'Headlines', '10:00 AM - 11:00 AM'],
  ['what the guide says', { video: onAir, now: now as EpgProgramme }, 'Noon', '12:00 PM - 1:00 PM'],
  ['an entry of a table', { video: inTable }, 'Cup', '12:00 PM - 1:00 PM'],
  [
    'a programme that is over',
    { video: onAir, now, pastProgramme: past },
    'Yesterday',
    '8:00 AM - 9:00 AM',
  ],
])('the header tells of %s', (_, sources, title, times) => {
  expect(getTitle(sources as never)).toBe(title);
  expect(getTimeRange(sources as never)).toBe(times);
});
