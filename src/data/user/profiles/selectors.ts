import { memoiseLast } from '../../core/memoiseLast';
import { getSessionUser } from '../sessionSelectors';
import { type UserProfile, UserProfilePinProtection, type UserProfileSliceState } from './types';

type State = { userProfile: UserProfileSliceState };

const getState = (state: State) => state.userProfile;

const listProfiles = memoiseLast(
  (ids: string[], data: UserProfileSliceState['data']): (UserProfile | undefined)[] =>
    ids.map((id) => data[id]),
);
const getUserProfileList = ({ userProfile }: State) =>
  listProfiles(userProfile.ids, userProfile.data);

const getProfileById = (state: State, id?: string): UserProfile | undefined =>
  id ? state.userProfile.data[id] : undefined;

const getCurrentUserProfile = (state: State) =>
  getProfileById(state, getSessionUser(state)?.pro?.id);

const getIsPinProtected = (state: State) =>
  state.userProfile.pinProtection === UserProfilePinProtection.PROTECTED;

export const UserProfileSelector = {
  getState,
  getUserProfileList,
  getCurrentUserProfile,
  getProfileById,
  getIsPinProtected,
};
