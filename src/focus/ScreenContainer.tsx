import { NavigationContext } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { useIsRTL } from '../i18n/RTLContext';
import { getActiveRoute } from '../navigation/navigationService';
import { ROUTE_NAMES } from '../navigation/routeConstants';
import { isOverlayOpen } from '../store/overlaySelectors';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { ErrorBoundary } from './ErrorBoundary';
import { allBoundariesExcept, FocusContainer } from './FocusContainer';
import { FocusKeys } from './focusKeys';
import { NavigationDirection } from './remoteKeys';
import { engine, screenFocusKeys } from './state';
import { useKeyPress } from './useKeyPress';

const RESTORE_IN_MS = 300;

/** Whether a sidebar stands beside the screen; null outside of any. */
export const ScreenContainerContext = createContext<{ hasSidebar: boolean | null }>({
  hasSidebar: null,
});

/** Keeps the system's focus from leaving forwards. */
export function useTrapFocusForwardProps() {
  return useIsRTL() ? { trapFocusLeft: true } : { trapFocusRight: true };
}

/** What had focus on the screen gets it back, unless something lies over it. */
function restoreFocus(): void {
  const focusKey = screenFocusKeys.get(getActiveRoute()?.key ?? '');
  const node = focusKey ? engine.get(focusKey) : undefined;
  if (node?.options.isFocusRestorable && !isOverlayOpen()) engine.enterPage(node.key);
}

function useFocusRestore(isFocusable: boolean) {
  const navigation = useContext(NavigationContext);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Who has pressed a key by then has moved on from there.
  useKeyPress((key) => {
    if (key) clearTimeout(timer.current);
  });
  useEffect(() => {
    if (!navigation || !isFocusable) return undefined;
    const stops = [
      navigation.addListener('focus', () => {
        timer.current = setTimeout(restoreFocus, RESTORE_IN_MS);
      }),
      navigation.addListener('blur', () => clearTimeout(timer.current)),
    ];
    return () => {
      clearTimeout(timer.current);
      for (const stop of stops) stop();
    };
  }, [navigation, isFocusable]);
}

type Props = {
  /** The name of its route. */
  screenName: string;
  children?: ReactNode;
  /** Tells screens of one route apart. */
  sectionId?: string;
  hasSidebar?: boolean;
  isAccountScreen?: boolean;
  focusable?: boolean;
  /** A question over the page that it was asked on, which has the focus back afterwards. */
  isLayer?: boolean;
};

function Screen({
  screenName,
  children,
  sectionId,
  hasSidebar = false,
  isAccountScreen = false,
  focusable = true,
  isLayer,
}: Props) {
  const isRTL = useIsRTL();
  const forwardTrap = useTrapFocusForwardProps();
  useFocusRestore(focusable);
  const context = useMemo(() => ({ hasSidebar }), [hasSidebar]);

  const isBesideSidebar = hasSidebar || isAccountScreen;
  const sidebarSide = isRTL ? NavigationDirection.RIGHT : NavigationDirection.LEFT;
  const size = [
    styles.screen,
    hasSidebar && styles.besideSidebar,
    isAccountScreen && styles.fitting,
  ];
  const view = (
    <View
      {...forwardTrap}
      trapFocusDown
      trapFocusUp={!(Platform.isTVOS && screenName === ROUTE_NAMES.Search)}
      {...(!isBesideSidebar && { trapFocusLeft: true, trapFocusRight: true })}
      style={[size, isAccountScreen && styles.account]}
      testID={`screen-${sectionId ?? screenName}`.toLowerCase()}
    >
      {children}
    </View>
  );
  if (!focusable) return view;
  return (
    <FocusContainer
      focusKey={`${FocusKeys.SCREEN_PREFIX}${screenName}`.toUpperCase()}
      isFocusBoundary
      isLayer={isLayer}
      focusBoundaryDirections={allBoundariesExcept(isBesideSidebar ? sidebarSide : '')}
    >
      <ScreenContainerContext.Provider value={context}>{view}</ScreenContainerContext.Provider>
    </FocusContainer>
  );
}

/** Every screen's frame: its size, its scope of focus, and a fallback should it fail. */
export const ScreenContainer = (props: Props) => (
  <ErrorBoundary>
    <Screen {...props} />
  </ErrorBoundary>
);

const { DEVICE_HEIGHT, DEVICE_WIDTH, SIDEBAR_COLLAPSED, GUTTER } = Styles;

const styles = StyleSheet.create({
  screen: { height: DEVICE_HEIGHT, width: DEVICE_WIDTH },
  besideSidebar: { width: DEVICE_WIDTH - SIDEBAR_COLLAPSED },
  fitting: { width: 'auto' },
  account: { paddingStart: GUTTER, backgroundColor: theme.BACKGROUND_COLOR },
});
