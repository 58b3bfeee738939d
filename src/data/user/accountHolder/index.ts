/*
 * Loads the account holder's record and keeps it in a small store slice. A fetch request sets the
 * busy flag and starts the saga, which reads the profile and puts either the record or a failure.
 * The reducer replaces the record on success, keeps the old one on failure, and returns to the
 * blank record on reset.
 */
import { call, put, takeLatest } from 'redux-saga/effects';
import { parsedAnswer } from '../../../core/http/answers';
import { $http } from '../../../core/http/instances';
import { createAction } from '../../core/createAction';
import { guarded } from '../../core/sagaGuard';

/** The account holder's own record. */
export type AccountHolder = {
  contactEmail?: string;
  createdDate?: number;
  id?: string;
  name?: { fullName?: string; firstName?: string };
  /** A locale id; empty for none. */
  preferredLocale?: string;
};

type AccountHolderState = { data: AccountHolder; fetching: boolean; error: boolean };

/**
 * Literal types through `as const`, so the reducer can tell from the type which action carries a
 * payload.
 */
const AccountHolderActionTypes = {
  fetchRequest: '[Profile] FETCH_REQUEST',
  fetchSuccess: '[Profile] FETCH_SUCCESS',
  fetchFailure: '[Profile] FETCH_FAILURE',
  reset: '[Profile] RESET_PROFILE',
} as const;

const Types = AccountHolderActionTypes;

export const AccountHolderActions = {
  fetchRequest: () => createAction(Types.fetchRequest),
  fetchSuccess: (payload: AccountHolder) => createAction(Types.fetchSuccess, payload),
  fetchFailure: () => createAction(Types.fetchFailure),
  reset: () => createAction(Types.reset),
};

type AccountHolderAction = ReturnType<
  (typeof AccountHolderActions)[keyof typeof AccountHolderActions]
>;

/**
 * Blank values stand in until the first fetch, so readers find a record rather than undefined;
 * `createdDate: 0` here means none loaded.
 */
const initialState: AccountHolderState = {
  data: { contactEmail: '', createdDate: 0, id: '', name: { fullName: '' }, preferredLocale: '' },
  fetching: false,
  error: false,
};

export function accountHolderReducer(
  state = initialState,
  action: AccountHolderAction,
): AccountHolderState {
  switch (action.type) {
    case Types.fetchRequest:
      // The old record stays readable while a new one is on its way.
      return { ...state, fetching: true, error: false };
    case Types.fetchSuccess:
      // Replaces rather than merges: a field missing from the answer is then missing here too,
      // even if it was held before.
      return { data: action.payload, fetching: false, error: false };
    case Types.fetchFailure:
      // Carries no reason, only the flag; the saga drops the error it caught.
      return { ...state, fetching: false, error: true };
    case Types.reset:
      return initialState;
    default:
      return state;
  }
}

const fetchAccountHolder = () => parsedAnswer<AccountHolder>($http.get('/user/profile'));

function* handleFetchAccountHolderRequest() {
  try {
    // The optional `status` is added to the type only for the check below and isn't part of the
    // record.
    const holder: (AccountHolder & { status?: number }) | undefined =
      yield call(fetchAccountHolder);
    // An error can come in the clothes of an answer; it tells itself by a status.
    const isHolder = holder && !holder.status;
    // `{ id: 'x' }` is a success, while `{ status: 404 }` and an undefined answer both end as
    // failures.
    yield put(
      isHolder ? AccountHolderActions.fetchSuccess(holder) : AccountHolderActions.fetchFailure(),
    );
  } catch {
    yield put(AccountHolderActions.fetchFailure());
  }
}

/**
 * A new request cancels the handler still waiting, so only the latest answer reaches the store.
 */
export const accountHolderSagas = [
  takeLatest(Types.fetchRequest, guarded(handleFetchAccountHolderRequest)),
];
