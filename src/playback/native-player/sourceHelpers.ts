import { $realm } from '../../core/realm';
import type { RealmSettings } from '../../core/realm/types';
import { AdProviderTypes, PluginType, type SkipMarkerType } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import type { StreamInfo } from '../../data/playback/video/types';
import { isValidLogoDimension } from '../../data/playback/watermark';
import type { SkipMarker, Watermark } from '../../device/video/types';
import { getLocaleTimeFormat } from '../../i18n/dates';
import {
  LIVE_WATERMARK_DIMENSION,
  LIVE_WATERMARK_SIZE_RATIO,
  timeFormatsUS,
} from './nativePlayerConstants';

export const ContentTypes = {
  HLS: 'application/x-mpegURL',
  DASH: 'application/dash+xml',
} as const;

export const TextTrackType = {
  SRT: 'application/x-subrip',
  TTML: 'application/ttml+xml',
  VTT: 'text/vtt',
} as const;

/** Ads that the service puts into the stream itself. */
export const SERVER_SIDE_INSERTION = 'SSAI';

export type StreamAds = { provider?: AdProviderTypes; vmapUrl?: string };

export type AdUnit = {
  adProvider: AdProviderTypes;
  insertionType: string;
  adManifestParams?: { key: string; value: string }[];
};

/** The clock of the viewer's language, which may change after this module has loaded. */
export const dateFormat = () =>
  getLocaleTimeFormat().replace(timeFormatsUS.original, timeFormatsUS.formatted);

function createRequestUrlWithAdUnits(url: string, units: AdUnit[]): string {
  const parameters = units
    .flatMap(({ adManifestParams = [] }) => adManifestParams)
    .map(({ key, value }) => `${key}=${value}`);
  if (!parameters.length) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${parameters.join('&')}`;
}

/** The address to play, which may lead through the ad service. */
export function transformSourceUrl(
  url: string,
  ads?: StreamAds | null,
  units: AdUnit[] = [],
): string {
  const { provider, vmapUrl } = ads ?? {};
  if (provider === AdProviderTypes.YOSPACE && vmapUrl) return vmapUrl;
  if (provider !== AdProviderTypes.DIRECT_MANIFEST) return url;
  return createRequestUrlWithAdUnits(
    url,
    units.filter(({ adProvider }) => adProvider === provider),
  );
}

/** The ad units that the video component is to know of, if any. */
export function transformAdUnits(
  units: AdUnit[] | undefined,
  provider: AdProviderTypes | undefined,
): AdUnit[] | undefined {
  const { YOSPACE } = AdProviderTypes;
  if (!units || provider !== YOSPACE) return undefined;
  const ofProvider = units.filter(({ adProvider }) => adProvider === YOSPACE);
  return ofProvider.length
    ? ofProvider.filter(({ insertionType }) => insertionType === SERVER_SIDE_INSERTION)
    : [{ adProvider: YOSPACE, insertionType: SERVER_SIDE_INSERTION }];
}

/** Live streams carry the tenant's mark, others one of their own. */
export function getWatermarkData({
  watermark,
  isLive,
}: {
  watermark?: StreamInfo['watermark'];
  isLive?: boolean;
}): Watermark | undefined {
  if (isLive) {
    const { watermarkUrl, watermarkPosition } = $realm.data.settings;
    if (!watermarkUrl || !watermarkPosition) return undefined;
    return {
      logoUrl: watermarkUrl,
      logoPosition: watermarkPosition,
      logoStaticDimension: LIVE_WATERMARK_DIMENSION,
      logoPlayerSizeRatio: LIVE_WATERMARK_SIZE_RATIO,
    };
  }
  const { imageUrl, position, display } = watermark ?? {};
  if (!imageUrl || !position || !display?.percentage) return undefined;
  if (!isValidLogoDimension(display.dimension)) return undefined;
  return {
    logoUrl: imageUrl,
    logoPosition: position,
    logoStaticDimension: display.dimension === 'WIDTH' ? 'width' : 'height',
    logoPlayerSizeRatio: display.percentage,
  };
}

const toSeconds = (milliseconds: number) => Math.round(milliseconds / 1000);

export const transformSkipMarkers = (
  markers?: { startTimeMs: number; stopTimeMs: number; skipMarkerType: SkipMarkerType }[],
): SkipMarker[] | null =>
  markers?.length
    ? markers.map(({ startTimeMs, stopTimeMs, skipMarkerType }) => ({
        startTime: toSeconds(startTimeMs),
        stopTime: toSeconds(stopTimeMs),
        type: skipMarkerType,
      }))
    : null;

export function getTracksPolicy(languages: RealmSettings['audioSubtitleLanguages'] = {}) {
  const { audioToSubtitleLanguages } = languages;
  if (!audioToSubtitleLanguages) return undefined;
  return {
    items: Object.entries(audioToSubtitleLanguages).map(([audio, subtitle]) => ({
      audio,
      subtitle,
    })),
  };
}

/** The programme that is on at a moment; none at the very moment of a change. */
export const getCurrentProgramme = <Programme extends { startDate: number; endDate: number }>(
  programmes: Programme[] | undefined,
  time: number,
): Programme | undefined =>
  programmes?.find(({ startDate, endDate }) => startDate < time && time < endDate);

/** The plug-in that shows statistics of the item's match. */
export const getValidPlugin = (plugins: ContentItem['plugins']) =>
  plugins?.find(
    ({ type, configuration }) => type === PluginType.KELVOR && configuration?.kelvorMatchId,
  );

/** A signed address names the second after which it is refused; an unreadable one counts as good. */
export function isSourceExpired(url: string): boolean {
  try {
    const [, expiry] = /~exp=(\d+)/.exec(decodeURIComponent(url)) ?? [];
    return expiry !== undefined && Number(expiry) < Date.now() / 1000;
  } catch {
    return false;
  }
}
