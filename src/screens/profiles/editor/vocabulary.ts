import { createAction } from '../../../data/core/createAction';

/** Whether the editor changes a stored profile or makes a new one. */
export const EditType = { EDIT: 'edit', CREATE: 'create' } as const;
export type EditType = (typeof EditType)[keyof typeof EditType];

/** How a field of the editor is filled. */
export const InputType = {
  KEYBOARD: 'KEYBOARD',
  SLIDE_OUT: 'SLIDEOUT',
  SECOND_SCREEN: 'SECONDSCREEN',
  DELETE: 'DELETE',
} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];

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
