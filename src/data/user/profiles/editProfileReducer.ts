import { EditProfileActionTypes, type editProfileActions } from './editProfileActions';
import type { UserProfile } from './types';

/** Unsaved edits by profile id; a profile still to be made stands under the missing id. */
type EditProfileState = Record<string, UserProfile>;

type EditProfileAction = ReturnType<(typeof editProfileActions)[keyof typeof editProfileActions]>;

const noDrafts: EditProfileState = {};

export function editProfileReducer(state = noDrafts, action: EditProfileAction): EditProfileState {
  switch (action.type) {
    case EditProfileActionTypes.SET_PROFILE: {
      const { id, profile } = action.payload;
      return { ...state, [String(id)]: { ...(profile as UserProfile) } };
    }
    case EditProfileActionTypes.CLEAR_PROFILES:
      return noDrafts;
    default:
      return state;
  }
}
