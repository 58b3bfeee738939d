import { AuthenticationProviderNames } from '../../core/realm/enums';
import { SessionProfileTypes, type TokenPayload } from '../../core/session/tokenPayload';
import { memoiseLast } from '../core/memoiseLast';

export type SessionTokens = { authToken?: string; refreshToken?: string };

type SessionSlice = { session?: { user?: Partial<TokenPayload>; tokens?: SessionTokens } };

// The app's store has no such slice: the session lives in the session service. Others' stores do.
const getState = (state: object) => (state as { authentication?: SessionSlice }).authentication;

export const getSessionUser = (state: object) => getState(state)?.session?.user;
export const getTokens = (state: object) => getState(state)?.session?.tokens;
export const getIsGuest = (state: object) => getSessionUser(state)?.gue;
const getIsChildUser = (state: object) =>
  getSessionUser(state)?.pro?.tp === SessionProfileTypes.CHILD;

const ADOBE_PROVIDERS: string[] = [
  AuthenticationProviderNames.ADOBE,
  AuthenticationProviderNames.ADOBE_DCR,
];
const getIsAdobeUser = (state: object) =>
  ADOBE_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

export const sessionSelectors = {
  getState,
  getSessionUser,
  getTokens,
  getIsGuest,
  getIsChildUser,
  getIsAdobeUser,
  makeGetState: () => memoiseLast(getState),
  makeGetSessionUser: () => memoiseLast(getSessionUser),
  makeGetIsGuest: () => memoiseLast(getIsGuest),
  makeGetIsChildUser: () => memoiseLast(getIsChildUser),
  makeGetIsAdobeUser: () => memoiseLast(getIsAdobeUser),
};
