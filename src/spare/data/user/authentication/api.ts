/*
 * Sends the requests for signing in, signing up, consents, countries and providers. Most calls
 * build a path and body, hand them to the shared Http through post or parsedAnswer, and return the
 * parsed answer. authenticateWithFlow is the general way in: it turns a flow id into a path and
 * the caller into authorization options, then posts. Calls of which only the success matters go
 * through answered, which throws when there is no result.
 */
import { parsedAnswer } from '../../../../core/http/answers';
import { apiUrl, http } from '../../../../core/http/api';
import type { Http } from '../../../../core/http/Http';
import type { HttpRequestOptions } from '../../../../core/http/types';
import { FlowId } from './enums';
import type { AuthenticationCountry, ConsentAnswer, FlowProvider } from './types';

const CONSENT_PURPOSES = [
  'THIRD_PARTY_MARKETING_ALLOWED',
  'OSTREL_MARKETING_ALLOWED',
  'TARGETED_ADS_ALLOWED',
  'TERMS_AND_CONDITIONS',
  'EMAIL_MARKETING_ALLOWED',
  'TEXT_MARKETING_ALLOWED',
];
/**
 * Shared by reading and updating consents, so both name the same purposes. The list goes out as a
 * repeated query parameter, one functionalPurposes for each entry.
 */
const WITH_PURPOSES = { queryParams: { functionalPurposes: CONSENT_PURPOSES } };
const WITHOUT_AUTH = { useAuth: false };

type Body = HttpRequestOptions['body'];
type SessionAnswer = { authorisationToken?: string; refreshToken?: string };
type Caller = { token?: string; isGuest?: boolean };

/**
 * Common path of the session calls. The answer type is only a claim to the type check, and both
 * tokens are optional, so callers must test for them.
 */
const post = (path: string, body?: Body, options?: HttpRequestOptions) =>
  parsedAnswer<SessionAnswer>(http().post(path, body, options));

/** The whole answer; a call that got none fails instead of passing for a success. */
async function answered(request: ReturnType<Http['post']>) {
  const result = await request;
  if (!result) throw new Error('The request got no answer');
  return result;
}

async function getAuthorisationUri(path: string): Promise<string | undefined> {
  const { authorisationUri } = await parsedAnswer<{ authorisationUri?: string }>(http().get(path));
  return authorisationUri;
}

/** As whom a request goes out: the stored guest, the holder of a token, or nobody. */
export function getAuthorizationHeaders({ token, isGuest }: Caller): HttpRequestOptions {
  // The guest check comes first, so a guest who also has a token still goes out with the stored
  // authorization.
  if (isGuest) return { useAuth: true };
  // With an own token useAuth is off and the header is set by hand: token "own" sends "Bearer own"
  // even when another token is stored.
  return token ? { useAuth: false, headers: { Authorization: `Bearer ${token}` } } : WITHOUT_AUTH;
}

/**
 * Gives the path to post to, or undefined for a flow that has no sign-in request here, such as the
 * password resets and the missing information flow. Plain paths are resolved against the base
 * address of Http, while apiUrl names its API version itself, so "/login" goes to v2 in the tests
 * and the Firebase paths go to v1.
 */
function getFlowUrl(flowId: FlowId, { openIdClientName = '' }: FlowProvider): string | undefined {
  switch (flowId) {
    case FlowId.QUORIN_ID_LOGIN:
      return '/login';
    case FlowId.QUORIN_ID_REGISTER:
      return '/user';
    case FlowId.DOVRIN_ID_LOGIN:
      return '/login/dovrin';
    case FlowId.APPLE_ID:
      return '/login/apple-id';
    case FlowId.FACEBOOK:
      return '/login/social/facebook';
    case FlowId.GOOGLE:
      return '/login/social/google';
    // The three Firebase social flows share one path, so the path does not tell the service which
    // of them was used; that has to come from the body.
    case FlowId.FIREBASE_APPLE_ID:
    case FlowId.FIREBASE_FACEBOOK:
    case FlowId.FIREBASE_GOOGLE:
      return apiUrl('v1', '/firebase-auth/social');
    case FlowId.FIREBASE_ID_LOGIN:
      return apiUrl('v1', '/firebase-auth/auth');
    case FlowId.FIREBASE_ID_REGISTER:
      return apiUrl('v1', '/firebase-auth/signup');
    case FlowId.OPEN_ID_CONNECT_LOGIN:
    case FlowId.OPEN_ID_CONNECT_REGISTER:
      // The client name is encoded because it is one path segment: "a/b" becomes "a%2Fb" instead
      // of adding a segment.
      return `/openid/${encodeURIComponent(openIdClientName)}/token`;
    default:
      return undefined;
  }
}

export const resetPassword = ({ id, provider }: { id: string; provider?: string }) =>
  answered(http().post('/reset-password/create', { id, provider }, WITHOUT_AUTH));

export const AuthenticationApi = {
  login: (body: Body, options?: HttpRequestOptions) => post('/login', body, options),
  loginAsGuest: () => post('/login/guest/checkin', undefined, WITHOUT_AUTH),
  // The provider moves from the fields into the path; the remaining fields alone form the body.
  loginWithProvider: ({ provider, ...fields }: { provider: string; [field: string]: unknown }) =>
    post(`/login/auth-provider/${encodeURIComponent(provider)}`, fields, WITHOUT_AUTH),
  loginWithOTP: ({ anchor, pin }: { anchor: string; pin: string }) =>
    post(apiUrl('v1', '/token/alt/otp/login'), { anchor, pin }, WITHOUT_AUTH),
  loginWithDOVRIN: (body: Body) => post('/login/dovrin', body),
  getOpenIdAuthorisationLink: (client: string) =>
    getAuthorisationUri(`/openid/${encodeURIComponent(client)}/auth-uri`),
  exchangeOpenIdToken: (client: string, body: Body) =>
    post(`/openid/${encodeURIComponent(client)}/token`, body, WITHOUT_AUTH),
  getGenericOauthAuthorisationLink: (provider: string) =>
    getAuthorisationUri(`/generic-oauth/${encodeURIComponent(provider)}/auth-uri`),
  exchangeGenericOauthToken: (provider: string, body: Body) =>
    post(`/generic-oauth/${encodeURIComponent(provider)}/token`, body, WITHOUT_AUTH),
  // The provider is accepted but not used, as the path is fixed. The code is sent under the name
  // jwt.
  exchangeGigyaToken: (_provider: string, { authorisationCode }: { authorisationCode: string }) =>
    post('/user/gigya/jwt', { jwt: authorisationCode }, WITHOUT_AUTH),

  async authenticateWithFlow(
    flowId: FlowId,
    provider: FlowProvider,
    params: Body,
    options: Caller = {},
  ): Promise<SessionAnswer | undefined> {
    // A flow without a path sends nothing and resolves to undefined instead of failing, so callers
    // must tell that apart from a session answer.
    const url = getFlowUrl(flowId, provider);
    if (url) return post(url, params, getAuthorizationHeaders(options));
    console.debug('>>>brevan:authenticateWithFlow:unsupported:flow: ', flowId);
    return undefined;
  },

  registerUser: (body: Body, options?: HttpRequestOptions) => post('/user', body, options),
  registerUserWithFirebase: (body: Body, options?: HttpRequestOptions) =>
    post('/firebase-auth/signup', body, options),
  registerUserWithProvider: (body: Body, provider: string, options?: HttpRequestOptions) =>
    post(`/user/${encodeURIComponent(provider)}`, body, options),
  resetPassword,

  getCountryList: () =>
    parsedAnswer<{ countries?: AuthenticationCountry[]; callerCountryCode?: string }>(
      http().get(apiUrl('v3', '/i18n/country-codes')),
    ),
  getConsentLabels: () => parsedAnswer(http().get('/consent-prompt')),
  // Without a token this goes out with authorization switched off, unlike the update below, which
  // then leaves the choice to Http.
  getConsentPromptAnswers: (token?: string) =>
    parsedAnswer(
      http().get('/consent-prompt/answers', {
        ...getAuthorizationHeaders({ token }),
        ...WITH_PURPOSES,
      }),
    ),
  // Without a token the first spread adds nothing, so Http applies its own default and sends the
  // stored token. Passing the empty caller to getAuthorizationHeaders would switch that off.
  updateConsentPromptAnswers: (answers: ConsentAnswer[], token?: string) =>
    answered(
      http().put('/consent-prompt', answers, {
        ...(token && getAuthorizationHeaders({ token })),
        ...WITH_PURPOSES,
      }),
    ),
  getAuthenticationProviders: () =>
    parsedAnswer<FlowProvider[]>(http().get('/realm/authentication-providers', WITHOUT_AUTH)),
};
