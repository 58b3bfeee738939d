/*
 * Adds error messages to the text field: a line below a single field, and a strip of its own for a
 * whole form. Both need the error flag as well as a message that isn't empty, and both draw it
 * with ErrorLine. The field itself is left to TVTextInput.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Styles } from '../theme/styles';
import { GENERIC_ERROR_TEST_ID, GENERIC_TEST_ID } from '../theme/testIds';
import { theme } from '../theme/theme';
import { Text } from '../ui/components/Text';
import { TVTextInput, type TVTextInputProps } from './TVTextInput';

/**
 * The two extra props are taken out before the rest goes to TVTextInput; a testID among the rest
 * replaces the default, being spread after it.
 */
export type TextInputProps = TVTextInputProps & { hasError?: boolean; errorMessage?: string };

type ErrorLineProps = { message: string; style?: StyleProp<TextStyle> };

/**
 * Shows the message in capitals, under the same test id in both places; the caller's style comes
 * last and wins.
 */
const ErrorLine = ({ message, style }: ErrorLineProps) => (
  <Text testID={GENERIC_ERROR_TEST_ID.ERROR_MESSAGE} style={[styles.error, style]}>
    {message.toUpperCase()}
  </Text>
);

/** A text field with what is wrong with its value below it. */
export const TextInput = ({ hasError, errorMessage, ...props }: TextInputProps) => (
  <>
    <TVTextInput testID={GENERIC_TEST_ID.TEST_ID} {...props} />
    {hasError && errorMessage ? <ErrorLine message={errorMessage} /> : null}
  </>
);

type MessageProps = {
  containerStyles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  error?: boolean;
  errorMessage?: string;
};

/** What is wrong with a whole form; it takes its room also while all is well. */
export const TextInputErrorMessage = ({
  containerStyles,
  textStyle,
  error,
  errorMessage,
}: MessageProps) => (
  <View style={[styles.message, containerStyles]}>
    {error && errorMessage ? <ErrorLine message={errorMessage} style={textStyle} /> : null}
  </View>
);

const styles = StyleSheet.create({
  error: {
    ...Styles.TEXT_SHADOW,
    paddingTop: Styles.PADDING_SMALLER,
    color: theme.ERROR_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALLEST,
    fontWeight: 'bold',
  },
  message: {
    width: Styles.DEVICE_WIDTH,
    marginBottom: Styles.GUTTER_SMALLER,
    alignItems: 'center',
  },
});
