import { $realm } from '../core/realm';
import { $storage } from '../core/storage';
import { StorageKeys } from '../core/storage/types';
import { getState, getStore } from '../store';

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

const PATIENCE_IN_MS = 3000;

/** Who has waited for the list in vain goes on without it, also when a link and the landing ask. */
let isPatient = true;

const areProfilesAwaited = () => {
  const { hasFetched, isFetching } = getState().userProfile;
  return isPatient && isFetching && !hasFetched;
};

/** Until the list that the start has asked for is there, has failed, or takes too long. */
const waitForProfiles = () =>
  new Promise<void>((resolve) => {
    const finish = () => {
      stop?.();
      clearTimeout(patience);
      resolve();
    };
    const patience = setTimeout(() => {
      isPatient = false;
      finish();
    }, PATIENCE_IN_MS);
    const stop = getStore()?.subscribe(() => areProfilesAwaited() || finish());
  });

/**
 * Whether this start asks who is watching. An account with one profile has no choice; without the
 * list it is asked too, so that nobody gets past a PIN.
 */
export async function isProfileChoiceDue(): Promise<boolean> {
  if (!(await shouldNavigateToProfiles())) return false;
  if (areProfilesAwaited()) await waitForProfiles();
  return getState().userProfile.ids.length !== 1;
}
