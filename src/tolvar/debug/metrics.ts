/*
 * Defines what each row of the debug overlay shows and when. `metric` ties a display class to a
 * label, a condition and a reader, and returns a factory that builds the row once the panel
 * exists; `text` and `chart` are its short forms. The overlay then calls the condition and the
 * reader for each sample. Readers get values that may be null or absent and turn these into '-', 0
 * or a similar stand-by text.
 */
import type { Range } from '../player/types';
import { Chart, type ChartData, CopyValue, KeyValue } from './displays';
import { formatBitrate } from './formatBitrate';
import type { DebugMetric, DebugSample } from './types';

/**
 * The newest sample comes first here, while `DebugMetric` passes the history first; `metric` swaps
 * them.
 */
type Read<Data> = (newest: DebugSample, history: DebugSample[]) => Data;
type IsEnabled = (newest: DebugSample) => boolean;

/**
 * The inverted palette goes to each component, though only `Chart` uses it: high values are green,
 * low ones red.
 */
const metric =
  <Data>(
    Component: new (
      label: string,
      parent: HTMLElement,
      options?: { invertPalette?: boolean },
    ) => DebugMetric<Data>['component'],
    label: string,
    isEnabled: IsEnabled,
    read: Read<Data>,
  ) =>
  (parent: HTMLElement): DebugMetric<Data> => ({
    component: new Component(label, parent, { invertPalette: true }),
    isEnabled: (_history, newest) => isEnabled(newest),
    resultSelector: (history, newest) => read(newest, history),
  });

const text = (label: string, isEnabled: IsEnabled, read: (newest: DebugSample) => string) =>
  metric(KeyValue, label, isEnabled, (newest) => ({ value: read(newest) }));

const chart = (label: string, isEnabled: IsEnabled, read: Read<ChartData>) =>
  metric(Chart, label, isEnabled, read);

/**
 * One defined field is enough. Null counts as defined, so the row stays and its reader prints the
 * fallback.
 */
const has =
  (...fields: (keyof DebugSample)[]): IsEnabled =>
  (sample) =>
    fields.some((field) => sample[field] !== undefined);

const seconds = (value: number) => `${value.toFixed(2)}s`;
const span = ({ start, end }: Range) => `${seconds(start)} - ${seconds(end)}`;

function currentTimeText({ currentTime = 0, duration }: DebugSample) {
  // A length can be null where types don't reach.
  const length = duration === null ? 0 : duration;
  // An unknown or infinite length, as a live stream may have, leaves the position alone. A null
  // length became 0 above and prints as "12.00s / 0.00s".
  if (length === undefined || !Number.isFinite(length)) return seconds(currentTime);
  return `${seconds(currentTime)} / ${seconds(length)}`;
}

function qualityText({ levelInfo, videoWidth, videoHeight }: DebugSample) {
  const levels = levelInfo?.availableLevels ?? [];
  const print = (index: number) => {
    const level = levels[index];
    return level ? `${level.width}x${level.height} (${formatBitrate(level.bitrate)})` : '?';
  };
  // The loose comparison catches both null and undefined but lets index 0 through. Without a level
  // the picture's own size is used, unless a side is 0 or missing.
  if (levelInfo?.currentLevel == null) {
    return videoWidth && videoHeight ? `${videoWidth}x${videoHeight}` : '-';
  }
  const { currentLevel, nextLevel } = levelInfo;
  // `in` tests whether the index exists in the array, so -1 or one past the end shows no arrow. An
  // index that holds null does exist and prints as '?'.
  const isInList = nextLevel != null && nextLevel in levels;
  return isInList ? `${print(currentLevel)} -> ${print(nextLevel)}` : print(currentLevel);
}

/** Seconds that can play without the network. */
function bufferHealthOf({ bufferedRanges = [], currentTime = 0 }: DebugSample) {
  // Only the range around the position counts: 0–8 at position 2 gives 6 seconds, at 9 it gives 0.
  // What lies buffered beyond a gap is not added.
  const range = bufferedRanges.find(({ start, end }) => start <= currentTime && end >= currentTime);
  return range ? range.end - currentTime : 0;
}

/**
 * Null passes, so the chart stays while no level is chosen. The `loadLevel` and `buffer` charts
 * depend on this field too.
 */
const hasNextLoadLevel: IsEnabled = ({ levelInfo }) => levelInfo?.nextLoadLevel !== undefined;

/** The levels that the engine chose, one step a level. */
const levelChart = (label: string, field: 'nextLoadLevel' | 'loadLevel') =>
  chart(label, hasNextLoadLevel, ({ levelInfo }, history) => {
    const levels = levelInfo?.availableLevels;
    const index = levelInfo?.[field];
    const limits = [0, ...(levels ?? []).map((_, place) => place + 1)];
    // Levels are raised by one so that 0 can mean none: index 1 is a bar of 2. With a window of 0
    // to 1, each chosen level is fully green and none is red.
    return {
      values: history.map((sample) => (sample.levelInfo?.[field] ?? -1) + 1),
      limits,
      maxValue: limits.length,
      value: levels && index != null ? formatBitrate(levels[index]?.bitrate ?? 0) : '-',
      windowTop: 1,
      windowBottom: 0,
    };
  });

/**
 * The keys serve to pick metrics one by one; `loadLevel` and `buffer` are not in
 * `DEFAULT_METRICS`.
 */
export const DebugOverlayMetrics = {
  handlerType: text(
    'Handler Type',
    has('handlerType'),
    (sample) => sample.handlerType ?? 'UNKNOWN',
  ),
  currentTime: text('Current Time', has('currentTime', 'duration'), currentTimeText),
  seekableRange: text('Seekable Range', has('seekableRange'), ({ seekableRange }) =>
    seekableRange ? span(seekableRange) : '-',
  ),
  bufferedRanges: text(
    'Buffered Ranges',
    has('bufferedRanges'),
    ({ bufferedRanges }) => bufferedRanges?.map(span).join(', ') || '-',
  ),
  quality: text(
    'Quality',
    ({ levelInfo, videoHeight, videoWidth }) =>
      levelInfo !== undefined || (videoHeight !== undefined && videoWidth !== undefined),
    qualityText,
  ),
  audioTrack: text('Audio Track', has('audioTrack'), ({ audioTrack }) => audioTrack ?? '-'),
  codecs: text(
    'Codecs',
    has('audioCodec', 'videoCodec'),
    ({ audioCodec, videoCodec }) => `${videoCodec ?? '-'} / ${audioCodec ?? '-'}`,
  ),
  bandwidthEstimate: chart('Bandwidth Estimate', has('bandwidthEstimate'), (newest, history) => {
    const values = history.map((sample) => sample.bandwidthEstimate ?? 0);
    // The tallest bar in the history sets the scale, and the chart leaves out limits above it.
    // Colour is independent of that: 1.5 Mbps is half of the window, 3 Mbps and more is green.
    return {
      values,
      limits: [0, 3_000_000, 6_000_000, 9_000_000, 12_000_000],
      maxValue: Math.max(...values),
      value: formatBitrate(newest.bandwidthEstimate ?? 0),
      windowTop: 3_000_000,
      windowBottom: 0,
    };
  }),
  bufferHealth: chart(
    'Buffer Health',
    (sample) => sample.bufferedRanges !== undefined && sample.currentTime !== undefined,
    (newest, history) => {
      const values = history.map(bufferHealthOf);
      // Six seconds or more is green, three is halfway, and an empty buffer is red.
      return {
        values,
        limits: [0, 6, 12, 18, 24, 30],
        maxValue: Math.max(...values),
        value: seconds(bufferHealthOf(newest)),
        windowTop: 6,
        windowBottom: 0,
      };
    },
  ),
  abr: levelChart('ABR', 'nextLoadLevel'),
  loadLevel: levelChart('ABR (loaded)', 'loadLevel'),
  buffer: chart('Buffer', hasNextLoadLevel, ({ buffer = [], levelInfo }) => {
    const maxValue = levelInfo?.availableLevels?.length ?? 0;
    // The bars come from the newest sample alone, not from the history. With 3 levels the scale is
    // 48 / 4 = 12 pixels, so a value of 0 stands 12 high and -1 keeps the minimum of one pixel.
    return {
      values: buffer,
      limits: [0],
      maxValue,
      value: '',
      windowTop: maxValue,
      windowBottom: -1,
    };
  }),
  sourceUrl: metric(CopyValue, 'Source Url', has('sourceUrl'), ({ sourceUrl }) => ({
    value: sourceUrl ?? '',
  })),
};

/** In the order in which they are shown. */
export const DEFAULT_METRICS = [
  DebugOverlayMetrics.handlerType,
  DebugOverlayMetrics.currentTime,
  DebugOverlayMetrics.seekableRange,
  DebugOverlayMetrics.bufferedRanges,
  DebugOverlayMetrics.quality,
  DebugOverlayMetrics.audioTrack,
  DebugOverlayMetrics.codecs,
  DebugOverlayMetrics.bandwidthEstimate,
  DebugOverlayMetrics.bufferHealth,
  DebugOverlayMetrics.abr,
  DebugOverlayMetrics.sourceUrl,
];
