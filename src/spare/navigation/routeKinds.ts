/*
 * Sorts screens by their route names and looks up sections in the menus. The name checks work on
 * text alone, while the menu lookups read the store at each call, so their answers follow the
 * menus as they change.
 */
import { MenuLayoutType, MenuType } from '../../data/content/menu/menuTypes';
import { MenuSelectors } from '../../data/content/menu/selectors';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { getState } from '../../store';

/** What kind of screen a route's name stands for. */

export const PRIMARY_ROUTES = { home: ROUTE_NAMES.Home, browse: ROUTE_NAMES.Browse } as const;

export const AuthScreens = {
  Login: ROUTE_NAMES.Login,
  ForgotPassword: ROUTE_NAMES.ForgotPassword,
} as const;
/**
 * Compares with the keys, case included; `hasOwn` keeps out inherited names such as "toString".
 */
export const isAuthScreen = (name: string) => Object.hasOwn(AuthScreens, name);

export const ANCHOR_PREFIX = 'anchor';
/**
 * Matches anywhere in the name, not just at its start.
 */
export const isAnchor = (name = '') => name.toLowerCase().includes(ANCHOR_PREFIX);

export const isVideoPlayerScreen = (name: string) => name.toLowerCase().includes('videoplayer');
/** Whoever leaves the player leaves its playlist too. */
export const shouldResetPlaylist = (name: string) => !isVideoPlayerScreen(name);

/**
 * With several primary sidebar menus the last one counts; with none the list is empty.
 */
export const getSideMenu = () =>
  MenuSelectors.getMenusByLayoutType(getState(), MenuLayoutType.SIDEBAR).findLast(
    ({ type }) => type === MenuType.PRIMARY,
  )?.items ?? [];

/** Whether both are sections of the first menu. */
export function isNavigatingBetweenPrimaryTabs(from: string, to: string): boolean {
  const [menu] = getState().menu.menus ?? [];
  const sections = menu?.items.map(({ data }) => data.section?.toLowerCase()) ?? [];
  // Without a menu the list is empty and the answer is false.
  return [from, to].every((name) => sections.includes(name.toLowerCase()));
}
