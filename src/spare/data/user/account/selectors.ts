/*
 * Reads account data from the store for screens: linked accounts, nickname, preferences and
 * whether the account may be deleted. The plain selectors take the state and compute their answer
 * at each call. AccountSelectors lays them over the selectors already in use and adds make
 * functions, which hand out a selector instead of a result. Preferences and deletion also depend
 * on the session, so their state must hold more than the account part.
 */
import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import { memoiseLast } from '../../../../data/core/memoiseLast';
import { AccountSelectors as InUse } from '../../../../data/user/account/selectors';
import type { AccountState, LinkedAccount } from '../../../../data/user/account/types';
import type { UserProfileSliceState } from '../../../../data/user/profiles/types';
import { getIsGuest, getSessionUser } from '../authentication/sessionSelectors';
import { getCurrentUserProfile } from '../profiles/selectors';

type State = { account: AccountState };

/**
 * One shared list, so a state without linked accounts gives the same reference at each call and
 * does not look like a change.
 */
const NO_ACCOUNTS: LinkedAccount[] = [];

/** These providers own the account: it is deleted with them. */
const FOREIGN_PROVIDERS: string[] = [
  AuthenticationProviderNames.FIREBASE,
  AuthenticationProviderNames.GENERIC_OAUTH,
  AuthenticationProviderNames.OPEN_ID,
];

const getState = ({ account }: State) => account;
const getAccountInformationState = ({ account }: State) => account.accountInformation;

const getLinkedAccounts = (state: State) => state.account?.linkedAccounts?.data ?? NO_ACCOUNTS;

const hasLinkedProvider = (state: State, provider: string) =>
  getLinkedAccounts(state).some((account) => account.provider === provider);

const getAllowAccountDeletion = (state: object) =>
  !FOREIGN_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

const getNickname = (state: State) => {
  const { firstName, fullName } = state.account.accountInformation.data.name ?? {};
  // An empty firstName falls through to the first word of fullName: "Ann Lee" gives "Ann". A
  // fullName that starts with a blank splits into an empty first part and gives undefined.
  return firstName || fullName?.split(' ')[0] || undefined;
};

/** The profile's preferences, or the account's for guests and viewers without a profile. */
const getUserOrProfilePreferences = (state: State & { userProfile: UserProfileSliceState }) => {
  const profile = getIsGuest(state) ? undefined : getCurrentUserProfile(state);
  // A profile without preferences gives an empty object, so the account's settings do not show
  // through.
  return profile ? (profile.preferences ?? {}) : state.account.userPreferences.data;
};

/**
 * InUse is spread first, so a selector defined here replaces one of the same name.
 */
export const AccountSelectors = {
  ...InUse,
  getState,
  getAccountInformationState,
  getLinkedAccounts,
  hasLinkedProvider,
  getUserOrProfilePreferences,
  getAllowAccountDeletion,
  getNickname,
  makeGetState: () => getState,
  makeGetUserPreferencesState: () => InUse.getUserPreferencesState,
  makeGetUserLanguage: () => InUse.getUserLanguage,
  makeGetAccountInformationState: () => getAccountInformationState,
  makeGetLinkedAccounts: () => getLinkedAccounts,
  makeHasLinkedProvider: () => memoiseLast(hasLinkedProvider),
  makeGetUserOrProfilePreferences: () => memoiseLast(getUserOrProfilePreferences),
  makeGetallowAccountDeletion: () => memoiseLast(getAllowAccountDeletion),
  makeGetNickname: () => memoiseLast(getNickname),
};
