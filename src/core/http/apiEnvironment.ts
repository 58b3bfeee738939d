/*
 * Settles which address and which key the API is called with. The environment is fixed by the
 * settings built into the app, with production as the fallback. The key depends on that
 * environment and on the running device.
 */
import { apiOrigin } from '../../device/pageOrigin';
import { deviceFlags } from '../platform/deviceFlags';
import { Platform } from '../platform/Platform';
import { builtInRealmSettings } from '../realm/builtInSettings';
import { API_KEYS, API_URLS, type ApiKeyDevice } from './deployment';

export const Environment = {
  PROD: 'production',
  STG: 'staging',
  DEV: 'development',
  QA: 'qa',
} as const;
export type Environment = (typeof Environment)[keyof typeof Environment];

export const CONFIG = {
  url: API_URLS,
  apiKey: API_KEYS,
  apiVersion: 'v2',
  apiVersion3: 'v3',
} as const;

export const environmentDefault = (builtInRealmSettings.env || Environment.PROD) as Environment;

/** The API's base URL; a build that runs in a page asks the host of that page. */
export function resolveBaseUrl(version: string = CONFIG.apiVersion): string {
  // With the proxy flag on, the environment has no say in the address: 'v3' then gives the page's
  // origin followed by "/api/v3".
  const base = deviceFlags.proxyAPIRequests ? `${apiOrigin}/api` : CONFIG.url[environmentDefault];
  // No closing "/", because the client joins paths that begin with one.
  return `${base}/${version}`;
}

function getApiKeyDevice(): ApiKeyDevice {
  // The first true flag wins, so order matters wherever two could hold: Fire TV is asked before
  // Android TV.
  const devices: Array<[boolean, ApiKeyDevice]> = [
    [deviceFlags.isFireTV, 'firetv'],
    [Platform.isAndroidTV, 'androidtv'],
    [Platform.isTVOS, 'tvos'],
    [deviceFlags.isWebOs, 'webos'],
    [deviceFlags.isTizen, 'tizen'],
    [deviceFlags.isXbox, 'xbox'],
    [deviceFlags.isPlaystation4, 'ps4'],
    [deviceFlags.isPlaystation5, 'ps5'],
    [deviceFlags.isVidaa, 'vidaa'],
    [deviceFlags.isPanasonic, 'panasonic'],
    [deviceFlags.isVizio, 'vizio'],
    [deviceFlags.isComcast, 'comcast'],
  ];
  return devices.find(([isIt]) => isIt)?.[1] ?? 'web';
}

/** The running device's key. Quality assurance has no keys of its own and uses the staging ones. */
export function getApiKey(environment: Environment = environmentDefault): string {
  const keys = CONFIG.apiKey[environment === Environment.QA ? Environment.STG : environment];
  return keys[getApiKeyDevice()];
}
