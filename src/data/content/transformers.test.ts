/*
 * Checks how served rows, items and guide programmes become keyed entries, and how stored items
 * become cards, schedule headings and videos. Small builders give each case just the fields it
 * needs and cast the result, so the type checker does not report what is missing. Where
 * `toMatchObject` is used, further fields on the result pass unnoticed; `toEqual` cases pin the
 * order of the lists too.
 */
import { describe, expect, test } from 'vitest';
import type { EPGProgrammeItem } from '../guide/types';
import { contentInitialState } from './initialState';
import {
  ContentTransformers,
  getScheduleSubSections,
  transformBucketToVideoInfo,
} from './transformers';
import type { ContentItem, ServerBucket } from './types';

/**
 * The given fields come last, so a case can replace the id or type: `item({ type: 'LIVE' })` still
 * has id 1.
 */
const item = (fields: object) => ({ id: 1, type: 'VOD', ...fields }) as ContentItem;

/**
 * `Date.UTC` counts months from 0, so 4 is May and `at(18)` equals the served text
 * 2026-05-17T18:00:00.000Z.
 */
const at = (hour: number) => Date.UTC(2026, 4, 17, hour);
const programme = (id: number, hour: number, episode = '') =>
  ({ id, startDate: at(hour), endDate: at(hour + 1), episode }) as EPGProgrammeItem;

describe('rows of an answer', () => {
  const row = (fields: object) => ({ contentList: [], ...fields }) as object as ServerBucket;

  // The row id is `bucketId`, then `exid`, then type and name; an empty text or null counts as
  // absent. PLAYLISTS turns into VOD_PLAYLIST, while a served VOD_PLAYLIST turns into VOD, so the
  // mapping may run only once, on the server's type. AD_SOURCE has no entry in the map and passes
  // through.
  test.each([
    [{ bucketId: 'b', exid: 'x', type: 'PLAYLISTS' }, 'b', 'VOD_PLAYLIST'],
    [{ exid: 'x', type: 'VOD_PLAYLIST' }, 'x', 'VOD'],
    [{ bucketId: '', exid: null, type: 'VOD_VIDEO', name: 'Top' }, 'VOD_VIDEO.Top', 'VOD'],
    [{ exid: 'x', type: 'AD_SOURCE' }, 'x', 'AD_SOURCE'],
  ])('%o is stored as %s, a row of %s', (served, bucketId, type) => {
    const { byId } = ContentTransformers.normalizeData([row(served)]).buckets;
    expect(byId[bucketId]).toMatchObject({ bucketId, type, originalType: served.type });
  });

  test('an item that an answer names twice is there once', () => {
    // VOD 1 and LIVE 1 share an id but not a key, so just the second VOD 1 falls away.
    const contentList = [item({}), item({ id: 2 }), item({}), item({ type: 'LIVE' })];
    const { buckets } = ContentTransformers.normalizeData([row({ exid: 'x', contentList })]);
    expect(buckets.byId.x?.contentList).toEqual(['VOD.1', 'VOD.2', 'LIVE.1']);
  });

  test('only a guide row brings a background video', () => {
    const has = (type: string) =>
      ContentTransformers.normalizeData([row({ type, backgroundVideoState: 'ENABLED' })])
        .sectionHasBackgroundVideo;
    expect([has('EPG_NOW_NEXT'), has('VOD_VIDEO')]).toEqual([true, false]);
  });
});

test('a channel is stored under its category, a live item with the programmes it came with', () => {
  // It has no id, so its start in milliseconds has to serve as one.
  const served = { startDate: '2026-05-17T18:00:00.000Z', endDate: '2026-05-17T19:00:00.000Z' };
  const { entities } = ContentTransformers.normalizeContentList([
    item({ type: 'EPG', categoryId: 12, channelId: 34, liveEventId: 5, programmes: [served] }),
    item({
      type: 'LIVE',
      id: 5,
      programmingInfo: { currentProgramme: { ...served, live: 'LIVE' } },
    }),
  ]);
  expect(entities['EPG.12.34']).toMatchObject({
    id: '12.34',
    eventId: 5,
    programmes: [{ id: at(18), startDate: at(18), live: false }],
  });
  // There is no `nextProgramme`; the gap is filtered out and leaves no empty entry in the list.
  expect(entities['LIVE.5']?.programmingInfo).toMatchObject({
    programmes: [{ startDate: at(18), live: true }],
    programmesLoadedFrom: at(18),
  });
});

test('new programmes join the stored ones in start order, each once', () => {
  const { mergeProgrammingInfo } = ContentTransformers;
  const stored = [programme(1, 10, 'old'), programme(2, 12, 'old')];
  // Sorted by start this gives 1 new, 1 old, 2 old at 12 and 2 new at 13. The first of each id
  // stays, so a tie goes to the new copy and otherwise the earlier start wins.
  const merged = mergeProgrammingInfo([programme(1, 10, 'new'), programme(2, 13, 'new')], stored);
  expect(merged.map(({ id, episode }) => [id, episode])).toEqual([
    [1, 'new'],
    [2, 'old'],
  ]);
  // Nothing new empties the list; the stored programmes are not a fallback.
  expect(mergeProgrammingInfo([], stored)).toEqual([]);
});

test('a channel without news in a programme answer stays the same object', () => {
  const channel = (channelId: number) =>
    item({ type: 'EPG', channelId, programmes: [programme(1, 10)] });
  const contents = { a: channel(7), b: channel(8) };
  const buckets = { G: { contentList: ['a', 'b'] } } as never;
  // The start is a text and the end a number, and both forms are accepted. At 9 o'clock it belongs
  // before the stored programme of 10 o'clock.
  const news = { ...programme(2, 9), startDate: new Date(at(9)).toISOString() };
  const updated = ContentTransformers.normalizeEPGProgrammeResponse(
    { ...contentInitialState, contents, buckets },
    { 7: [news, { ...news, id: 1 }] },
    'G',
  );
  expect(updated.a?.programmes?.map(({ id }) => id)).toEqual([2, 1]);
  // `toBe` compares identity: an equal copy would fail here.
  expect(updated.b).toBe(contents.b);
});

// The type is VOD unless a case names another. Missing progress reads as 0, and a section link
// loses its poster even when it has one.
test.each([
  [
    { watchProgress: 30, duration: 60 },
    { state: 'vod_started', watchProgress: 30 },
  ],
  [
    { duration: 60, posterUrl: 'p' },
    { state: 'vod', watchProgress: 0, posterUrl: 'p' },
  ],
  [
    { type: 'SECTION_LINK', posterUrl: 'p' },
    { state: 'vod', posterUrl: '' },
  ],
])('a card of %o shows %o', (fields, card) => {
  expect(transformBucketToVideoInfo(item(fields))).toMatchObject(card);
});

test('a locked card shows no progress', () => {
  const card = transformBucketToVideoInfo(item({ accessLevel: 'DENIED' }));
  expect(card.state).toBe('locked');
  expect(card).not.toHaveProperty('watchProgress');
});

test('the first row of each stretch of the schedule has its heading', () => {
  // Starts are relative to now because the headings depend on the current date; 40 days ahead is
  // past next week on whatever day the test runs.
  const inDays = (days: number) => item({ startDate: Date.now() + days * 86_400_000 });
  const contents = { now: inDays(0), soon: inDays(0), later: inDays(40) };
  const state = { content: { ...contentInitialState, contents } };
  const rows = [
    { bucketId: 'empty', contentList: [] },
    { bucketId: 'A', contentList: ['now'] },
    { bucketId: 'B', contentList: ['soon'] },
    { bucketId: 'C', contentList: ['later'] },
  ];
  // The empty row has no first item to date it, and B falls in the same stretch as A, so neither
  // gets a heading.
  expect(getScheduleSubSections(state, rows)).toEqual({
    A: { label: 'liveThisWeek' },
    C: { label: 'later' },
  });
  // Without A, row B is the first of this week: headings depend on the rows passed in.
  expect(getScheduleSubSections(state, rows.slice(2))).toHaveProperty('B');
});

test('a channel offers each of its recorded videos once', () => {
  // Programme lengths are in milliseconds and item lengths in seconds, hence 5,400,000 becomes
  // 5400. Called without an id it stands for a programme with no recording.
  const recorded = (vodId?: number) => ({ ...programme(1, 10), vodId, duration: 5_400_000 });
  const programmes = [recorded(7), recorded(7), recorded(), recorded(9)];
  expect(ContentTransformers.transformEPGContentToVods({ programmes })).toMatchObject([
    { id: 7, duration: 5400 },
    { id: 9 },
  ]);
});
