/*
 * Builds the Redux actions that drive the account part of the store. A request action carries its
 * input, and where the caller wants to hear the outcome, a callback; the sagas answer the requests
 * they listen for with the matching success or failure action. The reducer then folds preferences,
 * account information and linked accounts into its state. Both sides take their types from here,
 * so a changed payload shows up in them at compile time.
 */
import { createAction } from '../../core/createAction';
import type { AccountHolder } from '../accountHolder';
import type {
  AccountPreferences,
  LinkedAccount,
  ParentalControlTokens,
  UnlinkFailure,
} from './types';

/**
 * The `as const` keeps each value a literal type instead of plain string. The reducer's switch
 * relies on that to narrow an action to its own payload.
 */
export const AccountActionTypes = {
  DELETE_ACCOUNT_REQUEST: '[Account] DELETE_ACCOUNT_REQUEST',
  DELETE_ACCOUNT_SUCCESS: '[Account] DELETE_ACCOUNT_SUCCESS',
  DELETE_ACCOUNT_FAILURE: '[Account] DELETE_ACCOUNT_FAILURE',
  FETCH_USER_PREFERENCES_REQUEST: '[Account] FETCH_USER_PREFERENCES_REQUEST',
  FETCH_USER_PREFERENCES_SUCCESS: '[Account] FETCH_USER_PREFERENCES_SUCCESS',
  FETCH_USER_PREFERENCES_FAILURE: '[Account] FETCH_USER_PREFERENCES_FAILURE',
  UPDATE_USER_PREFERENCES_REQUEST: '[Account] UPDATE_USER_PREFERENCES_REQUEST',
  UPDATE_USER_PREFERENCES_SUCCESS: '[Account] UPDATE_USER_PREFERENCES_SUCCESS',
  UPDATE_USER_PREFERENCES_FAILURE: '[Account] UPDATE_USER_PREFERENCES_FAILURE',
  FETCH_ACCOUNT_INFORMATION_REQUEST: '[Account] FETCH_ACCOUNT_INFORMATION_REQUEST',
  FETCH_ACCOUNT_INFORMATION_SUCCESS: '[Account] FETCH_ACCOUNT_INFORMATION_SUCCESS',
  FETCH_ACCOUNT_INFORMATION_FAILURE: '[Account] FETCH_ACCOUNT_INFORMATION_FAILURE',
  UPDATE_PARENTAL_CONTROL_REQUEST: '[Account] UPDATE_PARENTAL_CONTROL_REQUEST',
  UPDATE_PARENTAL_CONTROL_SUCCESS: '[Account] UPDATE_PARENTAL_CONTROL_SUCCESS',
  UPDATE_PARENTAL_CONTROL_FAILURE: '[Account] UPDATE_PARENTAL_CONTROL_FAILURE',
  PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST',
  PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS',
  PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE',
  SET_LINKED_ACCOUNTS: '[Account] SET_LINKED_ACCOUNTS',
  UNLINK_PROVIDER_REQUEST: '[Account] UNLINK_PROVIDER_REQUEST',
  UNLINK_PROVIDER_SUCCESS: '[Account] UNLINK_PROVIDER_SUCCESS',
  UNLINK_PROVIDER_FAILURE: '[Account] UNLINK_PROVIDER_FAILURE',
} as const;

/**
 * Shorter name for use below; the reducer and the sagas import the exported constant under the
 * same alias.
 */
const Types = AccountActionTypes;

/** Told whether the request succeeded. */
type Done = (isDone: boolean) => void;

/**
 * All of this except the callback is sent to the service as the request body, the tokens included.
 */
type ParentalControlRequest = {
  pin: string;
  status: 'RESTRICTED' | 'NON_RESTRICTED';
  /** The stored pair, as the storage hands it out. */
  tokens: ParentalControlTokens;
  /** Told too whether the service has said no: a wrong PIN, when the control is on. */
  callback: (isDone: boolean, tokens: ParentalControlTokens, isRefused: boolean) => void;
};

/**
 * The keys matter beyond this object: the sagas look up a creator's action type by its key, so
 * renaming one means changing the handler that names it.
 */
export const AccountActions = {
  // The payload itself is required, though its callback may be left out.
  deleteAccountRequest: (payload: { callback?: Done }) =>
    createAction(Types.DELETE_ACCOUNT_REQUEST, payload),
  deleteAccountSuccess: () => createAction(Types.DELETE_ACCOUNT_SUCCESS),
  deleteAccountFailure: () => createAction(Types.DELETE_ACCOUNT_FAILURE),
  fetchUserPreferencesRequest: () => createAction(Types.FETCH_USER_PREFERENCES_REQUEST),
  // Partial, because the reducer lays these fields over the preferences it holds; a field left out
  // keeps its present value.
  fetchUserPreferencesSuccess: (payload: Partial<AccountPreferences>) =>
    createAction(Types.FETCH_USER_PREFERENCES_SUCCESS, payload),
  fetchUserPreferencesFailure: () => createAction(Types.FETCH_USER_PREFERENCES_FAILURE),
  // Fields and callback travel in one flat object. The saga takes the callback out first, so
  // `callback` can't serve as the name of a preference.
  updateUserPreferencesRequest: (payload: Partial<AccountPreferences> & { callback?: Done }) =>
    createAction(Types.UPDATE_USER_PREFERENCES_REQUEST, payload),
  // Carries the fields that were sent, not an answer from the service, since the update call
  // yields no record.
  updateUserPreferencesSuccess: (payload: Partial<AccountPreferences>) =>
    createAction(Types.UPDATE_USER_PREFERENCES_SUCCESS, payload),
  updateUserPreferencesFailure: () => createAction(Types.UPDATE_USER_PREFERENCES_FAILURE),
  fetchAccountInformationRequest: () => createAction(Types.FETCH_ACCOUNT_INFORMATION_REQUEST),
  // With undefined the reducer still ends the fetch without an error, and the data stays as it
  // was.
  fetchAccountInformationSuccess: (payload: AccountHolder | undefined) =>
    createAction(Types.FETCH_ACCOUNT_INFORMATION_SUCCESS, payload),
  fetchAccountInformationFailure: () => createAction(Types.FETCH_ACCOUNT_INFORMATION_FAILURE),
  updateParentalControlRequest: (payload: ParentalControlRequest) =>
    createAction(Types.UPDATE_PARENTAL_CONTROL_REQUEST, payload),
  updateParentalControlSuccess: () => createAction(Types.UPDATE_PARENTAL_CONTROL_SUCCESS),
  updateParentalControlFailure: () => createAction(Types.UPDATE_PARENTAL_CONTROL_FAILURE),
  // Here even the payload may be missing, which is why the handler reads it with
  // `payload?.callback`.
  parentalControlForgottenPinRequest: (payload?: { callback?: Done }) =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST, payload),
  parentalControlForgottenPinSuccess: () =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS),
  parentalControlForgottenPinFailure: () =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE),
  // Replaces the whole list rather than adding to it.
  setLinkedAccounts: (payload: LinkedAccount[]) => createAction(Types.SET_LINKED_ACCOUNTS, payload),
  unlinkProviderRequest: () => createAction(Types.UNLINK_PROVIDER_REQUEST),
  // The payload is the provider's id, compared with `provider` on the linked accounts to find the
  // one to drop.
  unlinkProviderSuccess: (payload: string) => createAction(Types.UNLINK_PROVIDER_SUCCESS, payload),
  // The failure is kept in the state as given, until the next unlink request or success removes
  // it.
  unlinkProviderFailure: (payload: UnlinkFailure) =>
    createAction(Types.UNLINK_PROVIDER_FAILURE, payload),
};

/**
 * Union of what the creators return, so a new creator joins it without an edit here.
 */
export type AccountAction = ReturnType<(typeof AccountActions)[keyof typeof AccountActions]>;
