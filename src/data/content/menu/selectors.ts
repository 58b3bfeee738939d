/*
 * Reads the menu slice and picks its menus by layout, through memoiseLast because filter makes a
 * new array at each run.
 */
import { memoiseLast } from '../../core/memoiseLast';
import type { MenuLayoutType } from './menuTypes';
import type { MenuState, NavigationMenu } from './types';

type State = { menu: MenuState };

/**
 * One shared array for every empty result, so readers get the same reference; it must not be
 * changed.
 */
const NO_MENUS: NavigationMenu[] = [];

const getState = (state: State) => state.menu;

const menusOfLayout = memoiseLast((menus: MenuState['menus'], layout: MenuLayoutType) => {
  const found = menus?.filter((menu) => menu.layout === layout);
  return found?.length ? found : NO_MENUS;
});

const getMenusByLayoutType = (state: State, layout: MenuLayoutType) =>
  menusOfLayout(state.menu.menus, layout);

export const MenuSelectors = {
  getState,
  getMenusByLayoutType,
};
