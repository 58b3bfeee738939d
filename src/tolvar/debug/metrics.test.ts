// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { formatBitrate } from './formatBitrate';
import { DebugOverlayMetrics } from './metrics';
import type { DebugSample } from './types';

// The unit is chosen before rounding: 999999 falls under kbps as 999.999 and then rounds to 1000,
// not to 1 Mbps. Negative decimals count as 0.
it.each<[number, number | undefined, string]>([
  [0, undefined, '0 bps'],
  [999, undefined, '999 bps'],
  [1000, undefined, '1 kbps'],
  [1_500_000, undefined, '1.5 Mbps'],
  [1_234_567, undefined, '1.23 Mbps'],
  [1_234_567, -1, '1 Mbps'],
  [999_999, undefined, '1000 kbps'],
  [1e9, undefined, '1 Gbps'],
])('%s bits with %s decimals are "%s"', (bits, decimals, text) => {
  expect(formatBitrate(bits, decimals)).toBe(text);
});

/**
 * The null entry is a place in the list without a known level, so index 2 exists but can't be
 * described.
 */
const levels = [
  { width: 640, height: 360, bitrate: 800_000 },
  { width: 1280, height: 720, bitrate: 2_000_000 },
  null,
];

// An expected undefined means that the metric is not enabled for the sample, which differs from an
// enabled one that shows '-' or an empty text. An infinite duration leaves only the position.
it.each<[keyof typeof DebugOverlayMetrics, DebugSample, string | undefined]>([
  ['handlerType', { handlerType: null }, 'UNKNOWN'],
  ['currentTime', { currentTime: 12, duration: Number.POSITIVE_INFINITY }, '12.00s'],
  ['currentTime', { currentTime: 12, duration: 30 }, '12.00s / 30.00s'],
  ['seekableRange', { seekableRange: null }, '-'],
  ['bufferedRanges', { bufferedRanges: [] }, '-'],
  [
    'bufferedRanges',
    {
      bufferedRanges: [
        { start: 0, end: 1 },
        { start: 2, end: 3.5 },
      ],
    },
    '0.00s - 1.00s, 2.00s - 3.50s',
  ],
  [
    'quality',
    { levelInfo: { currentLevel: null }, videoWidth: 1280, videoHeight: 720 },
    '1280x720',
  ],
  ['quality', { videoWidth: 0, videoHeight: 0 }, '-'],
  ['quality', { videoWidth: 640 }, undefined],
  [
    'quality',
    { levelInfo: { availableLevels: levels, currentLevel: 0, nextLevel: 1 } },
    '640x360 (800 kbps) -> 1280x720 (2 Mbps)',
  ],
  [
    'quality',
    { levelInfo: { availableLevels: levels, currentLevel: 0, nextLevel: 2 } },
    '640x360 (800 kbps) -> ?',
  ],
  ['codecs', { videoCodec: 'avc1' }, 'avc1 / -'],
  ['bufferHealth', { bufferedRanges: [{ start: 0, end: 8 }], currentTime: 2 }, '6.00s'],
  ['bufferHealth', { bufferedRanges: [{ start: 0, end: 8 }], currentTime: 9 }, '0.00s'],
  ['abr', { levelInfo: { availableLevels: levels, nextLoadLevel: null } }, '-'],
  ['abr', { levelInfo: { availableLevels: levels, nextLoadLevel: 1 } }, '2 Mbps'],
  ['abr', {}, undefined],
  ['sourceUrl', { sourceUrl: null }, ''],
])('%s of %o shows %s', (name, sample, text) => {
  const { isEnabled, resultSelector } = DebugOverlayMetrics[name](document.createElement('div'));
  // Asks `isEnabled` first, as the overlay does, with a history that holds just this sample.
  const shown = isEnabled([sample], sample) ? resultSelector([sample], sample).value : undefined;
  expect(shown).toBe(text);
});

it('levels are charted one step each', () => {
  const sample = { levelInfo: { availableLevels: levels, nextLoadLevel: null } };
  const { resultSelector } = DebugOverlayMetrics.abr(document.createElement('div'));
  expect(resultSelector([sample], sample)).toMatchObject({
    limits: [0, 1, 2, 3],
    maxValue: 4,
    values: [0],
  });
});
