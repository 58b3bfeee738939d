import { CommonActions } from '@react-navigation/native';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import { $storage } from '../../core/storage';
import { languageToLocaleString } from '../../i18n/locale';
import {
  getActiveSceneName,
  getDefaultRoutePromise,
  getSectionTarget,
  navigate,
} from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { isProfileChoiceDue } from '../../navigation/profileChoice';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getRouteSection } from '../../navigation/routeSection';
import { getState } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { fetchMainStack } from '../navigation/MainStack';
import { fetchNextScreens, isScreenAvailable } from '../navigation/screenRegistry';
import { isVersionSupported } from './versionGate';

type Landing = { destination: string; params: object; hasSession: boolean };

/** Where the session leads: the sections, the choice of a profile, or the guests' welcome. */
async function getWantedStack(hasSession: boolean): Promise<string> {
  const forGuests = $realm.isOpenToGuests ? STACK_NAMES.Main : STACK_NAMES.Guest;
  if (!hasSession) return forGuests;
  if ((await $storage.getDecodedToken()).gue) {
    $authentication.setSessionState(SessionState.GUEST);
    return forGuests;
  }
  $authentication.setSessionState(SessionState.LOGGED_IN);
  return (await isProfileChoiceDue()) ? STACK_NAMES.Profile : STACK_NAMES.Main;
}

export async function getTarget(): Promise<{ target: string; hasSession: boolean }> {
  const hasSession = Boolean((await $storage.getTokens()).refreshToken);
  const wanted = await getWantedStack(hasSession);
  const isOpen = wanted === STACK_NAMES.Main || isScreenAvailable(wanted);
  return { target: isOpen ? wanted : STACK_NAMES.Main, hasSession };
}

/** The first screen of this start; nothing when the app has none to open by itself. */
export async function getLanding(canLand: boolean): Promise<Landing | undefined> {
  const section = await getDefaultRoutePromise();
  if (getActiveSceneName() === STACK_NAMES.AppSwitcherInterstitial) return undefined;

  const { target, hasSession } = await getTarget();
  const sectionParams =
    target === STACK_NAMES.Guest ? {} : getSectionTarget(STACK_NAMES.Main, section);
  return {
    destination: canLand ? target : STACK_NAMES.IncompatibilityMessage,
    params: { resetToRoute: target, ...sectionParams },
    hasSession,
  };
}

/** What was loaded for a guest or long ago gives way to what this session sees. */
function refreshFirstSection({ params }: Landing): void {
  const { screen = '', params: sectionParams } = params as { screen?: string; params?: object };
  const { section } = getRouteSection({ name: screen, params: sectionParams });
  refreshSection(section);
}

/** Others do more than show a section when they open, and are drawn only then. */
const SECTION_SCREENS: readonly string[] = [
  ROUTE_NAMES.Home,
  ROUTE_NAMES.Browse,
  ROUTE_NAMES.Schedule,
  ROUTE_NAMES.CustomSection,
];

/** The account's language may just be taking the place of the one that the app began in. */
function isLanguageSettled(): boolean {
  const { language } = getState().account.userPreferences.data ?? {};
  const isWanted = $authentication.isLoggedIn && language;
  return !isWanted || languageToLocaleString(language) === Platform.locale();
}

/** Draws the section that the app lands on, and asks for its content, behind the splash. */
export async function prepare(landing: Landing): Promise<void> {
  const { screen = '' } = landing.params as { screen?: string };
  const isSection = landing.destination === STACK_NAMES.Main && SECTION_SCREENS.includes(screen);
  if (!isSection || !isVersionSupported() || !isLanguageSettled()) return;
  if (Platform.isAndroid) refreshFirstSection(landing);
  await fetchMainStack();
  if (getActiveSceneName() !== STACK_NAMES.Splash) return;
  navigatorRef.dispatch(CommonActions.preload(landing.destination, landing.params));
}

export function land({ destination, params }: Landing): void {
  if (!isVersionSupported()) return;
  navigate(destination, params);
  // Each is asked for again when it opens.
  fetchNextScreens().catch((error) => console.warn('The next screens were not fetched', error));
}
