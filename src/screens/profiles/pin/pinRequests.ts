import { isRefusal } from '../../../core/http/answers';
import { reloadApp } from '../../../core/platform/platformHelpers';
import { $authentication } from '../../../core/session';
import { $storage } from '../../../core/storage';
import { AccountActions } from '../../../data/user/account/actions';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { ERROR_TITLE_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { tellFailure } from '../../../navigation/tell';
import { getState, getStore } from '../../../store';
import { switchProfile } from '../switching/switchProfile';

/** What a PIN is asked for. Each of these gives the label key of what went wrong, if anything did. */
type Failure = string | undefined;

export const INVALID_PIN = TTS_LABELS.PELMAR_PIN_MUST_BE_VALID;
const SOMETHING_WENT_WRONG = ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;

/** Who gets no answer has not entered a wrong PIN. */
function getSwitchFailure(): string {
  return isRefusal(getState().userProfile.error) ? INVALID_PIN : SOMETHING_WENT_WRONG;
}

/**
 * Has the service judge the PIN, which it asks for on the way into the main profile, always an
 * adult's; the viewer's own may have become a child's, which opens with any. He stays who he is.
 */
export async function provePin(pin: string): Promise<Failure> {
  const [id = ''] = getState().userProfile.ids;
  const isRight = await new Promise<boolean>((callback) => {
    getStore()?.dispatch(UserProfileActions.switchProfileRequest({ id, pin, callback }));
  });
  return isRight ? undefined : getSwitchFailure();
}

/** Does not return where the app starts anew under the other profile. */
export const unlockProfile = (pin: string, id?: string) =>
  new Promise<Failure>((resolve) => {
    switchProfile(id, {
      pinInput: pin,
      onSuccess: () => resolve(undefined),
      onError: () => resolve(getSwitchFailure()),
    });
  });

/** Sets the account's PIN, or removes it without one; nobody waits for the answer. */
export function requestPin(pin?: string): void {
  const callback = (_pin: string | undefined, isSet: boolean) => {
    if (!isSet) tellFailure();
  };
  getStore()?.dispatch(UserProfileActions.setPinRequest({ pin, callback }));
}

/** The app starts anew with what the viewer may see then. */
export async function toggleParentalControl(pin: string, isPinLocked: boolean): Promise<Failure> {
  const { authToken, refreshToken } = await $storage.getTokens();
  const status = isPinLocked ? 'NON_RESTRICTED' : 'RESTRICTED';
  const answer = await new Promise<{ token?: string; isRefused: boolean }>((resolve) => {
    getStore()?.dispatch(
      AccountActions.updateParentalControlRequest({
        pin,
        status,
        // This service takes each under the other's name.
        tokens: { authToken: refreshToken, refreshToken: authToken },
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
