/*
 * Reads the preferences section, with its flags, and the chosen language from the store's
 * `account` key.
 */
import type { AccountState } from './types';

type State = { account: AccountState };

const getUserPreferencesState = (state: State) => state.account.userPreferences;
const getUserLanguage = (state: State) => state.account.userPreferences.data.language;

export const AccountSelectors = { getUserPreferencesState, getUserLanguage };
