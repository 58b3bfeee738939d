import { pageOrigin } from '../../device/pageOrigin';

/**
 * Where this build's services are. These are the embedded back end's values; a deployment puts its
 * own in their place.
 */

type EnvironmentName = 'production' | 'staging' | 'development';

export const API_URLS: Record<EnvironmentName | 'qa', string> = {
  production: `${pageOrigin}/api`,
  staging: `${pageOrigin}/api`,
  development: `${pageOrigin}/api`,
  qa: `${pageOrigin}/api`,
};

export type ApiKeyDevice =
  | 'tvos'
  | 'androidtv'
  | 'firetv'
  | 'web'
  | 'webos'
  | 'tizen'
  | 'xbox'
  | 'ps4'
  | 'ps5'
  | 'vidaa'
  | 'vizio'
  | 'panasonic'
  | 'comcast';

const demoKeys: Record<ApiKeyDevice, string> = {
  tvos: '00000000-0000-4000-8000-000000000001',
  androidtv: '00000000-0000-4000-8000-000000000002',
  firetv: '00000000-0000-4000-8000-000000000003',
  web: '00000000-0000-4000-8000-000000000004',
  webos: '00000000-0000-4000-8000-000000000005',
  tizen: '00000000-0000-4000-8000-000000000006',
  xbox: '00000000-0000-4000-8000-000000000007',
  ps4: '00000000-0000-4000-8000-000000000008',
  ps5: '00000000-0000-4000-8000-000000000009',
  vidaa: '00000000-0000-4000-8000-000000000010',
  vizio: '00000000-0000-4000-8000-000000000011',
  panasonic: '00000000-0000-4000-8000-000000000012',
  comcast: '00000000-0000-4000-8000-000000000013',
};

export const API_KEYS: Record<EnvironmentName, Record<ApiKeyDevice, string>> = {
  production: demoKeys,
  staging: demoKeys,
  development: demoKeys,
};

/** Picture stores, and the resizers that serve their pictures in any size; here one service is both. */
export const DEV_STATIC_IMAGE_ORIGIN = `${pageOrigin}/images-dev`;
export const STATIC_IMAGE_ORIGIN = `${pageOrigin}/images`;
export const LEGACY_VOD_IMAGE_ORIGIN = `${pageOrigin}/vod-images`;
export const CONTENT_IMAGE_RESIZER_ORIGIN = STATIC_IMAGE_ORIGIN;
export const VOD_IMAGE_RESIZER_ORIGIN = LEGACY_VOD_IMAGE_ORIGIN;

/** Fonts and animations that ship beside the app. */
export const STATIC_ASSET_ORIGIN = `${pageOrigin}/assets`;

/** Where the tenants' opening animations are kept. */
export const ANIMATED_SPLASH_ORIGIN = pageOrigin;

/** The publish/subscribe service. */
export const PUBSUB_HOST = new URL(pageOrigin).host;
export const PUBSUB_KEYS = {
  live: 'sub-c-00000000-0000-4000-8000-000000000101',
  liveInDevelopment: 'sub-c-00000000-0000-4000-8000-000000000102',
  pinLogin: 'sub-c-00000000-0000-4000-8000-000000000103',
  viewerId: 'sub-c-00000000-0000-4000-8000-000000000104',
};

/** The hosted search index: the account, its search-only key, and the host that answers for it. */
export const SEARCH_CONFIG = {
  APP_ID: 'PARVELDEMO',
  APP_KEY: '00000000000000000000000000000001',
  HOST: pageOrigin,
};

/** The search whose page the service composes; its address ends in "/search". */
export const COMPOSED_SEARCH_URLS: Record<EnvironmentName | 'qa', string> = {
  production: `${pageOrigin}/api/v1`,
  staging: `${pageOrigin}/api/v1`,
  development: `${pageOrigin}/api/v1`,
  qa: `${pageOrigin}/api/v1`,
};

/** Requests to these hosts are not traced: streams, messages and statistics would drown the rest. */
export const UNTRACED_HOSTS = [PUBSUB_HOST, '/media/', '/playback/', '/external-table/epg'];

/** Where the plug-in for match events asks; quality assurance has none. */
export const MATCH_EVENT_BASES: Partial<Record<string, string>> = {
  production: `${pageOrigin}/match-events`,
  staging: `${pageOrigin}/match-events-staging`,
  development: `${pageOrigin}/match-events-development`,
};

/** Where the app reports what went wrong. */
export const LOGGING_URL = `${pageOrigin}/api/v2/log`;

/** Where players tell how far a viewer has got. */
export const HEARTBEAT_URL = `${pageOrigin}/api/heartbeat`;

/** The accounts of the video analytics service; it drops what comes without a key. */
export const VIDEO_ANALYTICS_KEYS = {
  production: '0000000000000000000000001',
  others: '0000000000000000000000002',
};

/**
 * The scripts of the video analytics service: the core of 4.30.0 and the one for Shaka of 5.10.5.
 * Here one that only writes down what it is told stands for both.
 */
export const VIDEO_ANALYTICS_SCRIPTS = {
  shaka: `${pageOrigin}/analytics/player.js`,
  core: `${pageOrigin}/analytics/player.js`,
};
