/*
 * Exchanges the stored refresh token for a one-time password, and offers the login that takes the
 * details of one. Both requests go through the same private post, which fixes the API version and
 * parses the answer.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { replaceApiVersion } from '../../../core/http/apiHelpers';
import type { Http } from '../../../core/http/Http';
import { StorageKeys } from '../../../core/storage/types';

/**
 * Just the members used here, so a small object can serve.
 */
export type SessionHttp = Pick<Http, 'baseUrl' | 'post' | 'storageProvider'>;

const ENDPOINT_URL = { GET_OTP: '/token/alt/otp', OTP_LOGIN: '/token/alt/otp/login' } as const;

/** Signs a receiver in as this viewer, without giving it the viewer's tokens. */
export class OneTimePassword {
  readonly #http: SessionHttp;

  constructor(http: SessionHttp) {
    this.#http = http;
  }

  async get(): Promise<{ anchor: string; pin: string } | undefined> {
    const refreshToken = await this.#http.storageProvider.get(StorageKeys.REFRESH_TOKEN);
    return this.#post(ENDPOINT_URL.GET_OTP, { refreshToken });
  }

  login(body: object): Promise<unknown> {
    return this.#post(ENDPOINT_URL.OTP_LOGIN, body);
  }

  #post<Answer>(path: string, body: object): Promise<Answer> {
    const url = `${replaceApiVersion(this.#http.baseUrl, 'v1')}${path}`;
    return parsedAnswer<Answer>(this.#http.post(url, JSON.stringify(body)));
  }
}
