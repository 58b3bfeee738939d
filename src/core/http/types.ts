export type HttpHeaderRecord = Record<string, string>;

type QueryValue = string | number | boolean | null | undefined;

export type HttpRequestOptions = {
  method?: string;
  /** Text goes out as it is, a plain record as its JSON text. */
  body?: string | object | null;
  headers?: HttpHeaderRecord;
  /** Missing values are left out; a list is written as a repeated parameter. */
  queryParams?: Record<string, QueryValue | string[]>;
  /** Whether the stored authorisation token goes along. */
  useAuth?: boolean;
  /** Takes the place of all the client's own request steps. */
  middlewares?: RequestStep[];
  /** False: the call fails with the raw answer or error. */
  useErrorMiddlewares?: boolean;
  /** The URL as the caller gave it. */
  clientRequestId?: string;
  /** Milliseconds for the whole answer, its body included; without them it may take for ever. */
  timeout?: number;
  /** Is told the options of this very call as they go out. */
  onSent?: (options: HttpRequestOptions) => void;
  /** Set once the call's token has been renewed, or could not be: it is not tried again. */
  isRenewed?: boolean;
};

/** What a successful call resolves with. */
export type HttpResult<Data = unknown> = { response: Response; parsedData: Data };

/** What a call fails with after an answer: the answer, and beside it the fields of its body. */
export type HttpError = { response: Response; messages?: string[]; [bodyField: string]: unknown };

type HttpRecord = {
  response: Response;
  parsedData?: unknown;
  /** The options of the call as they went out. */
  sent?: HttpRequestOptions;
};

export type RequestStage = (url: string, options: HttpRequestOptions) => Promise<Response>;
export type ResponseStage = (record: HttpRecord) => Promise<HttpRecord>;
export type ErrorStage = (
  failure: unknown,
  requestId: string,
  options: HttpRequestOptions,
  request: RequestStage,
  response: ResponseStage,
) => Promise<HttpRecord | undefined>;

/** A step is given the next stage and returns a stage of the same shape. */
export type RequestStep = (next: RequestStage) => RequestStage;
export type ResponseStep = (next: ResponseStage) => ResponseStage;
export type ErrorStep = (next: ErrorStage) => ErrorStage;
