/*
 * Decides whether sign-in shows the PIN, the form or both, and moves between them on remote keys.
 * The first mode comes from the session, the realm settings and the caller's wishes; after that,
 * Down and Back replace it. The caller has to connect handleBack itself, whereas Down is listened
 * for here.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useRealmData } from '../../core/realm/realmContext';
import { $authentication } from '../../core/session';
import { TVEventKeys } from '../../focus/remoteKeys';
import { useKeyPress } from '../../focus/useKeyPress';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import { getState } from '../../store';
import { isOverlayOpen } from '../../store/overlaySelectors';
import { leaveSignIn } from './leaveSignIn';
import { EMAIL_MODE, getFirstModes, PIN_MODE } from './loginModes';

type Wishes = { showPinLogin?: boolean; isSignUp?: boolean };

/** Down leads from the PIN to the form, Back the other way and then off the screen. */
export function useLoginModes({ showPinLogin, isSignUp }: Wishes) {
  const { pinLoginEnabled } = useRealmData().settings;
  const [modes, setModes] = useState(() =>
    // Where there is no form, all else would be an empty screen.
    $authentication.isPinLoginOnly() ? PIN_MODE : getFirstModes(pinLoginEnabled, showPinLogin),
  );
  const { isPinMode, isEmailMode } = modes;
  const isFocused = useIsFocused();
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  // A function, so that the overlay state is read from the store at the key press and not at the
  // last render.
  const isCovered = () => !isFocused || isKeyboardOverlayOpen || isOverlayOpen();

  const switchToEmail = () => {
    // Guards callers of the returned function as well as the Down key: PIN-only sign-in and
    // sign-up never switch.
    if (!$authentication.isPinLoginOnly() && !isSignUp) setModes(EMAIL_MODE);
  };
  useKeyPress((key) => {
    const isDown = key === TVEventKeys.down || key === TVEventKeys.swipeDown;
    // Once the form is shown, Down is left to it; under an overlay, the keyboard or the screen
    // saver the press belongs to something else.
    if (!isDown || isEmailMode || isCovered() || getState().screenSaver.isActive) return;
    switchToEmail();
  });
  const handleBack = () => {
    // From the form, Back goes to the PIN if the realm offers one; otherwise there is no earlier
    // step and the screen is left.
    if (isPinMode || !pinLoginEnabled) leaveSignIn();
    else setModes(PIN_MODE);
    return true;
  };

  return { isPinMode, isEmailMode, isFocused, switchToEmail, handleBack };
}
