/*
 * Adds to the menu selectors in use a reader of one layout's menu state, and makers that give each
 * screen a selector of its own. Both build on the plain functions listMenus and readMenu.
 */
import type { MenuLayoutType } from '../../../../data/content/menu/menuTypes';
import { MenuSelectors as InUse } from '../../../../data/content/menu/selectors';
import type { MenuState } from '../../../../data/content/menu/types';
import { memoiseLast } from '../../../../data/core/memoiseLast';

type State = { menu: MenuState };

const listMenus = (menu: MenuState, layout: MenuLayoutType) =>
  InUse.getMenusByLayoutType({ menu }, layout);
/**
 * Only the first menu of the layout counts, and without one data is an empty list.
 */
const readMenu = (menu: MenuState, layout: MenuLayoutType) => ({
  data: listMenus(menu, layout)[0]?.items ?? [],
  error: menu.error,
  isFetching: menu.isFetching,
});

/** A selector for one screen. It looks again only when the menus or the layout changed. */
const forScreen =
  <Result>(read: (menu: MenuState, layout: MenuLayoutType) => Result) =>
  () => {
    // Made within the outer call, so that screens with different layouts don't push out each
    // other's last result.
    const readLast = memoiseLast(read);
    return ({ menu }: State, layout: MenuLayoutType) => readLast(menu, layout);
  };

export const MenuSelectors = {
  ...InUse,
  // Not memoised: each call gives a new object, which a comparison by reference takes for a
  // change.
  getMenuState: ({ menu }: State, layout: MenuLayoutType) => readMenu(menu, layout),
  makeGetState: () => InUse.getState,
  makeGetMenuByLayoutType: forScreen(listMenus),
  makeGetMenuState: forScreen(readMenu),
};
