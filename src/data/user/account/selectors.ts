import { AuthenticationProviderNames } from '../../../core/realm/enums';
import { memoiseLast } from '../../core/memoiseLast';
import { getIsGuest, getSessionUser } from '../sessionSelectors';
import { UserProfileSelector } from '../userProfile/selectors';
import type { UserProfileSliceState } from '../userProfile/types';
import type { AccountState, LinkedAccount } from './types';

type State = { account: AccountState };
type UserState = State & { userProfile: UserProfileSliceState };

const NONE = {};
const NO_ACCOUNTS: LinkedAccount[] = [];

/** These providers own the account: it is deleted with them. */
const FOREIGN_PROVIDERS: string[] = [
  AuthenticationProviderNames.FIREBASE,
  AuthenticationProviderNames.GENERIC_OAUTH,
  AuthenticationProviderNames.OPEN_ID,
];

const getState = (state: State) => state.account;
const getUserPreferencesState = (state: State) => state.account.userPreferences;
const getUserLanguage = (state: State) => state.account.userPreferences.data.language;
const getAccountInformationState = (state: State) => state.account.accountInformation;
const getLinkedAccounts = (state: State) => state.account?.linkedAccounts?.data ?? NO_ACCOUNTS;
const hasLinkedProvider = (state: State, provider: string) =>
  getLinkedAccounts(state).some((account) => account.provider === provider);

/** The profile's preferences, or the account's for guests and viewers without a profile. */
const getUserOrProfilePreferences = (state: UserState) => {
  const profile = getIsGuest(state) ? undefined : UserProfileSelector.getCurrentUserProfile(state);
  return profile ? (profile.preferences ?? NONE) : (state.account.userPreferences.data ?? NONE);
};

const getAllowAccountDeletion = (state: object) =>
  !FOREIGN_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

const getNickname = (state: State) => {
  const { firstName, fullName } = state.account.accountInformation.data.name ?? {};
  return firstName || fullName?.split(' ')[0] || undefined;
};

export const AccountSelectors = {
  getState,
  getUserPreferencesState,
  getUserLanguage,
  getAccountInformationState,
  getLinkedAccounts,
  hasLinkedProvider,
  getUserOrProfilePreferences,
  getAllowAccountDeletion,
  getNickname,
  makeGetState: () => memoiseLast(getState),
  makeGetUserPreferencesState: () => memoiseLast(getUserPreferencesState),
  makeGetUserLanguage: () => memoiseLast(getUserLanguage),
  makeGetAccountInformationState: () => memoiseLast(getAccountInformationState),
  makeGetLinkedAccounts: () => memoiseLast(getLinkedAccounts),
  makeHasLinkedProvider: () => memoiseLast(hasLinkedProvider),
  makeGetUserOrProfilePreferences: () => memoiseLast(getUserOrProfilePreferences),
  makeGetallowAccountDeletion: () => memoiseLast(getAllowAccountDeletion),
  makeGetNickname: () => memoiseLast(getNickname),
};
