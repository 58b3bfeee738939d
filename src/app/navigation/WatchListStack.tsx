/*
 * Stacks a single watchlist over the selection of all of them, which comes first and keeps its
 * state while the other is open.
 */
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { Watchlist } from '../../screens/account/watchlists/Watchlist';
import { WatchlistsContainer } from '../../screens/account/watchlists/WatchlistsContainer';
import { getDefaultStyle } from './navigatorStyles';
import { createStackNavigator } from './stackNavigator';

const Stack = createStackNavigator();
/**
 * Shared by both cards and built once, which is enough because the background doesn't change after
 * loading.
 */
const screenOptions = { cardStyle: getDefaultStyle() };

/** All watchlists, and the one that is open. */
export const WatchListStack = () => (
  <Stack.Navigator initialRouteName={ROUTE_NAMES.WatchlistsSelection} screenOptions={screenOptions}>
    <Stack.Screen name={ROUTE_NAMES.WatchlistsSelection} component={WatchlistsContainer} />
    <Stack.Screen name={ROUTE_NAMES.Watchlist} component={Watchlist} />
  </Stack.Navigator>
);
