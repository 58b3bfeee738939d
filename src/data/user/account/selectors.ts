import { UserProfileSelector } from '../profiles/selectors';
import type { UserProfileSliceState } from '../profiles/types';
import { getIsGuest } from '../sessionSelectors';
import type { AccountState } from './types';

type State = { account: AccountState };
type UserState = State & { userProfile: UserProfileSliceState };

const NONE = {};

const getUserPreferencesState = (state: State) => state.account.userPreferences;
const getUserLanguage = (state: State) => state.account.userPreferences.data.language;

/** The profile's preferences, or the account's for guests and viewers without a profile. */
const getUserOrProfilePreferences = (state: UserState) => {
  const profile = getIsGuest(state) ? undefined : UserProfileSelector.getCurrentUserProfile(state);
  return profile ? (profile.preferences ?? NONE) : (state.account.userPreferences.data ?? NONE);
};

export const AccountSelectors = {
  getUserPreferencesState,
  getUserLanguage,
  getUserOrProfilePreferences,
};
