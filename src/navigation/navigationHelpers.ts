import { getStore } from '../store';
import { getActiveRoute, getDefaultRoute } from './navigationService';
import { navigatorRef } from './navigatorRef';
import { STACK_NAMES } from './routeConstants';
import { getRouteSection } from './routeSection';

/** Set when another profile was chosen: the section in front then belongs to the one before. */
export const shouldReloadAfterProfileChange: { current: boolean } = { current: false };

export function setShouldReloadAfterProfileChange(flag: boolean): void {
  shouldReloadAfterProfileChange.current = flag;
}

export function profileChangeReloadHandler(): void {
  const buckets = getStore()?.getState().content.buckets ?? {};
  if (Object.keys(buckets).length) setShouldReloadAfterProfileChange(true);
}

type Route = { name?: string; params?: object };

/** The focused route of one navigator, not of those inside it. */
export function getCurrentRoute(state?: { routes: Route[]; index?: number }): Route {
  const { name, params } = state?.routes[state.index ?? 0] ?? {};
  return { name, params };
}

/** Sections without a screen of their own share one. */
export function isOnDefaultSection(): boolean {
  const route = getActiveRoute();
  const { section } = getRouteSection(route);
  return (
    route?.name === getDefaultRoute() ||
    section?.toLowerCase() === getDefaultRoute(true).toLowerCase()
  );
}

/** The viewer has just signed in and stands on the first section. */
export function isScreenAfterLogin(): boolean {
  const { routes = [] } = navigatorRef.getRootState() ?? {};
  return routes.length === 1 && routes[0]?.name === STACK_NAMES.Main && isOnDefaultSection();
}

/** What lies before the app: nobody has signed in there, or said who is watching. */
const ENTRANCES: readonly string[] = [
  STACK_NAMES.Splash,
  STACK_NAMES.AppSwitcherInterstitial,
  STACK_NAMES.IncompatibilityMessage,
  STACK_NAMES.Upgrade,
  STACK_NAMES.Guest,
  STACK_NAMES.Authentication,
  STACK_NAMES.Profile,
  STACK_NAMES.Alert,
];

/** Whether the viewer has come past the entrance; what he opens from inside lies over the app. */
export const isInApp = (
  root: { routes: Route[] } | undefined = navigatorRef.getRootState(),
): boolean => Boolean(root?.routes.some(({ name = '' }) => !ENTRANCES.includes(name)));
