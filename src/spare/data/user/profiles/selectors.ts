/*
 * Extends the profile selectors in use with the current profile, joining two slices: the id comes
 * from the session's token, the record from `userProfile`.
 */
import { memoiseLast } from '../../../../data/core/memoiseLast';
import { UserProfileSelector as InUse } from '../../../../data/user/profiles/selectors';
import type { UserProfileSliceState } from '../../../../data/user/profiles/types';
import { getSessionUser } from '../authentication/sessionSelectors';

export const getCurrentUserProfile = (state: { userProfile: UserProfileSliceState }) =>
  InUse.getProfileById(state, getSessionUser(state)?.pro?.id);

export const UserProfileSelector = {
  ...InUse,
  getCurrentUserProfile,
  // Most makers hand out the shared selector itself; the current profile gets a new memo per call.
  makeGetState: () => InUse.getState,
  makeGetUserProfileList: () => InUse.getUserProfileList,
  makeGetCurrentUserProfile: () => memoiseLast(getCurrentUserProfile),
  makeGetProfileById: () => InUse.getProfileById,
  makeGetIsPinProtected: () => InUse.getIsPinProtected,
};
