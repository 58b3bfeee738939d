/*
 * Builds the app's request clients, one for each API version, over the stored session. A call
 * passes the request steps, the driver and then the response steps; failures go through the error
 * steps. On devices the driver adds a time limit, which a call's own timeout overrides.
 */
import { appVersionInfo } from '../platform/appVersion';
import { Platform } from '../platform/Platform';
import { $storage } from '../storage';
import { CONFIG, resolveBaseUrl } from './apiEnvironment';
import { replaceApiVersion } from './apiHelpers';
import {
  clientMacroHeadersMiddleware,
  errorMiddleware,
  languageHeaderMiddleware,
  updateAuthorisationTokensMiddleware,
} from './appSteps';
import { tokenRefresh } from './defaultSteps';
import { fetchDriver, Http, REQUEST_TIMEOUT_MS } from './Http';
import { getFirstToken, withinSession } from './requestSession';
import type { RequestStage } from './types';

/** A device gives up when no answer came in time; browsers have limits of their own. */
const sendFromDevice: RequestStage = (url, options) =>
  fetchDriver(url, { timeout: REQUEST_TIMEOUT_MS, ...options });

/**
 * A driver passed in replaces both built-in ones, so it gets no time limit from here.
 */
export function createApiClient(version: string, driver?: RequestStage): Http {
  const http = new Http({
    appVersion: appVersionInfo.appVersionInternalPrefixed,
    baseUrl: resolveBaseUrl(version),
    driver: driver ?? (Platform.isWebBased ? fetchDriver : sendFromDevice),
    storageProvider: $storage,
  });
  http.applyRequestMiddleware([
    withinSession,
    languageHeaderMiddleware,
    clientMacroHeadersMiddleware,
  ]);
  http.applyResponseMiddleware([withinSession, updateAuthorisationTokensMiddleware]);
  // The order counts: a refused call gets its chance of a new token before errorMiddleware deals
  // with the failure.
  http.applyErrorMiddleware([tokenRefresh(http.refresh, getFirstToken), errorMiddleware]);
  return http;
}

export const $http = createApiClient(CONFIG.apiVersion);
export const $httpv3 = createApiClient(CONFIG.apiVersion3);

export const API_URL_V4 = replaceApiVersion($http.baseUrl, 'v4');
