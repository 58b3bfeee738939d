/*
 * Turns a session's item and one of its streams into the record that the native video component
 * plays from. `getSourceList` first gives the streams their content type and ad data; one of these
 * entries then goes to `getVideoSource`, which gathers tracks, ads, watermark, seekable range and
 * plug-ins from the helpers. Viewer choices, login state and locale are read at the moment of the
 * call, so a later call with the same arguments may give another result.
 */
import { Platform } from '../../core/platform/Platform';
import { AvailabilityState, CurrentProgrammePlaybackStatus } from '../../core/realm/enums';
import type { RealmData } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import { SubtitleFormats } from '../../data/content/enums';
import { isContentEPGLive, isContentLive } from '../../data/content/predicates';
import type { AdConfig } from '../../data/playback/types';
import type { StreamEntry } from '../../data/playback/video/types';
import type { SeekableRange, SubtitleFile } from '../../device/video/types';
import { localeToLanguageString } from '../../i18n/locale';
import { Styles } from '../../theme/styles';
import { getChosenTracks } from '../session/chosenTracks';
import { findSubtitleLanguage, getDefaultLanguage } from '../session/trackLanguages';
import { getIMAConfigWithAdTagParams, type ImaConfigWithAdTag, isIMAStream } from './adParameters';
import { getMuxData } from './muxData';
import {
  ControlledOverlayKeys,
  type NativeVideoSource,
  type NowPlayingInfo,
  OverlayComponentType,
} from './nativeVideo';
import {
  type AdUnit,
  ContentTypes,
  getTracksPolicy,
  getValidPlugin,
  getWatermarkData,
  type StreamAds,
  TextTrackType,
  transformAdUnits,
  transformSkipMarkers,
  transformSourceUrl,
} from './sourceHelpers';
import type { PlayerFacts, PlayerItem } from './types';

/** One of the streams of an item, ready for the video component. */
export type SourceEntry = StreamEntry & { contentType: string; ima?: ImaConfigWithAdTag };

/**
 * An item without `hls` gives an empty list. The `ima` key is present only for streams that
 * `isIMAStream` recognises, because spreading `false` adds nothing.
 */
export const getSourceList = (item: PlayerItem, adConfig?: AdConfig): SourceEntry[] =>
  (item.hls ?? []).map((entry) => ({
    ...entry,
    contentType: ContentTypes.HLS,
    ...(isIMAStream(entry.url) && { ima: getIMAConfigWithAdTagParams(entry.url, item, adConfig) }),
  }));

type StreamSubtitle = { format?: string; lang?: string; language?: string; url: string };

/**
 * No subtitles at all gives `undefined`, while subtitles of which none has the wanted format give
 * an empty list. `lang` goes before `language` when a file has both.
 */
export const getSubtitleData = (
  subtitles: StreamSubtitle[] | undefined,
  format: string = SubtitleFormats.VTT,
): SubtitleFile[] | undefined =>
  subtitles?.length
    ? subtitles
        .filter((subtitle) => subtitle.format === format)
        .map(({ lang, language, url }) => ({
          language: lang || language || '',
          type: TextTrackType.VTT,
          uri: url,
        }))
    : undefined;

type Preferences = PlayerFacts['userPreferences'];

/** The subtitles to begin with; empty for none. */
export function getPreferredTextTrack(
  subtitles: SubtitleFile[] = [],
  preferences?: Preferences,
): string {
  const { isLoggedIn } = $authentication;
  const preferred = preferences?.data?.subTitleLanguage;
  // The account stores "no subtitles" as the text `'false'`, which would pass as a language if it
  // were not caught here. A guest skips this line and goes on with the device's locale.
  if (isLoggedIn && (!preferred || preferred === 'false')) return '';
  const wanted = localeToLanguageString((isLoggedIn && preferred) || Platform.locale()) ?? '';
  // The wanted language is looked for first, then the default one. If no file matches either, the
  // empty text means that the video begins without subtitles.
  return (
    findSubtitleLanguage(subtitles, wanted) ??
    findSubtitleLanguage(subtitles, getDefaultLanguage()) ??
    ''
  );
}

/**
 * Wishes in falling order: the track chosen in the player, the account's language, the device's
 * locale, the default. Empty ones drop out and the rest keep their order; a language may occur
 * twice.
 */
function getPreferredAudioTracks(preferences?: Preferences): string[] {
  const own = [getChosenTracks().audio, preferences?.data?.audioLanguage];
  const wishes = [...own, Platform.locale(), getDefaultLanguage()];
  return wishes.filter((wish): wish is string => !!wish);
}

/** A programme that is watched again is a stretch of its channel's stream. */
export function getLimitedSeekableRange(
  facts: Pick<PlayerFacts, 'data' | 'pastProgramme' | 'seek' | 'leftAt'>,
  settings: RealmData['settings'],
): SeekableRange {
  // `Infinity` stands for "no break": the minimum below then gives the programme's start.
  const { data, pastProgramme, seek = false, leftAt = Infinity } = facts;
  if (pastProgramme) {
    return { start: pastProgramme.startDate, end: pastProgramme.endDate, seekToStart: true };
  }
  const isOff = settings.currentProgramPlaybackStatus === CurrentProgrammePlaybackStatus.DISABLED;
  const programme = data.programmingInfo?.currentProgramme;
  // An empty range sets no limit. The programme limits the stream only if the setting allows it,
  // the item is live now and its programme is known.
  if (isOff || !isContentLive(data) || !data.live || !programme) return {};
  // Another programme may have begun during a break.
  const start = Math.min(new Date(programme.startDate).getTime(), leftAt);
  // With a programme that began at 5000 and a place left at 4000, the range starts at 4000, so the
  // viewer can still return there.
  return { start, seekToStart: seek };
}

/**
 * The name serves twice, as the band's name and as the `componentId` that its root component
 * receives.
 */
const createBand = (name: string, height: number) => ({
  bottom: { name, height, initialProps: { componentId: name, type: OverlayComponentType.BOTTOM } },
});

/** The part of the app that is shown at the bottom of the player. */
function getPlugins(item: PlayerItem, isCurrentlyLive: boolean) {
  // The match plug-in goes before the live band, also on a live item. With neither, the record is
  // empty.
  if (getValidPlugin(item.plugins)) {
    const { NUVRA_MESSAGING_OVERLAY } = ControlledOverlayKeys;
    return createBand(NUVRA_MESSAGING_OVERLAY, Styles.BOTTOM_STATS_OVERLAY_HEIGHT);
  }
  const { CONTROLLED_BOTTOM_OVERLAY } = ControlledOverlayKeys;
  return isCurrentlyLive ? createBand(CONTROLLED_BOTTOM_OVERLAY, Styles.BOTTOM_OVERLAY_HEIGHT) : {};
}

const getAps = ({ settings }: RealmData) => ({
  testMode: settings.apsTestMode === AvailabilityState.ENABLED,
});

/**
 * Zero and the empty text count as missing too, so a duration of 0 is left out and not sent as
 * "0".
 */
const toOptionalText = (value?: string | number | null) => (value ? String(value) : undefined);

/** What the player knows of the playback beside the item. */
type PlaybackFacts = {
  entry: SourceEntry;
  adUnits?: AdUnit[];
  nowPlaying?: NowPlayingInfo;
  user?: string;
  cid?: string;
  /**
   * Decides about the bottom band alone; the `live` field of the source comes from the item's
   * type.
   */
  isCurrentlyLive: boolean;
};

export function getVideoSource(
  realm: RealmData,
  facts: PlayerFacts,
  { entry, adUnits, nowPlaying, user, cid, isCurrentlyLive }: PlaybackFacts,
): NativeVideoSource {
  const { data, channel, userPreferences } = facts;
  const { settings } = realm;
  const ads = entry.ads as StreamAds | undefined;
  // Worked out once, because the list of files and the choice of the first track must agree.
  const subtitles = getSubtitleData(entry.subtitles);
  // An empty list is still truthy, so it is sent as `ads` below; only `undefined` leaves that key
  // out.
  const sentAdUnits = transformAdUnits(adUnits, ads?.provider);
  const watermark = getWatermarkData({ watermark: data.watermark, isLive: data.live });
  const [, type] = /\.(mpd|m3u8)/.exec(entry.url) ?? [];
  return {
    aps: getAps(realm),
    channelId: toOptionalText(channel?.channelId),
    channelName: isContentEPGLive(data) ? data.title : undefined,
    config: { muxData: getMuxData(data, realm, { user, cid }) },
    contentType: entry.contentType,
    duration: toOptionalText(data.duration),
    id: String(data.id),
    ima: entry.ima,
    live: isContentLive(data),
    selectedSubtitleTrack: getPreferredTextTrack(subtitles, userPreferences),
    chosenSubtitleTrack: getChosenTracks().subtitles,
    chosenAudioName: getChosenTracks().audioName,
    limitedSeekableRange: getLimitedSeekableRange(facts, settings),
    playlistId: toOptionalText(facts.playlistId),
    seriesId: toOptionalText(facts.seriesId),
    preferredAudioTracks: getPreferredAudioTracks(userPreferences),
    nowPlaying,
    // A reloaded session may bring the same address and must start afresh all the same.
    session: data.hls,
    shouldSaveSubtitleSelection: settings.persistClosedCaptions === AvailabilityState.ENABLED,
    skipMarkers: transformSkipMarkers(data.skipMarkers),
    subtitles,
    thumbnailsPreview: data.thumbnailsPreview,
    type: type as NativeVideoSource['type'],
    uri: transformSourceUrl(entry.url, ads, adUnits),
    tracksPolicy: getTracksPolicy(settings.audioSubtitleLanguages),
    ...(sentAdUnits && { ads: { adUnits: sentAdUnits } }),
    ...(watermark && { metadata: watermark }),
    plugins: getPlugins(data, isCurrentlyLive),
    isAudioOnly: data.audioOnly,
  };
}
