/*
 * Reads the session's user and tokens from the `authentication` slice and derives from the user's
 * token payload whether this is a guest, a child profile or an Adobe login. Every step of the path
 * may be absent, so a store without the slice gives undefined instead of an exception.
 */
import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import { SessionProfileTypes, type TokenPayload } from '../../../../core/session/tokenPayload';
import { memoiseLast } from '../../../../data/core/memoiseLast';

type SessionSlice = {
  session?: {
    user?: Partial<TokenPayload>;
    tokens?: { authToken?: string; refreshToken?: string };
  };
};

// The app's store has no such slice: the session lives in the session service. Others' stores do.
const getSessionState = (state: object) =>
  (state as { authentication?: SessionSlice }).authentication;

export const getSessionUser = (state: object) => getSessionState(state)?.session?.user;
const getTokens = (state: object) => getSessionState(state)?.session?.tokens;
export const getIsGuest = (state: object) => getSessionUser(state)?.gue;

const getIsChildUser = (state: object) =>
  getSessionUser(state)?.pro?.tp === SessionProfileTypes.CHILD;

/**
 * Widened to strings, because `includes` on an array of the enum's members would not accept the
 * `''` fallback used below.
 */
const ADOBE_PROVIDERS: string[] = [
  AuthenticationProviderNames.ADOBE,
  AuthenticationProviderNames.ADOBE_DCR,
];
const getIsAdobeUser = (state: object) =>
  ADOBE_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

export const sessionSelectors = {
  getState: getSessionState,
  getSessionUser,
  getTokens,
  getIsGuest,
  getIsChildUser,
  getIsAdobeUser,
  // Each call makes a selector with a memo of its own, so two callers do not share one.
  makeGetState: () => memoiseLast(getSessionState),
  makeGetSessionUser: () => memoiseLast(getSessionUser),
  makeGetIsGuest: () => memoiseLast(getIsGuest),
  makeGetIsChildUser: () => memoiseLast(getIsChildUser),
  makeGetIsAdobeUser: () => memoiseLast(getIsAdobeUser),
};
