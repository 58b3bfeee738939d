/*
 * Draws the e-mail and password form and ties it to useLoginForm, which holds the entries, their
 * errors and the sign-in itself. Typing goes through changeId and changeSecret; confirming a field
 * goes through submitId and submitSecret, which check the text again even if it is unchanged. The
 * sign-in button calls signIn, which works on the entries held there and not on the fields. On
 * arrival the page speaks its heading, and after a short stay it tracks that a sign-in has
 * started.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTrack } from '../../../analytics/AnalyticsContext';
import { LoginEvents } from '../../../analytics/events/account';
import { Platform } from '../../../core/platform/Platform';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { BUTTON_LABELS, TRANSLATION_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { navigate } from '../../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import { Styles } from '../../../theme/styles';
import { AUTHORIZATION_PAGE_ID } from '../../../theme/testIds';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { AuthenticationView } from '../frame/AuthenticationView';
import { AuthenticationField } from './AuthenticationField';
import { useLoginForm } from './useLoginForm';

/**
 * How long the page must stay mounted before the start is tracked: gone after 300 ms, it reports
 * nothing.
 */
const STARTED_AFTER_MS = 500;

type Props = {
  onForgotPassword?: () => void;
  /** Off while something else is in front of it. */
  shouldTakeFocus?: boolean;
};

/** Signs the viewer in with an e-mail address and a password. */
export function LoginPage({ onForgotPassword, shouldTakeFocus = true }: Props) {
  const track = useTrack();
  const { translate } = useTranslate();
  // This is about the navigator's screen, not the remote's focus: it turns false when another
  // screen is pushed on top.
  const isFocused = useIsFocused();
  // The entries live in this component and not in the fields, so they outlast the renders in which
  // the page draws nothing.
  const form = useLoginForm();
  const heading = `${translate(TRANSLATION_LABELS.WELCOME_BACK)} ${translate(BUTTON_LABELS.SIGN_IN)}`;

  // Runs on arrival and again when the heading's words change, as after a switch of language. The
  // cancel has to come first; after the speak it would hit the heading itself.
  useEffect(() => {
    TextToSpeech.cancel();
    TextToSpeech.speak(heading);
  }, [heading]);
  // The timer belongs to the mounted page, so the wait goes on even while another screen covers
  // it. A new track function would clear the timer and start the wait afresh.
  useEffect(() => {
    const timer = setTimeout(() => track(LoginEvents.STARTED), STARTED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [track]);

  const openPasswordReset = () => {
    // A caller's handler replaces everything below: then neither the event is tracked nor the
    // navigation done here.
    if (onForgotPassword) {
      onForgotPassword();
      return;
    }
    track(LoginEvents.FORGOTTEN_PASSWORD);
    navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.ForgotPassword });
  };

  // Has to stay below the hooks, since React needs the same hooks in the same order at each
  // render. Returning null unmounts both fields, which is why each one gets an initialValue from
  // the form when it is mounted again.
  if (!isFocused) return null;
  // Testing for errors isn't enough, as a form that nobody has touched has none either; both
  // entries must be filled too. When authenticate returns null, the form marks the password as
  // wrong, so the button isn't preferred and the viewer isn't led to repeat the same combination.
  const isReady = form.id && form.secret && !form.hasEmailError && !form.passwordError;
  return (
    <AuthenticationView heading={heading}>
      <FocusContainer
        focusKey={FocusKeys.LOGIN_PAGE}
        shouldStealFocus={shouldTakeFocus}
        // Back from the alert of a sign-in that got no answer, all that is left is to press it again.
        preferredChildFocusKey={isReady ? FocusKeys.LOGIN_PAGE_LOGIN_BUTTON : undefined}
      >
        <AuthenticationField
          type="email"
          // Drawn anew when the viewer comes back from an alert or another screen.
          initialValue={form.id || undefined}
          onChangeText={form.changeId}
          onValidation={form.submitId}
          label={translate(BUTTON_LABELS.EMAIL).toUpperCase()}
          error={form.hasEmailError}
          errorMessage={TTS_LABELS.VALID_EMAIL_REQUIRED}
          focusKey={`${FocusKeys.LOGIN_PAGE}_${FocusKeys.EMAIL}`}
          forceFocus={Platform.isTVOS}
          accessibilityLabel="Email"
          testID={AUTHORIZATION_PAGE_ID.EMAIL_FIELD}
        />
        <AuthenticationField
          type="password"
          initialValue={form.secret || undefined}
          onChangeText={form.changeSecret}
          onValidation={form.submitSecret}
          label={translate(TRANSLATION_LABELS.PASSWORD).toUpperCase()}
          error={Boolean(form.passwordError)}
          errorMessage={form.passwordError ?? TTS_LABELS.PASSWORD_REQUIRED}
          focusKey={`${FocusKeys.LOGIN_PAGE}_${FocusKeys.PASSWORD}`}
          // Back from the alert of a failed sign-in, this is what the viewer most likely corrects.
          forceFocus={Platform.isWebBased && Boolean(form.id && form.passwordError)}
          accessibilityLabel="Password"
          testID={AUTHORIZATION_PAGE_ID.PASSWORD_FIELD}
        />
        <Button
          label={BUTTON_LABELS.SIGN_IN}
          onPress={form.signIn}
          loading={form.isLoading}
          backgroundColor={BackgroundColor.PRIMARY}
          style={styles.button}
          focusKey={FocusKeys.LOGIN_PAGE_LOGIN_BUTTON}
          isFocusRestorable={false}
          accessibilityLabel="Sign In"
          testID={AUTHORIZATION_PAGE_ID.LOGIN_SUBMISSION_BUTTON}
        />
        <Button
          label={BUTTON_LABELS.FORGOT_PASSWORD}
          onPress={openPasswordReset}
          backgroundColor={BackgroundColor.SECONDARY}
          style={styles.button}
          focusKey={FocusKeys.LOGIN_PAGE_FORGOT_PASSWORD_BUTTON}
          isFocusRestorable={false}
          accessibilityLabel="Forgot Password"
          testID={AUTHORIZATION_PAGE_ID.LOGIN_FORGET_PASSWORD_BUTTON}
        />
      </FocusContainer>
    </AuthenticationView>
  );
}

const styles = StyleSheet.create({
  button: { width: Styles.LARGE_BUTTON_WIDTH, marginBottom: Styles.GUTTER_SMALL },
});
