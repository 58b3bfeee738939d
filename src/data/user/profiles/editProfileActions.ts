import { createAction } from '../../core/createAction';

export const EditProfileActionTypes = {
  SET_PROFILE: '[EDIT PROFILE] SET',
  CLEAR_PROFILES: '[EDIT PROFILE] CLEAR',
} as const;

/** Drafts of profiles. One without an id is of a profile that is still to be made. */
export const editProfileActions = {
  setProfile: <Profile extends object>(payload: { id?: string; profile: Profile }) =>
    createAction(EditProfileActionTypes.SET_PROFILE, payload),
  clearProfiles: () => createAction(EditProfileActionTypes.CLEAR_PROFILES),
};
