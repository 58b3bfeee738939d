import { expect, it } from 'vitest';
import { getNativeResumePosition, getResumePosition } from './resumePosition';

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
