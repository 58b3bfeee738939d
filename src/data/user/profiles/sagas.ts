/*
 * Carries out the profile requests: each handler takes a request action, calls the service through
 * UserProfileApi and dispatches the matching success or failure for the reducer. An answer that
 * lacks its essential value is thrown as an error, so it ends in the same catch block as a refused
 * request. Callers that passed a callback hear of the outcome through runCallback, some on success
 * only and others either way.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { failureFields } from '../../../core/http/answers';
import { guarded, runCallback } from '../../core/sagaGuard';
import { UserProfileActions as Actions, UserProfileActionTypes as Types } from './actions';
import { UserProfileApi } from './api';
import { normaliseProfileListData } from './transformers';
import { type ProfileListAnswer, type UserProfile, UserProfileCategory } from './types';

/**
 * Finds the action type by the creator's name, so a handler's payload follows the creator's
 * signature.
 */
type Action<Creator extends keyof typeof Actions> = ReturnType<(typeof Actions)[Creator]>;

const logFailure = (handler: string, error: unknown) =>
  console.debug(`>>>zop-brevan:userProfile:saga:${handler}:err`, error);

function* handleCreateUserProfileRequest({ payload }: Action<'createProfileRequest'>) {
  // Without this split the callback would be stored as part of the new profile.
  const { callback, ...fields } = payload;
  try {
    const { id }: { id?: string } = yield call(UserProfileApi.createProfile, fields);
    if (!id) throw new Error('The new profile has no id');
    // The service returns just the id, so the record is built from the fields of the request. The
    // category stands after the spread and thus wins over one given in the payload.
    yield put(
      Actions.createProfileSuccess({
        ...fields,
        category: UserProfileCategory.SECONDARY,
        profileId: id,
      }),
    );
    // Comes after the put, so the profile is already in the store when the caller is told.
    runCallback(callback);
  } catch (error) {
    logFailure('handleCreateUserProfileRequest', error);
    yield put(Actions.createProfileFailure(failureFields(error)));
  }
}

function* handleUpdateUserProfileRequest({ payload }: Action<'updateProfileRequest'>) {
  try {
    yield call(UserProfileApi.updateProfile, payload);
    // Only dispatched once the service has confirmed; the store shows the old values until then.
    yield put(Actions.updateProfileSuccess(payload));
    runCallback(payload.callback);
  } catch (error) {
    logFailure('handleUpdateUserProfileRequest', error);
    yield put(Actions.updateProfileFailure(failureFields(error)));
  }
}

function* handleDeleteUserProfileRequest({ payload }: Action<'deleteProfileRequest'>) {
  try {
    yield call(UserProfileApi.deleteProfile, payload);
    yield put(Actions.deleteProfileSuccess(payload));
    runCallback(payload.callback);
  } catch (error) {
    logFailure('handleDeleteUserProfileRequest', error);
    yield put(Actions.deleteProfileFailure(failureFields(error)));
  }
}

function* handleSwitchUserProfileRequest({ payload }: Action<'switchProfileRequest'>) {
  const { id, pin, callback } = payload;
  // Doubles as the success mark: it stays empty unless the call and the success action both went
  // through.
  let token = '';
  try {
    const answer: { authToken?: string } = yield call(UserProfileApi.switchProfile, { id, pin });
    if (!answer.authToken) throw new Error('The switch brought no token');
    // Dispatched before the callback runs, so the slice has settled when the caller receives the
    // token.
    yield put(Actions.switchProfileSuccess({ id, pin }));
    token = answer.authToken;
  } catch (error) {
    logFailure('handleSwitchUserProfileRequest', error);
    yield put(Actions.switchProfileFailure(failureFields(error)));
  }
  // Stands after the try block so that both outcomes reach it. An answer without a token gives
  // (false, ''), one with the token "new" gives (true, 'new').
  runCallback(callback, token !== '', token);
}

function* handleSetPinRequest({ payload }: Action<'setPinRequest'>) {
  const { pin, callback } = payload;
  try {
    yield call(UserProfileApi.setAccountPin, { pin });
    yield put(Actions.setPinSuccess({ pin }));
    runCallback(callback, pin, true);
  } catch (error) {
    // On failure the caller is told before the failure action is dispatched, so the new error is
    // not in the slice yet; on success the order is the reverse.
    runCallback(callback, pin, false);
    logFailure('handleSetPinRequest', error);
    yield put(Actions.setPinFailure(failureFields(error)));
  }
}

function* handleResetPin({ payload }: Action<'resetPinRequest'>) {
  // Set only after the success action, then reported once below for either outcome.
  let isSent = false;
  try {
    yield call(UserProfileApi.resetPin);
    yield put(Actions.resetPinSuccess());
    isSent = true;
  } catch (error) {
    logFailure('handleResetPin', error);
    yield put(Actions.resetPinFailure(failureFields(error)));
  }
  runCallback(payload?.callback, isSent);
}

/**
 * Takes no callback; the outcome shows in the slice, through isConfirmingPinReset and error.
 */
function* handleConfirmPinReset({ payload }: Action<'confirmResetPinRequest'>) {
  try {
    yield call(UserProfileApi.confirmResetPin, payload);
    yield put(Actions.confirmResetPinSuccess());
  } catch (error) {
    logFailure('handleConfirmPinReset', error);
    yield put(Actions.confirmResetPinFailure(failureFields(error)));
  }
}

function* handleFetchProfileListRequest() {
  try {
    const answer: ProfileListAnswer = yield call(UserProfileApi.getProfileList);
    // The normalising throws when the answer has no items. Inside the try block that becomes a
    // failure action, and the former list stays.
    yield put(Actions.fetchProfileListSuccess(normaliseProfileListData(answer)));
  } catch (error) {
    logFailure('handleFetchProfileListRequest', error);
    yield put(Actions.fetchProfileListFailure(failureFields(error)));
  }
}

function* handleFetchProfileRequest({ payload }: Action<'fetchProfileRequest'>) {
  try {
    const profile: UserProfile | undefined = yield call(UserProfileApi.getProfile, payload);
    // The reducer files the record under profileId, so an answer without one must not get that
    // far.
    if (!profile?.profileId) throw new Error('The answer holds no profile');
    yield put(Actions.fetchProfileSuccess(profile));
  } catch (error) {
    logFailure('handleFetchProfileRequest', error);
    yield put(Actions.fetchProfileFailure(failureFields(error)));
  }
}

/**
 * These are effects that do nothing until a running saga yields them, for instance with all.
 * takeEvery starts a handler for each request without waiting for or cancelling an earlier one, so
 * requests may overlap.
 */
export const userProfileSagas = [
  takeEvery(Types.CONFIRM_RESET_PIN_REQUEST, guarded(handleConfirmPinReset)),
  takeEvery(Types.CREATE_PROFILE_REQUEST, guarded(handleCreateUserProfileRequest)),
  takeEvery(Types.DELETE_PROFILE_REQUEST, guarded(handleDeleteUserProfileRequest)),
  takeEvery(Types.FETCH_PROFILE_LIST_REQUEST, guarded(handleFetchProfileListRequest)),
  takeEvery(Types.FETCH_PROFILE_REQUEST, guarded(handleFetchProfileRequest)),
  takeEvery(Types.RESET_PIN_REQUEST, guarded(handleResetPin)),
  takeEvery(Types.SET_PIN_REQUEST, guarded(handleSetPinRequest)),
  takeEvery(Types.SWITCH_PROFILE_REQUEST, guarded(handleSwitchUserProfileRequest)),
  takeEvery(Types.UPDATE_PROFILE_REQUEST, guarded(handleUpdateUserProfileRequest)),
];
