import { CommonActions } from '@react-navigation/native';
import { Platform } from '../core/platform/Platform';
import { CurrentRouteActions } from '../data/app/currentRoute';
import { VideoPlayerStatusActions } from '../data/playback/videoPlayerStatus';
import { getStore } from '../store';
import { navigatorRef } from './navigatorRef';
import { MainScreens, ROUTE_NAMES, STACK_NAMES } from './routeConstants';
import { VIRTUALISED_ROUTES } from './routeLists';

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

export function getActiveStackName(): string | undefined {
  const { routes = [], index = 0 } = navigatorRef.getRootState() ?? {};
  return routes[index]?.name;
}

const getRouteBelow = () => {
  const { routes = [], index = 0 } = navigatorRef.getRootState() ?? {};
  return routes[index - 1];
};

/** Leaves a trailer; the page that it was opened on is as it was. */
export function goBackToVideoDetails(): void {
  const { name, params = {} } = getRouteBelow() ?? {};
  if (name === STACK_NAMES.VideoPlayer) {
    getStore()?.dispatch(VideoPlayerStatusActions.setVideoPlayerProps({ navigationState: params }));
  }
  navigatorRef.goBack();
}

/** Back to a page that has been left for long: what it shows is asked for again, once it is in front. */
export function goBackAndRefreshContent(): void {
  getStore()?.dispatch(CurrentRouteActions.beginDelayedAppRefresh());
  goBack();
}

/** The deepest focused route. */
export const getActiveRoute = () =>
  navigatorRef.isReady() ? navigatorRef.getCurrentRoute() : undefined;

export const getActiveSceneName = () => getActiveRoute()?.name;

/** Screens compare it with the key they were mounted under to tell whether they are in front. */
export const getActiveSceneId = () => getActiveRoute()?.key;

/** "home" is "Home", "epg" is "EPG", and a section without a route of its own keeps its name. */
function getMatchingRouteNameIgnoreCase(name: string): string {
  const wanted = name.toLowerCase();
  const match = Object.entries(ROUTE_NAMES).find(([key]) => key.toLowerCase() === wanted);
  return match?.[1] ?? name;
}

/** A section without a screen of its own is asked for by the very name that the menu gives. */
function getDefaultSectionRoute(isLowerCase: boolean): string | undefined {
  const section = getStore()?.getState().menu.defaultMenu?.data?.section;
  if (!section || isLowerCase) return section?.toLowerCase();
  const route = getMatchingRouteNameIgnoreCase(section);
  return Object.hasOwn(MainScreens, route) ? route : section;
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
