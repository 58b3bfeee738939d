/*
 * Reads the profile slice for callers that hold the whole store state.
 */
import { memoiseLast } from '../../core/memoiseLast';
import { type UserProfile, UserProfilePinProtection, type UserProfileSliceState } from './types';

type State = { userProfile: UserProfileSliceState };

const getState = (state: State) => state.userProfile;

/**
 * Takes ids and data rather than the state, so a changed progress flag leaves its arguments the
 * same. An id without a record yields undefined.
 */
const listProfiles = memoiseLast(
  (ids: string[], data: UserProfileSliceState['data']): (UserProfile | undefined)[] =>
    ids.map((id) => data[id]),
);
const getUserProfileList = ({ userProfile }: State) =>
  listProfiles(userProfile.ids, userProfile.data);

const getProfileById = (state: State, id?: string): UserProfile | undefined =>
  id ? state.userProfile.data[id] : undefined;

/**
 * Also false while the protection is still unknown.
 */
const getIsPinProtected = (state: State) =>
  state.userProfile.pinProtection === UserProfilePinProtection.PROTECTED;

export const UserProfileSelector = {
  getState,
  getUserProfileList,
  getProfileById,
  getIsPinProtected,
};
