/*
 * Takes an email address, checks it and asks the session service to send the reset instructions.
 * Three pieces of state carry the screen: the address, whether it was refused, and whether the
 * request went through. The last swaps the form for a confirmation, while the back button stays in
 * both cases.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { $authentication } from '../../core/session';
import { FocusKeys } from '../../focus/focusKeys';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { BUTTON_LABELS, TTS_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { goBack } from '../../navigation/navigationService';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { Styles } from '../../theme/styles';
import { FORGOT_PASSWORD_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { Text } from '../../ui/components/Text';
import { AuthenticationField } from './email/AuthenticationField';
import { isValidEmail } from './email/validation';
import { AuthenticationView } from './frame/AuthenticationView';
import { LoginHeader } from './frame/LoginHeader';

/** Has instructions for a new password sent to the viewer. */
export function ForgotPassword() {
  const { translate } = useTranslate();
  const [id, setId] = useState('');
  const [hasError, setHasError] = useState(false);
  // Nothing sets this back to false, so asking again means opening the screen anew.
  const [isSent, setIsSent] = useState(false);

  // Trimmed as it is typed, so a space that a keyboard adds after the address doesn't make it
  // invalid. An edit also takes the error away, which then stays away until the next submit.
  const changeId = useCallback((text: string) => {
    setId(text.trim());
    setHasError(false);
  }, []);
  // An invalid address marks the field and stops there, because `&&` skips the request. A valid
  // one clears the mark first and then waits for the answer; a falsy answer leaves the form and
  // the address in place for another try.
  const submit = async () => {
    const isValid = isValidEmail(id);
    setHasError(!isValid);
    if (isValid && (await $authentication.resetPwd({ id }))) setIsSent(true);
  };

  // The field claims focus by itself except on web-based platforms. Its label is translated here,
  // while the error message is handed over as a label key.
  return (
    <ScreenContainer screenName={ROUTE_NAMES.ForgotPassword}>
      <LoginHeader focusKeySuffix={FocusKeys.FORGOT_PASSWORD_SUFFIX} showLanguageToggle={false} />
      <AuthenticationView
        heading={translate(BUTTON_LABELS.FORGOT_PASSWORD)}
        accessibilityLabel="Forgot Password Page Title"
      >
        {isSent ? (
          <Text style={styles.sent}>{translate(TTS_LABELS.RESET_PASSWORD_SENT)}</Text>
        ) : (
          <>
            <AuthenticationField
              type="email"
              onChangeText={changeId}
              label={translate(BUTTON_LABELS.EMAIL)}
              error={hasError}
              errorMessage={TTS_LABELS.VALID_EMAIL_REQUIRED}
              focusKey={FocusKeys.FORGOT_PASSWORD}
              forceFocus={!Platform.isWebBased}
              accessibilityLabel="Forgot Password Email"
              testID={FORGOT_PASSWORD_PAGE_ID.EMAIL_FIELD}
            />
            <View style={styles.submit}>
              <Button
                label={BUTTON_LABELS.SUBMIT}
                onPress={submit}
                backgroundColor={BackgroundColor.PRIMARY}
                style={styles.button}
                focusKey={FocusKeys.FORGOT_PASSWORD_SUBMIT}
                accessibilityLabel="Forgot Password Submit Button"
              />
            </View>
          </>
        )}
        <Button
          label="back"
          onPress={goBack}
          backgroundColor={BackgroundColor.SECONDARY}
          style={styles.button}
          focusKey={FocusKeys.FORGOT_PASSWORD_BACK}
          accessibilityLabel="Forgot Password Back Button"
        />
      </AuthenticationView>
    </ScreenContainer>
  );
}

/**
 * The gap below the submit button comes from the view around it, as the button's own bottom margin
 * is set to 0. The back button shares that style and so stands right below either the form or the
 * confirmation, which brings its own margin.
 */
const styles = StyleSheet.create({
  submit: { marginTop: Styles.GUTTER, marginBottom: Styles.GUTTER_SMALL },
  button: { width: Styles.LARGE_BUTTON_WIDTH, marginBottom: 0 },
  sent: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE,
    marginBottom: Styles.GUTTER_BIG,
  },
});
