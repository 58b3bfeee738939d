import { expect, it } from 'vitest';
import { getFirstPlace, getNativeResumePosition, getResumePosition } from './resumePosition';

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
