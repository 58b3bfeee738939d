/*
 * Draws a stack of three screens that begins with SelectProfile, in a frame of the device's full
 * width and height; navigating to a screen that is already open goes back to it and drops those
 * above.
 */
import { View } from 'react-native';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { AvatarSelection } from '../../screens/profiles/editor/AvatarSelection';
import { EditProfile } from '../../screens/profiles/editor/EditProfile';
import { SelectProfile } from '../../screens/profiles/picker/SelectProfile';
import { drawerStyles, getDefaultStyle } from './navigatorStyles';
import { createStackNavigator } from './stackNavigator';

const Stack = createStackNavigator();
/**
 * Built once on load, so all three cards share one options object. The colour in it is fixed by
 * then as well.
 */
const screenOptions = { cardStyle: getDefaultStyle() };

/** Who is watching, and what belongs to each of them. */
export const ProfileStack = () => (
  <View style={drawerStyles.profileFrame}>
    <Stack.Navigator initialRouteName={ROUTE_NAMES.SelectProfile} screenOptions={screenOptions}>
      <Stack.Screen name={ROUTE_NAMES.SelectProfile} component={SelectProfile} />
      <Stack.Screen name={ROUTE_NAMES.EditProfile} component={EditProfile} />
      <Stack.Screen name={ROUTE_NAMES.AvatarSelection} component={AvatarSelection} />
    </Stack.Navigator>
  </View>
);
