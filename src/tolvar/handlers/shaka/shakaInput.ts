/*
 * Reads the Shaka engine's state into the debug display's form, with undefined for handlers of
 * another kind. The levels are listed lowest first, and the next level is given as a place in that
 * list.
 */
import type { DebugInput } from '../../player/config';
import { isShakaHandler } from '../guards';
import { readActiveVariant, readBitrate, readQualities, type ShakaPlayer } from './engine';

/** Statistics of the Shaka engine. */
export const shakaInput: DebugInput = (_player, handler) => {
  if (!isShakaHandler(handler)) return undefined;
  const shaka = handler.getEngine() as ShakaPlayer;
  const active = readActiveVariant(shaka);
  // Sizes that the engine doesn't know are shown as 0.
  const availableLevels = readQualities(shaka).map((variant) => ({
    bitrate: readBitrate(variant),
    height: variant.height ?? 0,
    width: variant.width ?? 0,
  }));
  // Undefined without an active variant, which makes nextLoadLevel null. The level is found by
  // bitrate alone, so of two with the same bitrate the first is named.
  const bitrate = active && readBitrate(active);
  // An estimate that isn't a number yet is shown as 0, and a live stream has no duration.
  return {
    audioCodec: active?.audioCodec ?? null,
    audioTrack: active?.language ?? null,
    bandwidthEstimate: shaka.getStats().estimatedBandwidth || 0,
    bufferedRanges: handler.getBufferedRanges(),
    currentTime: handler.getCurrentTime(),
    duration: shaka.isLive() ? undefined : shaka.getMediaElement()?.duration,
    levelInfo: {
      availableLevels,
      nextLoadLevel:
        availableLevels.length && bitrate
          ? availableLevels.findIndex((level) => level.bitrate === bitrate)
          : null,
    },
    seekableRange: handler.getSeekableRange(),
    sourceUrl: shaka.getAssetUri(),
    videoCodec: active?.videoCodec ?? null,
    ...handler.getDimensions(),
  };
};
