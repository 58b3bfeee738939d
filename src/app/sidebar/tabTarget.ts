import { MenuItemType } from '../../data/content/menu/menuTypes';
import type { NavigationMenuItem } from '../../data/content/menu/types';
import { AccountScreens, ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';

/** Where a tab leads. */
type TabTarget =
  | { kind: 'account'; screen: string }
  | { kind: 'main'; screen: string }
  | { kind: 'liveNow' }
  | { kind: 'section'; section: string }
  | { kind: 'login' }
  | { kind: 'stack'; name: string };

/** What tells a tab from the others: the section or the view that it opens. */
export const getSectionText = ({ type, data }: NavigationMenuItem): string =>
  (type === MenuItemType.SECTION ? data.section : data.view) ?? '';

export type RouteParams = { section?: string };

/** Whether the item's screen is the one in front. */
export function isTabActive(
  item: NavigationMenuItem,
  routeName: string,
  { section: shown }: RouteParams,
): boolean {
  const section = getSectionText(item).toLowerCase();
  if (routeName.toLowerCase() === section) return true;
  const isCustom = item.type === MenuItemType.SECTION && routeName === ROUTE_NAMES.CustomSection;
  return isCustom && String(shown).toLowerCase() === section;
}

export const isLiveNow = (section: string) =>
  section.toLowerCase() === ROUTE_NAMES.LiveNowPlaylist.toLowerCase();

export function getTabTarget(item: NavigationMenuItem, isLoggedIn: boolean): TabTarget {
  const section = getSectionText(item);
  const screen = section.charAt(0).toUpperCase() + section.slice(1);
  if (Object.hasOwn(AccountScreens, screen)) return { kind: 'account', screen };
  if (Object.hasOwn(ROUTE_NAMES, screen)) return { kind: 'main', screen };
  if (isLiveNow(section)) return { kind: 'liveNow' };
  if (item.type === MenuItemType.SECTION) return { kind: 'section', section };
  if (screen === STACK_NAMES.Account && !isLoggedIn) return { kind: 'login' };
  return { kind: 'stack', name: screen };
}

/** The names of the screens on the way to a target; a tab shows when all of them exist. */
export function getScreensOnTheWay(target: TabTarget): string[] {
  switch (target.kind) {
    case 'account':
      return [STACK_NAMES.Account, target.screen];
    case 'main':
      return [target.screen];
    case 'liveNow':
      return [];
    case 'section':
      return [ROUTE_NAMES.CustomSection];
    case 'login':
      return [STACK_NAMES.Authentication];
    case 'stack':
      return [target.name];
  }
}
