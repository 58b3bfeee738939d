import { StyleSheet, View } from 'react-native';
import { FocusKeys } from '../../focus/focusKeys';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { navigate } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { Styles } from '../../theme/styles';
import { LoginPage } from './email/LoginPage';
import { LoginHeader } from './frame/LoginHeader';
import { LoginBackground } from './LoginBackground';

const openPasswordReset = () =>
  navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.ForgotPassword });

/** Signs the viewer in. */
export const MultiLoginContainer = () => (
  <ScreenContainer screenName={ROUTE_NAMES.Login}>
    <LoginBackground />
    <LoginHeader focusKeySuffix={FocusKeys.MULTI_LOGIN_SUFFIX} showLanguageToggle={false} />
    <View style={styles.panel}>
      <LoginPage onForgotPassword={openPasswordReset} />
    </View>
  </ScreenContainer>
);

const styles = StyleSheet.create({ panel: { height: Styles.DEVICE_HEIGHT } });
