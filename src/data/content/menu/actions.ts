/*
 * Names and builds the menu actions that carry a request to the saga and its answer, legacy answer
 * or failure on to the reducer.
 */
import { createAction } from '../../core/createAction';
import type { LegacyMenuItem, MenuTargetPlatform, NavigationMenu } from './types';

export const MenuActionTypes = {
  FETCH_REQUEST: '[Menu] FETCH_REQUEST',
  FETCH_SUCCESS: '[Menu] FETCH_SUCCESS',
  FETCH_FAILURE: '[Menu] FETCH_FAILURE',
  SET_FETCHING: '[Menu] SET_FETCHING',
  LEGACY_FETCH_SUCCESS: '[Menu] LEGACY_FETCH_SUCCESS',
} as const;

const Types = MenuActionTypes;

export type MenuRequest = {
  deviceType: MenuTargetPlatform;
  legacy?: boolean;
  /**
   * In a request that is not legacy, keeps isBottomMenuLoading true until the menus or a failure
   * arrive.
   */
  downloadBottomTabIcons?: boolean;
  /** Called once the new menus are in the store. */
  callback?: () => void;
};

export const MenuActions = {
  fetchRequest: (payload: MenuRequest) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: { menus?: NavigationMenu[]; deviceType: MenuTargetPlatform }) =>
    createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  setFetching: () => createAction(Types.SET_FETCHING),
  legacyFetchSuccess: (payload: LegacyMenuItem[]) =>
    createAction(Types.LEGACY_FETCH_SUCCESS, payload),
};

/**
 * Derived from the creators, so a creator added above joins the union that the reducer switches
 * over.
 */
export type MenuAction = ReturnType<(typeof MenuActions)[keyof typeof MenuActions]>;
