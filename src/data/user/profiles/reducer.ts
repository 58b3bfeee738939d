/*
 * Keeps the profile slice: the records by id, their order, the remembered PIN and one progress
 * flag for each kind of work. A request raises its flag and drops the last error, a success lowers
 * the flag and folds in the result, and a failure lowers it and stores the error while the data
 * stays as it was.
 */
import { mergeDeep } from '../../core/mergeDeep';
import { UserProfileActionTypes as Types, type UserProfileAction } from './actions';
import { type UserProfile, UserProfilePinProtection, type UserProfileSliceState } from './types';

/**
 * hasFetched tells an empty list that was loaded from one that was not asked for yet.
 */
const INITIAL_STATE: UserProfileSliceState = {
  data: {},
  ids: [],
  isFetching: false,
  isCreating: false,
  isUpdating: false,
  isDeleting: false,
  isSwitching: false,
  isSettingPin: false,
  isResettingPin: false,
  isConfirmingPinReset: false,
  hasFetched: false,
};

const { PROTECTED, UNPROTECTED } = UserProfilePinProtection;

/**
 * Returns only the new data map, not the whole state. A record already under the id is replaced,
 * not merged.
 */
const withProfile = (state: UserProfileSliceState, id: string, profile: UserProfile) => ({
  ...state.data,
  [id]: profile,
});

export function userProfileReducer(
  state: UserProfileSliceState = INITIAL_STATE,
  action: UserProfileAction,
): UserProfileSliceState {
  // Serves requests and successes. The error is cleared last, so one passed in the flag would be
  // lost; failures therefore build their state by hand.
  const start = (flag: Partial<UserProfileSliceState>) => ({ ...state, ...flag, error: undefined });

  switch (action.type) {
    case Types.CREATE_PROFILE_REQUEST:
      return start({ isCreating: true });
    case Types.CREATE_PROFILE_SUCCESS: {
      const { profileId } = action.payload;
      // The new id goes to the end, which keeps the main profile in front: alex, sam becomes alex,
      // sam, mia.
      return start({
        ids: [...state.ids, profileId],
        data: withProfile(state, profileId, action.payload),
        isCreating: false,
      });
    }
    case Types.CREATE_PROFILE_FAILURE:
      return { ...state, isCreating: false, error: action.payload };

    case Types.UPDATE_PROFILE_REQUEST:
      return start({ isUpdating: true });
    case Types.UPDATE_PROFILE_SUCCESS: {
      // The callback and the id are taken out so that neither lands in the stored record.
      const { callback, id, ...fields } = action.payload;
      // The merge has to be deep because preferences are nested: a new language alone leaves
      // autoAdvance in place.
      const merged = mergeDeep(state.data[id], fields as UserProfile);
      return start({ data: withProfile(state, id, merged), isUpdating: false });
    }
    case Types.UPDATE_PROFILE_FAILURE:
      return { ...state, isUpdating: false, error: action.payload };

    case Types.DELETE_PROFILE_REQUEST:
      return start({ isDeleting: true });
    case Types.DELETE_PROFILE_SUCCESS:
      // The list selector walks ids, so removing the id is what takes the profile off the list.
      return start({ ids: state.ids.filter((id) => id !== action.payload.id), isDeleting: false });
    case Types.DELETE_PROFILE_FAILURE:
      return { ...state, isDeleting: false, error: action.payload };

    case Types.SWITCH_PROFILE_REQUEST:
      return start({ isSwitching: true });
    case Types.SWITCH_PROFILE_SUCCESS: {
      // The protection is known only after a list fetch or a PIN change; until then a PIN given
      // with the switch is not kept.
      const isProtected = state.pinProtection === PROTECTED;
      return start({ pin: isProtected ? action.payload.pin : undefined, isSwitching: false });
    }
    case Types.SWITCH_PROFILE_FAILURE:
      return { ...state, isSwitching: false, error: action.payload };

    case Types.UPDATE_STORED_PIN:
      return { ...state, pin: action.payload.pin };
    case Types.SET_PIN_REQUEST:
      return start({ isSettingPin: true });
    case Types.SET_PIN_SUCCESS: {
      // An empty text counts as no PIN: "1234" gives PROTECTED, "" gives UNPROTECTED with no PIN
      // stored.
      const pin = action.payload.pin || undefined;
      return start({ pin, pinProtection: pin ? PROTECTED : UNPROTECTED, isSettingPin: false });
    }
    case Types.SET_PIN_FAILURE:
      return { ...state, isSettingPin: false, error: action.payload };

    case Types.RESET_PIN_REQUEST:
      return start({ isResettingPin: true });
    case Types.RESET_PIN_SUCCESS:
      return start({ pin: undefined, isResettingPin: false });
    case Types.RESET_PIN_FAILURE:
      return { ...state, isResettingPin: false, error: action.payload };
    case Types.CONFIRM_RESET_PIN_REQUEST:
      return start({ isConfirmingPinReset: true });
    case Types.CONFIRM_RESET_PIN_SUCCESS:
      return start({ isConfirmingPinReset: false });
    case Types.CONFIRM_RESET_PIN_FAILURE:
      return { ...state, isConfirmingPinReset: false, error: action.payload };

    case Types.FETCH_PROFILE_LIST_REQUEST:
    case Types.FETCH_PROFILE_REQUEST:
      return start({ isFetching: true });
    case Types.FETCH_PROFILE_LIST_SUCCESS: {
      const { ids, data, flow, pinProtection } = action.payload;
      // Replaces the former list entirely, so records that the answer lacks are gone.
      return start({ ids, data, flow, pinProtection, hasFetched: true, isFetching: false });
    }
    case Types.FETCH_PROFILE_SUCCESS:
      // Fills in the record but not ids, so a fetched profile does not join the list by this
      // alone.
      return start({
        data: withProfile(state, action.payload.profileId, action.payload),
        isFetching: false,
      });
    case Types.FETCH_PROFILE_LIST_FAILURE:
    case Types.FETCH_PROFILE_FAILURE:
      return { ...state, isFetching: false, error: action.payload };

    case Types.CLEAR_ERRORS:
      // Hands back the same object when there is no error, so comparisons by reference see no
      // change.
      return state.error ? { ...state, error: undefined } : state;
    case Types.CLEAR_STATE:
      return { ...INITIAL_STATE };
    default:
      return state;
  }
}
