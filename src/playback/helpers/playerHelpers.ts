/*
 * Fetches what the web player's page needs and works out what it shows. `getVideos` leads each
 * entry through the item's details, the callback address and the stream information, and
 * `getVideoStream` then picks one stream from the result. The rest are helpers around that: the
 * watermark, the neighbouring videos, favourites, the matching of tracks by language, and places
 * and chapters on the timeline.
 */
import { I18nManager } from 'react-native';
import { parsedAnswer } from '../../core/http/answers';
import { $http, API_URL_V3, API_URL_V4 } from '../../core/http/instances';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { ContentActions } from '../../data/content/actions';
import {
  AccessTypes,
  type EContentType,
  ONLINE_PLAYBACK_STATUS,
  SubtitleFormats,
  WatermarkDimension,
  WatermarkPosition,
} from '../../data/content/enums';
import type { ContentItem, Id } from '../../data/content/types';
import type { AdjacentVods } from '../../data/playback/upNext/actions';
import type { StreamEntry, StreamInfo } from '../../data/playback/video/types';
import type { PlaybackInfo } from '../../data/playback/videoTransformers';
import { vttToJson } from '../../data/playback/webVtt';
import { getLocales } from '../../device/locales';
import { getStore } from '../../store';
import { em } from '../../theme/em';
import { getSeparator } from '../session/trackLanguages';
import { isGeoBlocked } from './geoBlock';
import { langToLocale, WATERMARK_LOGO_MAX_WIDTH, WATERMARK_LOGO_WIDTH } from './playerConstants';

export const SKIP_MARKER_TYPES = { INTRO: 'SKIP_INTRO', CREDITS: 'SKIP_CREDITS' } as const;

export const StreamTypes = { HLS: 'HLS', DASH: 'DASH' } as const;
export type StreamTypes = (typeof StreamTypes)[keyof typeof StreamTypes];

// --- Watermark ---

export const isValidLogoPosition = (position?: string | null): boolean =>
  Object.values<unknown>(WatermarkPosition).includes(position);

/**
 * `getLogo` uses the lower-cased dimension as the name of a field, so nothing outside the enum may
 * get past this.
 */
export const isValidLogoDimension = (dimension?: string | null): boolean =>
  Object.values<unknown>(WatermarkDimension).includes(dimension);

export type LogoOptions = {
  url: string;
  position: string;
  width?: string;
  height?: string;
  maxWidth?: string;
};

/** Live streams carry the tenant's mark, videos one of their own. */
export function getLogo({
  watermark,
  isLive,
}: {
  watermark?: StreamInfo['watermark'];
  isLive?: boolean;
}): LogoOptions | undefined {
  // The tenant's mark has a fixed width with an upper limit and needs no dimension; without an
  // address or a known position there is no mark.
  if (isLive) {
    const { watermarkUrl: url, watermarkPosition: position } = $realm.data.settings;
    if (!url || !position || !isValidLogoPosition(position)) return undefined;
    const width = `${em(WATERMARK_LOGO_WIDTH)}px`;
    return { url, position, width, maxWidth: WATERMARK_LOGO_MAX_WIDTH };
  }
  const { imageUrl: url, position, display } = watermark ?? {};
  if (!url || !position || !isValidLogoPosition(position)) return undefined;
  if (!display || !isValidLogoDimension(display.dimension)) return undefined;
  // The dimension names the one field that is set, and the share becomes a percentage: 0.25 gives
  // "25%".
  return { url, position, [display.dimension.toLowerCase()]: `${display.percentage * 100}%` };
}

// --- Requests of the web player's page ---

type EventParams = { eventId: Id; [other: string]: Id };
type WithCallback = { playerUrlCallback?: string };

type EventInfo = ContentItem;

const withDetails = { queryParams: { includePlaybackDetails: 'URL' } };

export const getLiveInfo = ({ eventId }: EventParams) =>
  parsedAnswer<EventInfo>($http.get(`/event/${eventId}`, withDetails));

export const getVodInfo = ({ eventId }: EventParams) =>
  parsedAnswer<EventInfo>($http.get(`${API_URL_V4}/vod/${eventId}`, withDetails));

export const getLive = (queryParams: EventParams) =>
  parsedAnswer<WithCallback>($http.get('/stream', { queryParams }));

export const getVod = ({ eventId }: EventParams) =>
  parsedAnswer<WithCallback>($http.get(`${API_URL_V3}/stream/vod/${eventId}`));

/** A service on the same machine has no certificate to show. */
const INSECURE = /http:(?!\/\/(?:localhost|127\.0\.0\.1|\[::1\])(?:[:/]|$))/gi;

/**
 * Asks the callback address for the streams, over https unless the host is the machine itself. The
 * address must already have a query, as the parameter is joined on with "&".
 */
export async function getVideoUrl(playerUrlCallback: string): Promise<PlaybackInfo> {
  const answer = await fetch(`${playerUrlCallback.replace(INSECURE, 'https:')}&dvr=true`);
  // `fetch` doesn't reject on an error status. The answer itself is thrown, so a caller can read
  // its status.
  if (!answer.ok) throw answer;
  return answer.json();
}

type Subtitle = { format?: string; lang?: string; language?: string; url: string };

/**
 * An item that may not be played has `eventInfo` alone, which is why the other fields are
 * optional.
 */
export type LoadedVideo = Pick<StreamInfo, 'ads' | 'annotations' | 'skipMarkers'> & {
  eventInfo: EventInfo;
  hlsUrl?: string;
  hls?: StreamEntry | StreamEntry[];
  dash?: StreamEntry | StreamEntry[];
  subtitles?: Subtitle[];
  requestedAt?: number;
  logoOptions?: LogoOptions;
};

/** Live answers have single streams, others lists. */
const getFirst = (streams?: StreamEntry | StreamEntry[]) =>
  Array.isArray(streams) ? streams[0] : streams;

/**
 * `language` wins over `lang`, which stays where the former is missing or empty. No list gives
 * undefined, not an empty list.
 */
export const onlyVTTSubtitles = (subtitles?: Subtitle[]) =>
  subtitles
    ?.filter(({ format }) => format === SubtitleFormats.VTT)
    .map((subtitle) => ({ ...subtitle, lang: subtitle.language || subtitle.lang }));

/**
 * Goes from the item to its streams in up to three requests, each of which needs the answer before
 * it.
 */
async function loadVideo(given: EventParams, isLive: boolean): Promise<LoadedVideo> {
  // Only `getLive` sends these extra ids, as it passes the whole object on as its query; the other
  // requests read `eventId` alone.
  const params = isLive ? { ...given, sportId: '0', propertyId: '0', tournamentId: '0' } : given;
  const eventInfo = await (isLive ? getLiveInfo : getVodInfo)(params);
  const isPlayable =
    eventInfo.accessLevel !== AccessTypes.DENIED &&
    !isGeoBlocked(eventInfo.accessLevel) &&
    eventInfo.onlinePlayback !== ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE;
  // No stream is asked for, and the caller still gets the item to tell why.
  if (!isPlayable) return { eventInfo };

  // The details may already hold the callback, which saves the second request.
  const callback =
    eventInfo.playerUrlCallback || (await (isLive ? getLive : getVod)(params)).playerUrlCallback;
  if (!callback) throw new Error('The service knows no streams of the item');
  const info = (await getVideoUrl(callback)) as StreamInfo & { hlsUrl?: string };
  const { ads, hlsUrl, hls, dash, annotations, skipMarkers, watermark } = info;
  return {
    eventInfo,
    ads,
    hlsUrl,
    hls,
    dash,
    subtitles: onlyVTTSubtitles((getFirst(hls) ?? getFirst(dash))?.subtitles),
    annotations,
    skipMarkers,
    requestedAt: Date.now(),
    logoOptions: watermark || isLive ? getLogo({ watermark, isLive }) : undefined,
  };
}

/**
 * The results keep the order of the entries. One that fails to load rejects the whole list, while
 * one that may not be played doesn't.
 */
export const getVideos = (entries: { params: EventParams }[], isLive = false) =>
  Promise.all(entries.map(({ params }) => loadVideo(params, isLive)));

/** The stream of the wanted type, else of the other. */
export function getVideoStream(video: Partial<LoadedVideo>, wanted: StreamTypes, isLive = false) {
  // Follows the shape of the answers: a live stream is taken as it is, of a list the first.
  const pick = (streams: LoadedVideo['hls']) =>
    isLive ? (streams as StreamEntry | undefined) : getFirst(streams);
  const hls = pick(video.hls);
  const dash = pick(video.dash);
  const urls = { [StreamTypes.HLS]: hls?.url, [StreamTypes.DASH]: dash?.url };
  // The wanted type comes first, and its second mention does no harm. If DASH is wanted and only
  // HLS has an address, HLS is taken; if neither has one, the wanted type is returned with an
  // empty address.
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

const ADJACENT_SIZE = 20;

export function getAdjacentVideos(videoId: Id, playlistId?: Id): Promise<AdjacentVods> {
  // Within a playlist the neighbours are those of the playlist, otherwise those that the service
  // gives for the video itself.
  const path = playlistId
    ? `/playlist/${playlistId}/adjacentTo/${videoId}`
    : `${API_URL_V4}/vod/${videoId}/adjacent`;
  return parsedAnswer($http.get(`${path}?size=${ADJACENT_SIZE}`));
}

export function setFavourite(
  id: Id,
  type: EContentType,
  favourite: boolean,
  onFailure?: () => void,
): void {
  // The outcome comes through the store. Before a store is set nothing is sent, and `onFailure`
  // isn't called either.
  getStore()?.dispatch(ContentActions.favouriteContentRequest({ id, type, favourite, onFailure }));
}

// --- Languages of tracks ---

/** The three-letter code of a language: "de" is "deu". */
export const convertLocaleISO639v1ToISO639v2 = (code?: string): string | undefined =>
  Object.keys(langToLocale).find((key) => langToLocale[key] === code);

type Track = { lang?: string };

const findByLanguage = <Found extends Track>(tracks: Found[], code?: string) => {
  // "de" looks for "de" and "deu". A code without a long form puts undefined in the list, so the
  // check of `lang` below is needed to keep a track without a language from matching it.
  const codes = code ? [code, convertLocaleISO639v1ToISO639v2(code)] : [];
  return tracks.find(({ lang }) => lang && codes.includes(lang));
};

/** A track in the app's language, else in the device's own. */
export const getTrackFromActiveLocale = <Found extends Track>(tracks: Found[] = []) =>
  findByLanguage(tracks, Platform.locale().split('_')[0]) ??
  findByLanguage(tracks, getLocales()[0]?.languageCode);

export function getAudioTrackMatchingLanguage<Found extends Track>(
  preferred?: string | null,
  tracks: Found[] = [],
): Found | undefined {
  if (!preferred) return undefined;
  // Only the first part counts: "fr-FR" finds a track in "fr". Unlike `findByLanguage`, this tries
  // no three-letter code.
  const [language] = preferred.split(getSeparator(preferred));
  return tracks.find(({ lang }) => lang === language);
}

// --- Small things ---

/** A share of the timeline; `reversed` for times counted back from the live edge. */
export function getProgressStyle(position: number, total: number, reversed = false): string {
  // 30 of 120 gives "25.0%". Counted back from the live edge, -600 of -7200 is a share of 8.3,
  // turned round to "91.7%". Only the lower end is held, at zero.
  const share = (position * 100) / total;
  return `${Math.max(0, reversed ? 100 - share : share).toFixed(1)}%`;
}

/**
 * Should the bounds cross, the maximum wins, as it is applied last.
 */
export const getValueInsideInterval = (value: number, minimum: number, maximum: number) =>
  Math.min(Math.max(value, minimum), maximum);

/** These two only say which fields of an item the caller reads. */
export const getVideoAsLive = <Item>(item: Item): Item => item;
export const getVideoAsVod = <Item>(item: Item): Item => item;

/**
 * Read once when the module loads, so a later change of direction doesn't show here.
 */
export const { isRTL } = I18nManager;

/** The chapters with their places on a timeline of so many seconds. */
export async function getAnnotations(
  { titles, thumbnails }: { titles: string; thumbnails: string },
  duration = 0,
) {
  // Both files are fetched at once, and the order of the answers tells chapters from pictures
  // below.
  const answers = await Promise.all([fetch(titles), fetch(thumbnails)]);
  const [chapters = [], pictures = []] = (
    await Promise.all(answers.map((answer) => answer.text()))
  ).map(vttToJson);
  // Chapters and pictures belong together by their index; a chapter without a picture has no
  // address. Starts are in milliseconds and the duration in seconds: a start of 30,000 in 120
  // seconds lies at 25. Without a duration the place stays undefined instead of dividing by zero.
  return chapters.map((chapter, index) => ({
    ...chapter,
    thumbnailUrl: pictures[index]?.part[0],
    percentage: duration ? (chapter.start / (duration * 1000)) * 100 : undefined,
  }));
}
