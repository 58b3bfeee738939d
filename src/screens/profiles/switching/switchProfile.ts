import { reloadApp } from '../../../core/platform/platformHelpers';
import { $authentication } from '../../../core/session';
import { $storage } from '../../../core/storage';
import { StorageKeys } from '../../../core/storage/types';
import { accountActionCreators as AccountActions } from '../../../data/user/account/actions';
import { userProfileActionCreators as UserProfileActions } from '../../../data/user/userProfile/actions';
import {
  UserProfileCategory,
  UserProfilePinProtection,
  UserProfileType,
} from '../../../data/user/userProfile/types';
import { getState, getStore } from '../../../store';

type Options = {
  /** Not called where the app starts anew instead. */
  onSuccess: () => void;
  onError?: () => void;
  pinInput?: string;
};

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
    await $authentication.setTokenKeys({ authorisationToken: token });
    if (isToKids || isToAdult) {
      await $storage.set(StorageKeys.IS_CHANGING_PROFILE, 'true');
      reloadApp();
      return;
    }
    getStore()?.dispatch(AccountActions.fetchUserPreferencesRequest());
    onSuccess();
  };
  const callback = (isSwitched: boolean, token: string) => {
    if (!isSwitched) {
      onError?.();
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
