import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import type { AccountState, LinkedAccount } from '../../../../data/user/account/types';
import { UserProfileSelector } from '../../../../data/user/profiles/selectors';
import type { UserProfileSliceState } from '../../../../data/user/profiles/types';
import { getIsGuest, getSessionUser } from '../authentication/sessionSelectors';

type State = { account: AccountState };

const NO_ACCOUNTS: LinkedAccount[] = [];

/** These providers own the account: it is deleted with them. */
const FOREIGN_PROVIDERS: string[] = [
  AuthenticationProviderNames.FIREBASE,
  AuthenticationProviderNames.GENERIC_OAUTH,
  AuthenticationProviderNames.OPEN_ID,
];

export const getLinkedAccounts = (state: State) =>
  state.account?.linkedAccounts?.data ?? NO_ACCOUNTS;

export const hasLinkedProvider = (state: State, provider: string) =>
  getLinkedAccounts(state).some((account) => account.provider === provider);

export const getAllowAccountDeletion = (state: object) =>
  !FOREIGN_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

export const getNickname = (state: State) => {
  const { firstName, fullName } = state.account.accountInformation.data.name ?? {};
  return firstName || fullName?.split(' ')[0] || undefined;
};

const getCurrentUserProfile = (state: { userProfile: UserProfileSliceState }) =>
  UserProfileSelector.getProfileById(state, getSessionUser(state)?.pro?.id);

/** The profile's preferences, or the account's for guests and viewers without a profile. */
export const getUserOrProfilePreferences = (
  state: State & { userProfile: UserProfileSliceState },
) => {
  const profile = getIsGuest(state) ? undefined : getCurrentUserProfile(state);
  return profile ? (profile.preferences ?? {}) : state.account.userPreferences.data;
};
