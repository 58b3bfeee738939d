import { isTizenHandler } from '../../../../tolvar/handlers/guards';
import type { DebugInput } from '../../../../tolvar/player/config';
import { AVPlayStreamType } from './avplay';

type StreamInfo = { type: string; extra_info: string };

/** The television's own player, as far as statistics need it. */
export type AVPlay = {
  /** Milliseconds. */
  getDuration(): number;
  getCurrentStreamInfo(): StreamInfo[];
};

/** What the television says of a stream comes as JSON text. */
function parseTrackInfo({ extra_info }: StreamInfo): { fourCC?: string } {
  try {
    return JSON.parse(extra_info) ?? {};
  } catch {
    return {};
  }
}
export const parseAudioTrackInfo = parseTrackInfo;
export const parseVideoTrackInfo = parseTrackInfo;

/** Statistics of the television's own player. */
export const tizenInput: DebugInput = (_player, handler) => {
  if (!isTizenHandler(handler)) return undefined;
  const avplay = handler.getEngine() as AVPlay;
  const streams = avplay.getCurrentStreamInfo();
  const [audio] = streams
    .filter(({ type }) => type === AVPlayStreamType.AUDIO)
    .map(parseAudioTrackInfo);
  const [video] = streams
    .filter(({ type }) => type === AVPlayStreamType.VIDEO)
    .map(parseVideoTrackInfo);
  return {
    audioCodec: audio?.fourCC ?? null,
    currentTime: handler.getCurrentTime(),
    duration: avplay.getDuration() / 1000,
    seekableRange: handler.getSeekableRange(),
    videoCodec: video?.fourCC ?? null,
    ...handler.getDimensions(),
  };
};
