/*
 * Shows whether the parental PIN is on, and opens the overlays to switch it or to ask for a new
 * one. The lock state is read from the session when the section appears, and it decides both the
 * toggle's look and whether the button for a forgotten PIN is there at all. The work with the PIN
 * is left to the overlays, which receive the navigation object and what they need to know.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { $authentication } from '../../../core/session';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { AccountActions } from '../../../data/user/account/actions';
import { FocusKeys } from '../../../focus/focusKeys';
import { currentFocusKeyRef } from '../../../focus/state';
import { BUTTON_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { getStore } from '../../../store';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { PreferencesButton } from './PreferencesButton';

/**
 * Passed to the toggle and not to the second button, which may be absent.
 */
type Props = { focusRef?: (view: object | null) => void; forceFocus?: boolean };

/** One PIN between the whole account and what is not for children. */
export function ParentalControls({ focusRef, forceFocus }: Props) {
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const navigation = useNavigation();
  // Starts as unlocked, and stays so when reading fails; until the answer comes, the button for a
  // forgotten PIN is hidden.
  const [isPinLocked, setIsPinLocked] = useState(false);
  useEffect(() => {
    $authentication
      .hasParentalControls()
      .then(setIsPinLocked)
      .catch((error) => console.warn('The parental control could not be read', error));
  }, []);

  // A press does not flip the state itself: it opens the PIN overlay and tells it the current lock
  // state.
  const toggle = () => {
    // Set before the overlay opens, so that the toggle is on record as the current focus by then.
    currentFocusKeyRef.current = FocusKeys.TOGGLE_LOCK;
    const pinType = PinOverlayMode.PARENTAL_CONTROL;
    openOverlay(Overlays.PinOverlay, { navigation, pinType, isPinLocked });
  };
  const askForNewPin = () => {
    // The promise's function runs at once, so the request is dispatched before the overlay opens.
    // The overlay gets the pending promise and can appear without waiting for the answer, which
    // arrives through `callback`.
    const isSent = new Promise<boolean>((callback) => {
      getStore()?.dispatch(AccountActions.parentalControlForgottenPinRequest({ callback }));
    });
    openOverlay(Overlays.ForgotPin, { navigation, isSent });
  };
  return (
    <View style={styles.column}>
      <Text style={styles.heading}>{translate(TTS_LABELS.PARENTAL_CONTROL)}</Text>
      <PreferencesButton
        focusKey={FocusKeys.TOGGLE_LOCK}
        label={BUTTON_LABELS.TOGGLE_PARENTAL_CONTROLS}
        isToggleable
        isToggled={isPinLocked}
        onPress={toggle}
        focusRef={focusRef}
        forceFocus={forceFocus}
      />
      <Text>{translate(TTS_LABELS.PARENTAL_CONTROLS_DESCRIPTION)}</Text>
      {isPinLocked && (
        <PreferencesButton
          focusKey={FocusKeys.FORGOT_PIN}
          label={TTS_LABELS.FORGOT_PIN}
          onPress={askForNewPin}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    paddingStart: Styles.GUTTER,
    marginVertical: Styles.GUTTER_BIGGER,
    alignItems: 'flex-start',
    gap: Styles.GUTTER_BIG,
  },
  heading: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_X_BIGGER },
});
