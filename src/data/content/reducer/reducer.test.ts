/*
 * Checks the content reducer through its public actions, and partly through the selectors that
 * read its result. Small builders make items, rows and pages, and reduce plays a list of actions
 * in order, from the initial state or a given one. Expectations name items by their content keys,
 * such as VOD.1 or EPG.1.7. Many use toBe instead of toEqual, because untouched parts must remain
 * the same objects and not merely equal ones.
 */
import { describe, expect, test } from 'vitest';
import { ContentActions, type SectionAnswer } from '../actions';
import { AccessTypes, EContentType, OriginalBucketType } from '../enums';
import { contentInitialState } from '../initialState';
import { LiveEventActions } from '../liveEvent/actions';
import { ContentSelectors } from '../selectors';
import type { ContentItem, ContentState, ServerBucket } from '../types';
import { contentReducer } from './index';

const video = (id: number, fields: Partial<ContentItem> = {}): ContentItem => ({
  id,
  type: EContentType.VOD,
  title: `Video ${id}`,
  duration: 60,
  ...fields,
});

/**
 * The row's cursor is made of its name and length: row('A', 1, 2) ends at A-2.
 */
const row = (exid: string, ...ids: number[]): ServerBucket => ({
  exid,
  name: exid,
  type: OriginalBucketType.VOD_VIDEO,
  contentList: ids.map((id) => video(id)),
  paging: { lastSeen: `${exid}-${ids.length}`, moreDataAvailable: true },
});

/**
 * The cursor also serves as the hero's id, so a test can tell which page the heroes came from.
 * Fields in more are spread last and can replace the defaults, even with undefined.
 */
const page = (
  lastSeen: string | null,
  buckets: ServerBucket[],
  more: Partial<SectionAnswer> = {},
) =>
  ContentActions.fetchContentSuccess({
    section: 'home',
    buckets,
    heroes: [{ heroId: lastSeen }],
    paging: { lastSeen, moreDataAvailable: true },
    ...more,
  });

const shortcuts = (...exids: string[]) => ({
  bucketShortcuts: {
    items: exids.map((exid) => ({ exid })),
    paging: { lastSeen: null, moreDataAvailable: false },
  },
});

/**
 * Without a state the first action meets undefined, so the reducer starts from its initial state.
 * The cast to never lets plain objects pass as actions.
 */
const reduce = (actions: { type: string }[], state?: ContentState) =>
  actions.reduce((next, action) => contentReducer(next, action as never), state) as ContentState;

/**
 * The rows arrive as A, C, B and the shortcuts name B, then A. That gives B, A, C, with the
 * unnamed row last.
 */
const firstPage = page('r3', [row('A', 1, 2), row('C', 3), row('B', 4)], shortcuts('B', 'A'));

describe('the answer to a section request', () => {
  // In the second case A is known already and D is new. The shortcut to D comes with a further
  // page and is ignored, otherwise D would stand first. The last two cases repeat a cursor: null
  // is where the section starts, and r3 is what the first page left behind.
  test.each([
    ['orders a first page by its shortcuts', [firstPage], ['B', 'A', 'C']],
    [
      'puts a further page behind, in the order of the first shortcuts',
      [firstPage, page('r5', [row('D', 5), row('A', 1)], shortcuts('D'))],
      ['B', 'A', 'C', 'D'],
    ],
    ['adds no rows when the cursor stands still', [page(null, [row('A', 1)])], []],
    [
      'adds none either when a page comes twice',
      [firstPage, page('r3', [row('Z', 9)])],
      ['B', 'A', 'C'],
    ],
  ])('%s', (_, actions, bucketIds) => {
    expect(reduce(actions).sections.home).toMatchObject({ bucketIds, isFetching: false });
  });

  test('a page of one row leaves the section as it was and extends the row', () => {
    const before = reduce([firstPage]);
    // Sends back the section's own cursor, so the answer counts as no new section page. Item 2 is
    // in both the stored row and this page, and must appear once.
    const rowPage = ContentActions.fetchContentSuccess({
      section: 'home',
      buckets: [row('A', 2, 7)],
      paginatedBucketId: 'A',
      paging: before.sections.home?.paging,
    });
    const after = reduce([rowPage], before);
    expect(after.buckets.A?.contentList).toEqual(['VOD.1', 'VOD.2', 'VOD.7']);
    // Paging and heroes are not written for a page of one row, and the other fields come out
    // equal, so the section object itself has to survive.
    expect(after.sections.home).toBe(before.sections.home);
    expect(after.buckets.B).toBe(before.buckets.B);
    expect(after.contents['VOD.4']).toBe(before.contents['VOD.4']);
  });

  test('heroes follow the last section page, and vanish with one that has none', () => {
    const state = reduce([firstPage, page('r5', [])]);
    expect(state.sections.home?.heroes).toEqual([{ heroId: 'r5' }]);
    // The explicit undefined removes the builder's heroes. The reducer then stores null and does
    // not keep those of r5.
    expect(reduce([page('r6', [], { heroes: undefined })], state).sections.home?.heroes).toBeNull();
  });

  test('playlists, history and favourites become rows of their own', () => {
    const paging = { lastSeen: 'v2', moreDataAvailable: true };
    // These three answers carry no buckets: each has its own shape, which is first turned into a
    // row with a made-up id.
    const state = reduce([
      ContentActions.fetchContentSuccess({
        section: 'playlist',
        playlist: { id: 42, title: 'Coast', vods: [video(1)], paging },
      }),
      ContentActions.fetchContentSuccess({ section: 'history', vods: [video(2)], paging }),
      ContentActions.fetchContentSuccess({ section: 'favourite', content: [video(3)], paging }),
    ]);
    expect(state.sections.playlist).toMatchObject({ bucketIds: ['PLAYLIST.42'], paging });
    expect(state.sections.history?.bucketIds).toEqual(['VOD.history']);
    expect(state.buckets['VOD.favourite']?.contentList).toEqual(['VOD.3']);
    // Reads back through the selector, which shows that the keys in the row lead to the stored
    // items.
    const { data } = ContentSelectors.getPlaylistInfoById({ content: state }, 42);
    expect(data?.videos.vods).toMatchObject([{ id: 1, title: 'Video 1' }]);
  });
});

test('a request clears the first error and starts its own section; a failure keeps the rows', () => {
  // Two sections fail, browse first and then home, where the failure names a row.
  const failed = reduce([
    firstPage,
    ContentActions.fetchContentFailure({ section: 'browse', status: 503 }),
    ContentActions.fetchContentFailure({ section: 'home', bucketId: 'A' }),
  ]);
  expect(failed.sections.home?.bucketIds).toHaveLength(3);
  const { sections } = reduce([ContentActions.fetchContentRequest({ section: 'home' })], failed);
  // The request is for home, yet the error it clears is that of browse, the first one found. Home
  // keeps its own error while it is fetching.
  expect(sections.browse?.error).toBe(false);
  expect(sections.home).toMatchObject({ error: true, isFetching: true });
});

test('a favourite stands first, once, and leaves again', () => {
  const favourite = (id: number, isFavourite: boolean) =>
    ContentActions.favouriteContentSuccess({ id, type: 'VOD', favourite: isFavourite });
  // Newest goes first: after 1 and 2 the row reads 2, 1. Marking 1 again moves it to the front
  // without a second entry.
  const state = reduce([firstPage, favourite(1, true), favourite(2, true), favourite(1, true)]);
  expect(state.buckets['VOD.favourite']?.contentList).toEqual(['VOD.1', 'VOD.2']);
  expect(state.sections.favourite?.bucketIds).toEqual(['VOD.favourite']);
  const after = reduce([favourite(1, false)], state);
  expect(after.buckets['VOD.favourite']?.contentList).toEqual(['VOD.2']);
  // The item leaves the row but stays in the store, with its flag turned off.
  expect(after.contents['VOD.1']?.favourite).toBe(false);
});

/**
 * The hour goes into the ISO string unpadded, so it needs two digits, from 10 on.
 */
const programme = (id: number, hour: number) => ({
  id,
  startDate: `2026-05-17T${hour}:00:00.000Z`,
  endDate: `2026-05-17T${hour + 1}:00:00.000Z`,
  live: 'LIVE',
});

/**
 * The two texts differ by a suffix, so an expectation shows which language was chosen.
 */
const localised = (text: string) => ({ localisedValues: { en_US: text, fr_FR: `${text} (fr)` } });

describe('a now-playing message', () => {
  // One channel may stand in several categories. The category is part of the key, so channel 7 is
  // stored as both EPG.1.7 and EPG.2.7.
  const channel = (categoryId: number) =>
    ({
      type: 'EPG',
      categoryId,
      channelId: 7,
      accessLevel: AccessTypes.GRANTED,
      programmes: [],
    }) as never;
  // The channelId in here ties the event to the guide when a message names no channel.
  const live = video(5, { type: 'LIVE', programmingInfo: { channelId: 7 } });
  const before = reduce([
    page('r', [{ ...row('G'), contentList: [channel(1), channel(2), live, video(1)] }]),
  ]);
  // The preferred locale differs from the entry's default one and must win, hence the French texts
  // below.
  const message = (liveEventId: number, channelId?: number) =>
    ContentActions.updateLocalisedLiveProgramme({
      programmingInfo: [
        {
          liveEventId,
          channelId,
          defaultLocale: { language: 'en', region: 'US' },
          currentProgramme: { ...programme(1, 10), episode: localised('News') },
          nextProgramme: { ...programme(2, 11), live: 'NOT_LIVE', episode: localised('Weather') },
        },
      ],
      preferredLocale: 'fr_FR',
    });

  test("changes the live item and the channel's first place in the guide", () => {
    const after = reduce([message(5)], before);
    const { contents } = after;
    expect(contents['LIVE.5']?.programmingInfo).toMatchObject({
      channelId: 7,
      currentProgramme: { episode: 'News (fr)', live: true },
    });
    expect(contents['EPG.1.7']?.programmes).toMatchObject([
      { id: 1, episode: 'News (fr)' },
      { id: 2, episode: 'Weather (fr)' },
    ]);
    // Just the first place of the channel in the guide is updated; the second keeps its very
    // object.
    expect(contents['EPG.2.7']).toBe(before.contents['EPG.2.7']);
    expect(contents['VOD.1']).toBe(before.contents['VOD.1']);
    // The same message a second time finds equal programmes, so not even the state object is
    // replaced.
    expect(reduce([message(5)], after)).toBe(after);
  });

  test('that knows only what is on, in some words, ends what was on before', () => {
    // Has words under programme but none under episode, and the message gives no locale.
    const currentProgramme = { ...programme(2, 11), programme: localised('Weather') };
    const programmingInfo = [{ liveEventId: 5, currentProgramme }];
    const { contents } = reduce(
      [message(5), ContentActions.updateLocalisedLiveProgramme({ programmingInfo })],
      before,
    );
    const info = contents['LIVE.5']?.programmingInfo;
    // The live item takes the new programme whole, so the episode of the former one does not
    // linger as null shows.
    expect(info?.currentProgramme).toMatchObject({ id: 2, programme: 'Weather', episode: null });
    // Programme 2 was the next one and has now begun. With no successor in the message, the place
    // is emptied.
    expect(info?.nextProgramme).toBeUndefined();
    // The guide keeps the words that it has, and marks what is live now.
    const weather = { id: 2, episode: 'Weather (fr)', live: true };
    // The guide finds programme 2 by its id, keeps the stored episode and takes over the live
    // mark, which was false while it was still to come.
    expect(contents['EPG.1.7']?.programmes?.[1]).toMatchObject(weather);
  });

  // The guide holds 1 from 10:00 to 11:00 and 2 from 11:00 to 12:00. If 2 begins at 10:50, it
  // keeps its stored end and 1 is cut short. Programme 3 is unknown, so its end of 11:05 comes
  // from the message and is cut to 11:00, where 2 begins. If 3 starts at 10:00, the same moment as
  // 1, it replaces 1.
  test.each([
    ['the next one', 2, '10:50', ['1 10:00-10:50', '2 10:50-12:00']],
    ['another one', 3, '10:50', ['1 10:00-10:50', '3 10:50-11:00', '2 11:00-12:00']],
    ['another one from the start', 3, '10:00', ['3 10:00-11:00', '2 11:00-12:00']],
  ])('that %s has begun early leaves no two at a time', (_, id, time, expected) => {
    const startDate = `2026-05-17T${time}:00.000Z`;
    const currentProgramme = {
      ...programme(id, 10),
      startDate,
      endDate: '2026-05-17T11:05:00.000Z',
    };
    const programmingInfo = [{ liveEventId: 5, currentProgramme }];
    const { contents } = reduce(
      [message(5), ContentActions.updateLocalisedLiveProgramme({ programmingInfo })],
      before,
    );
    // Takes hours and minutes out of the ISO string, in UTC, so the result does not depend on the
    // machine's time zone.
    const clock = (moment: number) => new Date(moment).toISOString().slice(11, 16);
    const shown = contents['EPG.1.7']?.programmes?.map(
      ({ id, startDate, endDate }) => `${id} ${clock(startDate)}-${clock(endDate)}`,
    );
    expect(shown).toEqual(expected);
  });

  test('of an event that is not stored changes only the channel that it names', () => {
    // Event 6 is not stored and the message names no channel, so the entry is skipped. With
    // channel 7 named, the guide can be updated, but no live item is made up for the event.
    expect(reduce([message(6)], before)).toBe(before);
    const { contents } = reduce([message(6, 7)], before);
    expect(contents['EPG.1.7']?.programmes).toHaveLength(2);
    expect(contents['LIVE.6']).toBeUndefined();
  });
});

test('a row that was asked for before it was stored takes its answer', () => {
  // Both the request and the failure name a row that the store lacks. The answer must still give a
  // complete list and end the fetching.
  const { buckets } = reduce([
    ContentActions.fetchContentNextPageRequest({ section: 'home', bucketId: 'A' }),
    ContentActions.fetchContentFailure({ section: 'home', bucketId: 'A' }),
    ContentActions.fetchContentSuccess({
      section: 'home',
      buckets: [row('A', 1)],
      paginatedBucketId: 'A',
    }),
  ]);
  expect(buckets.A).toMatchObject({ contentList: ['VOD.1'], isFetchingNext: false });
});

test('what changes nothing gives back the very state', () => {
  const favourite = ContentActions.favouriteContentSuccess({ id: 1, type: 'VOD', favourite: true });
  const began = LiveEventActions.addedEvent({ id: 5, live: true });
  const asked = ContentActions.fetchContentRequest({ section: 'browse' });
  // The favourite, the begun event and the request are applied here once, so repeating them below
  // brings nothing new.
  const before = reduce([firstPage, favourite, began, asked]);
  // Besides the repeats, these are an action of another slice, ids and a channel that are not
  // stored, and an empty list of events.
  const idle = [
    { type: '[Menu] FETCH_REQUEST' },
    favourite,
    began,
    asked,
    ContentActions.favouriteContentRequest({ id: 1, type: 'VOD', favourite: true }),
    ContentActions.favouriteContentSuccess({ id: 99, type: 'VOD', favourite: true }),
    ContentActions.updateProgrammingInfo({ contentId: [8, 9], programmes: [[], []] }),
    ContentActions.favouriteEPGChannelSuccess({ channelIds: [3], shouldFavourite: true }),
    LiveEventActions.fetchSuccess({ events: [], totalResults: 0, page: 1, totalPages: 1 }),
  ];
  for (const action of idle) expect(reduce([action], before)).toBe(before);
});

test("other slices' answers store their items; a watchlist adds to what is known", () => {
  const before = reduce([firstPage]);
  // Brings no duration, so the 60 expected below can come only from the stored video.
  const watchlist = {
    type: '[Watchlist] FETCH_BY_ID_SUCCESS',
    payload: { content: [{ id: 1, type: 'VOD', title: 'New' }] },
  };
  // Begins with a playlist, which must not keep the page from being stored.
  const nextPage = {
    type: '[Watchlist] FETCH_NEXT_VODS_SUCCESS',
    payload: { content: [video(50, { type: 'PLAYLIST' }), video(51)] },
  };
  const { contents } = reduce([watchlist, nextPage], before);
  expect(contents['VOD.1']).toMatchObject({ title: 'New', duration: 60 });
  // The merge has to build a new item: the earlier state still shows the old title.
  expect(before.contents['VOD.1']?.title).toBe('Video 1');
  expect(contents).toMatchObject({ 'PLAYLIST.50': {}, 'VOD.51': {} });
  // The initial state is a shared object that the reductions here start from, so a write into it
  // would leak from one test into the next.
  expect(contentInitialState.contents).toEqual({});
});
