/*
 * Draws the tenant's sections in a drawer that starts at home and whose Back follows the history
 * of visits. Each section either stays mounted when left or is built anew, and watchlists join
 * where the tenant has them. On mount a profile change that was under way is ended, and the
 * profile list is requested again if there was one.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { UserProfileActions } from '../../data/user/profiles/actions';
import { LazyComponent } from '../../icons/LazyComponent';
import { endProfileChange } from '../../navigation/profileChoice';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { NodeContextWrapper } from '../sidebar/NodeContext';
import { createDrawerNavigator, type DrawerContentProps } from './drawerNavigator';
import { drawerStyles } from './navigatorStyles';
import { screens } from './screenRegistry';

const Drawer = createDrawerNavigator();

const MainStackSidebar = LazyComponent<DrawerContentProps>(
  async () => (await import('../sidebar/MainStackSidebar')).MainStackSidebar,
);

/** What most viewers see first. Loaded ahead, it is drawn all at once; whoever draws it tells of failures. */
export const fetchMainStack = () =>
  Promise.all([screens[ROUTE_NAMES.Home]?.preload(), MainStackSidebar.preload()]).catch(
    () => undefined,
  );

/**
 * Defined outside MainStack so that it stays the same component; made anew at each render, it
 * would remount the sidebar and lose its state.
 */
const Sidebar = (props: DrawerContentProps) => (
  <NodeContextWrapper>
    <MainStackSidebar {...props} />
  </NodeContextWrapper>
);

/**
 * These two keep their state while the viewer is in another section.
 */
const KEPT = [ROUTE_NAMES.Home, ROUTE_NAMES.Browse];
const BUILT_ANEW = [
  ROUTE_NAMES.Schedule,
  ROUTE_NAMES.Releases,
  ROUTE_NAMES.Search,
  ROUTE_NAMES.Grid,
  ROUTE_NAMES.CustomSection,
];

const routes = [
  ...KEPT.map((name) => ({ name, unmountOnBlur: false })),
  ...BUILT_ANEW.map((name) => ({ name, unmountOnBlur: true })),
];

/**
 * Kept apart from the fixed routes, as only the settings read during a render tell whether it
 * belongs.
 */
const WATCHLISTS = { name: STACK_NAMES.Watchlists, unmountOnBlur: false };

/** The sections with their sidebar. */
export function MainStack() {
  const dispatch = useDispatch();
  const { watchlistsEnabled } = useRealmSettings();
  useEffect(() => {
    endProfileChange()
      .then((hasChanged) => {
        // Without a change the list in the store is left as it is.
        if (hasChanged) dispatch(UserProfileActions.fetchProfileListRequest());
      })
      .catch((error) => console.warn('The profile change could not be read', error));
  }, [dispatch]);

  return (
    <Drawer.Navigator
      Content={Sidebar}
      backBehavior="history"
      initialRouteName={ROUTE_NAMES.Home}
      sceneStyle={drawerStyles.mainScene}
    >
      {[...routes, ...(watchlistsEnabled ? [WATCHLISTS] : [])].map(({ name, unmountOnBlur }) => {
        // A section without a registered screen is skipped.
        const Screen = screens[name];
        return (
          Screen && (
            <Drawer.Screen key={name} name={name} component={Screen} options={{ unmountOnBlur }} />
          )
        );
      })}
    </Drawer.Navigator>
  );
}
