import type { StorageProvider } from '../storage/types';
import { getErrorStatus } from './answers';
import {
  API_KEY,
  APPLICATION_JSON,
  AUTH_TOKEN_KEY,
  DEVICE_ID_KEY,
  GUEST_CHECK_IN_PATH,
  HTTPContentTypes,
  HTTPHeaders,
  NUVRA_APP_HEADER,
  REALM_KEY,
  REFRESH_TOKEN_PATH,
} from './constants';
import type {
  ErrorStep,
  HttpHeaderRecord,
  HttpRequestOptions,
  RequestStep,
  ResponseStep,
} from './types';

const UNAUTHORISED = 401;

/** Known by its field: where fetch is not the engine's own, its answers are no `Response` either. */
export const isSuccess = (outcome: unknown): outcome is Response =>
  (outcome as Partial<Response> | null | undefined)?.ok === true;

/** The answer, whatever its status, or the error that came in its place. */
export const outcomeOf = (request: Promise<Response>): Promise<unknown> =>
  request.catch((error: unknown) => error);

const withHeaders = (options: HttpRequestOptions, headers: HttpHeaderRecord) => ({
  ...options,
  headers: { ...options.headers, ...headers },
});

/** Who asks: the device's key, the tenant and the app. Headers of the caller win. */
export const defaultRequestHeaders =
  (storage: StorageProvider, appVersion?: string): RequestStep =>
  (next) =>
  async (url, options) => {
    const [apiKey, realm] = await Promise.all([storage.get(API_KEY), storage.get(REALM_KEY)]);
    const headers: HttpHeaderRecord = {
      [HTTPHeaders.ACCEPT]: APPLICATION_JSON,
      [HTTPHeaders.APP]: NUVRA_APP_HEADER,
      ...(options.body != null && { [HTTPHeaders.CONTENT_TYPE]: APPLICATION_JSON }),
      ...(appVersion && { [HTTPHeaders.APP_VERSION]: appVersion }),
      ...(apiKey && { [HTTPHeaders.API_KEY]: apiKey }),
      ...(realm && { [HTTPHeaders.REALM]: realm }),
    };
    return next(url, { ...options, headers: { ...headers, ...options.headers } });
  };

export const baseUrlFormatter =
  (baseUrl: string): RequestStep =>
  (next) =>
  (url, options) =>
    next(url.startsWith('/') ? baseUrl + url : url, options);

export const queryStringFormatter = (): RequestStep => (next) => (url, options) => {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(options.queryParams ?? {})) {
    for (const item of Array.isArray(value) ? value : [value]) {
      if (item !== undefined && item !== null) query.append(name, String(item));
    }
  }
  const text = query.toString();
  if (!text) return next(url, options);
  return next(`${url}${url.includes('?') ? '&' : '?'}${text}`, options);
};

export const jsonPayloadFormatter = (): RequestStep => (next) => (url, options) => {
  const { body } = options;
  const isRecord =
    Array.isArray(body) || Object.prototype.toString.call(body) === '[object Object]';
  return next(url, isRecord ? { ...options, body: JSON.stringify(body) } : options);
};

/** Adds the stored token, and tells the call how it goes out. */
export const applyAuthorizationHeader =
  (storage: StorageProvider): RequestStep =>
  (next) =>
  async (url, options) => {
    const token = options.useAuth ? await storage.get(AUTH_TOKEN_KEY) : null;
    const sent = token
      ? withHeaders(options, { [HTTPHeaders.AUTHORIZATION]: `Bearer ${token}` })
      : options;
    options.onSent?.(sent);
    return next(url, sent);
  };

export const applyDeviceIdHeaderMiddleware =
  (storage: StorageProvider): RequestStep =>
  (next) =>
  async (url, options) => {
    const deviceId = await storage.get(DEVICE_ID_KEY);
    return next(
      url,
      deviceId ? withHeaders(options, { [HTTPHeaders.DEVICE_ID]: deviceId }) : options,
    );
  };

/** The transport writes this header itself, with the boundary of the parts in it. */
export const removeFormDataHeader = (): RequestStep => (next) => (url, options) => {
  const { [HTTPHeaders.CONTENT_TYPE]: contentType, ...others } = options.headers ?? {};
  const isForm = contentType?.startsWith(HTTPContentTypes.FORM_DATA);
  return next(url, isForm ? { ...options, headers: others } : options);
};

const WEB_PAGE = /^\s*<(!doctype html|html)\b/i;

/** Decodes the body; an empty one gives nothing. */
export const defaultResponseMiddleware = (): ResponseStep => (next) => async (record) => {
  const text = await record.response.text();
  const isJson = record.response.headers.get('content-type')?.includes('json');
  // A hotel's sign-in page or a proxy's notice comes as a success too.
  if (!isJson && WEB_PAGE.test(text)) throw new Error('A web page came in place of the answer');
  return next({ ...record, parsedData: text && isJson ? JSON.parse(text) : text || undefined });
};

export const setDeviceIdResponseMiddleware =
  (storage: StorageProvider): ResponseStep =>
  (next) =>
  async (record) => {
    const deviceId = record.response.headers.get(HTTPHeaders.DEVICE_ID);
    if (deviceId) await storage.set(DEVICE_ID_KEY, deviceId);
    return next(record);
  };

/** These calls pass through the step below too: they must never wait for themselves. */
const isForToken = (url: string) =>
  [REFRESH_TOKEN_PATH, GUEST_CHECK_IN_PATH].some((path) => url.endsWith(path));

/**
 * When a call was refused for its token, renews the token and repeats the call, once. With
 * `getFirstToken` this goes for calls without a token too.
 */
export const tokenRefresh =
  (
    refresh: (options: HttpRequestOptions) => Promise<unknown>,
    getFirstToken?: () => Promise<unknown>,
  ): ErrorStep =>
  (next) =>
  async (failure, requestId, options, request, response) => {
    const renew = options.headers?.[HTTPHeaders.AUTHORIZATION] ? refresh : getFirstToken;
    const isRefused =
      getErrorStatus(failure) === UNAUTHORISED && options.useAuth && !isForToken(requestId);
    if (!renew || !isRefused || options.isRenewed) {
      return next(failure, requestId, options, request, response);
    }
    const renewed = { ...options, isRenewed: true };
    try {
      await renew({ headers: options.headers });
    } catch (error) {
      console.debug('There is no new token to repeat the call with', requestId, error);
      // Nobody has judged the call itself.
      return next(error, requestId, renewed, request, response);
    }
    const outcome = await outcomeOf(request(requestId, renewed));
    return isSuccess(outcome)
      ? response({ response: outcome })
      : next(outcome, requestId, renewed, request, response);
  };
