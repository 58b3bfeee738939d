/*
 * Checks the content helpers and the guide's gap filling against a fixed clock. Small factories
 * build partial items, releases and programmes, and casts let each case name just the fields that
 * it depends on. Expected times are either offsets from the frozen moment or local dates, so the
 * results do not hang on when or in which time zone the tests run.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import * as utils from './contentUtils';
import type { EContentType } from './enums';
import { fillGaps, getProgrammesWithinTimeRange } from './epgProgrammeUtils';
import { getLocalisedValue } from './localisedValue';
import type { ContentItem } from './types';

const NOW = Date.parse('2024-05-17T18:00:00.000Z');
const MINUTE = 60_000;

// The helpers read the current time themselves, so the clock is frozen before each test and given
// back after it.
beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
});

const item = (fields: object) => ({ id: 1, type: 'VOD', ...fields }) as ContentItem;

// The second and the last row cover the fallbacks: a video without any numbers is simply
// unwatched, and a type that is neither video nor live still gets the plain state.
it.each([
  ['vod', { duration: 600, watchProgress: 0 }],
  ['vod', {}],
  ['vod_started', { duration: 600, watchProgress: 120 }],
  ['vod_ended', { duration: 600, watchProgress: 600 }],
  ['locked', { type: 'LIVE', live: true, accessLevel: 'DENIED' }],
  ['live_started', { type: 'LIVE_EVENT', live: true }],
  ['live_upcoming', { type: 'LIVE', live: false }],
  ['vod', { type: 'SECTION_LINK' }],
])('a card is %s for %o', (state, fields) => {
  expect(utils.getVideoPlaybackState(item(fields))).toBe(state);
});

it('calls a live event upcoming until its start has passed', () => {
  const isUpcoming = (type: string, live: boolean, start?: number) =>
    utils.getIsUpcomingEvent(type as EContentType, live, start);
  expect(isUpcoming('LIVE', false, NOW + MINUTE)).toBe(true);
  // A missing start counts as still to come.
  expect(isUpcoming('LIVE', false)).toBe(true);
  expect(isUpcoming('LIVE', false, NOW - MINUTE)).toBe(false);
  expect(isUpcoming('LIVE', true, NOW + MINUTE)).toBe(false);
  expect(isUpcoming('VOD', false, NOW + MINUTE)).toBe(false);
});

it('groups watched videos by local day, newest first', () => {
  const watched = [
    new Date(2024, 4, 15, 23, 50),
    new Date(2024, 4, 16, 0, 10),
    undefined,
    new Date(2024, 4, 16, 8),
  ].map((date, id) => item({ id, watchedAt: date?.toISOString() }));
  // The unreadable date goes in ahead of id 1, so the undated group is expected as 4, then 2:
  // undated items keep their input order and come last, under timestamp 0.
  watched.splice(1, 0, item({ id: 4, watchedAt: 'yesterday' }));
  const groups = utils.groupVideosByDay(watched);
  // Ids 0 and 1 are only twenty minutes apart, but local midnight lies between them, so they land
  // in different groups.
  expect(groups.map(({ videos }) => videos.map(({ id }) => id))).toEqual([[3, 1], [0], [4, 2]]);
  expect(groups.map(({ timestamp }) => timestamp)).toEqual([
    new Date(2024, 4, 16).valueOf(),
    new Date(2024, 4, 15).valueOf(),
    0,
  ]);
});

describe('releases', () => {
  const release = (fields: object) => ({
    type: 'GENERAL',
    state: 'RELEASED',
    computedState: 'PLANNED',
    scheduledAt: new Date(NOW - MINUTE).toISOString(),
    description: 'Premiere',
    ...fields,
  });

  it('labels a card by its general release', () => {
    const scheduledAt = new Date(NOW + 24 * 60 * MINUTE).toISOString();
    // The audio release comes first, yet the general one must win.
    const releases = [release({ type: 'AUDIO' }), release({ scheduledAt })];
    expect(utils.getContentUpcomingReleaseTag(releases as never)).toEqual({
      label: 'releaseState_PLANNED_singular',
      payload: { days: '1', hoursLeft: '24', title: 'Premiere' },
    });
    expect(utils.getContentUpcomingReleaseTag([])).toBeUndefined();
  });
});

it('takes the texts of a live programme in the closest language', () => {
  const texts = { localisedValues: { fr_FR: 'Le journal', en_US: 'The news' } };
  const message = { startDate: '2024-05-17T18:00:00Z', endDate: '2024-05-17T18:30:00Z' };
  const programme = (locale: string) =>
    utils.getProgrammeFromMessage({ ...message, programme: texts }, locale);
  expect(programme('en_GB')).toMatchObject({ programme: 'The news', duration: 30 * MINUTE });
  // There is no German text, so the French one, first in the list, is expected.
  expect(programme('de_DE').programme).toBe('Le journal');
  expect(programme('de_DE').episode).toBeNull();
  const withEmpty = { localisedValues: { fr_FR: 'Le journal', en_US: '' } };
  // An empty text counts as missing, even in the very language asked for.
  expect(getLocalisedValue(withEmpty, 'en_US')).toBe('Le journal');
});

describe('the guide', () => {
  const at = (hours: number) => hours * 60 * MINUTE;
  const programme = (id: number, start: number, end: number) =>
    ({ id, startDate: at(start), endDate: at(end) }) as never;
  const spans = (programmes: { startDate: number; endDate: number }[]) =>
    programmes.map(({ startDate, endDate }) => [startDate / at(1), endDate / at(1)]);

  it('fills the gaps of more than a minute', () => {
    const programmes = [programme(1, 10, 11), programme(2, 11.5, 12)];
    const filled = fillGaps(programmes, at(9), at(13));
    expect(spans(filled)).toEqual([
      [9, 10],
      [10, 11],
      [11, 11.5],
      [11.5, 12],
      [12, 13],
    ]);
    // Placeholders need ids of their own, distinct from each other and from the programmes.
    expect(new Set(filled.map(({ id }) => id)).size).toBe(5);
    // A gap of one minute is not over the limit, so nothing is added.
    expect(fillGaps([programme(1, 9 + 1 / 60, 13)], at(9), at(13))).toHaveLength(1);
    // Without a window the same array comes back, not a copy.
    expect(fillGaps(programmes)).toBe(programmes);
  });

  it('drops what lies over an hour outside the window, and cuts a list to a range', () => {
    const programmes = [programme(1, 5, 7), programme(2, 9, 11), programme(3, 11, 14)];
    // The first programme ends at 7, before the 8 that the hour's margin allows.
    expect(spans(fillGaps(programmes, at(9), at(13), true))).toEqual([
      [9, 11],
      [11, 14],
    ]);
    // The programme that ends at 11 only touches the range, so it is left out.
    expect(
      spans(getProgrammesWithinTimeRange(programmes, [at(11), at(12)], at(9), at(13))),
    ).toEqual([[11, 14]]);
  });
});
