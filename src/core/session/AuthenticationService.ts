import { confirmed, isRefusal, parsedAnswer } from '../http/answers';
import { replaceApiVersion } from '../http/apiHelpers';
import { GUEST_CHECK_IN_PATH } from '../http/constants';
import type { Http, TokenPair } from '../http/Http';
import { onSessionRefused, onTokenMissing } from '../http/requestSession';
import type { HttpResult } from '../http/types';
import { deviceFlags } from '../platform/deviceFlags';
import { AuthenticationProviderNames, GuestAccessType } from '../realm/enums';
import type { Realm } from '../realm/Realm';
import { StorageKeys, type StorageProvider } from '../storage/types';
import type { SessionHost } from './sessionHost';
import { SessionState } from './sessionState';
import { SessionProfileTypes, type TokenPayload } from './tokenPayload';

export const SESSION_EXPIRED = 'refreshTokenExpiredMessage';
const CREATE_PROFILE = 'CREATE_PROFILE';
const MAIN_PROFILE = 'MAIN';

type Credentials = { id: string; secret: string };

type ProfileClaim = TokenPayload['pro'];
type CookieService = { setAgreed: (isAgreed: boolean) => Promise<void> };
type ProfileAnswer = {
  flow?: string;
  items?: { category?: string; profileId?: string }[];
};

/** For work that nobody waits for. */
function inBackground(work: Promise<unknown>): void {
  work.catch((error) => console.warn('Work beside the session failed', error));
}

/** Messages of a failure whose answer nobody has read yet. */
async function readMessages(failure: unknown): Promise<unknown> {
  const answer = failure as Partial<Response> | null | undefined;
  if (typeof answer?.json !== 'function') return undefined;
  const body = await answer.json().catch(() => null);
  return body?.messages;
}

/** A sign-in needs both tokens. */
const toPair = ({ authorisationToken, refreshToken }: Partial<TokenPair> = {}) =>
  authorisationToken && refreshToken ? { authorisationToken, refreshToken } : undefined;

/** The viewer's session: signs in and out, and tells everybody who is watching. */
export class AuthenticationService {
  readonly endpoints = {
    guest: GUEST_CHECK_IN_PATH,
    authenticate: { id: '/login', holvik: '/login/auth-provider/holvik' },
    resetpwd: '/reset-password/create',
    pinLogin: '/token/alt/pin',
  } as const;

  readonly httpService: Http;
  readonly storageService: StorageProvider;
  readonly realmService: Realm;
  readonly cookieService: CookieService;

  #sessionState: SessionState = SessionState.LOGGED_OUT;
  #profileState: ProfileClaim | undefined;
  #host: SessionHost | undefined;
  #isExpiring = false;
  #checkIn: ReturnType<AuthenticationService['guest']> | undefined;

  constructor(
    httpService: Http,
    storageService: StorageProvider,
    realmService: Realm,
    cookieService: CookieService,
  ) {
    this.httpService = httpService;
    this.storageService = storageService;
    this.realmService = realmService;
    this.cookieService = cookieService;
    inBackground(this.initState());
  }

  /** Called once at start; without it nobody can sign in or out. */
  connect(host: SessionHost): void {
    this.#host = host;
    onSessionRefused(() => inBackground(this.logout({ isExpired: true })));
    // After a start or a sign-out without the service there is no session at all.
    onTokenMissing(async () => {
      const token = await this.storageService.get(StorageKeys.AUTH_TOKEN);
      if (!token) await this.guest();
    });
  }

  get #app(): SessionHost {
    if (!this.#host) throw new Error('The session is not connected to the app');
    return this.#host;
  }

  get profileState(): ProfileClaim | undefined {
    return this.#profileState;
  }

  set profileState(profile: ProfileClaim | undefined) {
    this.#profileState = profile;
  }

  get isKidsProfile(): boolean {
    return this.#profileState?.tp === SessionProfileTypes.CHILD;
  }

  get sessionState(): SessionState {
    return this.#sessionState;
  }

  get isLoggedIn(): boolean {
    return this.#sessionState === SessionState.LOGGED_IN;
  }

  get isGuest(): boolean {
    return this.#sessionState === SessionState.GUEST;
  }

  get isLoggedOut(): boolean {
    return this.#sessionState === SessionState.LOGGED_OUT;
  }

  /** Whether the viewer is about to hear that the service has ended the session. */
  get isExpiring(): boolean {
    return this.#isExpiring;
  }

  setSessionState(state: SessionState): void {
    this.#sessionState = state;
  }

  /** Takes session and profile from the stored token; without a readable one they stay. */
  async initState(): Promise<void> {
    const claims = await this.storageService.getDecodedToken();
    if (!Object.keys(claims).length) return;
    this.#sessionState = claims.gue ? SessionState.GUEST : SessionState.LOGGED_IN;
    this.#profileState = claims.pro;
  }

  /** Stores a pair and takes the session from it, so that nobody asks as the viewer before. */
  async setTokenKeys({ authorisationToken, refreshToken }: TokenPair): Promise<void> {
    await Promise.all([
      this.storageService.set(StorageKeys.AUTH_TOKEN, authorisationToken),
      refreshToken && this.storageService.set(StorageKeys.REFRESH_TOKEN, refreshToken),
    ]);
    await this.initState();
  }

  async setSentry(): Promise<void> {
    const { sub, ap } = await this.storageService.getDecodedToken();
    if (ap) this.#app.reportUser({ id: sub, provider: ap.apt });
  }

  /**
   * Signs in; gives the user's id. After a failure, of which the viewer was told, it is null when
   * the service refused the credentials, and undefined when they may still be right.
   */
  async authenticate(
    credentials: Credentials,
    provider: keyof AuthenticationService['endpoints']['authenticate'] = 'id',
  ): Promise<string | null | undefined> {
    try {
      const pair = await this.#requestTokens(this.endpoints.authenticate[provider], credentials);
      const { userId, isAnother } = await this.#signIn(pair);
      if (isAnother) await this.cookieService.setAgreed(false);
      await this.#app.enter('credentials');
      return userId;
    } catch (error) {
      await this.onRequestFailed(error);
      return isRefusal(error) ? null : undefined;
    }
  }

  /**
   * Redeems the PIN that the viewer has entered on another device; tells whether that signed in, or
   * nothing when the PIN may still be good.
   */
  async loginWithAnchor(anchor: string, pin: string): Promise<boolean | undefined> {
    try {
      const pair = await this.#requestTokens(this.endpoints.pinLogin, { anchor, pin });
      await this.#signIn(pair);
      await this.#app.enter('pin');
      return true;
    } catch (error) {
      if (!isRefusal(error)) return undefined;
      await this.onRequestFailed(error);
      return false;
    }
  }

  /** Checks in as a guest, once for all who ask meanwhile. */
  guest(): Promise<HttpResult<Partial<TokenPair>>> {
    this.#checkIn ??= this.#checkInAsGuest().finally(() => {
      this.#checkIn = undefined;
    });
    return this.#checkIn;
  }

  async #checkInAsGuest(): Promise<HttpResult<Partial<TokenPair>>> {
    const result = await this.httpService.post<Partial<TokenPair>>(this.endpoints.guest, '');
    if (!result) throw new Error('The check-in got no answer');
    const pair = toPair(result.parsedData);
    if (pair) {
      await this.#start(pair);
      this.#sessionState = SessionState.GUEST;
      inBackground(this.cookieService.setAgreed(false));
    }
    return result;
  }

  /** Has instructions sent for a new password; tells whether they are on their way. */
  async resetPwd(body: { id: string }): Promise<boolean> {
    try {
      await confirmed(this.httpService.post(this.endpoints.resetpwd, JSON.stringify(body)));
      this.alert('resetPasswordInstructions');
      return true;
    } catch (error) {
      await this.onRequestFailed(error);
      return false;
    }
  }

  /** Also run when the service has ended the session, of which the viewer is told. */
  async logout({ isExpired = false } = {}): Promise<void> {
    this.#isExpiring ||= isExpired;
    const { authToken, refreshToken } = await this.storageService.getTokens();
    // The service may have ended the session, and its tokens be gone: the viewer's data are not.
    const hasSession = !this.isLoggedOut || Boolean(authToken && refreshToken);
    const { allowGuestSchedule, fullGuestAccess } = this.realmService.data.settings;
    const isOpen = fullGuestAccess === GuestAccessType.ALLOWED;
    let hasFailed = false;
    if (hasSession) {
      try {
        await this.#end(Boolean(allowGuestSchedule) || isOpen);
      } catch (error) {
        // The viewer is signed out all the same and must come to a screen.
        console.warn('The sign-out did not run to its end', error);
        hasFailed = true;
      }
    }
    await this.#app.leave(isOpen);
    this.#isExpiring = false;
    // A message from before would have gone with the screen below it.
    if (isExpired) this.alert(SESSION_EXPIRED);
    else if (hasFailed) this.#app.tellFailure();
  }

  /** Whether there is no form for e-mail and password. */
  isPinLoginOnly(): boolean {
    const providers = this.realmService.data.authenticationProviders ?? [];
    return (
      deviceFlags.isPanasonic ||
      !providers.some(({ name }) => name === AuthenticationProviderNames.ID)
    );
  }

  alert(subtitle: string): void {
    this.#app.alert(subtitle);
  }

  /** Only a refusal means that there is no such account. */
  async onRequestFailed(failure: unknown): Promise<void> {
    console.warn('A request of the session failed', failure);
    if (!isRefusal(failure)) {
      this.#app.tellFailure();
      return;
    }
    const messages = await readMessages(failure);
    this.alert((Array.isArray(messages) && messages[0]) || 'failedAuthentication');
  }

  /** The account's main profile, where profiles are made by the viewer; null elsewhere. */
  async getMainProfileId(): Promise<string | null | undefined> {
    try {
      const url = `${replaceApiVersion(this.httpService.baseUrl, 'v1')}/profile`;
      const { flow, items = [] } = await parsedAnswer<ProfileAnswer>(this.httpService.get(url));
      const settings = this.realmService.dataRaw.profileConfiguration;
      if (flow !== CREATE_PROFILE || settings?.flow !== CREATE_PROFILE) return null;
      return items.find(({ category }) => category === MAIN_PROFILE)?.profileId ?? null;
    } catch (error) {
      this.#app.reportError(error);
      return undefined;
    }
  }

  /** Whether the session's token holds the viewer behind parental control. */
  async hasParentalControls(): Promise<boolean> {
    try {
      return Boolean((await this.storageService.getDecodedToken()).par);
    } catch {
      throw new Error('Error getting decoded token');
    }
  }

  async #requestTokens(path: string, body: object): Promise<TokenPair> {
    const request = this.httpService.post(path, JSON.stringify(body), { useAuth: false });
    const pair = toPair(await parsedAnswer<Partial<TokenPair>>(request));
    if (!pair) throw new Error('The answer held no session');
    return pair;
  }

  async #start(pair: TokenPair): Promise<void> {
    await this.setTokenKeys(pair);
    inBackground(this.setSentry());
  }

  /** Nothing of the viewer before is left for another one. */
  async #signIn(pair: TokenPair): Promise<{ userId?: string; isAnother: boolean }> {
    const { sub: previous } = await this.storageService.getDecodedToken();
    await this.#start(pair);
    const { sub } = await this.storageService.getDecodedToken();
    const isAnother = sub !== previous;
    if (isAnother) this.#app.forgetViewer();
    return { userId: sub, isAnother };
  }

  async #end(areGuestsServed: boolean): Promise<void> {
    const { AUTH_TOKEN, REFRESH_TOKEN, IS_CHANGING_PROFILE } = StorageKeys;
    await Promise.all(
      [AUTH_TOKEN, REFRESH_TOKEN, IS_CHANGING_PROFILE].map((key) =>
        this.storageService.remove(key),
      ),
    );
    this.#sessionState = SessionState.LOGGED_OUT;
    this.#app.forgetViewer();
    inBackground(this.realmService.fetch());
    if (areGuestsServed) {
      await this.guest().finally(this.#app.requestGuestContent);
    } else {
      await this.#app.requestStartData();
    }
  }
}
