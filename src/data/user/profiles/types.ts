export const UserProfileType = { CHILD: 'CHILD', ADULT: 'ADULT' } as const;
export type UserProfileType = (typeof UserProfileType)[keyof typeof UserProfileType];

/** The account holder's own profile, or one made beside it. */
export const UserProfileCategory = { MAIN: 'MAIN', SECONDARY: 'SECONDARY' } as const;
export type UserProfileCategory = (typeof UserProfileCategory)[keyof typeof UserProfileCategory];

/** Whether the account's one PIN is set. */
export const UserProfilePinProtection = {
  PROTECTED: 'PROTECTED',
  UNPROTECTED: 'UNPROTECTED',
} as const;
export type UserProfilePinProtection =
  (typeof UserProfilePinProtection)[keyof typeof UserProfilePinProtection];

/** While it is CREATE_PROFILE, choosing a profile opens its editor. */
export const UserProfileFlow = { CREATE_PROFILE: 'CREATE_PROFILE', NONE: 'NONE' } as const;
export type UserProfileFlow = (typeof UserProfileFlow)[keyof typeof UserProfileFlow];

export type UserProfile = {
  profileId: string;
  displayName: string;
  avatar: string;
  type: UserProfileType;
  category: UserProfileCategory;
  preferences: {
    /** A locale id. */
    language?: string;
    /** False, or the text "false", for none. */
    subTitleLanguage?: string | false;
    audioLanguage?: string | false;
    autoAdvance?: boolean;
  };
  accountId?: string;
};

export type ProfileListAnswer = {
  items?: UserProfile[];
  flow?: UserProfileFlow;
  pinProtection?: UserProfilePinProtection;
};

export type NormalisedProfileList = {
  /** The main profile first. */
  ids: string[];
  data: Record<string, UserProfile>;
  flow?: UserProfileFlow;
  pinProtection?: UserProfilePinProtection;
};

export type FailurePayload = { status?: number; messages?: string[] };

export type UserProfileSliceState = NormalisedProfileList & {
  /** The PIN last entered or set. Kept in memory only. */
  pin?: string;
  error?: FailurePayload;
  isFetching: boolean;
  isCreating: boolean;
  isUpdating: boolean;
  isDeleting: boolean;
  isSwitching: boolean;
  isSettingPin: boolean;
  isResettingPin: boolean;
  isConfirmingPinReset: boolean;
  hasFetched: boolean;
};

/** What a profile is made of by the viewer. */
export type ProfileFields = Pick<UserProfile, 'avatar' | 'displayName' | 'preferences' | 'type'>;
