import { Platform } from '../platform/Platform';
import { SupportedFeatures } from '../platform/supportedFeatures';
import { $storage } from '../storage';
import { isRefusal } from './answers';
import { getClientMacroHttpHeaders } from './clientMacros';
import {
  APPLICATION_JSON,
  AUTH_TOKEN_KEY,
  GUEST_CHECK_IN_PATH,
  HTTPHeaders,
  METHODS,
  REFRESH_TOKEN_KEY,
  REFRESH_TOKEN_PATH,
} from './constants';
import { isSuccess, outcomeOf } from './defaultSteps';
import { tellOfRefusedSession } from './requestSession';
import type { ErrorStep, HttpRequestOptions, RequestStep, ResponseStep } from './types';

const PLAYABLE_ITEM = /^\/(vod|event)\/\d/;

/** "en-GB" for the first tenant language of the viewer's language; nothing when it has none. */
export function getLanguageHeaderKey(): string | undefined {
  const language = Platform.lang.match(/^\w*/)?.[0];
  const locale = Platform.realmLocales.find((realmLocale) => realmLocale.language === language);
  return locale && `${locale.language}-${locale.region}`;
}

export const languageHeaderMiddleware: RequestStep = (next) => (url, options) => {
  const language = getLanguageHeaderKey();
  if (!language) return next(url, options);
  const headers = { ...options.headers, [HTTPHeaders.ACCEPT_LANGUAGE]: language };
  return next(url, { ...options, headers });
};

/** Playback information comes with ads, which are chosen by these headers. */
export const clientMacroHeadersMiddleware: RequestStep = (next) => async (url, options) => {
  if (!SupportedFeatures.config.enableAds || !PLAYABLE_ITEM.test(url)) return next(url, options);
  const headers = { ...options.headers, ...(await getClientMacroHttpHeaders()) };
  return next(url, { ...options, headers });
};

/** Whether the token that a call went out with is still the session's. */
async function isFromThisSession(sent?: HttpRequestOptions): Promise<boolean> {
  const token = await $storage.get(AUTH_TOKEN_KEY);
  return sent?.headers?.[HTTPHeaders.AUTHORIZATION] === `Bearer ${token}`;
}

/** An answer that comes late must not lead back into the profile that was left meanwhile. */
export const updateAuthorisationTokensMiddleware: ResponseStep = (next) => async (record) => {
  const token = record.response.headers.get('replacementAuthorisation');
  if (token && (await isFromThisSession(record.sent))) await $storage.set(AUTH_TOKEN_KEY, token);
  return next(record);
};

const isResponse = (value: unknown): value is Response =>
  (value as Partial<Response> | null | undefined)?.ok !== undefined;

/** An error's body; readers use its fields only when it is exactly JSON. */
async function getParsedDataFromResponse(answer: Response): Promise<unknown> {
  try {
    const isJson = answer.headers.get('content-type') === APPLICATION_JSON;
    return await (isJson ? answer.json() : answer.text());
  } catch (error) {
    console.warn('Cannot process response body', error);
    return {};
  }
}

async function endSession() {
  await $storage.remove(AUTH_TOKEN_KEY);
  await $storage.remove(REFRESH_TOKEN_KEY);
  tellOfRefusedSession();
}

/**
 * Makes an `HttpError` of a failed answer. A call without any answer resolves with nothing, which
 * every caller takes for a failure.
 */
export const errorMiddleware: ErrorStep =
  (next) => async (failure, requestId, options, request, response) => {
    if (!isResponse(failure)) {
      console.debug('The call got no answer', requestId, failure);
      return undefined;
    }
    const isRefreshRefused = failure.url.endsWith(REFRESH_TOKEN_PATH) && isRefusal(failure);
    // Somebody else may have signed in since it was sent.
    if (isRefreshRefused && (await isFromThisSession(options))) {
      const { gue: isGuest } = await $storage.getDecodedToken();
      if (!isGuest) await endSession();
      // A guest has nothing to lose: a new pair takes the place of the refused one.
      const pair =
        isGuest && (await outcomeOf(request(GUEST_CHECK_IN_PATH, { method: METHODS.post })));
      if (isSuccess(pair)) return response({ response: pair });
    }
    const body = await getParsedDataFromResponse(failure);
    const fields = typeof body === 'object' ? body : {};
    return next({ ...fields, response: failure }, requestId, options, request, response);
  };
