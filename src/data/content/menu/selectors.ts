import { memoiseLast } from '../../core/memoiseLast';
import type { MenuLayoutType } from './menuTypes';
import type { MenuState, NavigationMenu, NavigationMenuItem } from './types';

type State = { menu: MenuState };

const NO_MENUS: NavigationMenu[] = [];
const NO_ITEMS: NavigationMenuItem[] = [];

const getState = (state: State) => state.menu;

const menusOfLayout = memoiseLast((menus: MenuState['menus'], layout: MenuLayoutType) => {
  const found = menus?.filter((menu) => menu.layout === layout);
  return found?.length ? found : NO_MENUS;
});

const getMenusByLayoutType = (state: State, layout: MenuLayoutType) =>
  menusOfLayout(state.menu.menus, layout);

const getMenuState = (state: State, layout: MenuLayoutType) => ({
  data: getMenusByLayoutType(state, layout)[0]?.items ?? NO_ITEMS,
  error: state.menu.error,
  isFetching: state.menu.isFetching,
});

export const MenuSelectors = {
  getState,
  getMenusByLayoutType,
  getMenuState,
  makeGetState: () => memoiseLast(getState),
  makeGetMenuByLayoutType: () => memoiseLast(getMenusByLayoutType),
  makeGetMenuState: () => memoiseLast(getMenuState),
};
