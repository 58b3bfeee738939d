import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Logo } from '../../auth/sign-in/frame/Logo';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { allBoundariesExcept, FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { NavigationDirection } from '../../focus/remoteKeys';
import { currentFocusKeyRef, engine, setFocusRef } from '../../focus/state';
import { useIsRTL } from '../../i18n/RTLContext';
import { useAppState } from '../../navigation/appState';
import { getActiveSceneName } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { useStore } from '../../store/useStore';
import { SIDE_BAR_MENU_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { HiddenFocus } from './HiddenFocus';
import { styles } from './styles';

/** Focus that only passes through doesn't open the sidebar. */
const REST_IN_MS = 100;

/** The open state, following the focus after a moment. */
function useExpansion(isExpandedAtFirst: boolean) {
  const [expanded, setExpanded] = useState(isExpandedAtFirst);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const schedule = useCallback((isExpanded: boolean) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setExpanded(isExpanded), REST_IN_MS);
  }, []);
  const collapse = useCallback(() => {
    clearTimeout(timer.current);
    setExpanded(false);
  }, []);
  return { expanded, schedule, collapse };
}

/** Leads the system's focus to the tab, where the engine's own goes by itself. */
function useGuideTo(tabKey = '') {
  const [destinations, setDestinations] = useState<object[]>();
  // Before the next key: it may come as soon as the page that was gone back to has its focus.
  useLayoutEffect(() => {
    const view = engine.get(tabKey)?.view;
    setDestinations(view ? [view] : undefined);
  }, [tabKey]);
  return destinations;
}

type Props = {
  /** The root route that holds the sidebar. */
  stackName: string;
  initialExpandedState?: boolean;
  /** Neither folds nor dims the screen. */
  keepOpen?: boolean;
  /** The tab that focus comes to. */
  activeTabKey?: string;
  children?: (expanded: boolean, collapse: () => void) => ReactNode;
};

/** The column beside the screens: a rail of icons, open while the viewer is in it. */
export function SidebarWrapper({
  stackName,
  initialExpandedState = false,
  keepOpen = false,
  activeTabKey,
  children,
}: Props) {
  const { expanded, schedule, collapse } = useExpansion(initialExpandedState);
  const destinations = useGuideTo(activeTabKey);
  const isRTL = useIsRTL();
  const isInFront = useIsFocused();
  const { isReloading } = useAppState();
  const isRefreshingContent = useStore(({ screenSaver }) => screenSaver.isRefreshingContent);

  const handleFocusChange = (isInside: boolean) => {
    const canExpand =
      currentFocusKeyRef.current.startsWith(FocusKeys.SIDE_NAV_BAR) &&
      isInFront &&
      !(isReloading && Platform.isAndroid) &&
      !isRefreshingContent;
    if (isInside && canExpand) schedule(true);
    else if (!isInside && !keepOpen) schedule(false);
  };

  /** The pointer of some televisions leaves the sidebar without a key press. */
  const leaveByPointer = () => {
    collapse();
    setFocusRef?.(`${FocusKeys.SCREEN_PREFIX}${getActiveSceneName() ?? ''}`.toUpperCase());
  };

  const towardsScreen = isRTL ? NavigationDirection.LEFT : NavigationDirection.RIGHT;
  const outerTrap = isRTL ? { trapFocusRight: true } : { trapFocusLeft: true };
  const menu = (
    <FocusContainer
      focusKey={`sidebar-${stackName}`}
      isFocusBoundary
      isMenu
      focusBoundaryDirections={allBoundariesExcept(towardsScreen)}
      preferredChildFocusKey={activeTabKey}
      onFocusChange={handleFocusChange}
    >
      {expanded && !keepOpen && (
        <View
          pointerEvents={deviceFlags.isWebOs ? 'auto' : 'none'}
          onPointerEnter={deviceFlags.isWebOs ? leaveByPointer : undefined}
          style={[styles.overlay, { backgroundColor: theme.BACKGROUND_COLOR }]}
        />
      )}
      <FocusGuide
        autoFocus
        destinations={destinations}
        isEnabledForAndroid={!isRTL}
        style={styles.focusGuide}
      >
        <View
          {...outerTrap}
          trapFocusUp
          trapFocusDown
          testID={SIDE_BAR_MENU_ID.SIDE_BAR_MENU}
          style={[
            styles.sidebarWrapper,
            { backgroundColor: theme.BACKGROUND_COLOR },
            expanded && styles.sidebarWrapperExpanded,
          ]}
        >
          <View style={styles.logoContainer}>
            <Logo style={expanded ? styles.logoExpanded : styles.logo} />
          </View>
          <View style={styles.childContainer}>{children?.(expanded, collapse)}</View>
        </View>
      </FocusGuide>
    </FocusContainer>
  );
  return (
    <>
      {/* Not a part of the menu, where whoever has gone stays. */}
      {!Platform.isWebBased && stackName !== STACK_NAMES.Account && <HiddenFocus />}
      {menu}
    </>
  );
}
