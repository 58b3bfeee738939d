/*
 * Builds the root navigator and keeps the rest of the app in step with it. Changes of the
 * navigation state go through one handler, which prunes the history, records the current route in
 * the store and applies the account's language. The hooks beside it follow that recorded route,
 * the player, the keyboard and the connection. The container is held in navigatorRef, so that code
 * outside the components can navigate as well.
 */
import {
  CommonActions,
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
} from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { routingInstrumentation } from '../../core/log/crashReporting';
import { appBuildEnv } from '../../core/platform/buildEnv';
import { Platform } from '../../core/platform/Platform';
import { getIsHardwareSupported } from '../../core/platform/tizenVersion';
import { CurrentRouteActions } from '../../data/app/currentRoute';
import { EContentType } from '../../data/content/enums';
import { ERROR_CODES, Overlays } from '../../data/overlay/model';
import { OverlayActionTypes } from '../../data/overlay/overlayReducer';
import { AccountSelectors } from '../../data/user/account/selectors';
import { addKeyListener } from '../../device/page';
import { BACK_LAYERS, ownBackKey } from '../../focus/backKey';
import { ErrorBoundary } from '../../focus/ErrorBoundary';
import { LayerGround } from '../../focus/LayerGround';
import { currentFocusKeyRef } from '../../focus/state';
import { languageToLocaleString } from '../../i18n/locale';
import { useIsRTL } from '../../i18n/RTLContext';
import { useTranslate } from '../../i18n/TranslationContext';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import { useAppState } from '../../navigation/appState';
import {
  getCurrentRoute,
  setShouldReloadAfterProfileChange,
  shouldReloadAfterProfileChange,
} from '../../navigation/navigationHelpers';
import { getActiveRoute } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { DELAYED_REFRESH_ROUTES } from '../../navigation/routeLists';
import { useAppLifecycleMonitors } from '../../store/useAppLifecycleMonitors';
import { useStore } from '../../store/useStore';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { NavigationTheme, theme } from '../../theme/theme';
import { useAppScreenSaver } from '../screen-saver/useAppScreenSaver';
import { Splash } from '../splash/Splash';
import { canUpdateLocale } from '../startup/canUpdateLocale';
import { IncompatibilityMessage } from '../startup/HardwareSupport';
import { refreshAppData, refreshAppLanguage, refreshContent } from '../startup/refresh';
import { useDefaultPlatformEventReactions } from '../startup/usePlatformEventReactions';
import { fetchMainStack, MainStack } from './MainStack';
import { handleBackPress, handleKeydown, onNavigationStateChange } from './navigationHandlers';
import { pruneRoutes } from './routePruning';
import { screen, screens } from './screenRegistry';
import { createRootNavigator } from './stackNavigator';

const Root = createRootNavigator();
/**
 * The import sits inside the function, so the account's module is not loaded along with this one.
 */
const AccountStack = screen(async () => (await import('./AccountStack')).AccountStack);
/**
 * The spread is shallow: a key that NavigationTheme has replaces the default one whole, nested
 * values included.
 */
const containerTheme = { ...DefaultTheme, ...NavigationTheme };

type RouteParams = {
  id?: string | number;
  type?: string;
  showVideoOverlay?: boolean;
  isTrailer?: boolean;
};

/** Pages of one collection are one page. */
const getCollectionId = ({ params }: { params?: RouteParams }) => params?.id?.toString();

/**
 * All live players are one player; others are told apart by what they play. A trailer stands beside
 * the player it was opened from, so that Back leads there.
 */
const getVideoPlayerId = ({ params }: { params?: RouteParams }) => {
  // A trailer with the id 12 becomes 'trailer-12' and so never meets the player of video 12, whose
  // identity is '12'.
  if (params?.isTrailer) return `trailer-${params.id}`;
  // Only an explicit false counts. Video 12 without the flag is '12', while with showVideoOverlay
  // false it shares '-singleton' with the live players.
  return params?.showVideoOverlay === false || params?.type === EContentType.LIVE
    ? '-singleton'
    : params?.id?.toString();
};

/**
 * Handed to the navigator as getId. A page that is not named here gets none and goes by its name
 * alone.
 */
const IDENTITIES: Record<string, typeof getCollectionId> = {
  [STACK_NAMES.VideoPlayer]: getVideoPlayerId,
  [STACK_NAMES.Playlist]: getCollectionId,
  [STACK_NAMES.Season]: getCollectionId,
};

/** Nothing comes in slowly over a picture that may be moving already. */
const getPlayerOptions = ({ route }: { route: { params?: RouteParams } }) => ({
  isAnimated: Boolean(route.params?.showVideoOverlay),
});

/**
 * Read once as the module loads, so neither this nor the app switcher's flag changes the set of
 * screens while the app runs.
 */
const isHardwareSupported = getIsHardwareSupported();
const { isAppSwitcher } = appBuildEnv;

/**
 * Names without a registered screen are dropped here, so a build may leave pages out without
 * touching this list.
 */
const PAGES = [
  ...(isAppSwitcher ? [STACK_NAMES.AppSwitcherInterstitial] : []),
  STACK_NAMES.Guest,
  STACK_NAMES.Authentication,
  STACK_NAMES.Profile,
  STACK_NAMES.Alert,
  STACK_NAMES.Upgrade,
  STACK_NAMES.VideoPlayer,
  STACK_NAMES.Playlist,
  STACK_NAMES.Season,
].filter((name) => screens[name]);

/**
 * Both handlers are functions of a module and hold no state of a render, so they are registered
 * once and given up on unmount.
 */
function useBackKey() {
  useEffect(() => {
    const stops = [ownBackKey(handleBackPress, BACK_LAYERS.ROOT)];
    if (Platform.isWebBased) stops.push(addKeyListener('keydown', handleKeydown));
    return () => stops.forEach((stop) => void stop());
  }, []);
}

/** A refresh that came due while a video played runs once the player is left. */
function useDelayedRefresh() {
  const dispatch = useDispatch();
  const shouldDelayRefresh = useStore(({ currentRoute }) => currentRoute.shouldDelayRefresh);
  const isPlayerReady = useStore(({ videoPlayerStatus }) => videoPlayerStatus.isPlayerReady);
  const page = useStore(({ currentRoute }) => currentRoute.currentRoute?.name);
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each page, as a player may be left that was not ready
  useEffect(() => {
    // The route is asked of the navigator itself, as the page from the store only makes the effect
    // run. It is put in lower case, so the names in DELAYED_REFRESH_ROUTES have to be in lower
    // case too.
    const route = getActiveRoute()?.name.toLowerCase() ?? '';
    if (!shouldDelayRefresh || isPlayerReady || DELAYED_REFRESH_ROUTES.includes(route)) return;
    dispatch(CurrentRouteActions.finishDelayedAppRefresh());
    refreshAppData();
  }, [dispatch, shouldDelayRefresh, isPlayerReady, page]);
}

/** Tells of a lost connection; while the viewer types, it waits. */
function useOfflineNotice() {
  const dispatch = useDispatch();
  const { isAppConnected } = useAppLifecycleMonitors();
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  // False until the app has been connected once, so a start without a connection raises no notice
  // here. Each loss is told once, and the next only after the connection has come back.
  const isNews = useRef(false);
  useEffect(() => {
    if (isAppConnected) isNews.current = true;
    // With the keyboard open the news stays untold. The effect runs again when the keyboard
    // closes, and tells it then if the connection is still gone.
    if (isAppConnected || !isNews.current || isKeyboardOverlayOpen) return;
    isNews.current = false;
    if (!(Platform.isWebBased || Platform.isFireTV)) return;
    // The focused key is read at this moment, before the notice takes the focus, so that closing
    // it can lead back there.
    dispatch({
      type: OverlayActionTypes.LOAD_OVERLAY,
      payload: {
        route: Overlays.Error,
        payload: {
          code: ERROR_CODES.OFFLINE,
          goBackButton: false,
          focusKeyOnClose: currentFocusKeyRef.current,
          navigation: navigatorRef,
        },
        styleOverrides: {},
      },
    });
  }, [dispatch, isAppConnected, isKeyboardOverlayOpen]);
}

/** The account's language is the app's, from the first screen after a sign-in on. */
function useAccountLocale() {
  const userLanguage = useStore(AccountSelectors.getUserLanguage);
  const { changeLocale, locale, isUpdatingLocale, setIsUpdatingLocale } = useTranslate();
  const wanted = userLanguage && languageToLocaleString(userLanguage);
  useEffect(() => {
    // The update counts as finished only once the locale in use is the wanted one; until then sync
    // starts no second change.
    if (isUpdatingLocale && wanted === locale) setIsUpdatingLocale(false);
  }, [isUpdatingLocale, wanted, locale, setIsUpdatingLocale]);
  // Does nothing while the language is unknown, already in use or being changed, so it may be
  // called as often as the viewer moves.
  const sync = () => {
    if (!canUpdateLocale() || !wanted || wanted === locale || isUpdatingLocale) return;
    // Read before the change, as the platform's locale may be another one afterwards. If it was
    // the wanted one already, refreshAppLanguage is not called.
    const before = Platform.locale();
    changeLocale(wanted)
      .then(() => before !== wanted && refreshAppLanguage())
      .catch((error) => console.warn('The account language could not be applied', error));
  };
  // The language of a profile may come when the viewer is on the first screen already.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for a new language of the account only
  useEffect(sync, [wanted]);
  // Handed out so that each move tries again, as canUpdateLocale may have refused when the
  // language arrived.
  return sync;
}

type Props = { isAppReady?: boolean; onNavigationStateChange?: (state: unknown) => void };

/** The root of all screens, and what the whole app does when the viewer moves. */
export function AppContainer({ onNavigationStateChange: onStateChange }: Props) {
  const dispatch = useDispatch();
  const isRTL = useIsRTL();
  const { isReloading } = useAppState();
  const syncLocale = useAccountLocale();
  useDefaultPlatformEventReactions();
  useAppScreenSaver();
  useBackKey();
  useDelayedRefresh();
  useOfflineNotice();
  useEffect(() => {
    // Without the app switcher the splash is the first route, and the main stack is fetched while
    // it stands.
    if (!isAppSwitcher) fetchMainStack();
  }, []);

  const onChange = (state?: NavigationState) => {
    // What is drawn ahead behind the splash is no move.
    const isBehindSplash = state?.routes[state.index]?.name === STACK_NAMES.Splash;
    // During a reload nothing below runs, so neither the stored route nor the history follows the
    // moves made then.
    if (isReloading || !state || isBehindSplash) return;
    onNavigationStateChange(state, onStateChange);
    // The reset changes the state and so leads back into this handler. For a history that is
    // already pruned, pruneRoutes has to return nothing, or this would not come to rest.
    const pruned = pruneRoutes(state);
    if (pruned) navigatorRef.dispatch(CommonActions.reset(pruned));
    // The flag is cleared only when refreshContent reports success; otherwise the next move tries
    // again.
    if (shouldReloadAfterProfileChange.current && refreshContent()) {
      setShouldReloadAfterProfileChange(false);
    }
    const { name = '', params } = getCurrentRoute(state);
    // The stored name is what makes useDelayedRefresh look again after each move.
    dispatch(CurrentRouteActions.setCurrentRoute({ name, params }));
    syncLocale();
  };
  // The container keeps the first function it is given for events of one frame.
  const latest = useRef(onChange);
  // Renewed at each render, so that the callback, which never changes, still reaches the current
  // isReloading and syncLocale.
  latest.current = onChange;
  const handleStateChange = useCallback((state?: NavigationState) => latest.current(state), []);

  // Waits for the container to be ready, as navigatorRef has no navigation to report before that.
  const handleReady = () => {
    if (Platform.isAndroid || Platform.isTVOS) {
      routingInstrumentation.registerNavigationContainer(navigatorRef);
    }
  };

  return (
    <ErrorBoundary isFocusRestorable={false}>
      <LayerGround
        style={[styles.root, { direction: isRTL ? 'rtl' : 'ltr' }]}
        testID={GENERIC_TEST_ID.ROOT}
      >
        <NavigationContainer
          ref={navigatorRef}
          theme={containerTheme}
          documentTitle={{ enabled: false }}
          onReady={handleReady}
          onStateChange={handleStateChange}
        >
          <Root.Navigator
            initialRouteName={
              isAppSwitcher ? STACK_NAMES.AppSwitcherInterstitial : STACK_NAMES.Splash
            }
            screenOptions={{ cardStyle: styles.card }}
          >
            <Root.Screen
              name={STACK_NAMES.Splash}
              component={Splash}
              options={{ cardStyle: { backgroundColor: theme.SPLASH_BACKGROUND_COLOR } }}
            />
            {!isHardwareSupported && (
              <Root.Screen
                name={STACK_NAMES.IncompatibilityMessage}
                component={IncompatibilityMessage}
              />
            )}
            <Root.Screen name={STACK_NAMES.Main} component={MainStack} />
            <Root.Screen name={STACK_NAMES.Account} component={AccountStack} />
            {PAGES.map((name) => {
              // The lookup is typed as possibly empty, hence the check, although PAGES holds
              // registered names only.
              const Page = screens[name];
              return (
                Page && (
                  <Root.Screen
                    key={name}
                    name={name}
                    component={Page}
                    getId={IDENTITIES[name]}
                    options={name === STACK_NAMES.VideoPlayer ? getPlayerOptions : undefined}
                  />
                )
              );
            })}
          </Root.Navigator>
        </NavigationContainer>
      </LayerGround>
    </ErrorBoundary>
  );
}

/**
 * The card's background is the default for all root screens; the splash overrides it in its own
 * options.
 */
const styles = StyleSheet.create({
  root: { width: '100%', height: '100%', backgroundColor: theme.BACKGROUND_COLOR },
  card: { backgroundColor: theme.BACKGROUND_COLOR },
});
