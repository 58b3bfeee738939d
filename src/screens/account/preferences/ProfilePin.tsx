/*
 * Offers the switch for the profile PIN with an explanation under it. The lock state is read from
 * the store, and a press changes nothing here: it opens the PIN overlay with the present state.
 * Label and switch follow once the store holds another value.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { UserProfileSelector } from '../../../data/user/profiles/selectors';
import { FocusKeys } from '../../../focus/focusKeys';
import { currentFocusKeyRef } from '../../../focus/state';
import { BUTTON_LABELS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { useStore } from '../../../store/useStore';
import { Styles } from '../../../theme/styles';
import { Text } from '../../../ui/components/Text';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { PreferencesButton } from './PreferencesButton';

/** One PIN between children and the other profiles. */
export function ProfilePin() {
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const navigation = useNavigation();
  const isPinLocked = useStore(UserProfileSelector.getIsPinProtected);

  const toggle = () => {
    // Set before the overlay opens, and to the same key as the button's `focusKey`, so the
    // recorded focus is this button. Change both together.
    currentFocusKeyRef.current = FocusKeys.TOGGLE_LOCK;
    const pinType = PinOverlayMode.PROFILE_LOCK_TOGGLE;
    // `isPinLocked` is the state before the change: true means that the viewer is about to turn
    // the protection off, as the label says too.
    openOverlay(Overlays.PinOverlay, { navigation, pinType, isPinLocked });
  };
  return (
    <View style={styles.column}>
      <PreferencesButton
        focusKey={FocusKeys.TOGGLE_LOCK}
        label={
          isPinLocked
            ? BUTTON_LABELS.DISABLE_PROFILE_PIN_PROTECTION
            : BUTTON_LABELS.ENABLE_PROFILE_PIN_PROTECTION
        }
        isToggleable
        isToggled={isPinLocked}
        onPress={toggle}
      />
      <Text>{translate(TRANSLATION_LABELS.PIN_PROTECTION_EXPLANATION)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { paddingStart: Styles.GUTTER, alignItems: 'flex-start', gap: Styles.GUTTER_BIG },
});
