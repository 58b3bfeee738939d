/*
 * Describes the storage contract in two layers: TextStorage is the bare store of texts, and
 * StorageProvider adds the token methods, which are built on it.
 */
import type { TokenPayload } from '../session/tokenPayload';

export type StoredTokens = { authToken: string | null; refreshToken: string | null };

/** A persistent store of texts. */
export type StorageProvider = {
  /**
   * Null and undefined both mean that there is no entry.
   */
  get: (key: string) => Promise<string | null | undefined>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  getTokens: () => Promise<StoredTokens>;
  getDecodedToken: () => Promise<Partial<TokenPayload>>;
};

export type TextStorage = Pick<StorageProvider, 'get' | 'set' | 'remove'>;

/**
 * The values are the stored names, so changing one leaves the entries already on devices unread.
 */
export const StorageKeys = {
  AUTH_TOKEN: 'authToken',
  REFRESH_TOKEN: 'refresh',
  USER_DATA: 'userData',
  REALM: 'realm',
  API_KEY: 'apiKey',
  SUBTITLES_CUSTOMISATION: 'subtitlesCustomisation',
  HAS_ASKED_PROVIDER_CONSENT: 'hasAskedProviderConsent',
  IS_CHANGING_PROFILE: 'isChangingProfile',
  PROFILE_CHANGED_AT: 'profileChangedAt',
  WAITING_LINK: 'waitingLink',
} as const;
