/*
 * Pins down where a video or channel goes on: from saved progress, at the first start, and after
 * breaks. The break cases send a place through getPlaceAfterBreak, once for every break, and then
 * ask getLeftAt to weigh the result against what the service reports. Recordings are counted in
 * seconds and channels in epoch milliseconds, though the break cases use the same small numbers
 * for both.
 */
import { expect, it, test } from 'vitest';
import {
  type Break,
  getFirstPlace,
  getLeftAt,
  getNativeResumePosition,
  getPlaceAfterBreak,
  getResumePosition,
  keepPlace,
  type Place,
} from './resumePosition';

// With a duration of 100 the web goes on below 98 and Android TV up to 95, both of which the rows
// touch. A stream of 40 ends the web's range at 38, so 45 is no place in it; the native function
// is not told of the stream's length.
it.each([
  { watchProgress: 0, duration: 100, web: undefined, native: undefined },
  { watchProgress: 45, duration: 100, web: 45, native: 45 },
  { watchProgress: 95, duration: 100, web: 95, native: 95 },
  { watchProgress: 96, duration: 100, web: 96, native: undefined },
  { watchProgress: 98, duration: 100, web: undefined, native: undefined },
  { watchProgress: 150, duration: 100, web: undefined, native: undefined },
  { watchProgress: 45, duration: 100, streamDuration: 40, web: undefined, native: 45 },
])('goes on at $watchProgress of $duration: $web, on Android TV $native', (video) => {
  expect(getResumePosition(video, video.streamDuration)).toBe(video.web);
  expect(getNativeResumePosition(video)).toBe(video.native);
});

const film = { video: { duration: 100 }, isLive: false, stored: 45 };
const [programmeStart, later] = [Date.UTC(2026, 0, 1, 20), Date.UTC(2026, 0, 1, 20, 10)];
const channel = { video: {}, isLive: true, programmeStart };

// A leftAt of 0 is a real place and must not be taken for a missing one. One of 99.9 is drawn back
// to 98, two seconds before the end.
it.each([
  ['a film from its beginning', { ...film, start: 'beginning' }, undefined],
  ['a film that was left the last time', { ...film, start: 'resume' }, 45],
  ['a film after a break, though begun anew', { ...film, start: 'beginning', leftAt: 60 }, 60],
  [
    'a film that was taken back to its start before a break',
    { ...film, start: 'resume', leftAt: 0 },
    0,
  ],
  ['a film after a break in its last minutes', { ...film, start: 'resume', leftAt: 97 }, 97],
  ['a film after a break at its very end', { ...film, start: 'resume', leftAt: 99.9 }, 98],
  ['what is live', { ...channel, start: 'live' }, undefined],
  ['the programme on air from its start', { ...channel, start: 'beginning' }, programmeStart],
  ['the same after a break', { ...channel, start: 'beginning', leftAt: later }, later],
  ['a live picture that was taken back', { ...channel, start: 'live', leftAt: later }, later],
] as const)('%s', (_, beginning, place) => {
  expect(getFirstPlace(beginning)).toBe(place);
});

/** Begun at 45 s, told of at 95 s, and left when the last heartbeat was still on its way. */
const left: Place = { of: 1, at: 100.4, known: [45, 95, 100] };
const [moment, minute, hour] = [0, 60_000, 3_600_000];
/**
 * Ten hours exceed both limits, a minute for a film and four hours for a channel. The breaks of
 * exactly a minute and exactly four hours still count as short.
 */
const night = 10 * hour;
const ofFilm = { isLive: false, isReplay: false };
const ofChannel = { isLive: true, isReplay: false };
const ofReplay = { isLive: true, isReplay: true };

/** How long each break was, of what, what the service says then, and where the picture goes on. */
it.each<[string, number[], Omit<Break, 'length'>, number | undefined, number | undefined]>([
  ['a film after a moment', [moment], ofFilm, 300, 100.4],
  ['after a minute', [minute], ofFilm, 300, 100.4],
  ['longer, watched on elsewhere', [2 * minute], ofFilm, 300, 300],
  ['into its last minutes', [night], ofFilm, 597, 597],
  ['or begun anew there', [night], ofFilm, 20, 20],
  ['or watched to its end', [night], ofFilm, 600, 600],
  ['longer, without news', [night], ofFilm, 100, 100.4],
  ['when the last heartbeat was lost', [night], ofFilm, 95, 100.4],
  ['when all were lost', [night], ofFilm, 45, 100.4],
  ['when the service names no place, as for a guest', [night], ofFilm, undefined, 100.4],
  ['a short break, and a long one before there was a picture', [moment, night], ofFilm, 300, 300],
  ['a long one, and a short one', [night, moment], ofFilm, 300, 300],
  ['a channel after some hours', [4 * hour], ofChannel, undefined, 100.4],
  ['a channel after a night', [night], ofChannel, undefined, undefined],
  ['a channel after a night and a moment', [night, moment], ofChannel, undefined, undefined],
  ['a programme that is over, after a night', [night], ofReplay, 300, 100.4],
])('%s', (_, breaks, kind, watchProgress, place) => {
  // The breaks are applied in turn, each to what the last one left. Once a long break has marked a
  // film's place as old, a short one does not undo that; a channel's place, once dropped, stays
  // dropped.
  const after = breaks.reduce<Place | undefined>(
    (last, length) => getPlaceAfterBreak(last, { length, ...kind }),
    left,
  );
  expect(getLeftAt(after, { id: 1, duration: 600, watchProgress })).toBe(place);
  // A place belongs to one item, so another id gets nothing from it.
  expect(getLeftAt(after, { id: 2, duration: 600, watchProgress })).toBe(undefined);
});

// The last minutes begin after 570 of 600 seconds. Left at 580, the film goes on at 590 because
// that can still be resumed, but 600 cannot and tells nothing new, so 580 stays. In the last row
// the known 599 is enough to count as finished here, though the picture was at 100.4.
test.each([
  ['left in its last minutes, watched on elsewhere', { at: 580 }, 590, 590],
  ['which counts as watched to the end', { at: 580 }, 600, 580],
  ['begun anew after its end, of which alone the service has heard', { known: [599] }, 600, 100.4],
])('a film %s', (_, change, watchProgress, place) => {
  const after = getPlaceAfterBreak({ ...left, ...change }, { length: night, ...ofFilm });
  expect(getLeftAt(after, { id: 1, duration: 600, watchProgress })).toBe(place);
});

// The second visit takes over the 95 and 100 known from the first. Without them the service's 100
// would pass for news and send the viewer back from 200.
test('a visit that the service never heard of is not lost to the one before', () => {
  const unheard = keepPlace(left, { of: 1, at: 200, known: [45] });
  const after = getPlaceAfterBreak(unheard, { length: night, ...ofFilm });
  expect(getLeftAt(after, { id: 1, duration: 600, watchProgress: 100 })).toBe(200);
});
