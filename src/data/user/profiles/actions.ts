/*
 * Defines the actions through which profile work enters the store: a table of type strings, and
 * creators that pair one of these strings with a typed payload through createAction. Each remote
 * operation has three: a request, a success and a failure. The sagas take the request, call the
 * service and dispatch one of the other two, while the reducer handles all three. Storing a PIN,
 * clearing errors and clearing the state are single actions that the reducer settles without a
 * service call of these sagas.
 */
import { createAction } from '../../core/createAction';
import type { FailurePayload, NormalisedProfileList, ProfileFields, UserProfile } from './types';

/**
 * The reducers of a combined store all see every action, so a string must be unique across slices,
 * which the prefix helps with. "as const" keeps the literal types that let a switch on the type
 * narrow the payload.
 */
export const UserProfileActionTypes = {
  CREATE_PROFILE_REQUEST: '[User Profile] CREATE_REQUEST',
  CREATE_PROFILE_SUCCESS: '[User Profile] CREATE_SUCCESS',
  CREATE_PROFILE_FAILURE: '[User Profile] CREATE_FAILURE',
  UPDATE_PROFILE_REQUEST: '[User Profile] UPDATE_REQUEST',
  UPDATE_PROFILE_SUCCESS: '[User Profile] UPDATE_SUCCESS',
  UPDATE_PROFILE_FAILURE: '[User Profile] UPDATE_FAILURE',
  DELETE_PROFILE_REQUEST: '[User Profile] DELETE_REQUEST',
  DELETE_PROFILE_SUCCESS: '[User Profile] DELETE_SUCCESS',
  DELETE_PROFILE_FAILURE: '[User Profile] DELETE_FAILURE',
  SWITCH_PROFILE_REQUEST: '[User Profile] SWITCH_REQUEST',
  SWITCH_PROFILE_SUCCESS: '[User Profile] SWITCH_SUCCESS',
  SWITCH_PROFILE_FAILURE: '[User Profile] SWITCH_FAILURE',
  UPDATE_STORED_PIN: '[User Profile] UPDATE_STORED_PIN',
  SET_PIN_REQUEST: '[User Profile] SET_PIN_REQUEST',
  SET_PIN_SUCCESS: '[User Profile] SET_PIN_SUCCESS',
  SET_PIN_FAILURE: '[User Profile] SET_PIN_FAILURE',
  RESET_PIN_REQUEST: '[User Profile] RESET_PIN_REQUEST',
  RESET_PIN_SUCCESS: '[User Profile] RESET_PIN_SUCCESS',
  RESET_PIN_FAILURE: '[User Profile] RESET_PIN_FAILURE',
  CONFIRM_RESET_PIN_REQUEST: '[User Profile] CONFIRM_RESET_PIN_REQUEST',
  CONFIRM_RESET_PIN_SUCCESS: '[User Profile] CONFIRM_RESET_PIN_SUCCESS',
  CONFIRM_RESET_PIN_FAILURE: '[User Profile] CONFIRM_RESET_PIN_FAILURE',
  FETCH_PROFILE_LIST_REQUEST: '[User Profile] FETCH_LIST_REQUEST',
  FETCH_PROFILE_LIST_SUCCESS: '[User Profile] FETCH_LIST_SUCCESS',
  FETCH_PROFILE_LIST_FAILURE: '[User Profile] FETCH_LIST_FAILURE',
  FETCH_PROFILE_REQUEST: '[User Profile] FETCH_REQUEST',
  FETCH_PROFILE_SUCCESS: '[User Profile] FETCH_SUCCESS',
  FETCH_PROFILE_FAILURE: '[User Profile] FETCH_FAILURE',
  CLEAR_ERRORS: '[User Profile] CLEAR_ERRORS',
  CLEAR_STATE: '[User Profile] CLEAR_STATE',
} as const;

const Types = UserProfileActionTypes;

/**
 * Only the four ProfileFields are required. Other profile fields may come along: they are not sent
 * to the service, but they do end up in the stored record.
 */
type CreateProfilePayload = ProfileFields &
  Partial<UserProfile> & {
    /** Called once the profile is stored. */
    callback?: () => void;
  };

/**
 * Used for the request and the success alike. The profile is named by id here, while the stored
 * record calls the same value profileId.
 */
type UpdateProfilePayload = Partial<UserProfile> & { id: string; callback?: () => void };

/**
 * The callback is required because it is the only way the token leaves the saga: neither the
 * success action nor the slice carries it.
 */
type SwitchProfilePayload = {
  id: string;
  pin?: string;
  /** Gets an authorisation token; the viewer is that profile only once it is stored. */
  callback: (isSwitched: boolean, authToken: string) => void;
};

/**
 * The callback gets back the PIN that was asked for, along with whether the service confirmed it.
 */
type SetPinPayload = {
  /** None removes the protection. */
  pin?: string;
  callback?: (pin: string | undefined, isSet: boolean) => void;
};

/**
 * The union UserProfileAction is derived from this object, so a creator added here becomes an
 * action the reducer and the sagas can name without a further type.
 */
export const UserProfileActions = {
  createProfileRequest: (payload: CreateProfilePayload) =>
    createAction(Types.CREATE_PROFILE_REQUEST, payload),
  // Takes a whole profile although the service answers with an id alone; the saga puts the record
  // together.
  createProfileSuccess: (payload: UserProfile) =>
    createAction(Types.CREATE_PROFILE_SUCCESS, payload),
  createProfileFailure: (payload: FailurePayload) =>
    createAction(Types.CREATE_PROFILE_FAILURE, payload),
  updateProfileRequest: (payload: UpdateProfilePayload) =>
    createAction(Types.UPDATE_PROFILE_REQUEST, payload),
  // Carries the request's own payload, since the service confirms an update without sending the
  // record. The reducer drops the callback from it.
  updateProfileSuccess: (payload: UpdateProfilePayload) =>
    createAction(Types.UPDATE_PROFILE_SUCCESS, payload),
  updateProfileFailure: (payload: FailurePayload) =>
    createAction(Types.UPDATE_PROFILE_FAILURE, payload),
  deleteProfileRequest: (payload: { id: string; callback?: () => void }) =>
    createAction(Types.DELETE_PROFILE_REQUEST, payload),
  deleteProfileSuccess: (payload: { id: string }) =>
    createAction(Types.DELETE_PROFILE_SUCCESS, payload),
  deleteProfileFailure: (payload: FailurePayload) =>
    createAction(Types.DELETE_PROFILE_FAILURE, payload),
  switchProfileRequest: (payload: SwitchProfilePayload) =>
    createAction(Types.SWITCH_PROFILE_REQUEST, payload),
  // The PIN travels along so that the reducer can remember it for a protected account.
  switchProfileSuccess: (payload: { id: string; pin?: string }) =>
    createAction(Types.SWITCH_PROFILE_SUCCESS, payload),
  switchProfileFailure: (payload: FailurePayload) =>
    createAction(Types.SWITCH_PROFILE_FAILURE, payload),
  // Changes the remembered PIN only. No saga in userProfileSagas listens to it, and the protection
  // stays as it is.
  updateStoredPin: (payload: { pin?: string }) => createAction(Types.UPDATE_STORED_PIN, payload),
  setPinRequest: (payload: SetPinPayload) => createAction(Types.SET_PIN_REQUEST, payload),
  setPinSuccess: (payload: { pin?: string }) => createAction(Types.SET_PIN_SUCCESS, payload),
  setPinFailure: (payload: FailurePayload) => createAction(Types.SET_PIN_FAILURE, payload),
  // The whole payload may be left out, so the handler has to read the callback with optional
  // chaining.
  resetPinRequest: (payload?: { callback?: (isSent: boolean) => void }) =>
    createAction(Types.RESET_PIN_REQUEST, payload),
  resetPinSuccess: () => createAction(Types.RESET_PIN_SUCCESS),
  resetPinFailure: (payload: FailurePayload) => createAction(Types.RESET_PIN_FAILURE, payload),
  confirmResetPinRequest: (payload: { code: string }) =>
    createAction(Types.CONFIRM_RESET_PIN_REQUEST, payload),
  confirmResetPinSuccess: () => createAction(Types.CONFIRM_RESET_PIN_SUCCESS),
  confirmResetPinFailure: (payload: FailurePayload) =>
    createAction(Types.CONFIRM_RESET_PIN_FAILURE, payload),
  fetchProfileListRequest: () => createAction(Types.FETCH_PROFILE_LIST_REQUEST),
  fetchProfileListSuccess: (payload: NormalisedProfileList) =>
    createAction(Types.FETCH_PROFILE_LIST_SUCCESS, payload),
  fetchProfileListFailure: (payload: FailurePayload) =>
    createAction(Types.FETCH_PROFILE_LIST_FAILURE, payload),
  fetchProfileRequest: (payload: { id: string }) =>
    createAction(Types.FETCH_PROFILE_REQUEST, payload),
  fetchProfileSuccess: (payload: UserProfile) => createAction(Types.FETCH_PROFILE_SUCCESS, payload),
  fetchProfileFailure: (payload: FailurePayload) =>
    createAction(Types.FETCH_PROFILE_FAILURE, payload),
  clearErrors: () => createAction(Types.CLEAR_ERRORS),
  clearState: () => createAction(Types.CLEAR_STATE),
};

/**
 * ReturnType spreads over the union of creators, which gives one action type for each of them.
 */
export type UserProfileAction = ReturnType<
  (typeof UserProfileActions)[keyof typeof UserProfileActions]
>;
