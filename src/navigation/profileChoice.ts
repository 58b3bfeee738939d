import { $realm } from '../core/realm';
import { $storage } from '../core/storage';
import { StorageKeys } from '../core/storage/types';
import { getState } from '../store';

/** Set while the app restarts for a change between a kids' profile and another. */
export async function isChangingProfile(): Promise<boolean> {
  const stored = await $storage.get(StorageKeys.IS_CHANGING_PROFILE);
  return stored?.toLowerCase() === 'true';
}

/** The restart is through, and tells whether it was one: the next start asks who is watching again. */
export async function endProfileChange(): Promise<boolean> {
  const isReloading = await isChangingProfile();
  if (isReloading) await $storage.remove(StorageKeys.IS_CHANGING_PROFILE);
  return isReloading;
}

/** Whether a sign-in or a start leads to the choice of a profile. */
export const shouldNavigateToProfiles = async (): Promise<boolean> =>
  $realm.isProfilesEnabled && !(await isChangingProfile());

/** Whether this start asks who is watching; an account with one profile has no choice. */
export const isProfileChoiceDue = async (): Promise<boolean> =>
  (await shouldNavigateToProfiles()) && getState().userProfile.ids.length !== 1;
