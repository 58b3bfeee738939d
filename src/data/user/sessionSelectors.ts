import type { TokenPayload } from '../../core/session/tokenPayload';

export type SessionTokens = { authToken?: string; refreshToken?: string };

type SessionSlice = { session?: { user?: Partial<TokenPayload>; tokens?: SessionTokens } };

// The app's store has no such slice: the session lives in the session service. Others' stores do.
export const getSessionState = (state: object) =>
  (state as { authentication?: SessionSlice }).authentication;

export const getSessionUser = (state: object) => getSessionState(state)?.session?.user;
export const getTokens = (state: object) => getSessionState(state)?.session?.tokens;
export const getIsGuest = (state: object) => getSessionUser(state)?.gue;
