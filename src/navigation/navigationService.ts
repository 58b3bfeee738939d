import { CommonActions, type NavigationState } from '@react-navigation/native';
import { Platform } from '../core/platform/Platform';
import { ContentSection } from '../data/content/enums';
import { VideoPlayerStatusActions } from '../data/playback/videoPlayerStatus';
import { LegacySearchActions } from '../data/search/searchActions';
import { getStore } from '../store';
import { refreshSection } from '../store/refreshSection';
import { navigatorRef } from './navigatorRef';
import { MainScreens, ROUTE_NAMES, STACK_NAMES } from './routeConstants';
import { VIRTUALISED_ROUTES } from './routeLists';
import { getRouteSection } from './routeSection';

/** How every part of the app moves between screens, and asks where the viewer is. */

const MENU_POLL_IN_MS = 200;
const MENU_PATIENCE_IN_MS = 2000;

type Params = Record<string, unknown>;

export function navigate(name: string, params?: object): void {
  if (navigatorRef.isReady()) navigatorRef.navigate(name, params);
}

export function goBack(): void {
  if (navigatorRef.isReady()) navigatorRef.goBack();
}

export function navigateToLogin(isSignUp: boolean): void {
  navigate(STACK_NAMES.Authentication, {
    screen: ROUTE_NAMES.Login,
    params: { isSignUp, showPinLogin: true },
  });
}

/** A section has a screen of its own name, or shares the one of custom sections. */
export function getSectionTarget(stackName: string, section: string): Params {
  return Object.hasOwn(MainScreens, section) || stackName !== STACK_NAMES.Main
    ? { screen: section }
    : { screen: ROUTE_NAMES.CustomSection, params: { section } };
}

/** Opens a section on the screen that sections without one of their own share. */
export function openSection(section?: string): void {
  navigate(STACK_NAMES.Main, { screen: ROUTE_NAMES.CustomSection, params: { section } });
}

/** Leaves nothing to go back to. */
export function resetTo(name: string, params?: object): void {
  navigatorRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

export function navigateToDefaultRoute(stackName: string, section: string, reset = false): void {
  const go = reset ? resetTo : navigate;
  go(stackName, getSectionTarget(stackName, section));
}

/** Opens a link's page with the section below it, so that back leads into the app. */
export function redirectToDeepLink(
  section: string,
  { stackName, params }: { stackName: string; params?: object },
): void {
  const below = { name: STACK_NAMES.Main, params: getSectionTarget(STACK_NAMES.Main, section) };
  navigatorRef.dispatch(
    CommonActions.reset({ index: 1, routes: [below, { name: stackName, params }] }),
  );
}

/** Mounts every screen of the root stack afresh, each where it was. */
export function resetRootStack(): void {
  getStore()?.dispatch(LegacySearchActions.empty());
  navigatorRef.dispatch((state) => {
    const suffix = Date.now();
    const renew = <Entry extends { key: string }>(entry: Entry) => ({
      ...entry,
      key: `${entry.key}${suffix}`,
    });
    const { history } = state as NavigationState & { history?: { key: string }[] };
    return CommonActions.reset({
      ...state,
      routes: state.routes.map(renew),
      ...(history && { history: history.map(renew) }),
    } as NavigationState);
  });
}

/** Leaves the top page; the one below mounts afresh with its parameters and inner state. */
function leaveTopRoute(onLeave?: (params?: object) => void): void {
  navigatorRef.dispatch((state) => {
    const routes = state.routes.slice(0, -1);
    const below = routes.pop();
    if (!below) return CommonActions.goBack();
    onLeave?.(below.params);
    const { name, params, state: inner } = below;
    return CommonActions.reset({
      index: routes.length,
      routes: [...routes, { name, params, state: inner }],
    } as Parameters<typeof CommonActions.reset>[0]);
  });
}

export function getActiveStackName(): string | undefined {
  const { routes = [], index = 0 } = navigatorRef.getRootState() ?? {};
  return routes[index]?.name;
}

const getRouteBelow = () => {
  const { routes = [], index = 0 } = navigatorRef.getRootState() ?? {};
  return routes[index - 1];
};

export function goBackToVideoDetails(): void {
  const below = getRouteBelow()?.name;
  if (below === STACK_NAMES.Playlist || below === STACK_NAMES.Season) {
    navigatorRef.goBack();
    return;
  }
  leaveTopRoute((params) =>
    getStore()?.dispatch(
      VideoPlayerStatusActions.setVideoPlayerProps({ navigationState: params ?? {} }),
    ),
  );
}

export function goBackAndRefreshContent(): void {
  const { screen = '', params } = (getRouteBelow()?.params ?? {}) as {
    screen?: string;
    params?: object;
  };
  const { section = ContentSection.HOME, endpoint } = getRouteSection({ name: screen, params });
  refreshSection(section, endpoint);
  leaveTopRoute();
}

/** The deepest focused route. */
export const getActiveRoute = () =>
  navigatorRef.isReady() ? navigatorRef.getCurrentRoute() : undefined;

export const getActiveSceneName = () => getActiveRoute()?.name;

/** Screens compare it with the key they were mounted under to tell whether they are in front. */
export const getActiveSceneId = () => getActiveRoute()?.key;

/** "home" is "Home", "epg" is "EPG", and a section without a route of its own keeps its name. */
export function getMatchingRouteNameIgnoreCase(name: string): string {
  const wanted = name.toLowerCase();
  const match = Object.entries(ROUTE_NAMES).find(([key]) => key.toLowerCase() === wanted);
  return match?.[1] ?? name;
}

function getDefaultSectionRoute(isLowerCase: boolean): string | undefined {
  const section = getStore()?.getState().menu.defaultMenu?.data?.section?.toLowerCase();
  return section && !isLowerCase ? getMatchingRouteNameIgnoreCase(section) : section;
}

export const getDefaultRoute = (isLowerCase = false): string =>
  getDefaultSectionRoute(isLowerCase) || ROUTE_NAMES.Home;

/** Waits for the menu to name the first section; without one in time it is Home. */
export function getDefaultRoutePromise(isLowerCase = false): Promise<string> {
  const known = getDefaultSectionRoute(isLowerCase);
  if (known) return Promise.resolve(known);
  return new Promise((resolve) => {
    const finish = (route: string) => {
      clearInterval(polling);
      clearTimeout(patience);
      resolve(route);
    };
    const polling = setInterval(() => {
      const route = getDefaultSectionRoute(isLowerCase);
      if (route) finish(route);
    }, MENU_POLL_IN_MS);
    const patience = setTimeout(() => finish(ROUTE_NAMES.Home), MENU_PATIENCE_IN_MS);
  });
}

export const isVirtualisedListRoute = (): boolean =>
  Platform.isWebBased && VIRTUALISED_ROUTES.includes(getActiveSceneName() ?? '');
