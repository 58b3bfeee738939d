/*
 * Tests the page's state as a pure function: each case opens an initial state, feeds it a series
 * of events and looks at what comes out. Answers of the service are built from the state's own
 * pending request, so a series reads like a real exchange without any network or player. Checks
 * with toBe on a state prove that an event was ignored, since the reducer then returns the very
 * same object. The cases cover what is shown after loading, late answers, the end of a video and
 * coming back after a break.
 */
import { expect, it, test, vi } from 'vitest';
import { $realm } from '../../../core/realm';
import type { ContentItem } from '../../../data/content/types';
import { getLeftAt } from '../../../playback/session/resumePosition';
import type { PageProps } from './pageProps';
import {
  canPlay,
  getInitialState,
  getNextState,
  getSequel,
  NOTHING_LOADED,
  type PageEvent,
  type PageState,
} from './videoPageState';

/**
 * Replaces the getter, so a case can decide whether the service has its own pages for recordings.
 */
const hasServicePages = vi.spyOn($realm, 'hasEnhancedVodDetails', 'get');

const open = (props: Partial<PageProps> = {}) =>
  getInitialState({ id: 1, type: 'VOD', ...props } as PageProps);

/** The service's answer to the last request. */
const load =
  (fields: Partial<ContentItem> = {}, streamUrl = 'film.m3u8') =>
  ({ request }: PageState): PageEvent => {
    // An answer without a request means that the steps are in the wrong order, so the test stops
    // here with a clear message.
    if (!request) throw new Error('Nothing was asked for');
    const video = { id: request.id, type: 'VOD', ...fields } as ContentItem;
    // Hands back the same request object, because the reducer compares requests by identity; an
    // equal copy would be dropped as outdated.
    return { type: 'loaded', request, item: { ...NOTHING_LOADED, streamUrl, video } };
  };

type Step = PageEvent | ((state: PageState) => PageEvent);

/**
 * Folds the steps over the state. A step that is a function sees the state left by the step before
 * it, which is how load finds the request it answers.
 */
const play = (state: PageState, ...steps: Step[]) =>
  steps.reduce(
    (now, step) => getNextState(now, typeof step === 'function' ? step(now) : step),
    state,
  );

const opened = { type: 'opened' } as const;
const started = { type: 'started', start: 'beginning' } as const;
const moved = { type: 'moved', id: 2 } as const;
/**
 * A season is enough to count as a playlist, even without a playlistId.
 */
const episode = { episodeInformation: { season: 71 } } as Partial<ContentItem>;
const channel = { type: 'LIVE', live: true } as Partial<ContentItem>;
const blocked = { accessLevel: 'GEOBLOCKED' } as Partial<ContentItem>;
const denied = { accessLevel: 'DENIED' } as Partial<ContentItem>;
/**
 * Without a playlist, past programme or hero, this opens the item to be read about, not for its
 * picture.
 */
const details = { showVideoOverlay: true };

/** What the viewer gets: the picture, or a word on why not; else the item's details. */
const getOutcome = (state: PageState) =>
  canPlay(state, false) ? 'picture' : (state.problem ?? 'details');

// The last two columns are the outcomes with and without service pages. They differ in two rows,
// for a film without access and one without a stream: the service's page explains either by
// itself, while our own details explain only a block, so the problem stays in the state.
it.each<[string, Partial<PageProps>, Step[], string, string]>([
  ['a film', details, [opened, load()], 'details', 'details'],
  ['a film in a hero', { isAnimatedHero: true }, [opened, load()], 'picture', 'picture'],
  ['the press on Play', details, [opened, load(), started, load()], 'picture', 'picture'],
  ['a channel', { type: 'LIVE' }, [opened, load(channel)], 'picture', 'picture'],
  [
    'an event that is still to begin',
    { type: 'LIVE' },
    [opened, load({ ...channel, live: false }, '')],
    'details',
    'details',
  ],
  ['a film that is blocked here', details, [opened, load(blocked)], 'details', 'details'],
  [
    'the press on Play of one',
    details,
    [opened, load(), started, load(blocked)],
    'blocked',
    'blocked',
  ],
  [
    'a film that is not shown online',
    { playlistId: 300 },
    [opened, load({ onlinePlayback: 'NOT_AVAILABLE' } as Partial<ContentItem>)],
    'blocked',
    'blocked',
  ],
  ['a film without access', details, [opened, load(denied)], 'details', 'denied'],
  [
    'a channel without access',
    { type: 'LIVE' },
    [opened, load({ ...channel, ...denied })],
    'denied',
    'denied',
  ],
  ['a film without a stream', details, [opened, load({}, '')], 'details', 'broken'],
  [
    'the press on Play of one without',
    details,
    [opened, load(), started, load({}, '')],
    'broken',
    'broken',
  ],
])('%s', (_, props, steps, withServicePages, without) => {
  for (const [hasPages, expected] of [
    [true, withServicePages],
    [false, without],
  ] as const) {
    // Has to come before open, which settles the aim from this value; later events only carry that
    // aim on or replace it.
    hasServicePages.mockReturnValue(hasPages);
    expect(getOutcome(play(open(props), ...steps))).toBe(expected);
  }
});

test('the latest request alone counts, and no stream plays under the name of another item', () => {
  const first = play(open({ playlistId: 300 }), opened, load(episode));
  const moving = play(first, moved);
  expect(moving).toMatchObject({ currentVideoId: 2, streamUrl: null, isLoadingNextVideo: true });
  expect(play(moving, moved)).toBe(moving);
  // This answers the request for item 1, which the move to item 2 has replaced.
  expect(play(moving, load()(first))).toBe(moving);
  const { request } = moving;
  if (!request) throw new Error('Nothing was asked for');
  const failed = play(moving, { type: 'failed', request, problem: 'unreachable' });
  expect(failed).toMatchObject({ isLoadingNextVideo: false, problem: 'unreachable' });
  // Trying again repeats the aim of the failed request, here the picture, so the item plays as
  // soon as it loads.
  expect(getOutcome(play(failed, { type: 'triedAgain' }, load()))).toBe('picture');
  // Neighbours of item 1 arrive when item 2 is already current, and are dropped.
  const late = { type: 'neighboursLoaded', of: 1, isMore: false } as const;
  expect(play(failed, { ...late, followingVods: [], precedingVods: [] })).toBe(failed);
});

test('a favourite that is refused late, and a further page of neighbours, change nothing else', () => {
  const neighbours = (isMore: boolean, following: number, preceding: number): PageEvent => ({
    type: 'neighboursLoaded',
    of: 1,
    isMore,
    followingVods: [{ id: following } as ContentItem],
    precedingVods: [{ id: preceding } as ContentItem],
  });
  // The first page sets following to 2 and preceding to 3. The refusal concerns item 9, not the
  // loaded item 1, so the favourite stays. The further page adds 4 to the following ones, and its
  // preceding 2 is ignored.
  const state = play(
    open({ playlistId: 300 }),
    opened,
    load({ favourite: true }),
    neighbours(false, 2, 3),
    { type: 'favouriteChanged', of: 9, favourite: false },
    neighbours(true, 4, 2),
  );
  expect(state).toMatchObject({
    video: { favourite: true },
    followingVods: [{ id: 2 }, { id: 4 }],
    precedingVods: [{ id: 3 }],
  });
});

test('begins once, however often Play is pressed', () => {
  const state = play(open(details), opened, load(), started);
  // The second press doesn't even change the start: it stays at the beginning although "resume"
  // was asked for.
  expect(play(state, { type: 'started', start: 'resume' })).toBe(state);
});

const next = [{ id: 2 } as ContentItem];

// Only an autoAdvance of exactly false stops the sequence; left out, as in the third row, it goes
// on to the next video. A trailer leaves even when something follows.
it.each<[string, Partial<PageState>, Parameters<typeof getSequel>[1], string]>([
  ['a film', {}, {}, 'leave'],
  ['a trailer', { playlistId: 300, followingVods: next }, { isTrailer: true }, 'leave'],
  ['for who goes on alone', { playlistId: 300, followingVods: next }, {}, 'next'],
  ['for who does not', { playlistId: 300, followingVods: next }, { autoAdvance: false }, 'leave'],
  [
    'while the next one is on offer',
    { playlistId: 300, followingVods: next, showTeaserOverlay: true },
    {},
    'offered',
  ],
  ['the last of a season', { video: { id: 1, ...episode } as ContentItem }, {}, 'collection'],
])('after the end: %s', (_, change, wishes, expected) => {
  expect(getSequel({ ...open(), ...change }, wishes)).toBe(expected);
});

const left = {
  type: 'placeLeft',
  place: { of: 1, at: 30, known: [30] },
  isLive: false,
} as PageEvent;
const failed = ({ request }: PageState) =>
  ({ type: 'failed', request, problem: 'unreachable' }) as PageEvent;
/** Without a network nothing is wrong with the item. */
const offline = ({ request }: PageState) => ({ type: 'failed', request }) as PageEvent;
const elsewhere = load({ watchProgress: 70 });
/**
 * Empty, but still truthy, which is all that the choice of aim looks at.
 */
const pastProgramme = {} as PageProps['pastProgramme'];

/** What comes after so many minutes away, if the item is asked for again then. */
it.each<[string, Partial<PageProps>, Step[], number, Step[], string, number | undefined]>([
  ['a film', {}, [load(), left], 1, [], 'picture', 30],
  ['a film that was watched on elsewhere', {}, [load(), left], 2, [elsewhere], 'picture', 70],
  [
    'the same when the service fails first',
    {},
    [load(), left],
    2,
    [failed, { type: 'triedAgain' }, elsewhere],
    'picture',
    70,
  ],
  [
    'the same, begun from its details, when the line is gone again first',
    details,
    [load(), started, load(), left],
    2,
    [offline, opened, elsewhere],
    'picture',
    70,
  ],
  ['details', details, [load()], 600, [], 'details', undefined],
  ['a channel', { type: 'LIVE' }, [load(channel), left], 200, [], 'picture', 30],
  [
    'a channel after a night',
    { type: 'LIVE' },
    [load(channel), left],
    600,
    [load(channel)],
    'picture',
    undefined,
  ],
  [
    'what is over, after a night',
    { type: 'LIVE', pastProgramme },
    [load(channel), left],
    600,
    [],
    'picture',
    30,
  ],
])('back to %s', (_, props, steps, minutes, answers, outcome, place) => {
  const isReplay = 'pastProgramme' in props;
  // Leaving at 0 makes the time of return equal to the length of the break. Zero still counts as a
  // time, since the reducer falls back only when none was noted.
  const before = play(open(props), opened, ...steps, { type: 'wentAway', at: 0 });
  const at = minutes * 60_000;
  const back = play(before, { type: 'returned', at, isLive: props.type === 'LIVE', isReplay });
  // A new request object shows that the item was asked for again, which is expected just in the
  // rows that list answers. Details stay as they are even after 600 minutes, as no picture was
  // showing.
  expect(back.request === before.request).toBe(answers.length === 0);
  const { lastPlace, video, ...after } = play(back, ...answers);
  expect(getOutcome({ ...after, video })).toBe(outcome);
  expect(getLeftAt(lastPlace, video as ContentItem)).toBe(place);
});

test('who has caught up with what is live comes back to what is live', () => {
  // The place has to belong to item 1, the one loaded, or the reducer would ignore it.
  const placeLeft = { type: 'placeLeft' as const, place: { of: 1, at: 5, known: [] } };
  const behind = play(open({ type: 'LIVE' }), opened, load(channel), started, load(channel), {
    ...placeLeft,
    isLive: false,
  });
  expect(behind).toMatchObject({ start: 'beginning', lastPlace: { at: 5 } });
  // Reaching the live edge drops the kept place 5 and turns the start to live, so a later return
  // won't go back to where the viewer lagged behind.
  const live = getNextState(behind, { ...placeLeft, isLive: true });
  expect(live).toMatchObject({ start: 'live', lastPlace: undefined });
});
