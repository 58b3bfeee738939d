import { jwtDecode } from 'jwt-decode';
import type { StorageProvider } from '../storage/types';
import {
  APPLICATION_JSON,
  AUTH_TOKEN_KEY,
  HTTPHeaders,
  METHODS,
  REFRESH_TOKEN_KEY,
  REFRESH_TOKEN_PATH,
} from './constants';
import {
  applyAuthorizationHeader,
  applyDeviceIdHeaderMiddleware,
  baseUrlFormatter,
  defaultRequestHeaders,
  defaultResponseMiddleware,
  isSuccess,
  jsonPayloadFormatter,
  outcomeOf,
  queryStringFormatter,
  removeFormDataHeader,
  setDeviceIdResponseMiddleware,
  tokenRefresh,
} from './defaultSteps';
import type {
  ErrorStage,
  ErrorStep,
  HttpRequestOptions,
  HttpResult,
  RequestStage,
  RequestStep,
  ResponseStage,
  ResponseStep,
} from './types';

type HttpClientOptions = {
  /** Of one API version, without a closing "/". */
  baseUrl: string;
  storageProvider: StorageProvider;
  driver?: RequestStage;
  /** Another address for the refresh call; the key under which its "Realm" header is stored. */
  refreshOptions?: { url?: string; realmStorageKey?: string };
  useAuth?: boolean;
  useDefaultRequestMiddleware?: boolean;
  useDefaultResponseMiddleware?: boolean;
  useDefaultErrorMiddleware?: boolean;
  appVersion?: string;
};

export type TokenPair = { authorisationToken: string; refreshToken?: string };

/** A call without any answer resolves with nothing: see the shared clients' error step. */
type Result<Data> = Promise<HttpResult<Data> | undefined>;

const DEFAULT_RESPONSE_HANDLER: ResponseStage = async (record) => record;

const DEFAULT_ERROR_HANDLER: ErrorStage = async (failure) => {
  throw failure;
};

/** Wraps a chain so that the first step of the list runs first. */
const wrap = <Stage>(steps: Array<(next: Stage) => Stage>, chain: Stage): Stage =>
  steps.reduceRight((next, step) => step(next), chain);

export const REQUEST_TIMEOUT_MS = 10_000;

export const fetchDriver: RequestStage = async (url, { method, headers, body, timeout }) => {
  const controller = new AbortController();
  // Runs on after the headers have come: a body can stall too. Once it is read, nothing is left to end.
  if (timeout) setTimeout(() => controller.abort(), timeout);
  const { signal } = controller;
  return fetch(url, { method, headers, body: body as string | undefined, signal });
};

function audienceOf(token: string): string | undefined {
  const { aud } = jwtDecode(token);
  return Array.isArray(aud) ? aud[0] : aud;
}

/**
 * The client of the platform's API. Requests, answers and failures each pass through a chain of
 * steps; however many calls fail for an old token, one refresh call goes out for them all.
 */
export class Http {
  readonly baseUrl: string;
  readonly storageProvider: StorageProvider;
  readonly useAuth: boolean;
  readonly appVersion?: string;

  #refreshOptions: HttpClientOptions['refreshOptions'];
  #driver: RequestStage;
  #requestChain: RequestStage;
  #responseChain: ResponseStage = DEFAULT_RESPONSE_HANDLER;
  #errorChain: ErrorStage = DEFAULT_ERROR_HANDLER;
  #refreshRequest: Promise<HttpResult<TokenPair>> | null = null;

  constructor({
    baseUrl,
    storageProvider,
    driver = fetchDriver,
    refreshOptions,
    useAuth = true,
    useDefaultRequestMiddleware = true,
    useDefaultResponseMiddleware = true,
    useDefaultErrorMiddleware = true,
    appVersion,
  }: HttpClientOptions) {
    this.baseUrl = baseUrl;
    this.useAuth = useAuth;
    this.appVersion = appVersion;
    this.storageProvider = storageProvider;
    this.#refreshOptions = refreshOptions;
    this.#driver = driver;
    this.#requestChain = driver;

    if (useDefaultRequestMiddleware) {
      this.applyRequestMiddleware([
        ...this.#identitySteps(),
        queryStringFormatter(),
        jsonPayloadFormatter(),
        applyAuthorizationHeader(storageProvider),
        applyDeviceIdHeaderMiddleware(storageProvider),
        removeFormDataHeader(),
      ]);
    }
    if (useDefaultErrorMiddleware) this.applyErrorMiddleware([tokenRefresh(this.refresh)]);
    if (useDefaultResponseMiddleware) {
      this.applyResponseMiddleware([
        defaultResponseMiddleware(),
        setDeviceIdResponseMiddleware(storageProvider),
      ]);
    }
  }

  get<Data = unknown>(url: string, options?: HttpRequestOptions) {
    return this.fetch<Data>(url, { method: METHODS.get, ...this.getRequestOptions(options) });
  }

  post<Data = unknown>(
    url: string,
    body?: HttpRequestOptions['body'],
    options?: HttpRequestOptions,
  ) {
    return this.#send<Data>(METHODS.post, url, body, options);
  }

  put<Data = unknown>(
    url: string,
    body?: HttpRequestOptions['body'],
    options?: HttpRequestOptions,
  ) {
    return this.#send<Data>(METHODS.put, url, body, options);
  }

  patch<Data = unknown>(
    url: string,
    body?: HttpRequestOptions['body'],
    options?: HttpRequestOptions,
  ) {
    return this.#send<Data>(METHODS.patch, url, body, options);
  }

  delete<Data = unknown>(
    url: string,
    body?: HttpRequestOptions['body'],
    options?: HttpRequestOptions,
  ) {
    return this.#send<Data>(METHODS.delete, url, body, options);
  }

  getRequestOptions(options: HttpRequestOptions = {}): HttpRequestOptions {
    return { useAuth: this.useAuth, ...options };
  }

  async fetch<Data = unknown>(url: string, options: HttpRequestOptions): Result<Data> {
    const chain = options.middlewares
      ? wrap<RequestStage>(options.middlewares, this.#driver)
      : this.#requestChain;
    // Kept for this call alone: two calls to one URL may differ in method and body.
    let sent = options;
    const onSent = (asSent: HttpRequestOptions) => {
      sent = asSent;
    };
    // A call that is repeated goes out with another token: told when the answer is there.
    const respond: ResponseStage = (record) => this.#responseChain({ ...record, sent });
    const outcome = await outcomeOf(chain(url, { ...options, clientRequestId: url, onSent }));
    if (isSuccess(outcome)) return (await respond({ response: outcome })) as HttpResult<Data>;
    if (options.useErrorMiddlewares === false) throw outcome;
    const recovered = await this.#errorChain(outcome, url, sent, chain, respond);
    return recovered as HttpResult<Data> | undefined;
  }

  /** Renews the stored tokens. The headers tell with which token the refused call went out. */
  refresh = async (options?: HttpRequestOptions): Promise<HttpResult<TokenPair>> => {
    // Looked at before the tokens are read: it may end meanwhile, and the tokens read be the old ones.
    const underWay = this.#refreshRequest;
    const [authorisationToken, refreshToken] = await Promise.all([
      this.storageProvider.get(AUTH_TOKEN_KEY),
      this.storageProvider.get(REFRESH_TOKEN_KEY),
    ]);
    if (!authorisationToken || !refreshToken) throw new Error('There is no session to renew');

    const usedHeader = options?.headers?.[HTTPHeaders.AUTHORIZATION];
    if (usedHeader && usedHeader !== `Bearer ${authorisationToken}`) {
      // Somebody else's refresh has just ended.
      return { parsedData: { authorisationToken, refreshToken } } as HttpResult<TokenPair>;
    }
    if (underWay) return underWay;
    this.#refreshRequest ??= this.#renewTokens(authorisationToken, refreshToken, options).finally(
      () => {
        this.#refreshRequest = null;
      },
    );
    return this.#refreshRequest;
  };

  applyRequestMiddleware(steps: RequestStep[]) {
    this.#requestChain = wrap(steps, this.#requestChain);
  }

  applyResponseMiddleware(steps: ResponseStep[]) {
    this.#responseChain = wrap(steps, this.#responseChain);
  }

  applyErrorMiddleware(steps: ErrorStep[]) {
    this.#errorChain = wrap(steps, this.#errorChain);
  }

  /** Replaces each chain for which steps are given, the default steps included. */
  setMiddlewares(steps: {
    requestMiddlewares?: RequestStep[];
    responseMiddlewares?: ResponseStep[];
    errorMiddlewares?: ErrorStep[];
  }) {
    const { requestMiddlewares, responseMiddlewares, errorMiddlewares } = steps;
    if (requestMiddlewares) this.#requestChain = wrap(requestMiddlewares, this.#driver);
    if (responseMiddlewares) {
      this.#responseChain = wrap(responseMiddlewares, DEFAULT_RESPONSE_HANDLER);
    }
    if (errorMiddlewares) this.#errorChain = wrap(errorMiddlewares, DEFAULT_ERROR_HANDLER);
  }

  #identitySteps(): RequestStep[] {
    return [
      defaultRequestHeaders(this.storageProvider, this.appVersion),
      baseUrlFormatter(this.baseUrl),
    ];
  }

  #send<Data>(
    method: string,
    url: string,
    body: HttpRequestOptions['body'],
    options?: HttpRequestOptions,
  ): Result<Data> {
    return this.fetch<Data>(url, { method, ...this.getRequestOptions(options), body });
  }

  async #renewTokens(
    authorisationToken: string,
    refreshToken: string,
    options: HttpRequestOptions = { middlewares: this.#identitySteps() },
  ): Promise<HttpResult<TokenPair>> {
    const url = this.#refreshOptions?.url ?? this.baseUrl + REFRESH_TOKEN_PATH;
    const answer = await this.fetch<TokenPair>(url, {
      method: METHODS.post,
      body: JSON.stringify({ refreshToken }),
      // Every call that needs the new token waits for this one.
      timeout: REQUEST_TIMEOUT_MS,
      ...options,
      headers: {
        ...options.headers,
        [HTTPHeaders.AUTHORIZATION]: `Bearer ${authorisationToken}`,
        [HTTPHeaders.CONTENT_TYPE]: APPLICATION_JSON,
        [HTTPHeaders.REALM]: await this.#realmOf(refreshToken, options),
      },
    });
    // No answer at all, or one without a token: the stored pair may still be good.
    const renewed = answer?.parsedData;
    if (!answer || !renewed?.authorisationToken) throw new Error('The tokens were not renewed');
    const storage = this.storageProvider;
    const [storedToken, storedRefreshToken] = await Promise.all([
      storage.get(AUTH_TOKEN_KEY),
      storage.get(REFRESH_TOKEN_KEY),
    ]);
    if (!storedToken || storedRefreshToken !== refreshToken) {
      throw new Error('The session ended while its tokens were renewed');
    }
    // Whoever has changed over to another profile meanwhile goes on with the token of that one.
    const isSameProfile = storedToken === authorisationToken;
    await Promise.all([
      isSameProfile && storage.set(AUTH_TOKEN_KEY, renewed.authorisationToken),
      renewed.refreshToken && storage.set(REFRESH_TOKEN_KEY, renewed.refreshToken),
    ]);
    return answer;
  }

  async #realmOf(refreshToken: string, options: HttpRequestOptions): Promise<string> {
    const key = this.#refreshOptions?.realmStorageKey;
    if (key) return (await this.storageProvider.get(key)) ?? '';
    try {
      return audienceOf(refreshToken) ?? '';
    } catch {
      return options.headers?.[HTTPHeaders.REALM] ?? '';
    }
  }
}
