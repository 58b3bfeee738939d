/*
 * Turns each profile operation into one HTTP request under the v1 profile path. Where the caller
 * needs data the answer goes through parsedAnswer, otherwise through confirmed. The sagas call
 * these functions and turn what they throw into failure actions.
 */
import { confirmed, parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { ProfileFields, ProfileListAnswer, UserProfile } from './types';

const url = (path = '') => apiUrl('v1', `/profile${path}`);

/** The fields the service takes; drafts carry more. */
const toBody = ({ avatar, displayName, preferences, type }: Partial<ProfileFields>) => ({
  avatar,
  displayName,
  preferences,
  type,
});

export const UserProfileApi = {
  createProfile: (fields: ProfileFields) =>
    parsedAnswer<{ id?: string }>(http().post(url(), toBody(fields))),
  getProfileList: () => parsedAnswer<ProfileListAnswer>(http().get(url())),
  getProfile: ({ id }: { id: string }) => parsedAnswer<UserProfile>(http().get(url(`/${id}`))),
  // The saga passes its whole payload, callback included; toBody lets only the four known fields
  // through, and the id goes into the path.
  updateProfile: ({ id, ...fields }: Partial<ProfileFields> & { id: string }) =>
    confirmed(http().put(url(`/${id}`), toBody(fields))),
  deleteProfile: ({ id }: { id: string }) => confirmed(http().delete(url(`/${id}`))),
  // Shares its path with update and delete, so the POST method alone marks a switch.
  switchProfile: ({ id, pin }: { id: string; pin?: string }) =>
    parsedAnswer<{ authToken?: string }>(http().post(url(`/${id}`), { 'profile-id': id, pin })),
  /** Without a PIN the protection goes. */
  setAccountPin: ({ pin }: { pin?: string }) => confirmed(http().put(url('/pin'), { pin })),
  resetPin: () => confirmed(http().post(url('/pin'), '')),
  confirmResetPin: ({ code }: { code: string }) =>
    confirmed(http().post(url('/pin/confirm'), { code })),
};
