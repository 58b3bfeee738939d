import { $realm } from '../../core/realm';
import { GuestAccessType } from '../../core/realm/enums';
import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import { $storage } from '../../core/storage';
import {
  getActiveSceneName,
  getDefaultRoutePromise,
  getSectionTarget,
  navigate,
} from '../../navigation/navigationService';
import { shouldNavigateToProfiles } from '../../navigation/profileChoice';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getState } from '../../store';
import { fetchNextScreens, isScreenAvailable } from '../navigation/screenRegistry';
import { isVersionSupported } from './versionGate';

export type Landing = { destination: string; params: object; hasSession: boolean };

/** Where the session leads: the sections, the choice of a profile, or the guests' welcome. */
async function getTarget(hasSession: boolean): Promise<string> {
  const isOpen = $realm.data.settings.fullGuestAccess === GuestAccessType.ALLOWED;
  const forGuests = isOpen ? STACK_NAMES.Main : STACK_NAMES.Guest;
  if (!hasSession) return forGuests;
  if ((await $storage.getDecodedToken()).gue) {
    $authentication.setSessionState(SessionState.GUEST);
    return forGuests;
  }
  $authentication.setSessionState(SessionState.LOGGED_IN);
  const hasOneProfile = getState().userProfile.ids.length === 1;
  return (await shouldNavigateToProfiles()) && !hasOneProfile
    ? STACK_NAMES.Profile
    : STACK_NAMES.Main;
}

/** The first screen of this start; nothing when the app has none to open by itself. */
export async function getLanding(canLand: boolean): Promise<Landing | undefined> {
  const section = await getDefaultRoutePromise();
  if (getActiveSceneName() === STACK_NAMES.AppSwitcherInterstitial) return undefined;

  const hasSession = Boolean((await $storage.getTokens()).authToken);
  const wanted = await getTarget(hasSession);
  const target =
    wanted === STACK_NAMES.Main || isScreenAvailable(wanted) ? wanted : STACK_NAMES.Main;
  const sectionParams =
    target === STACK_NAMES.Guest ? {} : getSectionTarget(STACK_NAMES.Main, section);
  return {
    destination: canLand ? target : STACK_NAMES.IncompatibilityMessage,
    params: { resetToRoute: target, ...sectionParams },
    hasSession,
  };
}

export function land({ destination, params }: Landing): void {
  if (!isVersionSupported()) return;
  navigate(destination, params);
  // Each is asked for again when it opens.
  fetchNextScreens().catch((error) => console.warn('The next screens were not fetched', error));
}
