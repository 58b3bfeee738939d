/*
 * Takes a snapshot of the DASH engine for debugging, and gives undefined for other handlers.
 * Questions about the stream go through guarded readers or a check with `hasStream`, so it may be
 * called before a stream is there: codecs and track are then null, the estimate 0 and the levels
 * empty.
 */
import type { MediaPlayerClass, MediaType } from 'dashjs';
import type { DebugInput } from '../../player/config';
import { isDashHandler } from '../guards';
import { hasStream, readQualities, readRepresentation, readSource, readTrack } from './engine';

/** Of `video/mp4;codecs="avc1.64001f"` the part in quotation marks. */
function readCodec(dash: MediaPlayerClass, type: MediaType) {
  const codec = readTrack(dash, type)?.codec;
  // Without a quoted part, or with an empty one, the whole string is given.
  return (codec && /codecs="([^"]*)"/i.exec(codec)?.[1]) || codec || null;
}

/** Statistics of the DASH engine. */
export const dashInput: DebugInput = (_player, handler) => {
  if (!isDashHandler(handler)) return undefined;
  const dash = handler.getEngine() as MediaPlayerClass;
  const element = handler.getElement() as HTMLVideoElement | undefined;
  const qualities = readQualities(dash);
  // The engine counts in kbit/s, hence the factor below: 3500 is told as 3500000.
  const throughput = hasStream(dash) ? dash.getAverageThroughput('video') : 0;
  const current = readRepresentation(dash, 'video')?.id;
  return {
    audioCodec: readCodec(dash, 'audio'),
    audioTrack: readTrack(dash, 'audio')?.lang ?? null,
    bandwidthEstimate: throughput && throughput * 1000,
    bufferedRanges: handler.getBufferedRanges(),
    currentTime: handler.getCurrentTime(),
    duration: element?.duration ?? 0,
    levelInfo: {
      availableLevels: qualities.map(({ bandwidth, height, width }) => ({
        bitrate: bandwidth,
        height,
        width,
      })),
      nextLoadLevel: qualities.length ? qualities.findIndex(({ id }) => id === current) : null,
    },
    seekableRange: handler.getSeekableRange(),
    sourceUrl: readSource(dash) ?? null,
    videoCodec: readCodec(dash, 'video'),
    ...handler.getDimensions(),
  };
};
