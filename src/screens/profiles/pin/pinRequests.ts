import { isRefusal } from '../../../core/http/answers';
import { reloadApp } from '../../../core/platform/platformHelpers';
import { $authentication } from '../../../core/session';
import { $storage } from '../../../core/storage';
import { AccountActions } from '../../../data/user/account/actions';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { ERROR_TITLE_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { tellFailure } from '../../../navigation/tell';
import { getState, getStore } from '../../../store';
import { enterProfile, switchProfile } from '../switching/switchProfile';

/** What a PIN is asked for. Each of these gives the label key of what went wrong, if anything did. */
type Failure = string | undefined;

export const INVALID_PIN = TTS_LABELS.PELMAR_PIN_MUST_BE_VALID;
const SOMETHING_WENT_WRONG = ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;

/** Who gets no answer has not entered a wrong PIN. */
function getSwitchFailure(): string {
  return isRefusal(getState().userProfile.error) ? INVALID_PIN : SOMETHING_WENT_WRONG;
}

/** Has the service judge the PIN by letting the session into an adult's profile. */
async function provePin(pin: string, id = ''): Promise<Failure> {
  const token = await new Promise<string>((resolve) => {
    const callback = (_isSwitched: boolean, authToken: string) => resolve(authToken);
    getStore()?.dispatch(UserProfileActions.switchProfileRequest({ id, pin, callback }));
  });
  if (!token) return getSwitchFailure();
  await enterProfile(token);
  return undefined;
}

export const unlockEditor = (pin: string) => provePin(pin, getState().userProfile.ids[0]);

/** Does not return where the app starts anew under the other profile. */
export const unlockProfile = (pin: string, id?: string) =>
  new Promise<Failure>((resolve) => {
    switchProfile(id, {
      pinInput: pin,
      onSuccess: () => resolve(undefined),
      onError: () => resolve(getSwitchFailure()),
    });
  });

/** What the protection of the profiles can be lifted with. */
export const proveOwnPin = (pin: string) =>
  provePin(pin, $authentication.profileState?.id ?? getState().userProfile.ids[0]);

/** Sets the account's PIN, or removes it without one; nobody waits for the answer. */
export function requestPin(pin?: string): void {
  const callback = (_pin: string | undefined, isSet: boolean) => {
    if (!isSet) tellFailure();
  };
  getStore()?.dispatch(UserProfileActions.setPinRequest({ pin, callback }));
}

/** The app starts anew with what the viewer may see then. */
export async function toggleParentalControl(pin: string, isPinLocked: boolean): Promise<Failure> {
  const tokens = await $storage.getTokens();
  const status = isPinLocked ? 'NON_RESTRICTED' : 'RESTRICTED';
  const answer = await new Promise<{ token?: string; isRefused: boolean }>((resolve) => {
    getStore()?.dispatch(
      AccountActions.updateParentalControlRequest({
        pin,
        status,
        tokens,
        callback: (isDone, { authorisationToken }, isRefused) =>
          resolve({ token: isDone ? authorisationToken : undefined, isRefused }),
      }),
    );
  });
  // Any PIN will do to switch the control on.
  if (!answer.token) return isPinLocked && answer.isRefused ? INVALID_PIN : SOMETHING_WENT_WRONG;
  await $authentication.setTokenKeys({ authorisationToken: answer.token });
  reloadApp();
  return undefined;
}
