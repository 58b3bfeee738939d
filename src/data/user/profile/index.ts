/*
 * Fetches the user's profile and holds it in a store slice with a busy and an error flag. The
 * request action wakes the saga, which calls the service and puts a success with the profile or a
 * bare failure; the reducer records either. The parts are exported one by one and also gathered in
 * a single object at the end.
 */
import { call, put, takeLatest } from 'redux-saga/effects';
import { parsedAnswer } from '../../../core/http/answers';
import { $http } from '../../../core/http/instances';
import { createAction } from '../../core/createAction';
import { guarded } from '../../core/sagaGuard';

/** The account holder's own record. */
export type AccountProfile = {
  contactEmail?: string;
  createdDate?: number;
  id?: string;
  name?: { fullName?: string; firstName?: string };
  /** A locale id; empty for none. */
  preferredLocale?: string;
};

/**
 * `error` is only a yes or no, so the cause of a failure can't be read from the state.
 */
export type ProfileSliceState = { data: AccountProfile; fetching: boolean; error: boolean };

export const ProfileActionTypes = {
  fetchProfileRequest: '[Profile] FETCH_REQUEST',
  fetchProfileSuccess: '[Profile] FETCH_SUCCESS',
  fetchProfileFailure: '[Profile] FETCH_FAILURE',
  resetProfile: '[Profile] RESET_PROFILE',
} as const;

const Types = ProfileActionTypes;

export const ProfileActions = {
  fetchProfileRequest: () => createAction(Types.fetchProfileRequest),
  fetchProfileSuccess: (payload: AccountProfile) =>
    createAction(Types.fetchProfileSuccess, payload),
  fetchProfileFailure: () => createAction(Types.fetchProfileFailure),
  resetProfile: () => createAction(Types.resetProfile),
};

type ProfileAction = ReturnType<(typeof ProfileActions)[keyof typeof ProfileActions]>;

/**
 * Text fields start empty rather than undefined, but this holds only until the first success,
 * which brings the service's own set of fields.
 */
const initialState: ProfileSliceState = {
  data: { contactEmail: '', createdDate: 0, id: '', name: { fullName: '' }, preferredLocale: '' },
  fetching: false,
  error: false,
};

export function profileReducer(state = initialState, action: ProfileAction): ProfileSliceState {
  switch (action.type) {
    case Types.fetchProfileRequest:
      // Clears the last error at once, so a retry doesn't show it while waiting.
      return { ...state, fetching: true, error: false };
    case Types.fetchProfileSuccess:
      // With `contactEmail: 'a'` held, an answer of `{ id: '7' }` leaves only the id; nothing is
      // carried over.
      return { data: action.payload, fetching: false, error: false };
    case Types.fetchProfileFailure:
      // A failed refresh keeps the last profile, so `error: true` can stand beside usable data.
      return { ...state, fetching: false, error: true };
    case Types.resetProfile:
      return initialState;
    default:
      return state;
  }
}

/**
 * Kept apart from the handler so that it can be called without touching the store.
 */
export const fetchProfile = () => parsedAnswer<AccountProfile>($http.get('/user/profile'));

export function* handleFetchProfileRequest() {
  try {
    // The type allows for undefined and for a `status`, the two cases the check below sorts out
    // from a real profile.
    const profile: (AccountProfile & { status?: number }) | undefined = yield call(fetchProfile);
    // An error can come in the clothes of an answer; it tells itself by a status.
    const isProfile = profile && !profile.status;
    // A single `put` covers both outcomes, so a call that returns ends in exactly one of the two
    // actions.
    yield put(
      isProfile
        ? ProfileActions.fetchProfileSuccess(profile)
        : ProfileActions.fetchProfileFailure(),
    );
  } catch {
    // Reached when the call itself throws; the store sees the same failure as for an answer that
    // bears a status.
    yield put(ProfileActions.fetchProfileFailure());
  }
}

/**
 * `takeLatest` drops the run in progress when a new request comes, so an older answer can't
 * overwrite a newer one.
 */
export const profileSagas = [
  takeLatest(Types.fetchProfileRequest, guarded(handleFetchProfileRequest)),
];

export const ProfileStore = {
  ProfileActionTypes,
  ProfileActions,
  fetchProfile,
  profileReducer,
  profileSagas,
  handleFetchProfileRequest,
};
