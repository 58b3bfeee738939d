/*
 * Holds the login and the forgotten-password page in a stack that starts at the login. A deep link
 * reaches the login by naming that screen in the params.
 */
import { ForgotPassword } from '../../auth/sign-in/ForgotPassword';
import { MultiLoginContainer } from '../../auth/sign-in/MultiLoginContainer';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { getDefaultStyle } from './navigatorStyles';
import { createStackNavigator } from './stackNavigator';

const Stack = createStackNavigator();
/**
 * The overflow comes after the spread so that it wins over the default style.
 */
const cardStyle = { ...getDefaultStyle(), overflow: 'visible' } as const;

/** Signing in, and what belongs to it. */
export const AuthenticationStack = () => (
  <Stack.Navigator initialRouteName={ROUTE_NAMES.Login} screenOptions={{ cardStyle }}>
    <Stack.Screen name={ROUTE_NAMES.Login} component={MultiLoginContainer} />
    <Stack.Screen name={ROUTE_NAMES.ForgotPassword} component={ForgotPassword} />
  </Stack.Navigator>
);
