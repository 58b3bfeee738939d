/*
 * Draws the PIN boxes, a line for the error, the keypad and the buttons below it. It keeps no
 * state: the digits, the active box and the handlers all come in as props, and a press goes back
 * out through them. The rows come from `buttonRows`, where one value serves as React key, as the
 * text of most keys and as part of the focus key.
 */
import { StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../../focus/focusKeys';
import { ALERTS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Text } from '../../../ui/components/Text';
import { PinTextbox } from './PinTextbox';
import { buttonRows, KEYPAD, type KeypadKey } from './pinEntry';

/**
 * The digits are optional because the entry may be shorter than the row of boxes: after 1 and 2
 * the last two are undefined, and their boxes stay empty.
 */
type Props = {
  inputOne?: string;
  inputTwo?: string;
  inputThree?: string;
  inputFour?: string;
  /**
   * Counted from zero, so 0 to 3.
   */
  activeInput: number;
  /** Gives the press handler of a key. */
  onPress: (key: KeypadKey) => () => void;
  onPressAction: () => void;
  /**
   * Already translated; empty when there is nothing to tell.
   */
  error: string;
  /** The label key of the button that submits. */
  buttonLabel: string;
  isSubmitting: boolean;
  shouldShowForgot: boolean;
  onPressForgot: () => void;
};

/**
 * Submit and forgot are not in `buttonRows`, but get their focus keys in the same way, so the keys
 * of the whole pad share one prefix.
 */
const getKey = (key: KeypadKey) => `${FocusKeys.PIN_INPUT}${key}`;

/** Four boxes, and the keys that fill them. */
export function PinInput(props: Props) {
  const { inputOne, inputTwo, inputThree, inputFour, activeInput, error, isSubmitting } = props;
  const { onPress, onPressAction, buttonLabel, shouldShowForgot, onPressForgot } = props;
  const { translate } = useTranslate();
  // An empty error is drawn as a space, so the line keeps its height and the keypad does not jump
  // when a message appears. `onPress(key)` is called while rendering and must only return the
  // handler. The key 1 is the one that claims the focus when the pad opens.
  return (
    <View style={styles.column}>
      <View style={styles.boxes}>
        {[inputOne, inputTwo, inputThree, inputFour].map((digit, index) => {
          // The focus keys count from one, while `activeInput` counts from zero: with two digits
          // entered it is 2, which marks the third box, whose key ends in 3.
          const focusKey = `${FocusKeys.PIN_TEXT_BOX}${index + 1}`;
          const isActive = index === activeInput;
          return <PinTextbox key={focusKey} focusKey={focusKey} text={digit} isActive={isActive} />;
        })}
      </View>
      <Text style={styles.error}>{error || ' '}</Text>
      <FocusContainer isFocusBoundary>
        <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={styles.keypad}>
          {buttonRows.map((row) => (
            <View key={row.join()} style={styles.row}>
              {row.map((key) => (
                <Button
                  key={key}
                  text={key === KEYPAD.CANCEL ? translate(ALERTS.CANCEL) : key}
                  focusKey={getKey(key)}
                  forceFocus={key === KEYPAD.ONE}
                  isFocusRestorable={false}
                  backgroundColor={BackgroundColor.DARK}
                  containerStyle={styles.keyFrame}
                  style={styles.key}
                  onPress={onPress(key)}
                />
              ))}
            </View>
          ))}
          <Button
            label={buttonLabel}
            focusKey={getKey(KEYPAD.SUBMIT)}
            isFocusRestorable={false}
            loading={isSubmitting}
            backgroundColor={BackgroundColor.PRIMARY}
            style={styles.wide}
            onPress={onPressAction}
          />
          {shouldShowForgot && (
            <Button
              label={TTS_LABELS.FORGOT_PIN}
              focusKey={getKey(KEYPAD.FORGOT)}
              isFocusRestorable={false}
              backgroundColor={BackgroundColor.SECONDARY}
              style={styles.wide}
              onPress={onPressForgot}
            />
          )}
        </View>
      </FocusContainer>
    </View>
  );
}

/**
 * Keys start from a width of zero and grow alike, so the three in a row share it evenly, and a
 * long word for cancelling gets no more than a digit does.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  // Digits are read, and keypads laid out, the same way in every language.
  boxes: { direction: 'ltr', flexDirection: 'row', gap: Styles.GUTTER_SMALL },
  error: { color: theme.ERROR_COLOR, textAlign: 'center', marginVertical: Styles.GUTTER_SMALL },
  keypad: { direction: 'ltr' },
  row: { flexDirection: 'row', gap: Styles.GUTTER_SMALL },
  // As wide together as what the button below says.
  keyFrame: { flexGrow: 1, flexBasis: 0 },
  key: { minWidth: em(6) },
  wide: { width: '100%' },
});
