/*
 * Brings two shapes of playback answer into the one that sessions keep. Live answers hold single
 * streams or bare addresses and are rebuilt with lists; others pass through untouched. The result
 * can be empty, which `hasStreamInfo` detects.
 */
import type { StreamEntry, StreamInfo } from './video/types';

/** Live streams come one by one, with their WebVTT files under other names. */
type LivePlaybackInfo = Pick<StreamInfo, 'ads' | 'annotations' | 'skipMarkers'> & {
  hlsUrl?: string;
  dashUrl?: string;
  hls?: StreamEntry;
  dash?: StreamEntry;
  tracks?: { chaptersUrl?: string; thumbnailsUrl?: string };
  description?: unknown;
  duration?: unknown;
  eventId?: unknown;
  statusCode?: unknown;
};

export type PlaybackInfo = StreamInfo | LivePlaybackInfo;

/**
 * A list has no `url` of its own, so this tells a single live stream from the lists of other
 * answers.
 */
const isStream = (value: unknown) => typeof (value as StreamEntry | undefined)?.url === 'string';

const isLiveStreamInfo = (info: PlaybackInfo): info is LivePlaybackInfo =>
  Boolean(('hlsUrl' in info && info.hlsUrl) || ('dashUrl' in info && info.dashUrl)) ||
  isStream(info.hls) ||
  isStream(info.dash);

export const hasStreamInfo = ({ hls, dash }: Pick<StreamInfo, 'hls' | 'dash'>): boolean =>
  [hls, dash].some((streams) => Array.isArray(streams) && streams.length > 0);

const toList = (stream?: StreamEntry, url = ''): StreamEntry[] => [
  { ...stream, url: stream?.url || url },
];

/** The one form in which sessions keep both kinds of answer. */
function normalizeStreamData(info?: PlaybackInfo | null): StreamInfo {
  // An empty object lets callers spread the result without a check of their own.
  if (!info) return {};
  if (!isLiveStreamInfo(info)) return info;
  const { ads, dash, dashUrl, hls, hlsUrl, tracks } = info;
  const { description, duration, eventId, statusCode } = info;
  // A missing format gets no key at all. With only `hlsUrl` set to 'a', the result has `hls: [{
  // url: 'a' }]` and no `dash`.
  return {
    ads,
    ...((dash || dashUrl) && { dash: toList(dash, dashUrl) }),
    ...((hls || hlsUrl) && { hls: toList(hls, hlsUrl) }),
    ...(tracks && {
      annotations: { titles: tracks.chaptersUrl, thumbnails: tracks.thumbnailsUrl },
    }),
    legacy: { description, duration, eventId, statusCode },
  };
}

export const VideoTransformers = { normalizeStreamData };
