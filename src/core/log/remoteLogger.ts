/*
 * Joins a record with the facts about the app and sends it as one request, either as a JSON body
 * or as a query string. The connection can be replaced as a whole, which lets a caller choose the
 * address, the transport and the method. A refusal reaches the caller as a rejected promise;
 * nothing is retried or queued.
 */
import { LOGGING_URL } from '../http/deployment';

const PARAM_SEPARATOR = '&';
const NUVRA_PROJECT_NAME = 'ZOP';

type LoggerConnection = {
  api: string;
  driver: (url: string, options: RequestInit) => Promise<Response>;
  /** Sends the record in the address, for services that take no body. */
  useGET: boolean;
};

const DEFAULT_LOGGER_CONFIG: LoggerConnection = {
  api: LOGGING_URL,
  // Looks `fetch` up at each call, so a global replaced after loading is still used.
  driver: (url, options) => fetch(url, options),
  useGET: false,
};

export type LoggerConfig = {
  environment: string;
  realm: string;
  apiKey: string;
  version: string;
  appName: string;
};

/**
 * Drops undefined fields, as JSON does: `{ a: 'x y', b: undefined }` becomes `a=x%20y`. Null is
 * kept, as the text "null".
 */
const toQuery = (record: object) =>
  Object.entries(record)
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join(PARAM_SEPARATOR);

/** Sends single records to the logging service. */
export class RemoteLogger {
  constructor(
    private readonly config: LoggerConfig,
    private readonly connection = DEFAULT_LOGGER_CONFIG,
  ) {}

  /** Fails when the service does not take the record. */
  async log(record: object): Promise<void> {
    // Takes the key out, so that it goes into the header and never into the address or body.
    const { apiKey, ...origin } = this.config;
    const { api, driver, useGET } = this.connection;
    // Later spreads win: a record field named like a config field, such as `version`, replaces it.
    const whole = { project: NUVRA_PROJECT_NAME, ...origin, ...record };
    const headers = { 'x-api-key': apiKey };
    const { ok, status } = await (useGET
      ? driver(`${api}?${toQuery(whole)}`, { headers })
      : driver(api, {
          method: 'POST',
          headers: { ...headers, 'Content-Type': 'application/json' },
          body: JSON.stringify(whole),
        }));
    // `fetch` resolves for a 4xx or 5xx answer too, so the status has to be checked here.
    if (!ok) throw new Error(`The logging service answered ${status}`);
  }
}
