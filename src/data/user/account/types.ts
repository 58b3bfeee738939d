import type { AccountProfile } from '../profile';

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

/** Names of preference fields; two of them differ from the record's on purpose. */
export const UserPreferences = {
  LANGUAGE: 'language',
  IS_SUBSCRIBED_TO_NEWSLETTER: 'newsletterSubscription',
  IS_EMAIL_NOTIFICATION_ENABLED: 'notificationEmail',
  IS_LIVE_NOTIFICATION_ENABLED: 'notificationLive',
  IS_PUSH_NOTIFICATION_ENABLED: 'notificaitonPush',
  SUBTITLE_LANGUAGE: 'subTitleLanguage',
  IS_SUBTITILES_ENABLED: 'subTitles',
  USE_MOBILE_DATA: 'videoMobileData',
  USE_VIDEO_SOCIAL: 'videoSocial',
} as const;

export type LinkedAccount = { provider: string; [other: string]: unknown };
export type UnlinkFailure = { status?: number; messages?: string[] };

/** The session's tokens, with the new one once the service has given it. */
export type ParentalControlTokens = {
  authToken?: string | null;
  refreshToken?: string | null;
  authorisationToken?: string;
};

export type AccountState = {
  accountInformation: { data: AccountProfile; isFetching: boolean; error: boolean };
  deleteAccount: { isFetching: boolean; error: boolean };
  linkedAccounts: { data: LinkedAccount[]; error?: UnlinkFailure; isUnlinking: boolean };
  userPreferences: { data: AccountPreferences; isFetching: boolean; error: boolean };
  pinLogin: { isFetching: boolean; error: boolean };
};
