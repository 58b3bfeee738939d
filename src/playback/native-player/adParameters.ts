/*
 * Builds what the ad service needs to open a stream: the ids cut out of its address, the ad tag's
 * parameters and the programme's times. getIMAConfigWithAdTagParams joins these and reads the
 * realm's settings and the login state at the moment of the call, so the same arguments can give
 * different answers. sanitiseAdTagParams is a separate, stricter pass that the builder doesn't run
 * itself; it takes finished parameters and returns a normalised copy.
 */
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { EContentType } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import type { AdConfig } from '../../data/playback/types';
import { getBundleId } from '../../device/deviceInfo';
import { slugify } from '../../live/slugify';
import { IMA_STREAM_BASE } from './nativePlayerConstants';

type KeyValues = Record<string, string[]>;

/** An item with what its service says to the ad server. */
export type AdItem = Pick<ContentItem, 'id' | 'type' | 'title' | 'programmingInfo'> & {
  ssai?: { neighbourhood?: string; daiKeyValues?: KeyValues };
};

type AdProgramme = {
  startDate?: string | number;
  endDate?: string | number;
  daiKeyValues?: KeyValues;
};

type AdTagParameters = Record<
  'an' | 'cust_params' | 'description_url' | 'iu' | 'output' | 'url' | 'vpa',
  string
>;

type ImaConfig = {
  contentSourceId?: string;
  videoId?: string;
  authToken?: string;
  assetKey?: string;
};

export type ImaConfigWithAdTag = ImaConfig & {
  adTagParameters: AdTagParameters;
  /** Whole seconds since the epoch. */
  startDate?: number;
  endDate?: number;
};

export const isIMAStream = (url?: string) => !!url?.startsWith(IMA_STREAM_BASE);

/**
 * The three groups match together or not at all. Other query parameters may stand before
 * auth-token, and the token runs to the next slash or the end of the address.
 */
const RECORDING = /\/content\/([^/]+)\/vid\/([^/]+)\/master\.m3u8[^/]*[?&]auth-token=([^/]+)/;
const EVENT = /\/event\/([^/]+)/;

/** What the ad service calls the stream of one of its addresses. */
export function getIMAConfig(url: string): ImaConfig {
  // Addresses outside /ondemand are searched for an event: /event/abc/master.m3u8 gives {
  // assetKey: 'abc' }, and one without an event part gives an empty object.
  if (!url.includes(`${IMA_STREAM_BASE}/ondemand`)) {
    const [, assetKey] = EVENT.exec(url) ?? [];
    return assetKey ? { assetKey } : {};
  }
  const [, contentSourceId, videoId, token] = RECORDING.exec(url) ?? [];
  if (!token) return {};
  // Only these two escapes are undone: exp=1%7Eacl becomes exp=1~acl, while any other escape stays
  // as it came.
  const authToken = token.replaceAll('%3D', '=').replaceAll('%7E', '~');
  return { contentSourceId, videoId, authToken };
}

function getPlatformWord() {
  if (Platform.isTVOS) return 'tvos';
  return Platform.isFireTV ? 'firetv' : 'androidtv';
}

const toText = (value: unknown) => (value ? slugify(String(value)) : null);

/**
 * { row: ['a', 'a', 'b'], subscriber: ['1'] } becomes row=a,b&subscriber=1; the Set drops repeats
 * and keeps the order of first appearance.
 */
function toCustomParameters(keyValues: KeyValues): string {
  return Object.entries(keyValues)
    .map(([key, values]) => `${key}=${[...new Set(values)].join(',')}`)
    .join('&');
}

/** Line breaks and the like would end the tag early. */
const sanitizeAdTagParameters = (parameters: AdTagParameters) =>
  Object.fromEntries(
    Object.entries(parameters).map(([key, value]) => [key, value.replace(/\p{Cc}/gu, '').trim()]),
  ) as AdTagParameters;

/**
 * Numbers are read as milliseconds: 1700000000400 gives 1700000000. A missing date, an empty
 * string or 0 gives undefined.
 */
const toSeconds = (date?: string | number) =>
  date ? Math.round(new Date(date).getTime() / 1000) : undefined;

/** What the ad service is told of a stream, its viewer and the place it was started from. */
export function getIMAConfigWithAdTagParams(
  url: string,
  item: AdItem,
  adConfig: AdConfig = {},
): ImaConfigWithAdTag {
  const isLive = item.type === EContentType.LIVE;
  const programme = item.programmingInfo?.currentProgramme as AdProgramme | undefined;
  const { domains = [], settings } = $realm.data;
  const path = [isLive ? 'live' : 'video', item.id, slugify(item.title)].join('/');
  const address = `https://${domains[0]}/${path}`;
  const row = toText(adConfig.row);
  const neighbourhood = toText(adConfig.neighbourhood);
  // Later entries win, so the service's own values can't replace appbundle, deep_link or
  // subscriber. Its row or neighbourhood survives only when adConfig yields none.
  const keyValues: KeyValues = {
    ...(isLive ? programme?.daiKeyValues : item.ssai?.daiKeyValues),
    appbundle: [getBundleId()],
    deep_link: ['0'],
    subscriber: [$authentication.isLoggedIn ? '1' : '0'],
    ...(row && { row: [row] }),
    ...(neighbourhood && { neighbourhood: [neighbourhood] }),
  };
  const unit = [
    settings.gamNetworkId,
    settings.gamProductName,
    isLive ? 'live' : 'vod',
    getPlatformWord(),
    item.ssai?.neighbourhood || toText(adConfig.iuLevelFour),
  ];
  const startDate = toSeconds(programme?.startDate);
  const endDate = toSeconds(programme?.endDate);
  return {
    ...getIMAConfig(url),
    adTagParameters: sanitizeAdTagParameters({
      an: String(settings.gamProductName),
      cust_params: toCustomParameters(keyValues),
      description_url: address,
      iu: `/${unit.map(String).join('/')}`,
      output: isLive ? 'xml_vast4' : 'xml_vmap4',
      url: address,
      vpa: isLive ? '2' : '1',
    }),
    ...(startDate !== undefined && { startDate }),
    ...(endDate && { endDate }),
  };
}

type NormalizeOptions = {
  toLowerCase?: boolean;
  removeNonEnglishChars?: boolean;
  removeEmptyChars?: boolean;
  removeUnderscores?: boolean;
  removeDashes?: boolean;
};

const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** Letters without their accents, and without what the ad server can't read. */
function normalizeString<Value>(value: Value, options: NormalizeOptions = {}): Value | string {
  if (typeof value !== 'string') return value;
  const { toLowerCase = true, removeNonEnglishChars = true } = options;
  const removed: [boolean | undefined, RegExp][] = [
    [options.removeEmptyChars, /\s/g],
    [removeNonEnglishChars, /[^a-z]/g],
    [options.removeUnderscores, /_/g],
    [options.removeDashes, /-/g],
  ];
  // Lower-casing comes first because [^a-z] would delete capitals, and NFD splits é into e and a
  // mark, so that only the mark is lost. With the default options 'Café 1' becomes 'cafe'.
  return removed.reduce(
    (text, [isRemoved, pattern]) => (isRemoved ? text.replace(pattern, '') : text),
    (toLowerCase ? value.toLowerCase() : value).normalize('NFD').replace(COMBINING_MARKS, ''),
  );
}

const STRICT_KEYS = ['iu', 'cust_params'];

export function sanitiseAdTagParams<Params extends object>(params: Params): Params {
  const sanitise = (key: string, value: unknown) => {
    if (value && typeof value === 'object' && !Array.isArray(value)) {
      // Keys inside a nested object are judged by their own names, not by the name of the object
      // that holds them.
      return sanitiseAdTagParams(value);
    }
    const isStrict = STRICT_KEYS.includes(key);
    // The letter filter is on by default and would delete the digits, slashes and equals signs
    // that these values are built from. An iu of /1/My_App/live becomes /1/myapp/live; keys that
    // aren't strict keep their underscores and dashes. Arrays and numbers come back untouched.
    return normalizeString(value, {
      removeNonEnglishChars: false,
      removeEmptyChars: true,
      removeUnderscores: isStrict,
      removeDashes: isStrict,
    });
  };
  return Object.fromEntries(
    Object.entries(params).map(([key, value]) => [key, sanitise(key, value)]),
  ) as Params;
}
