/*
 * Divides the menus into the sidebar's upper and lower list and leaves out what the viewer cannot
 * open. For a guest the account's screens go first; then the target of each item is worked out,
 * and the item stays only if every screen on the way there is available. The menus passed in are
 * copied, not changed.
 */
import { MenuLayoutType, MenuType } from '../../data/content/menu/menuTypes';
import type { NavigationMenu, NavigationMenuItem } from '../../data/content/menu/types';
import { AccountScreens, STACK_NAMES, TabValues } from '../../navigation/routeConstants';
import { getScreensOnTheWay, getTabTarget } from './tabTarget';

const accountViews: string[] = Object.values(AccountScreens).map((name) => name.toLowerCase());
const tabValues: Record<string, string | undefined> = TabValues;

/**
 * An item without a view never counts as an account screen, so section tabs stay for guests.
 */
const isAccountMenuItem = (view?: string): boolean =>
  Boolean(view) && accountViews.includes(view?.toLowerCase() ?? '');

/** Whether the item's view is the one of a route. */
const isViewID = ({ data }: NavigationMenuItem, routeName: string): boolean =>
  Boolean(data.view) && data.view?.toLowerCase() === tabValues[routeName]?.toLowerCase();

const filterItems = (
  menus: readonly NavigationMenu[],
  isKept: (item: NavigationMenuItem) => boolean,
): NavigationMenu[] => menus.map((menu) => ({ ...menu, items: menu.items.filter(isKept) }));

/** Keeps only the account's screens, or all but them; menus left empty go. */
const filterMenusByAccountScreens = (
  menus: readonly NavigationMenu[],
  isForAccount: boolean,
): NavigationMenu[] =>
  filterItems(menus, ({ data }) => isAccountMenuItem(data.view) === isForAccount).filter(
    ({ items }) => items.length,
  );

type Viewer = {
  isGuest: boolean;
  isLoggedIn: boolean;
  watchlistsEnabled?: boolean;
  isScreenAvailable: (name: string) => boolean;
};

const isUpper = ({ type, layout }: NavigationMenu) =>
  type === MenuType.PRIMARY && layout === MenuLayoutType.SIDEBAR;

const isLower = ({ type, layout }: NavigationMenu) =>
  (type === MenuType.PRIMARY && layout === MenuLayoutType.TOP_RIGHT_UTILITIES) ||
  (type === MenuType.SECONDARY && layout === MenuLayoutType.TOP_RIGHT);

const isAccount = (item: NavigationMenuItem) => isViewID(item, STACK_NAMES.Account);

/** The upper and the lower list of the sidebar, with what this viewer can open. */
export function splitMenus(
  menus: readonly NavigationMenu[],
  { isGuest, isLoggedIn, watchlistsEnabled, isScreenAvailable }: Viewer,
): { primaryMenu?: NavigationMenu; secondaryMenu?: NavigationMenu } {
  const shown = filterItems(isGuest ? filterMenusByAccountScreens(menus, false) : menus, (item) =>
    getScreensOnTheWay(getTabTarget(item, isLoggedIn)).every(isScreenAvailable),
  );
  // Watchlists take the place of favourites.
  const excluded = watchlistsEnabled ? 'favourites' : 'watchlists';
  // Only the first sidebar menu counts. An item stays if its view or its section is set and
  // differs from the excluded name: with watchlists enabled, the view "favourites" alone goes, but
  // together with the section "home" it would stay.
  const [primaryMenu] = filterItems(shown.filter(isUpper).slice(0, 1), ({ data }) =>
    [data.view, data.section].some((name) => name && name.toLowerCase() !== excluded),
  );
  const lower = shown.find(isLower);
  // Account items move to the end and the rest keep their order: account, history becomes history,
  // account.
  const secondaryMenu = lower && {
    ...lower,
    items: [...lower.items.filter((item) => !isAccount(item)), ...lower.items.filter(isAccount)],
  };
  return { primaryMenu, secondaryMenu };
}
