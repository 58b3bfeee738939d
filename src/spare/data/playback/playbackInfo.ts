import type { StreamEntry, StreamInfo } from '../../../data/playback/video/types';
import type { PlaybackInfo } from '../../../data/playback/videoTransformers';

/** Films come with lists of streams, live videos with one of each kind. */
export const isVodStreamInfo = (info: PlaybackInfo): info is StreamInfo =>
  [info.hls, info.dash, (info as StreamInfo).smoothStreaming].some(Array.isArray);

/** The subtitle files as a native player takes them. */
export const getFormattedSubtitles = (subtitles: NonNullable<StreamEntry['subtitles']>) =>
  subtitles.map(({ format, language, url }) => ({ format, language, uri: url }));
