/*
 * Lets the session act on the app around it: the host object turns its calls into navigation,
 * store actions, messages and error reports. Entering asks for the session's data, picks the first
 * screen and then watches for a waiting link; forgetting the viewer stops requests before it
 * empties the store; leaving leads to the guests' screen or the sections. Messages and leaving
 * both hold until the splash has gone. The only state kept here is the remover of the listener
 * that waits for a link.
 */
import { dropRunningRequests } from '../../core/http/requestSession';
import { sendError, setAuthTag, setSentryUser } from '../../core/log/crashReporting';
import { getPlatformIntegrations } from '../../core/platform/integrations';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import type { SessionHost } from '../../core/session/sessionHost';
import { ContentActions } from '../../data/content/actions';
import { LiveEventActions } from '../../data/content/liveEvent/actions';
import { MenuActions } from '../../data/content/menu/actions';
import { AccountHolderActions } from '../../data/user/accountHolder';
import { UserProfileActions } from '../../data/user/profiles/actions';
import { editProfileActions } from '../../data/user/profiles/editProfileActions';
import { closeLayers } from '../../focus/backKey';
import {
  getActiveSceneName,
  getDefaultRoutePromise,
  getSectionTarget,
  navigateToDefaultRoute,
  resetTo,
} from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { forgetProfileChoice, shouldNavigateToProfiles } from '../../navigation/profileChoice';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { tell, tellFailure } from '../../navigation/tell';
import { getStore } from '../../store';
import { forgetViewer } from '../../store/viewerData';
import { $deepLink } from '../deeplink/DeepLinkService';
import { isScreenAvailable } from '../navigation/screenRegistry';
import { dispatchInitialisationActions, FIRST_LIVE_PAGE } from './initialisationActions';
import { getInitialisationData } from './initialisationData';

/** What lies below belongs to the session before. */
const resetToSection = (stackName: string, section: string) =>
  resetTo(stackName, getSectionTarget(STACK_NAMES.Main, section));

/**
 * Does nothing at first, so openWaitingLink can call it without asking whether a listener exists.
 */
let stopWaitingForLink = () => {};

/** A link that the host holds back until somebody has signed in opens over the first screen. */
function openWaitingLink(): void {
  // Comes before the check for an integration, so that a listener from an earlier sign-in goes
  // even if there is none now.
  stopWaitingForLink();
  const { deepLink } = getPlatformIntegrations();
  if (!deepLink) return;
  // The host is asked at each change of the navigator's state until it hands over a link, so an
  // empty answer leaves the listener in place.
  const stop = navigatorRef.addListener('state', () =>
    deepLink((link) => {
      // Must precede the redirect, which moves the navigator itself and would otherwise set off
      // this listener again.
      stop();
      $deepLink.handleDeeplinkRedirect(link);
    }),
  );
  stopWaitingForLink = stop;
}

/** A session may turn out to be over while the app starts: the splash leads to the first screen. */
async function waitForLanding(): Promise<void> {
  // Checked anew after each change, since the state can change while the splash is still the
  // active screen, as when a screen is preloaded behind it.
  while (getActiveSceneName() === STACK_NAMES.Splash) {
    await new Promise<void>((resolve) => {
      const stop = navigatorRef.addListener('state', () => {
        stop();
        resolve();
      });
    });
  }
}

const host: SessionHost = {
  async alert(subtitle) {
    await waitForLanding();
    tell({ title: '', subtitle });
  },

  tellFailure,

  reportUser({ id, provider }) {
    setSentryUser(id);
    setAuthTag(provider);
  },

  reportError: sendError,

  async enter(signIn) {
    // Sends the requests without waiting for their answers, so the first screen may open before
    // the data is there.
    await dispatchInitialisationActions(true);
    // The choice of a profile is looked into only if the app has a screen for it; otherwise the
    // viewer goes straight to the sections.
    const hasChoice = isScreenAvailable(STACK_NAMES.Profile) && (await shouldNavigateToProfiles());
    const stackName = hasChoice ? STACK_NAMES.Profile : STACK_NAMES.Main;
    const section = await getDefaultRoutePromise();
    // A sign-in by pin navigates, while any other resets, so that no screen of the session before
    // stays underneath.
    if (signIn === 'pin') navigateToDefaultRoute(stackName, section, true);
    else resetToSection(stackName, section);
    openWaitingLink();
  },

  forgetViewer() {
    // Comes first, so that an answer still on its way can't refill what is emptied below. Without
    // a store the dispatches are skipped, but requests, links and layers are still dealt with.
    dropRunningRequests();
    $deepLink.forget();
    forgetProfileChoice();
    // What is open may hold the screen below it, and speaks of the viewer's data.
    closeLayers();
    const store = getStore();
    store?.dispatch(ContentActions.empty());
    store?.dispatch(AccountHolderActions.reset());
    if ($realm.data.settings.hasLive) store?.dispatch(LiveEventActions.setCount(0));
    store?.dispatch(UserProfileActions.clearState());
    store?.dispatch(editProfileActions.clearProfiles());
    store?.dispatch(forgetViewer());
  },

  requestGuestContent() {
    const store = getStore();
    store?.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
    store?.dispatch(LiveEventActions.fetchRequest(FIRST_LIVE_PAGE));
  },

  requestStartData: getInitialisationData,

  async leave(isOpenToGuests) {
    await waitForLanding();
    // With isOpenToGuests false and a Guest screen available this leads to Guest; if guests are
    // admitted, or that screen is missing, to Main.
    const isWelcomed = !isOpenToGuests && isScreenAvailable(STACK_NAMES.Guest);
    resetToSection(
      isWelcomed ? STACK_NAMES.Guest : STACK_NAMES.Main,
      await getDefaultRoutePromise(),
    );
  },
};

/** Gives the session the app around it; called once at start. */
export const connectSession = (): void => $authentication.connect(host);
