import type { AccountHolder } from '../accountHolder';

/** What plays behind the hero. */
export const VideoBackgroundAutoPlay = {
  NONE: 'NONE',
  AUDIO_AND_VIDEO: 'AUDIO_AND_VIDEO',
  VIDEO_ONLY: 'VIDEO_ONLY',
} as const;
export type VideoBackgroundAutoPlay =
  (typeof VideoBackgroundAutoPlay)[keyof typeof VideoBackgroundAutoPlay];

/** The record is open: fields that the service adds are kept. */
export type AccountPreferences = {
  audioLanguage: string;
  /** Whether the player goes on with the next item. */
  autoAdvance: boolean;
  hideSpoilers: boolean;
  language: string;
  newsletterSubscription: boolean;
  notificationEmail: boolean;
  notificationLive: boolean;
  notificationPush: boolean;
  parentalLocked: boolean;
  parentalPin: string;
  personalizedAd: boolean;
  preferredMeasurementUnit: string;
  /** False, or the text "false", for none. */
  subTitleLanguage: string | false;
  videoSocial: boolean;
  videoMobileData: boolean;
  videoBackgroundAutoPlay: VideoBackgroundAutoPlay;
};

/** What the app reads before any other answer comes: each start asks for these, by name. */
export const START_PREFERENCES: (keyof AccountPreferences)[] = [
  'subTitleLanguage',
  'audioLanguage',
  'autoAdvance',
  'videoBackgroundAutoPlay',
];

export type LinkedAccount = { provider: string; [other: string]: unknown };
export type UnlinkFailure = { status?: number; messages?: string[] };

/** The session's tokens, with the new one once the service has given it. */
export type ParentalControlTokens = {
  authToken?: string | null;
  refreshToken?: string | null;
  authorisationToken?: string;
};

export type AccountState = {
  accountInformation: { data: AccountHolder; isFetching: boolean; error: boolean };
  deleteAccount: { isFetching: boolean; error: boolean };
  linkedAccounts: { data: LinkedAccount[]; error?: UnlinkFailure; isUnlinking: boolean };
  userPreferences: { data: AccountPreferences; isFetching: boolean; error: boolean };
  pinLogin: { isFetching: boolean; error: boolean };
};
