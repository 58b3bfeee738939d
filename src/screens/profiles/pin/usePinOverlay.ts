/*
 * Holds what is typed into the PIN pad and decides what a complete PIN is used for. A press goes
 * through `onPress` to `changePin`; submitting goes through `onPressAction`, which checks the
 * length, awaits `request` and then either shows the failure or calls `goOn`. Digits and
 * submitting flag exist twice: as state for drawing, and in `latest` for handlers that may run
 * before the next render.
 */
import { useEffect, useRef, useState } from 'react';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { getStore } from '../../../store';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { useCloseOverlay } from '../../../ui/overlays/useCloseOverlay';
import type { OverlayNavigation } from '../../../ui/overlays/useOverlayBackKey';
import { EditType } from '../editor/vocabulary';
import { navigateToDefaultAfterProfileSelection, openEditor } from '../switching/profileRoutes';
import { enterKey, getActivePinIndex, KEYPAD, type KeypadKey, PIN_LENGTH } from './pinEntry';
import {
  INVALID_PIN,
  provePin,
  requestPin,
  toggleParentalControl,
  unlockProfile,
} from './pinRequests';

export type PinPayload = {
  /** Of the screen underneath. */
  navigation?: OverlayNavigation;
  pinType: PinOverlayMode;
  /** To switch to, or to edit; a profile that is still to be made has none. */
  profileId?: string;
  focusKeyOnClose?: string;
  editType?: EditType;
  /** Whether what the PIN is for is switched on. */
  isPinLocked?: boolean;
};

export function usePinOverlay(payload: PinPayload) {
  const { navigation, pinType, profileId, focusKeyOnClose, isPinLocked = false } = payload;
  const { editType = EditType.EDIT } = payload;
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const close = useCloseOverlay(navigation, focusKeyOnClose);
  const [pin, setPin] = useState('');
  // The next press may come before this one is drawn.
  const latest = useRef({ pin, isSubmitting: false });
  const [errorLabel, setErrorLabel] = useState<string>();
  const [isSubmitting, setIsSubmitting] = useState(false);
  // Lets an answer that arrives late find out whether the pad is still there. The effect sets it
  // to true again because React's Strict Mode runs the cleanup and then the effect a second time
  // in development.
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  // Digits must be changed through here, or the ref and the state drift apart.
  const changePin = (digits: string) => {
    latest.current.pin = digits;
    setPin(digits);
  };
  // Any key takes the old error away. Digits build on the ref, so two quick presses after '1' give
  // '123' even if nothing was drawn in between.
  const onPress = (key: KeypadKey) => () => {
    setErrorLabel(undefined);
    if (key === KEYPAD.CANCEL) close();
    else changePin(enterKey(latest.current.pin, key));
  };

  // Gives undefined, which counts as success, when a lock is being switched on: the PIN is new
  // then, and there is nothing to prove it against.
  const request = (entered: string) => {
    if (pinType === PinOverlayMode.PARENTAL_CONTROL)
      return toggleParentalControl(entered, isPinLocked);
    if (pinType === PinOverlayMode.PROFILE_LOCK) return unlockProfile(entered, profileId);
    const isToBeProved = pinType === PinOverlayMode.PROFILE_LOCK_EDIT || isPinLocked;
    return isToBeProved ? provePin(entered) : undefined;
  };

  // Parental control has no branch here, because `toggleParentalControl` reloads the app itself.
  const goOn = (entered: string) => {
    // The screen underneath can't be left before.
    close();
    if (pinType === PinOverlayMode.PROFILE_LOCK) {
      navigateToDefaultAfterProfileSelection();
    } else if (pinType === PinOverlayMode.PROFILE_LOCK_EDIT) {
      openEditor({ id: profileId, editType }, focusKeyOnClose);
    } else if (pinType === PinOverlayMode.PROFILE_LOCK_TOGGLE) {
      // Without a PIN the request removes the lock, so a lock that is on goes off, and one that is
      // off gets the digits just entered.
      requestPin(isPinLocked ? undefined : entered);
    }
  };

  const onPressAction = async () => {
    const { current: now } = latest;
    // Read from the ref, since a second press may come before the state is drawn, and would send
    // the request twice.
    if (now.isSubmitting) return;
    if (now.pin.length < PIN_LENGTH) {
      setErrorLabel(INVALID_PIN);
      return;
    }
    now.isSubmitting = true;
    setIsSubmitting(true);
    setErrorLabel(undefined);
    // Kept aside because `now.pin` can change while the answer is awaited.
    const { pin: entered } = now;
    let failure: string | undefined;
    try {
      failure = await request(entered);
    } catch (error) {
      console.warn('The PIN could not be used', error);
      failure = ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;
    }
    // Reached after a failure as well, since the catch turns what was thrown into a label;
    // otherwise the pad would refuse further attempts.
    now.isSubmitting = false;
    setIsSubmitting(false);
    setErrorLabel(failure);
    // Who has begun to correct them meanwhile keeps his digits.
    if (failure === INVALID_PIN && now.pin === entered) changePin('');
    // A viewer who has closed the pad in the meantime stays, unless the session is another's now.
    if (!failure && (isShown.current || pinType === PinOverlayMode.PROFILE_LOCK)) goOn(entered);
  };

  // The request is dispatched before the overlay opens, which receives the promise and waits for
  // the answer itself.
  const onPressForgot = () => {
    const isSent = new Promise<boolean>((callback) => {
      getStore()?.dispatch(UserProfileActions.resetPinRequest({ callback }));
    });
    openOverlay(Overlays.ForgotPin, { navigation, focusKeyOnClose, isSent });
  };

  return {
    pin,
    activePinIndex: getActivePinIndex(pin),
    error: errorLabel ? translate(errorLabel) : '',
    isSubmitting,
    onPress,
    onPressAction,
    onPressForgot,
  };
}
