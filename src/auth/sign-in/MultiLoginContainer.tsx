/*
 * Puts the sign-in screen together and decides which panel is in front. The route's params go to
 * useLoginModes, and the PIN mode it returns goes to usePairing, whose results feed either the PIN
 * panel or the wait view that replaces both panels. With both modes on, the panels are stacked,
 * each one screen high, and focus entering the form slides the stack up. Header and PIN panel
 * share one PinLoginContextProvider, because the panel hands its spoken instructions to the
 * header's language button through that context.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { $authentication } from '../../core/session';
import { glide } from '../../device/motion';
import { BackPressComponent } from '../../focus/BackPressComponent';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { TTS_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { navigate } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Loader } from '../../ui/components/Loader';
import { Text } from '../../ui/components/Text';
import { LoginPage } from './email/LoginPage';
import { LoginHeader } from './frame/LoginHeader';
import { LoginBackground } from './LoginBackground';
import { leaveSignIn } from './leaveSignIn';
import { PinLogin } from './pin/PinLogin';
import { PinLoginContextProvider } from './pin/PinLoginContextProvider';
import { usePairing } from './pin/usePairing';
import { useLoginModes } from './useLoginModes';

/**
 * Given to LoginPage, this takes the place of that page's own way to the same screen, including
 * the event it tracks there.
 */
const openPasswordReset = () =>
  navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.ForgotPassword });

/** Which panel lies hidden below the wait view is nothing that a press should end in. */
function leave() {
  // Used instead of handleBack while waiting, so Back leaves the whole screen and doesn't switch
  // between panels that can't be seen.
  leaveSignIn();
  // By the convention of React Native's BackHandler, true marks the press as dealt with.
  return true;
}

/** The viewer goes on at the other device, or has done his part. */
function WaitView({ hasFailed }: { hasFailed: boolean }) {
  const { translate } = useTranslate();
  return (
    <View style={styles.waiting}>
      <FocusableElement focusKey={FocusKeys.LOADING_INDICATOR} enableParallax={false}>
        {() => (
          <>
            <Loader containerStyle={styles.loader} />
            <Text style={styles.message}>
              {translate(hasFailed ? TTS_LABELS.SOMETHING_WENT_WRONG : TTS_LABELS.PIN_LOGIN_WAIT)}
            </Text>
          </>
        )}
      </FocusableElement>
    </View>
  );
}

/** Signs the viewer in: from a phone, or with e-mail address and password. */
export function MultiLoginContainer() {
  // The default applies only when the route has no params at all. In getFirstModes an undefined
  // showPinLogin counts as undecided: with PIN sign-in enabled, true opens the PIN alone and
  // undefined opens both panels.
  const { params = { showPinLogin: true } } = useRoute();
  const { isPinMode, isEmailMode, isFocused, switchToEmail, handleBack } = useLoginModes(params);
  // Follows the focus in and out of the form's container. It moves the stack only in PIN mode:
  // with e-mail alone the form is already at the top, and the shift would push it out of sight.
  const [isFormInUse, setIsFormInUse] = useState(false);
  // Hooks can't be called conditionally, so this one runs in e-mail mode too and is told the mode
  // instead.
  const { isWaiting, pin, countdownState, expiryTime, hasFailed, renew } = usePairing(isPinMode);

  return (
    <ScreenContainer screenName={ROUTE_NAMES.Login}>
      <BackPressComponent callback={isWaiting ? leave : handleBack} />
      <LoginBackground />
      <PinLoginContextProvider>
        <LoginHeader
          focusKeySuffix={FocusKeys.MULTI_LOGIN_SUFFIX}
          showLanguageToggle={isPinMode && isFocused}
          withPinLogin={isPinMode}
          forceFocus={isPinMode}
        />
        {isWaiting ? (
          <WaitView hasFailed={hasFailed} />
        ) : (
          // The form lies below the PIN where both are offered, and comes up when it is entered.
          <View style={[gliding, isPinMode && isFormInUse && styles.formInFront]}>
            {isPinMode && (
              <View style={styles.panel}>
                <PinLogin
                  countdownState={countdownState}
                  pin={pin}
                  hasFailed={hasFailed}
                  pinExpiryTime={expiryTime}
                  requestPinAndAnchor={renew}
                  onSwitchToEmail={switchToEmail}
                />
              </View>
            )}
            {isEmailMode && !$authentication.isPinLoginOnly() && (
              <FocusContainer onFocusChange={setIsFormInUse}>
                <View style={styles.panel}>
                  <LoginPage onForgotPassword={openPasswordReset} shouldTakeFocus={!isPinMode} />
                </View>
              </FocusContainer>
            )}
          </View>
        )}
      </PinLoginContextProvider>
    </ScreenContainer>
  );
}

/**
 * Applied whether or not the form is in front; formInFront only adds the shift to it.
 */
const gliding = glide('transform', 300);

/**
 * The panel's height and the shift of formInFront must stay equal. On a screen 1080 high the form
 * starts 1080 below the top of the stack, and moving up by 1080 puts it exactly where the PIN
 * stood.
 */
const styles = StyleSheet.create({
  panel: { height: Styles.DEVICE_HEIGHT },
  formInFront: { transform: [{ translateY: -Styles.DEVICE_HEIGHT }] },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: { position: 'relative' },
  message: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIG,
    marginTop: Styles.GUTTER_BIG,
  },
});
