import type { Range } from '../player/types';

/** One moment of playback. What a handler can't tell is absent; null means that there is none. */
export type DebugSample = {
  handlerType?: string | null;
  currentTime?: number;
  duration?: number;
  seekableRange?: Range | null;
  bufferedRanges?: Range[];
  levelInfo?: {
    availableLevels?: ({ bitrate: number; width: number; height: number } | null)[];
    /** Indexes into the list above. */
    currentLevel?: number | null;
    nextLevel?: number | null;
    loadLevel?: number | null;
    nextLoadLevel?: number | null;
  };
  audioTrack?: string | null;
  audioCodec?: string | null;
  videoCodec?: string | null;
  /** Bits per second. */
  bandwidthEstimate?: number;
  buffer?: number[];
  sourceUrl?: string | null;
  videoWidth?: number;
  videoHeight?: number;
};

export interface Display<Data> {
  show(isShown: boolean): void;
  update(data: Data): void;
  destroy(): void;
}

export type DebugMetric<Data = unknown> = {
  component: Display<Data>;
  isEnabled(history: DebugSample[], newest: DebugSample): boolean;
  resultSelector(history: DebugSample[], newest: DebugSample): Data;
};

export type DebugMetricFactory = (parent: HTMLElement) => DebugMetric;
