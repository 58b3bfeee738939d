import { isRefusal, parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import { getContentEndpoint } from '../content/contentUtils';
import {
  AccessTypes,
  EContentType,
  ONLINE_PLAYBACK_STATUS,
  SubtitleFormats,
} from '../content/enums';
import type { ContentItem, Id } from '../content/types';
import { UpNextApi } from './upNext/api';
import type { StreamEntry, StreamInfo } from './video/types';
import { type PlaybackInfo, VideoTransformers } from './videoTransformers';
import { getLogo, type LogoOptions } from './watermark';

/** What plays: an item with its streams, chapters and marks, and its neighbours, for every player. */

/** How much of an item's playback the service is to tell with it. */
export const IncludePlaybackDetailsType = { NONE: 'NONE', URL: 'URL', ALL: 'ALL' } as const;
export type IncludePlaybackDetailsType =
  (typeof IncludePlaybackDetailsType)[keyof typeof IncludePlaybackDetailsType];

/** Why a session has nothing to play. Zero is an error too. */
export enum VideoError {
  NO_ACCESS = 0,
  NO_HLS_URL = 1,
}

/** Whether what was thrown leaves hope. The codes above, and the service's refusals, don't. */
export const canTryAgain = (error: unknown) => typeof error === 'object' && !isRefusal(error);

// --- Where the streams are ---

type ItemRef = { id: Id; type: EContentType };

async function getCallback({ id, type }: ItemRef): Promise<string | undefined> {
  const path = `${getContentEndpoint(type, 'getPlaybackUrl')}/${id}`;
  const isVod = type === EContentType.VOD || type === EContentType.VOD_VIDEO;
  const { playerUrlCallback } = await parsedAnswer<{ playerUrlCallback?: string }>(
    http().get(isVod ? apiUrl('v3', path) : path),
  );
  return playerUrlCallback;
}

/** A service on the same machine has no certificate to show. */
const INSECURE = /http:(?!\/\/(?:localhost|127\.0\.0\.1|\[::1\])(?:[:/]|$))/gi;

/**
 * What a signed address says of the streams. It is asked for the whole of a stream, not only what
 * comes from now on, and without our headers: it may belong to another service.
 */
export const getVideoUrl = (playerUrlCallback: string): Promise<PlaybackInfo> =>
  parsedAnswer(
    http().fetch(`${playerUrlCallback.replace(INSECURE, 'https:')}&dvr=true`, {
      middlewares: [],
      useErrorMiddlewares: false,
    }),
  );

/** Null when the service has none for the viewer; throws what can be tried again. */
async function getPlaybackInfo(item: ItemRef, callback?: string): Promise<PlaybackInfo | null> {
  try {
    const address = callback || (await getCallback(item));
    return address ? ((await getVideoUrl(address)) ?? null) : null;
  } catch (error) {
    if (!isRefusal(error)) throw error;
    console.debug('>>>zop-brevan:video:api:getPlaybackInfo:err', error);
    return null;
  }
}

export const VideoApi = { getPlaybackInfo };

// --- An item and its streams at once, for players that keep no session in the store ---

const withDetails = { queryParams: { includePlaybackDetails: IncludePlaybackDetailsType.URL } };

const getLiveInfo = ({ eventId }: { eventId: Id }) =>
  parsedAnswer<ContentItem>(http().get(`/event/${eventId}`, withDetails));

const getVodInfo = ({ eventId }: { eventId: Id }) =>
  parsedAnswer<ContentItem>(http().get(apiUrl('v4', `/vod/${eventId}`), withDetails));

type Subtitle = { format?: string; lang?: string; language?: string; url: string };

const onlyVTTSubtitles = (subtitles?: Subtitle[]) =>
  subtitles
    ?.filter(({ format }) => format === SubtitleFormats.VTT)
    .map((subtitle) => ({ ...subtitle, lang: subtitle.language || subtitle.lang }));

/** Only `eventInfo` when the item can't be played. */
type LoadedVideo = StreamInfo & {
  eventInfo: ContentItem;
  subtitles?: ReturnType<typeof onlyVTTSubtitles>;
  logoOptions?: LogoOptions;
  /** When the addresses came, in epoch milliseconds: they are good for a while. */
  requestedAt?: number;
};

const isPlayable = ({ accessLevel, onlinePlayback }: ContentItem) =>
  accessLevel !== AccessTypes.DENIED &&
  accessLevel !== AccessTypes.GEOBLOCKED &&
  onlinePlayback !== ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE;

async function loadVideo(eventId: Id, isLive: boolean): Promise<LoadedVideo> {
  const eventInfo = await (isLive ? getLiveInfo : getVodInfo)({ eventId });
  if (!isPlayable(eventInfo)) return { eventInfo };
  const type = isLive ? EContentType.LIVE : EContentType.VOD;
  const answer = await getPlaybackInfo({ id: eventId, type }, eventInfo.playerUrlCallback);
  const streams = VideoTransformers.normalizeStreamData(answer);
  return {
    annotations: answer?.annotations,
    skipMarkers: answer?.skipMarkers,
    ...streams,
    eventInfo,
    subtitles: onlyVTTSubtitles((streams.hls?.[0] ?? streams.dash?.[0])?.subtitles),
    logoOptions: getLogo({ watermark: streams.watermark, isLive }),
    requestedAt: Date.now(),
  };
}

export const getVideos = (entries: { params: { eventId: Id } }[], isLive = false) =>
  Promise.all(entries.map(({ params }) => loadVideo(params.eventId, isLive)));

// --- The stream to play ---

export const StreamTypes = { HLS: 'HLS', DASH: 'DASH' } as const;
export type StreamTypes = (typeof StreamTypes)[keyof typeof StreamTypes];

type Streams = Pick<StreamInfo, 'ads' | 'annotations' | 'skipMarkers'> & {
  hls?: StreamEntry | StreamEntry[];
  dash?: StreamEntry | StreamEntry[];
};

const getFirst = (streams?: StreamEntry | StreamEntry[]) =>
  Array.isArray(streams) ? streams[0] : streams;

/** The stream of the wanted type, else of the other. */
export function getVideoStream(video: Streams, wanted: StreamTypes) {
  const hls = getFirst(video.hls);
  const dash = getFirst(video.dash);
  const urls = { [StreamTypes.HLS]: hls?.url, [StreamTypes.DASH]: dash?.url };
  const order = [wanted, StreamTypes.HLS, StreamTypes.DASH];
  const streamType = order.find((type) => urls[type]) ?? wanted;
  return {
    streamUrl: urls[streamType] ?? '',
    streamType,
    hls,
    dash,
    annotations: video.annotations ?? { titles: '', thumbnails: '' },
    skipMarkers: video.skipMarkers,
    ads: video.ads,
  };
}

// --- Neighbours ---

/** The videos around one in its playlist, else in its season. */
export const getAdjacentVideos = (videoId: Id, playlistId?: Id) =>
  UpNextApi.getUpNext({ videoId, playlistId });
