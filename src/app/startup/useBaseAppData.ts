/*
 * Runs the app from its first render to its first screen and afterwards keeps settings, labels and
 * direction current for the contexts. The store is made when the module loads; the start then
 * reports through one merging update function into one state object. Landing waits until the
 * start, the splash and the consent are all through, and a shared ref tells the listeners whether
 * it is still to come. Until then, changed settings are not passed on by the realm listener, since
 * the start delivers them itself. Later returns from the background go through the app state
 * handler.
 */
import equal from 'fast-deep-equal';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type AppStateStatus, DeviceEventEmitter, I18nManager } from 'react-native';
import type { AnalyticsFacade } from '../../analytics/AnalyticsContext';
import type { AppStateValue } from '../../core/platform/appStates';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { getPlatformIntegrations } from '../../core/platform/integrations';
import { Platform } from '../../core/platform/Platform';
import { getIsHardwareSupported } from '../../core/platform/tizenVersion';
import { useAppStateListener } from '../../core/platform/useAppStateListener';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { AppLocusActions } from '../../data/app/appLocus';
import { CurrentRouteActions } from '../../data/app/currentRoute';
import { removeNode } from '../../device/page';
import { $translation } from '../../i18n/translationService';
import { getActiveSceneName, navigate, resetTo } from '../../navigation/navigationService';
import { IGNORED_REFRESH_ROUTES, STACK_NAMES } from '../../navigation/routeConstants';
import { DELAYED_REFRESH_ROUTES } from '../../navigation/routeLists';
import { $deepLink } from '../deeplink/DeepLinkService';
import { fetchMainStack } from '../navigation/MainStack';
import { SPLASH_ANIMATION_ENDED_EVENT } from '../splash/splashConstants';
import { configureStore } from '../store/configureStore';
import { getLanding, land, prepare } from './landing';
import { refreshAppData } from './refresh';
import { runInitialisation } from './runInitialisation';
import { applyTextDirection } from './textDirection';
import { isVersionSupported } from './versionGate';

/** The one store; wherever the app speaks of the store, it is this one. */
const store = configureStore();
const isHardwareSupported = getIsHardwareSupported();
/**
 * Made once, so that its identity stays the same from one drawing to the next.
 */
const imageTypeContext = { imageType: Platform.imageResizerFormat };

/** From the end of the splash on. */
const LANDING_IN_MS = 1000;
const UPGRADE_IN_MS = 800;

type StartupState = {
  isInitialised: boolean;
  hasSplashEnded: boolean;
  hasConsentEnded: boolean;
  realmData: typeof $realm.data;
  realmRawData: typeof $realm.dataRaw;
  labelsContext: { labels: typeof $translation.labels; activeLocale: string };
  analytics: AnalyticsFacade | null;
  userLanguage?: string;
  /** The app is about to start anew, in the other direction. */
  isTurning?: boolean;
};

/**
 * Handed to useState as a function, so the services are read at the first drawing only. On web
 * platforms consent counts as ended from the beginning, which also tells the start not to wait for
 * it.
 */
const getInitialState = (): StartupState => ({
  isInitialised: false,
  hasSplashEnded: false,
  hasConsentEnded: Platform.isWebBased,
  realmData: $realm.data,
  realmRawData: $realm.dataRaw,
  labelsContext: { labels: $translation.labels, activeLocale: Platform.locale() },
  analytics: null,
});

/** Timers that end with the app's root. */
function useTimers() {
  // Timers that have fired stay in the set; clearing them again does nothing.
  const pending = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const timers = pending.current;
    return () => timers.forEach(clearTimeout);
  }, []);
  // Keeps its identity, because the landing effect depends on it and would otherwise run at every
  // drawing.
  return useCallback((work: () => void, delay: number) => {
    pending.current.add(setTimeout(work, delay));
  }, []);
}

/**
 * A passing 'inactive' is neither stored nor answered. Data is refreshed only on the way from
 * background to active, while the status is stored for every other change.
 */
function handleAppStateChange(state: AppStateStatus, previous: AppStateStatus): void {
  if (state === 'inactive') return;
  if (state === 'active' && previous.includes('background')) {
    const route = getActiveSceneName()?.toLowerCase() ?? '';
    if (!Platform.isWebBased) {
      $realm.fetch().catch((error) => console.warn('The settings were not refreshed', error));
    }
    // On these routes only a mark is set in the store; the refresh itself is not begun here.
    // Ignored routes get neither.
    if (DELAYED_REFRESH_ROUTES.includes(route)) {
      store.dispatch(CurrentRouteActions.beginDelayedAppRefresh());
    } else if (!IGNORED_REFRESH_ROUTES.includes(route)) {
      refreshAppData();
    }
  }
  store.dispatch(AppLocusActions.setAppLocus({ status: state as AppStateValue }));
}

type Landing = {
  isGateOpen: boolean;
  canLand: boolean;
  splashEndedAt: { current: number };
  startTimer: ReturnType<typeof useTimers>;
  update: (change: Partial<StartupState>) => void;
};

/** Opens the first screen once the start is through, and tells whether that is still to come. */
function useLanding({ isGateOpen, canLand, splashEndedAt, startTimer, update }: Landing) {
  const { deepLink } = getPlatformIntegrations();
  // A ref and not state: changing it draws nothing, and callbacks made long ago still read its
  // present value.
  const isLandingPending = useRef(true);

  useEffect(() => {
    if (!isGateOpen) return undefined;
    if (!isVersionSupported()) {
      navigate(STACK_NAMES.Upgrade);
      return undefined;
    }
    if ($authentication.isLoggedIn) {
      update({ userLanguage: store.getState().account.userPreferences.data?.language });
    }
    // The effect may run again after landing; then it goes no further than the language above.
    if (!isLandingPending.current) return undefined;

    const openFirstScreen = async () => {
      // Noted before anything is awaited, to be compared once the delay is over.
      const front = getActiveSceneName();
      const landing = await getLanding(canLand);
      // Landing stays pending, so the effect can try again when canLand changes.
      if (!landing) return;
      // Without a session the screen opens at once, and landing stays pending: the next
      // defaultRoute event comes through here again.
      if (!landing.hasSession) {
        land(landing);
        return;
      }
      isLandingPending.current = false;
      prepare(landing);
      // With the splash ended at 5000 and the clock at 5300, 700 ms are left. At 6200 it would be
      // -200, which becomes 0 below.
      const rest = splashEndedAt.current + LANDING_IN_MS - performance.now();
      startTimer(
        async () => {
          // Whoever sees the first page can already go to the menu.
          if (landing.destination === STACK_NAMES.Main) await fetchMainStack();
          // A link opened meanwhile has led to its page.
          if (getActiveSceneName() !== front) return;
          land(landing);
          // The page that the host asked for before anybody could hear it.
          if (!deviceFlags.isComcast || landing.destination === STACK_NAMES.Main) {
            deepLink?.((target) => $deepLink.handleDeeplinkRedirect(target));
          }
        },
        Math.max(0, rest),
      );
    };
    // Added before the setup begins, so that an event raised during it is heard.
    $deepLink.addEventListener('defaultRoute', openFirstScreen);
    // A link that has already led to its page takes the place of the first screen.
    $deepLink.setup().then((hasLanded) => {
      if (hasLanded) isLandingPending.current = false;
    });
    // While landing is pending, the next run adds a listener with the new canLand; the old one has
    // to go first, or both would answer.
    return () => {
      if (isLandingPending.current) $deepLink.removeEventListener('defaultRoute', openFirstScreen);
    };
  }, [isGateOpen, canLand, deepLink, splashEndedAt, startTimer, update]);

  return isLandingPending;
}

/** Starts the app, lands on its first screen, and keeps what the contexts give up to date. */
export function useBaseAppData(hasAcknowledgedCompatibilityWarning: boolean) {
  const [state, setState] = useState(getInitialState);
  // Merges into the latest state, so changes that arrive close together from the start, the splash
  // and the listeners don't undo each other.
  const update = useCallback(
    (change: Partial<StartupState>) => setState((before) => ({ ...before, ...change })),
    [],
  );
  const startTimer = useTimers();
  // Zero until the splash has ended; the gate keeps landing from reading it before.
  const splashEndedAt = useRef(0);
  const heldSettings = useRef(state.realmRawData);
  // Renewed with every drawing, since the listener below is made once and would go on comparing
  // with the first settings.
  heldSettings.current = state.realmRawData;
  const isLandingPending = useLanding({
    isGateOpen: state.isInitialised && state.hasSplashEnded && state.hasConsentEnded,
    canLand: isHardwareSupported || hasAcknowledgedCompatibilityWarning,
    splashEndedAt,
    startTimer,
    update,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the app starts once
  useEffect(() => {
    const setDirection = (locale: string) => {
      const isTurning = applyTextDirection(locale, startTimer);
      // The splash covers the screen by itself.
      if (isTurning && !isLandingPending.current) update({ isTurning });
    };
    const translationListener = {
      notifyTranslationChange() {
        setState((before) => ({
          ...before,
          labelsContext: { ...before.labelsContext, labels: $translation.labels },
        }));
        // New labels can mean a new language, so the direction is checked along with them.
        setDirection(Platform.locale());
      },
    };
    const realmListener = {
      notifyRealmChange() {
        // As they were served: what screens read of them lacks the versions still supported.
        if (isLandingPending.current || equal($realm.dataRaw, heldSettings.current)) return;
        update({ realmData: $realm.data, realmRawData: $realm.dataRaw });
        // Nothing more to do when the upgrade screen is already in front or the version is still
        // served.
        if (getActiveSceneName() === STACK_NAMES.Upgrade || isVersionSupported()) return;
        // Back must not lead on into the app.
        startTimer(() => resetTo(STACK_NAMES.Upgrade), UPGRADE_IN_MS);
      },
    };
    $deepLink.listen();
    $translation.addListener(translationListener);
    $realm.addListener(realmListener);
    const splash = DeviceEventEmitter.addListener(SPLASH_ANIMATION_ENDED_EVENT, () => {
      // Has to come before the update, which may open the gate and start the landing that counts
      // from this moment.
      splashEndedAt.current = performance.now();
      if (Platform.isWebBased) removeNode('staticSplash');
      update({ hasSplashEnded: true });
      DeviceEventEmitter.removeAllListeners(SPLASH_ANIMATION_ENDED_EVENT);
    });
    runInitialisation({
      store,
      update,
      isConsentAwaited: !state.hasConsentEnded,
      applyTextDirection: setDirection,
    }).catch((error) => {
      console.error('The start broke off', error);
      // Opens the gate even so; otherwise the app would stay behind the splash. The end of the
      // splash is still awaited.
      update({ isInitialised: true, hasConsentEnded: true });
    });
    return () => {
      $translation.removeListener(translationListener);
      $realm.removeListener(realmListener);
      splash.remove();
    };
  }, []);

  useAppStateListener(handleAppStateChange);

  // Being ready does not include consent, while the landing gate does.
  return {
    ...state,
    isReady: state.isInitialised && state.hasSplashEnded,
    store,
    isRTL: I18nManager.isRTL,
    imageTypeContext,
  };
}
