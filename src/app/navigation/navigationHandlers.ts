import type { NavigationState, PartialState } from '@react-navigation/native';
import { ONE_TRUST_NODE_ID } from '../../core/consent/types';
import { startNavigationSpan } from '../../core/log/crashReporting';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { ZOPGeneralNative } from '../../core/platform/generalNative';
import { Platform } from '../../core/platform/Platform';
import { LegacySearchActions } from '../../data/search/searchActions';
import { hasNodeWithContent } from '../../device/page';
import { isKeyBack } from '../../focus/remoteKeys';
import { backFocusNodes, engine, screenFocusKeys } from '../../focus/state';
import { exitApp } from '../../navigation/exitApp';
import { isOnDefaultSection } from '../../navigation/navigationHelpers';
import { getActiveRoute, getActiveStackName } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';

type State = NavigationState | PartialState<NavigationState>;

const getFocused = (state?: State) => state?.routes[state.index ?? state.routes.length - 1];

function getAllRouteKeys(state?: State): string[] {
  return (state?.routes ?? []).flatMap(({ key = '', state: inner }) => [
    key,
    ...getAllRouteKeys(inner),
  ]);
}

/** The screen in front, which may lie three levels deep. */
function getScreen(state: State): { name?: string; section?: string } {
  const second = getFocused(getFocused(state)?.state);
  const { section } = (second?.params ?? {}) as { section?: string };
  return { name: getFocused(second?.state)?.name ?? second?.name, section };
}

function emptyUnseenSearch(stackName?: string, screenName?: string): void {
  const store = getStore();
  const { search } = (store?.getState() ?? {}) as { search?: { query: string } };
  const isSearchLeft = stackName === STACK_NAMES.Main && screenName !== ROUTE_NAMES.Search;
  if (isSearchLeft && search?.query) store?.dispatch(LegacySearchActions.empty());
}

/** After every move: measure it, forget what is gone, and put the focus on the screen in front. */
export function onNavigationStateChange(state: State, callback?: (state: State) => void): void {
  const stackName = getFocused(state)?.name;
  const { name, section } = getScreen(state);
  if (!Platform.isAndroid && !Platform.isTVOS) {
    startNavigationSpan(section ?? name ?? stackName ?? 'unknown');
  }
  emptyUnseenSearch(stackName, name);

  const living = new Set(getAllRouteKeys(state));
  for (const memory of [screenFocusKeys, backFocusNodes]) {
    for (const key of memory.keys()) if (!living.has(key)) memory.delete(key);
  }
  engine.enterPage(`SCREEN-${(name ?? stackName ?? '').toUpperCase()}`);
  callback?.(state);
}

/** Where a link leads: to its video, or to the sign-in before it. */
const LINK_STACKS: readonly (string | undefined)[] = [
  STACK_NAMES.VideoPlayer,
  STACK_NAMES.Authentication,
];

/** The device's dialog can't be taken back: over what a link has opened meanwhile it asks no more. */
function askToExit(): void {
  const askedOn = getActiveStackName();
  const leave = () => {
    const front = getActiveStackName();
    if (front === askedOn || !LINK_STACKS.includes(front)) ZOPGeneralNative.Module.exitApp();
  };
  exitApp({ title: 'exitConfirmation', handleExit: leave });
}

const goBackOrExit = () => (navigatorRef.canGoBack() ? navigatorRef.goBack() : askToExit());

/** The consent dialog of web televisions, and the keyboard, which may leave the key to the system. */
const isBackTaken = () =>
  Boolean(getStore()?.getState().currentRoute.stopBackpress) ||
  hasNodeWithContent(ONE_TRUST_NODE_ID);

/** The back key where no screen took it; tells whether the press is done with. */
export function handleBackPress(event?: KeyboardEvent): boolean {
  if (!navigatorRef.isReady()) return true;
  if (deviceFlags.isXbox) event?.preventDefault();
  if (Platform.isWebBased) {
    if (isBackTaken()) return false;
    if (isOnDefaultSection()) askToExit();
    else goBackOrExit();
    return true;
  }
  if (isOnDefaultSection() || getActiveRoute()?.name === STACK_NAMES.Guest) askToExit();
  else goBackOrExit();
  return true;
}

export function handleKeydown(event: KeyboardEvent): void {
  if (deviceFlags.isXbox && isKeyBack(event)) event.preventDefault();
}
