/*
 * Puts the main sidebar together: the menus from the store are split into two lists for this
 * viewer and drawn, with the profile tab between them, inside a SidebarWrapper. The wrapper's
 * render function supplies the expanded state and the way to collapse, which go down to both lists
 * along with the current route. A tab can open the live-now panel through state kept here, and the
 * panel is drawn beside the wrapper. The component is memoised on the route, so other changes have
 * to reach it through its hooks.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { $authentication } from '../../core/session';
import type { NavigationMenuItem } from '../../data/content/menu/types';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { screenFocusKeys } from '../../focus/state';
import { ChannelType, useSocketManager } from '../../live/useSocketManager';
import { getActiveRoute } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { useStore } from '../../store/useStore';
import { theme } from '../../theme/theme';
import type { DrawerContentProps } from '../navigation/drawerNavigator';
import { isScreenAvailable } from '../navigation/screenRegistry';
import { LiveNowSidebar } from './live/LiveNowSidebar';
import { MainStackMenu } from './MainStackMenu';
import { splitMenus } from './menuSplit';
import { ProfileTab } from './ProfileTab';
import { SidebarWrapper } from './SidebarWrapper';
import { styles } from './styles';
import { getTabFocusKey } from './Tab';
import { getTabHeight, TabHeightContext } from './tabHeight';
import { getSectionText, isTabActive, type RouteParams } from './tabTarget';

const LIVE_CHANNELS = [ChannelType.LIVE, ChannelType.EPG];

function useMenus() {
  const { menus, isFetching } = useStore(({ menu }) => menu);
  const { watchlistsEnabled } = useRealmSettings();
  // These are read from the session object while rendering, so a change of login shows with the
  // next render.
  const { isGuest, isLoggedIn } = $authentication;
  const lists = splitMenus(menus ?? [], {
    isGuest,
    isLoggedIn,
    watchlistsEnabled,
    isScreenAvailable,
  });
  return { ...lists, isFetching };
}

/** The live-now panel has just closed, and focus is on the sidebar. */
const isFocusKeptForSidebar = () =>
  Boolean(screenFocusKeys.get(getActiveRoute()?.key ?? '')?.includes(FocusKeys.SIDE_NAV_BAR));

const getRoute = ({ state }: DrawerContentProps) => {
  // An index without a route gives an empty name, and a route without params an empty record, so
  // the section can be read in either case.
  const { name = '', params = {} } = state.routes[state.index] ?? {};
  return { name, params: params as RouteParams };
};

const getItemKey = (item: NavigationMenuItem) => getTabFocusKey(getSectionText(item), item.title);

/**
 * When this is true, memo skips the render. The index alone would not do: if the route at index 0
 * goes from section A to section B, the index stays the same, yet the active tab has to move.
 * Changes to other params are passed over.
 */
const isSameRoute = (before: DrawerContentProps, after: DrawerContentProps) =>
  before.state.index === after.state.index &&
  getRoute(before).params.section === getRoute(after).params.section;

/** The way between the sections; stays up with what is live for as long as they are open. */
export const MainStackSidebar = memo(function MainStackSidebar(props: DrawerContentProps) {
  const { name: routeName, params: routeParams } = getRoute(props);
  const { primaryMenu, secondaryMenu, isFetching } = useMenus();
  const [isLiveTabOpen, setIsLiveTabOpen] = useState(false);
  // The initialiser runs once, so the channels are settled when the sidebar mounts and keep the
  // same array for every later render. Without live content in the realm's settings the list is
  // empty.
  const [channels] = useState(() => ($realm.data?.settings.hasLive ? LIVE_CHANNELS : []));
  useSocketManager(channels);

  // This has to stay below the hooks: React needs the same hooks in the same order on each render,
  // whether or not the menus are still being fetched.
  if (isFetching) return null;

  const [first] = primaryMenu?.items ?? [];
  // Primary items are searched first, so they win if an item of each list matches the route.
  // Without a match there is no active key for the wrapper.
  const active = [...(primaryMenu?.items ?? []), ...(secondaryMenu?.items ?? [])].find((item) =>
    isTabActive(item, routeName, routeParams),
  );
  const hasProfiles =
    $realm.isProfilesEnabled &&
    $authentication.isLoggedIn &&
    isScreenAvailable(STACK_NAMES.Profile);
  // One count for both lists, so that all rows share one height. Five primary and two secondary
  // items with the profile tab make 8.
  const tabCount =
    (primaryMenu?.items.length ?? 0) + (secondaryMenu?.items.length ?? 0) + Number(hasProfiles);
  return (
    <>
      {isLiveTabOpen && (
        <LiveNowSidebar
          setIsLiveTabOpen={setIsLiveTabOpen}
          firstTabKey={first ? getItemKey(first) : ''}
        />
      )}
      <SidebarWrapper
        stackName={STACK_NAMES.Main}
        initialExpandedState={!Platform.isAndroid && isFocusKeptForSidebar()}
        activeTabKey={active && getItemKey(active)}
      >
        {(expanded, collapse) => {
          const list = {
            isExpanded: expanded,
            onPressCallback: collapse,
            routeName,
            routeParams,
            setIsLiveTabOpen,
          };
          // The first primary item speaks for its whole list. When folded and without an icon
          // there, the line is hidden by style but stays mounted, and it is hidden as well when
          // the primary list is empty.
          const isSeparated = Boolean(first && (first.style?.iconUrl || expanded));
          return (
            <FocusGuide autoFocus isEnabledForAndroid>
              <TabHeightContext.Provider value={getTabHeight(tabCount)}>
                <View style={styles.sidebarMenuSectionList}>
                  <View style={styles.sidebarPrimarySection}>
                    <MainStackMenu
                      {...list}
                      menu={primaryMenu}
                      isSecondaryMenu={false}
                      shouldRestoreFocus={false}
                    />
                  </View>
                  {Boolean(secondaryMenu?.items.length) && (
                    <View
                      style={[
                        styles.menuSeparator,
                        { backgroundColor: theme.WHITE_TRANSLUCENT },
                        !isSeparated && styles.menuSeparatorHidden,
                      ]}
                    />
                  )}
                  <View style={styles.sidebarSecondarySection}>
                    {hasProfiles && <ProfileTab expanded={expanded} />}
                    <MainStackMenu
                      {...list}
                      menu={secondaryMenu}
                      isSecondaryMenu
                      shouldRestoreFocus
                    />
                  </View>
                </View>
              </TabHeightContext.Provider>
            </FocusGuide>
          );
        }}
      </SidebarWrapper>
    </>
  );
}, isSameRoute);
