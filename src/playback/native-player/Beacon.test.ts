/*
 * Checks the heartbeat sender against a fake `post` and a frozen clock. `createBeacon` records
 * each body and plays out a list of answers, where an `Error` becomes a rejected request. Sending
 * starts synchronously, so bodies can be checked at once, while effects of an answer need `settle`
 * or a timer step first.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { HttpResult } from '../../core/http/types';
import { Beacon, EBeaconContext } from './Beacon';

const NOW = 1_790_000_000_000;

beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

type Body = [Record<string, unknown>];

/** The service's next answers; the last one stands for all that follow. */
function createBeacon(...answers: (object | Error)[]) {
  const bodies: Body[] = [];
  const onError = vi.fn();
  const post = async (_url: string, body: object) => {
    // Copied at the moment of the call, so that later changes to the payload object cannot alter
    // the record.
    bodies.push(structuredClone(body) as Body);
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (answer instanceof Error) throw answer;
    return { response: { ok: true }, parsedData: answer } as HttpResult;
  };
  const beacon = new Beacon({ http: { post }, url: '/beat', sessionID: 'x-y', onError });
  return { beacon, bodies, onError };
}

/**
 * Lets pending promise callbacks run without moving the clock, so an answer is handled but no
 * interval passes.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

it('tells of a video as the service reads it', async () => {
  const { beacon, bodies } = createBeacon({});
  beacon.video = { type: 'VOD', id: 1001, watchProgress: 0, seriesId: 7, seasonId: 34 };
  beacon.context = EBeaconContext.HERO_PREVIEW;
  beacon.progress = 12.9;
  // Goes out although the first heartbeat is unanswered and no interval has passed: the last one
  // skips those checks.
  beacon.stop(true);
  expect(JSON.stringify(bodies[0])).toBe(
    '[{"video":1001,"cid":"x-y","startedAt":1790000000000,"action":2,"ctx":1,"progress":12,"watchContext":[{"type":"SEASON","id":"34"},{"type":"SERIES","id":"7"}]}]',
  );
  expect(bodies[1]?.[0].nature).toBe('last');
});

it('leaves out what a live channel has not', async () => {
  const { beacon, bodies } = createBeacon({});
  beacon.video = { type: 'LIVE', id: 2001 };
  beacon.progress = 300;
  expect(bodies).toEqual([[{ video: 2001, cid: 'x-y', startedAt: NOW, action: 3, ctx: 0 }]]);
});

// 3 s is 3000 ms, below the minimum of 4000, so the default of 5000 stays; 4 s is just enough.
// Zero and a missing value also leave the default.
it.each([
  [3, 5000],
  [4, 4000],
  [10, 10_000],
  [0, 5000],
  [undefined, 5000],
])('waits as long as the service asks: %j s gives %d ms', async (heartbeatInterval, wait) => {
  const { beacon, bodies } = createBeacon({ heartbeatInterval });
  beacon.video = { type: 'VOD', id: 1 };
  beacon.send();
  // Held back, since the first request is still under way.
  beacon.send();
  await settle();
  await vi.advanceTimersByTimeAsync(wait - 1);
  beacon.progress = 1;
  expect(bodies).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  beacon.progress = 2;
  expect(bodies).toHaveLength(2);
});

it('goes on after a refusal, and after a position that nobody can have', async () => {
  const refusal = new Error('409');
  const { beacon, bodies, onError } = createBeacon(refusal, {});
  beacon.video = { type: 'VOD', id: 1 };
  beacon.send();
  await settle();
  expect(onError).toHaveBeenCalledExactlyOnceWith(refusal);
  await vi.advanceTimersByTimeAsync(5000);
  // An invalid position is dropped without marking a send time, so the 4 that follows goes out in
  // the same instant.
  beacon.progress = -3;
  beacon.progress = 4;
  expect(bodies).toHaveLength(2);
});

it('knows what the service may hold: what it took last, and all that was sent since', async () => {
  // The third answer fails, so 15 is added behind 10 without replacing it.
  const { beacon } = createBeacon({}, {}, new Error('503'), {});
  beacon.video = { type: 'VOD', id: 1, watchProgress: 0 };
  for (const [seconds, told] of [
    [5, [5]],
    [10, [10]],
    [15, [10, 15]],
  ] as const) {
    beacon.progress = seconds;
    await vi.advanceTimersByTimeAsync(5000);
    expect(beacon.told).toEqual(told);
  }
  beacon.progress = 20;
  expect(beacon.told).toEqual([10, 15, 20]);
  beacon.video = { type: 'VOD', id: 2, watchProgress: 0 };
  // The late answer for 20 trims the list of the old video, not the new empty one.
  await settle();
  expect(beacon.told).toEqual([]);
});

it('sends nothing for a kind of video that the service does not know, nor once stopped', () => {
  const { beacon, bodies } = createBeacon({});
  beacon.video = { type: 'PLAYLIST', id: 1 };
  beacon.send();
  beacon.video = { type: 'VOD', id: 1 };
  beacon.stop();
  beacon.send();
  expect(bodies).toEqual([]);
});
