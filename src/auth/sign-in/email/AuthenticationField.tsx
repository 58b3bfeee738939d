/*
 * Draws one text field of the sign-in forms with its error line underneath. The type picks the
 * keyboard and whether the characters are hidden, and the other field props go on to TextField. It
 * checks nothing itself: the form that uses it decides when there is an error and which label key
 * explains it.
 */
import { StyleSheet } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { useIsRTL } from '../../../i18n/RTLContext';
import { useTranslate } from '../../../i18n/TranslationContext';
import { TextField } from '../../../keyboard/TextField';
import { TextInputErrorMessage } from '../../../keyboard/TextInput';
import type { TVTextInputProps } from '../../../keyboard/TVTextInput';
import { Styles } from '../../../theme/styles';

/**
 * The field props are spread first, so a keyboardType, secureTextEntry or one of the three styles
 * passed in here is overridden by the component's own.
 */
type Props = TVTextInputProps & {
  /**
   * Left out, it works like 'text': default keyboard, readable characters.
   */
  type?: 'email' | 'password' | 'text';
  /**
   * The message is translated and handed on while this is false too, so errorMessage needs a
   * usable key at all times.
   */
  error: boolean;
  /** A label key. */
  errorMessage: string;
};

/** A field of the sign-in forms; the line below it keeps its place while all is well. */
export function AuthenticationField({ type, error, errorMessage, ...field }: Props) {
  const { translate } = useTranslate();
  const textAlign = useIsRTL() ? 'right' : 'left';
  return (
    <>
      <TextField
        {...field}
        keyboardType={type === 'email' ? 'email-address' : 'default'}
        secureTextEntry={type === 'password'}
        containerStyle={styles.field}
        labelStyle={{ textAlign }}
        inputStyle={{ textAlign }}
      />
      <TextInputErrorMessage
        error={error}
        errorMessage={translate(errorMessage)}
        containerStyles={styles.message}
        textStyle={styles.messageText}
      />
    </>
  );
}

/**
 * The message's minHeight is font size times line height, the room of one line: a size of 20 and a
 * line height of 1.5 would reserve 30. Without it the fields and buttons below would jump when an
 * error appears.
 */
const styles = StyleSheet.create({
  field: { width: Styles.INPUT_FIELD_WIDTH, marginBottom: Styles.GUTTER },
  message: {
    width: Platform.isWebBased ? Styles.LARGE_BUTTON_WIDTH : Styles.INPUT_FIELD_WIDTH,
    minHeight: Styles.FONT_SIZE * Styles.ANDROID_DEFAULT_LINE_HEIGHT,
    marginBottom: Styles.GUTTER_SMALL,
  },
  /** To be read from a sofa, and in one line under the field. */
  messageText: { width: Styles.INPUT_FIELD_WIDTH, fontSize: Styles.FONT_SIZE, textAlign: 'center' },
});
