import { $authentication } from '../../../core/session';
import { AccountActions } from '../../../data/user/account/actions';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import {
  UserProfileCategory,
  UserProfilePinProtection,
  UserProfileType,
} from '../../../data/user/profiles/types';
import { profileChangeReloadHandler } from '../../../navigation/navigationHelpers';
import { noteProfileChoice, restartAfterChoice } from '../../../navigation/profileChoice';
import { getState, getStore } from '../../../store';

type Options = {
  /** Not called where the app starts anew instead. */
  onSuccess: () => void;
  /** Is told whether a PIN opens the profile: the one that was held does not any more. */
  onError?: (isPinNeeded?: boolean) => void;
  pinInput?: string;
};

/** Goes on with a profile's token. What was loaded for another one is loaded anew when it is seen. */
async function enterProfile(authorisationToken: string): Promise<void> {
  const former = $authentication.profileState?.id;
  await $authentication.setTokenKeys({ authorisationToken });
  if ($authentication.profileState?.id !== former) profileChangeReloadHandler();
}

const FORBIDDEN = 403;
const NOT_FOUND = 404;

/** The PIN was changed, or first set, on another device. */
function forgetPin(): void {
  getStore()?.dispatch(UserProfileActions.updateStoredPin({}));
  // With whether the profiles are protected now.
  getStore()?.dispatch(UserProfileActions.fetchProfileListRequest());
}

/**
 * Goes on under another profile of the account, or under the main one without a known id. Tells
 * whether it asked the service; it does not where only a PIN would open the profile.
 */
export function switchProfile(
  id: string | null | undefined,
  { onSuccess, onError, pinInput }: Options,
): boolean {
  const { ids, data, pin, pinProtection } = getState().userProfile;
  const profiles = ids.map((profileId) => data[profileId]);
  const target =
    data[id ?? ''] ?? profiles.find((profile) => profile?.category === UserProfileCategory.MAIN);
  if (!target) throw new Error('The account has no profile to switch to');

  const { isKidsProfile } = $authentication;
  const isToKids = !isKidsProfile && target.type === UserProfileType.CHILD;
  const isToAdult = isKidsProfile && target.type === UserProfileType.ADULT;
  const isPinNeeded =
    pinProtection === UserProfilePinProtection.PROTECTED &&
    (isToAdult || (!pin && target.type === UserProfileType.ADULT));
  if (isPinNeeded && !pinInput) return false;

  const goOn = async (token: string) => {
    await enterProfile(token);
    noteProfileChoice();
    if (isToKids || isToAdult) {
      await restartAfterChoice();
      return;
    }
    getStore()?.dispatch(AccountActions.fetchUserPreferencesRequest());
    onSuccess();
  };
  const callback = (isSwitched: boolean, token: string) => {
    if (!isSwitched) {
      const { status } = getState().userProfile.error ?? {};
      const isAdult = target.type === UserProfileType.ADULT;
      const isPinNeeded = status === FORBIDDEN && !pinInput && isAdult;
      if (isPinNeeded) forgetPin();
      // Deleted on another device: the choice is between those who are left.
      if (status === NOT_FOUND) getStore()?.dispatch(UserProfileActions.fetchProfileListRequest());
      onError?.(isPinNeeded);
      return;
    }
    goOn(token).catch((error) => {
      console.warn('The profile was not switched to its end', error);
      onError?.();
    });
  };
  getStore()?.dispatch(
    UserProfileActions.switchProfileRequest({
      id: target.profileId,
      pin: pinInput || pin,
      callback,
    }),
  );
  return true;
}
