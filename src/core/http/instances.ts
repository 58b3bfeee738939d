import { replaceApiVersion } from '../../data/core/apiHelpers';
import { appVersionInfo } from '../platform/appVersion';
import { Platform } from '../platform/Platform';
import { $storage } from '../storage';
import { CONFIG, resolveBaseUrl } from './apiEnvironment';
import {
  clientMacroHeadersMiddleware,
  errorMiddleware,
  languageHeaderMiddleware,
  updateAuthorisationTokensMiddleware,
} from './appSteps';
import { tokenRefresh } from './defaultSteps';
import { Http } from './Http';
import type { RequestStage } from './types';

const REQUEST_TIMEOUT_MS = 10_000;

const send: RequestStage = (url, { method, headers, body, timeout }) =>
  fetch(url, {
    method,
    headers,
    body: body as string | undefined,
    signal: timeout ? AbortSignal.timeout(timeout) : undefined,
  });

const sendFromDevice: RequestStage = (url, options) =>
  send(url, { ...options, timeout: REQUEST_TIMEOUT_MS });

export function createApiClient(version: string, driver?: RequestStage): Http {
  const http = new Http({
    appVersion: appVersionInfo.appVersionInternalPrefixed,
    baseUrl: resolveBaseUrl(version),
    driver: driver ?? (Platform.isWebBased ? send : sendFromDevice),
    storageProvider: $storage,
  });
  http.applyRequestMiddleware([languageHeaderMiddleware, clientMacroHeadersMiddleware]);
  http.applyResponseMiddleware([updateAuthorisationTokensMiddleware]);
  http.applyErrorMiddleware([tokenRefresh(http.refresh), errorMiddleware]);
  return http;
}

export const $http = createApiClient(CONFIG.apiVersion);
export const $httpv3 = createApiClient(CONFIG.apiVersion3);

export const API_URL_V1 = replaceApiVersion($http.baseUrl, 'v1');
export const API_URL_V3 = replaceApiVersion($http.baseUrl, 'v3');
export const API_URL_V4 = replaceApiVersion($http.baseUrl, 'v4');
