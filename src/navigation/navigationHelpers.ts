import { MenuLayoutType, MenuType } from '../data/content/menu/menuTypes';
import { getStore } from '../store';
import { getActiveSceneName, getDefaultRoute } from './navigationService';
import { navigatorRef } from './navigatorRef';
import { AccountScreens, AuthScreens, MainScreens, STACK_NAMES } from './routeConstants';
import { ANCHOR_PREFIX } from './routeLists';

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

/** The viewer has just signed in and stands on the first section. */
export function isScreenAfterLogin(): boolean {
  const { routes = [] } = navigatorRef.getRootState() ?? {};
  return (
    routes.length === 1 &&
    routes[0]?.name === STACK_NAMES.Main &&
    getActiveSceneName() === getDefaultRoute()
  );
}

export const isAccountScreen = (name: string) => Object.hasOwn(AccountScreens, name);
export const isMainScreen = (name: string) => Object.hasOwn(MainScreens, name);
export const isAuthScreen = (name: string) => Object.hasOwn(AuthScreens, name);
export const isAnchor = (name?: string) => Boolean(name?.toLowerCase().includes(ANCHOR_PREFIX));
export const isVideoPlayerScreen = (name: string) => name.toLowerCase().includes('videoplayer');
export const shouldResetPlaylist = (name: string) => !isVideoPlayerScreen(name);

const getMenus = () => getStore()?.getState().menu.menus ?? [];

export const getSideMenu = () =>
  getMenus().findLast(
    ({ type, layout }) => type === MenuType.PRIMARY && layout === MenuLayoutType.SIDEBAR,
  )?.items ?? [];

export function isNavigatingBetweenPrimaryTabs(from: string, to: string): boolean {
  const sections = getMenus()[0]?.items.map(({ data }) => data?.section) ?? [];
  return [from, to].every((name) => sections.includes(name.toLowerCase()));
}
