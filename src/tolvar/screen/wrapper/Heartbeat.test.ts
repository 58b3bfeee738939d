/*
 * Drives Heartbeat and the real Beacon on a fake clock and reads the reports from the spied post
 * calls. Live items are moved by time alone, others by calls of report. Refusals and failures are
 * played by changing what post answers between two beats.
 */
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { DEFAULT_BEACON_CONFIG } from '../errors/beaconConfig';
import { Heartbeat } from './Heartbeat';
import type { WrapperProps } from './types';

/**
 * The very object that Heartbeat hands to its Beacon, so spying on its post catches the reports.
 */
const { http } = DEFAULT_BEACON_CONFIG;
let post: MockInstance<typeof http.post>;

/**
 * Without an interval in the answer, the rhythm of 5 seconds stays.
 */
const answer = (heartbeatInterval?: number) =>
  Promise.resolve({ response: { ok: true }, parsedData: { heartbeatInterval } } as never);
const refuse = (status: number) => () => Promise.reject({ status });

beforeEach(() => {
  // Date is faked too, which matters because the wait for the next beat is worked out from
  // Date.now().
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  post = vi.spyOn(http, 'post').mockImplementation(() => answer());
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const start = (type: 'LIVE' | 'VOD', onRefused = vi.fn()) => {
  const heartbeat = new Heartbeat(onRefused);
  const video = { id: 7, type, watchProgress: 30 };
  heartbeat.start({ video, isLive: type === 'LIVE' } as WrapperProps);
  return { heartbeat, onRefused };
};

/**
 * Drops what is undefined: a live beat becomes [3], the final one of a film [2, 5, 'last'].
 */
const beats = () =>
  post.mock.calls.map(([, body]) => {
    const [{ action, progress, nature }] = body as [Record<string, unknown>];
    return [action, progress, nature].filter((value) => value !== undefined);
  });

it('tells of a live item by the clock, as often as the service wishes, and once at the end', async () => {
  const { heartbeat } = start('LIVE');
  await vi.advanceTimersByTimeAsync(4000);
  expect(beats()).toEqual([[3]]);
  post.mockImplementation(() => answer(12));
  // The beat at 5 s is answered with 12, so the next comes at 17 s; the one after would be due at
  // 29 s, just beyond the 28 s reached here.
  await vi.advanceTimersByTimeAsync(1000 + 23_000);
  expect(beats()).toEqual([[3], [3], [3]]);

  heartbeat.stop();
  heartbeat.stop();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(beats()).toEqual([[3], [3], [3], [3, 'last']]);
});

it('tells of another item by its progress, and how far it got in the end', async () => {
  const { heartbeat } = start('VOD');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(beats()).toEqual([]);
  // Content and clock advance together up to 5.75, which the last report gives as 5.
  for (let time = 0; time < 6; time += 0.25) {
    heartbeat.report(time);
    await vi.advanceTimersByTimeAsync(250);
  }
  heartbeat.stop();
  // Ignored, as the heartbeat is over; otherwise the final progress could be 9.
  heartbeat.report(9);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(beats()).toEqual([
    [2, 0],
    [2, 5],
    [2, 5, 'last'],
  ]);
});

it.each([401, 403, 409])('falls silent once the service has refused with %i', async (status) => {
  const { heartbeat, onRefused } = start('LIVE');
  post.mockImplementation(refuse(status));
  await vi.advanceTimersByTimeAsync(5000);
  expect(onRefused).toHaveBeenCalledOnce();
  heartbeat.stop();
  await vi.advanceTimersByTimeAsync(60_000);
  // The first beat was accepted at the start and the second refused; neither the timer nor stop
  // adds another.
  expect(beats()).toEqual([[3], [3]]);
});

it('goes on when the service fails, and tells nobody who has left', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  post.mockImplementation(refuse(500));
  const { heartbeat, onRefused } = start('LIVE');
  await vi.advanceTimersByTimeAsync(10_000);
  // Beats at 0, 5 and 10 s: a 500 has no entry of its own in PLAYBACK_ERRORS, so it is only warned
  // about and the timer runs on.
  expect(beats()).toHaveLength(3);
  post.mockImplementation(refuse(409));
  heartbeat.stop();
  await vi.advanceTimersByTimeAsync(60_000);
  // The fourth is the last report. Its 409 arrives after the end, so onRefused isn't called.
  expect(beats()).toHaveLength(4);
  expect(onRefused).not.toHaveBeenCalled();
});
