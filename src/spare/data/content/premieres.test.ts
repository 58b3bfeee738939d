/*
 * Checks the state of a video's premiere and the end of its countdown against a clock that stands
 * still at NOW. The helpers item and release fill in common fields, and each case overrides those
 * it is about.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ContentItem } from '../../../data/content/types';
import {
  checkShouldShowVodLiveModal,
  getVodReleaseScheduleAt,
  getVodReleaseStatus,
} from './premieres';

const NOW = Date.parse('2024-05-17T18:00:00.000Z');
const MINUTE = 60_000;

beforeEach(() => {
  // The tested code reads the current time itself; with a running clock the exact times expected
  // below would be off by milliseconds.
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
});

const item = (fields: object) => ({ id: 1, type: 'VOD', ...fields }) as ContentItem;

/**
 * The two states differ on purpose of the cases: the status follows state, while computedState
 * stays PLANNED even for a premiere that runs.
 */
const release = (fields: object) => ({
  type: 'GENERAL',
  state: 'RELEASED',
  computedState: 'PLANNED',
  scheduledAt: new Date(NOW - MINUTE).toISOString(),
  description: 'Premiere',
  ...fields,
});

// The number is minutes since the start, negative before it. The video lasts 600 seconds, so 1
// lies within it and 11 beyond; 0.25 is 15 seconds, short of the 30 that must pass before the
// viewer is asked.
it.each([
  ['waits for its premiere', -10, {}, { isCountingDown: true, isLive: false }, false],
  ['runs its first half minute', 0.25, {}, { isCountingDown: false, isLive: true }, false],
  ['is under way', 1, {}, { isCountingDown: false, isLive: true }, true],
  ['is over', 11, {}, { isCountingDown: false, isLive: false }, false],
  [
    'has no content yet',
    1,
    { state: 'CONTENT_MISSING' },
    { isCountingDown: false, isLive: false },
    false,
  ],
])('a video that %s', (_, minutesSince, fields, status, asksToJoin) => {
  const scheduledAt = new Date(NOW - minutesSince * MINUTE).toISOString();
  const video = item({ duration: 600, premiereRelease: release({ scheduledAt, ...fields }) });
  expect(getVodReleaseStatus(video)).toEqual(status);
  expect(checkShouldShowVodLiveModal(video)).toBe(asksToJoin);
});

it('counts down to a duration, or to the release of what is not online', () => {
  const scheduledAt = new Date(NOW + MINUTE).toISOString();
  const video = item({
    premiereRelease: release({ scheduledAt }),
    onlinePlayback: 'NOT_AVAILABLE',
  });
  expect(getVodReleaseScheduleAt(video)).toBe(NOW + MINUTE);
  // A duration wins over the release: five minutes, though the premiere is one minute away.
  expect(getVodReleaseScheduleAt({ ...video, countdownDuration: 'PT5M' })).toBe(NOW + 5 * MINUTE);
  expect(getVodReleaseScheduleAt({ ...video, countdownDuration: 60 })).toBe(NOW + MINUTE);
  // A duration that can't be read gives undefined and doesn't fall back on the release.
  expect(getVodReleaseScheduleAt({ ...video, countdownDuration: '?' })).toBeUndefined();
  expect(getVodReleaseScheduleAt(item({}))).toBeUndefined();
});
