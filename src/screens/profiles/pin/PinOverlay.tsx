/*
 * Puts a title above the PIN pad and connects the pad to its logic. `usePinOverlay` holds the
 * digits and handles the presses, `getLabels` picks the wording from the payload, and `PinInput`
 * draws the result.
 */
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { PinOverlayMode } from '../../../data/overlay/model';
import { BUTTON_LABELS, TRANSLATION_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { Text } from '../../../ui/components/Text';
import { PinInput } from './PinInput';
import { type PinPayload, usePinOverlay } from './usePinOverlay';

/** The label keys of the title and of the button that submits. */
function getLabels({ pinType, isPinLocked }: PinPayload) {
  // Outside parental control the wording is the same whether or not a lock is on.
  if (pinType !== PinOverlayMode.PARENTAL_CONTROL) {
    return {
      title: TRANSLATION_LABELS.ENABLE_PROFILE_PIN_PROTECTION_DESCRIPTION,
      button: TTS_LABELS.ENTER_PIN,
    };
  }
  // When the control is on, the existing PIN is asked for to switch it off; when it is off, a new
  // one is asked for to switch it on.
  return isPinLocked
    ? { title: TTS_LABELS.ENTER_PIN, button: BUTTON_LABELS.DISABLE_PARENTAL_CONTOL }
    : { title: TTS_LABELS.ENTER_NEW_PIN, button: BUTTON_LABELS.ENABLE_PARENTAL_CONTROL };
}

/** Asks for the four digits that keep children out. */
export function PinOverlay({ payload }: { payload: PinPayload }) {
  const { translate } = useTranslate();
  // What stays in `pad` is the error, the submitting flag and the handlers, whose names match the
  // props of `PinInput`.
  const { pin, activePinIndex, ...pad } = usePinOverlay(payload);
  const { title, button } = getLabels(payload);
  // Taking a string apart gives its characters: '12' yields '1', '2' and twice undefined.
  const [inputOne, inputTwo, inputThree, inputFour] = pin;
  return (
    <View style={styles.column}>
      <Text heading style={styles.title}>
        {translate(title)}
      </Text>
      <PinInput
        {...pad}
        inputOne={inputOne}
        inputTwo={inputTwo}
        inputThree={inputThree}
        inputFour={inputFour}
        activeInput={activePinIndex}
        buttonLabel={button}
        shouldShowForgot={payload.pinType !== PinOverlayMode.PARENTAL_CONTROL}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  title: { textAlign: 'center', marginTop: Platform.isWebBased ? 0 : Styles.GUTTER },
});
