/*
 * Gathers a snapshot of engine and handler values for the debug display. For a handler of another
 * kind it gives undefined, and values the engine doesn't have yet become null.
 */
import type Hls from 'hls.js';
import type { DebugInput } from '../../player/config';
import { isHlsHandler } from '../guards';

/** Statistics of the HLS engine. */
export const hlsInput: DebugInput = (_player, handler) => {
  if (!isHlsHandler(handler)) return undefined;
  const hls = handler.getEngine() as Hls;
  // Before a level plays the index is -1, and levels[-1] is undefined, which turns both codecs
  // into null instead of throwing.
  const playing = hls.levels[hls.currentLevel];
  return {
    audioCodec: playing?.audioCodec ?? null,
    audioTrack: hls.audioTracks[hls.audioTrack]?.lang ?? null,
    bandwidthEstimate: hls.bandwidthEstimate,
    bufferedRanges: handler.getBufferedRanges(),
    currentTime: handler.getCurrentTime(),
    duration: handler.getDuration(),
    levelInfo: {
      availableLevels: hls.levels.map(({ bitrate, width, height }) => ({ bitrate, width, height })),
      currentLevel: hls.currentLevel < 0 ? null : hls.currentLevel,
      loadLevel: hls.loadLevel,
      nextLoadLevel: hls.nextLoadLevel,
    },
    seekableRange: handler.getSeekableRange(),
    sourceUrl: handler.getSourceUrl() ?? null,
    videoCodec: playing?.videoCodec ?? null,
    ...handler.getDimensions(),
  };
};
