/*
 * Draws the screens of the account in a drawer. Which ones there are is worked out at each render
 * from the tenant's settings and from whether preferences are offered, and a name that the screen
 * registry lacks is left out.
 */
import { useRealmSettings } from '../../core/realm/settingsContext';
import { FocusContainer } from '../../focus/FocusContainer';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { AccountStackSidebar } from '../sidebar/account/AccountStackSidebar';
import { arePreferencesOffered } from '../sidebar/account/accountEntries';
import { createDrawerNavigator } from './drawerNavigator';
import { drawerStyles } from './navigatorStyles';
import { screens } from './screenRegistry';

const Drawer = createDrawerNavigator();

/** What belongs to the account, beside a sidebar of its own. */
export function AccountStack() {
  const { watchlistsEnabled } = useRealmSettings();
  // Watchlists take the place of favourites. With them enabled and no preferences on offer, the
  // list is History, Watchlists, Partitions.
  const names = [
    ROUTE_NAMES.History,
    watchlistsEnabled ? STACK_NAMES.Watchlists : ROUTE_NAMES.Favourites,
    ...(arePreferencesOffered() ? [ROUTE_NAMES.Preferences] : []),
    ROUTE_NAMES.Partitions,
  ];
  return (
    <FocusContainer isFocusBoundary focusable={false} webStyles={drawerStyles.accountFrame}>
      <Drawer.Navigator Content={AccountStackSidebar} sceneStyle={drawerStyles.accountScene}>
        {names.map((name) => {
          const Screen = screens[name];
          // Partitions alone is unmounted when it is left, so it starts afresh at the next visit;
          // the others keep their state.
          const unmountOnBlur = name === ROUTE_NAMES.Partitions;
          return (
            Screen && (
              <Drawer.Screen
                key={name}
                name={name}
                component={Screen}
                options={{ unmountOnBlur }}
              />
            )
          );
        })}
      </Drawer.Navigator>
    </FocusContainer>
  );
}
