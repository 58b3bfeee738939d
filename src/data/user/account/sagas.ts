/*
 * Runs the account requests against the service and reports how they ended. A request action
 * starts its handler, which calls the API, then puts a success or a failure action for the store.
 * Handlers whose request can carry a callback then run it with the outcome, so the store has had
 * its action before the caller hears of it. Errors are turned into failure actions instead of
 * being rethrown.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { isRefusal } from '../../../core/http/answers';
import { guarded, runCallback } from '../../core/sagaGuard';
import type { AccountHolder } from '../accountHolder';
import { AccountActions as Actions, AccountActionTypes as Types } from './actions';
import { AccountApi } from './api';
import type { AccountPreferences } from './types';

/**
 * Finds an action's type by the name of its creator, so handler parameters follow the payloads
 * declared there.
 */
type Action<Creator extends keyof typeof Actions> = ReturnType<(typeof Actions)[Creator]>;

const logFailure = (handler: string, error: unknown) =>
  console.debug(`>>>zop-brevan:account:saga:${handler}:err`, error);

function* handleDeleteAccountRequest({ payload }: Action<'deleteAccountRequest'>) {
  // Stays false unless the steps in the try all complete, so a failure anywhere reports false.
  let isDone = false;
  try {
    yield call(AccountApi.deleteAccount);
    yield put(Actions.deleteAccountSuccess());
    isDone = true;
  } catch (error) {
    logFailure('handleDeleteAccountRequest', error);
    yield put(Actions.deleteAccountFailure());
  }
  // Placed after the try, so an error from this step can't put a failure action on top of the
  // success.
  runCallback(payload?.callback, isDone);
}

function* handleFetchUserPreferencesRequest() {
  try {
    const preferences: Partial<AccountPreferences> = yield call(AccountApi.getUserPreferences);
    yield put(Actions.fetchUserPreferencesSuccess(preferences));
  } catch {
    yield put(Actions.fetchUserPreferencesFailure());
  }
}

function* handleUpdateUserPreferencesRequest({ payload }: Action<'updateUserPreferencesRequest'>) {
  // The callback is taken out so that only preference fields reach the request body and, later,
  // the store.
  const { callback, ...fields } = payload;
  let isDone = false;
  try {
    yield call(AccountApi.updateUserPreferences, fields);
    // The service's reply isn't used: what was sent becomes what is held, and no second fetch is
    // needed.
    yield put(Actions.updateUserPreferencesSuccess(fields));
    isDone = true;
  } catch (error) {
    logFailure('handleUpdateUserPreferencesRequest', error);
    yield put(Actions.updateUserPreferencesFailure());
  }
  runCallback(callback, isDone);
}

function* handleFetchAccountInformationRequest() {
  try {
    const information: AccountHolder = yield call(AccountApi.getAccountInformation);
    yield put(Actions.fetchAccountInformationSuccess(information));
  } catch (error) {
    logFailure('handleFetchAccountInformation', error);
    yield put(Actions.fetchAccountInformationFailure());
  }
}

function* handleUpdateParentalControlRequest({ payload }: Action<'updateParentalControlRequest'>) {
  const { callback, ...fields } = payload;
  // A copy, because the new token is written into it below and the object inside the dispatched
  // action must not change.
  const tokens = { ...fields.tokens };
  let isDone = false;
  let isRefused = false;
  try {
    const { authToken }: { authToken?: string } = yield call(
      AccountApi.updateParentalControl,
      fields,
    );
    // Thrown inside the try on purpose: an answer without a token goes down the same path as a
    // failed call.
    if (!authToken) throw new Error('The answer holds no token');
    // The answer's `authToken` is stored under another name. From `{ authToken: 'a', refreshToken:
    // 'r' }` and an answer of `n`, the callback gets those two unchanged plus `authorisationToken:
    // 'n'`.
    Object.assign(tokens, { authorisationToken: authToken });
    yield put(Actions.updateParentalControlSuccess());
    isDone = true;
  } catch (error) {
    logFailure('handleUpdateParentalControlRequest', error);
    // Separates a refusal by the service from other failures; it stays false on success.
    isRefused = isRefusal(error);
    yield put(Actions.updateParentalControlFailure());
  }
  // After a failure the tokens are the copy of the pair that came in, with nothing new added.
  runCallback(callback, isDone, tokens, isRefused);
}

function* handleParentalControlForgottenPinRequest({
  payload,
}: Action<'parentalControlForgottenPinRequest'>) {
  let isDone = false;
  try {
    yield call(AccountApi.parentalControlForgottenPin);
    yield put(Actions.parentalControlForgottenPinSuccess());
    isDone = true;
  } catch (error) {
    logFailure('handleParentalControlForgottenPinRequest', error);
    yield put(Actions.parentalControlForgottenPinFailure());
  }
  runCallback(payload?.callback, isDone);
}

/**
 * With `takeEvery` a later request doesn't cancel an earlier one, so a handler still under way
 * gets to run its callback.
 */
export const accountSagas = [
  takeEvery(Types.DELETE_ACCOUNT_REQUEST, guarded(handleDeleteAccountRequest)),
  takeEvery(Types.FETCH_ACCOUNT_INFORMATION_REQUEST, guarded(handleFetchAccountInformationRequest)),
  takeEvery(Types.FETCH_USER_PREFERENCES_REQUEST, guarded(handleFetchUserPreferencesRequest)),
  takeEvery(
    Types.PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST,
    guarded(handleParentalControlForgottenPinRequest),
  ),
  takeEvery(Types.UPDATE_PARENTAL_CONTROL_REQUEST, guarded(handleUpdateParentalControlRequest)),
  takeEvery(Types.UPDATE_USER_PREFERENCES_REQUEST, guarded(handleUpdateUserPreferencesRequest)),
];
