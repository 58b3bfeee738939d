/** What sender and receiver say to each other about the viewer's session. */

export const NUVRA_AUTH_CAST_CHANNEL = 'urn:x-cast:nuvra.auth';

export const CastMessageTypes = {
  GET_LOGIN_DETAILS: 'GET_LOGIN_DETAILS',
  LOGIN_DETAILS: 'LOGIN_DETAILS',
  LOGIN_ERROR: 'LOGIN_ERROR',
} as const;

export const LoginType = { OTP: 'OTP', TOKEN: 'TOKEN' } as const;

export const WatchContextType = {
  PLAYLIST: 'playlist',
  SEASON: 'season',
  WATCHLIST: 'watchlist',
} as const;

export type LoginDetails =
  | { type: typeof LoginType.OTP; anchor: string; pin: string }
  | { type: typeof LoginType.TOKEN; authToken: string; refreshToken: string };

/** Both are copied from a question into its answer. */
type RequestNumbers = { requestId?: number; requestIdentifier?: number };

export type GetLoginDetailsMessage = RequestNumbers & {
  type: typeof CastMessageTypes.GET_LOGIN_DETAILS;
  /** The user whom the receiver expects. */
  exid: string;
};
export type LoginDetailsMessage = RequestNumbers & {
  type: typeof CastMessageTypes.LOGIN_DETAILS;
  details: LoginDetails;
  exid: string;
};
export type LoginErrorMessage = RequestNumbers & {
  type: typeof CastMessageTypes.LOGIN_ERROR;
  reason: string;
  exid: string;
};

/** Whose video is cast; a receiver that does not know the user asks for the login details. */
export type ChromecastSession = { exid: string; realm: string; beacon?: unknown; env?: string };
export type WatchContext = { id: string; type: string };

/** What comes from the other end may be anything. */
const asRecord = (value: unknown) =>
  (typeof value === 'object' && value ? value : {}) as Record<string, unknown>;

const hasType =
  <Message>(type: string) =>
  (message: unknown): message is Message =>
    asRecord(message).type === type;

export const isGetLoginDetailsMessage = hasType<GetLoginDetailsMessage>(
  CastMessageTypes.GET_LOGIN_DETAILS,
);
export const isLoginDetailsMessage = hasType<LoginDetailsMessage>(CastMessageTypes.LOGIN_DETAILS);
export const isLoginErrorMessage = hasType<LoginErrorMessage>(CastMessageTypes.LOGIN_ERROR);

/** Earlier senders gave the receiver their token itself. */
export const isChromecastSessionV1 = (session: unknown): boolean =>
  'authorisationToken' in asRecord(session);
export const isChromecastSessionV2 = (session: unknown): session is ChromecastSession =>
  'exid' in asRecord(session);

export function isWatchContext(value: unknown): value is WatchContext {
  const { id, type } = asRecord(value);
  return typeof id === 'string' && typeof type === 'string';
}
