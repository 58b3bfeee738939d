import { reloadApp } from '../core/platform/platformHelpers';
import { $realm } from '../core/realm';
import { $storage } from '../core/storage';
import { StorageKeys } from '../core/storage/types';
import { getState, getStore } from '../store';

const STARTED_AT = Date.now();

/** A start that comes later is anybody's: the television may have been switched off. */
const RESTART_IN_MS = 60_000;

/** Whether the viewer has said in this run who is watching. */
let hasChosen = false;

export function noteProfileChoice(): void {
  hasChosen = true;
}

/** Whoever signs in next has not said it yet. */
export function forgetProfileChoice(): void {
  hasChosen = false;
}

/** Until the page has gone, its first screen may still open. */
let isRestarting = false;

/** Starts the app anew; who has said who is watching is not asked again. */
export async function restartAfterChoice(): Promise<void> {
  if (hasChosen || (await isChangingProfile())) {
    isRestarting = true;
    await $storage.set(StorageKeys.PROFILE_CHANGED_AT, String(Date.now()));
    await $storage.set(StorageKeys.IS_CHANGING_PROFILE, 'true');
  }
  reloadApp();
}

/** Whether this start is such a restart. */
export async function isChangingProfile(): Promise<boolean> {
  const stored = await $storage.get(StorageKeys.IS_CHANGING_PROFILE);
  if (stored?.toLowerCase() !== 'true') return false;
  const age = STARTED_AT - Number(await $storage.get(StorageKeys.PROFILE_CHANGED_AT));
  // The clock may have been put back.
  return age >= 0 && age < RESTART_IN_MS;
}

/** The restart is through, and tells whether it was one: the next start asks who is watching again. */
export async function endProfileChange(): Promise<boolean> {
  const isReloading = await isChangingProfile();
  // The profile's language may be read from the other side, which takes one more restart.
  if (isReloading) noteProfileChoice();
  if (!isRestarting) await $storage.remove(StorageKeys.IS_CHANGING_PROFILE);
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
