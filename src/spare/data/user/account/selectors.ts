import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import type { AccountState, LinkedAccount } from '../../../../data/user/account/types';
import { getSessionUser } from '../../../../data/user/sessionSelectors';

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
