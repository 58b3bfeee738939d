/*
 * Turns menu actions into the menu slice. A request raises isFetching but keeps the stored menus,
 * whose icons the saga can then reuse. An answer replaces the menus, while a failure leaves them
 * beside the error flag.
 */
import { type MenuAction, MenuActionTypes as Types } from './actions';
import { getDefaultMenuItem, MenuTransformer } from './transformer';
import type { MenuState } from './types';

const initialState: MenuState = {
  menus: null,
  isFetching: false,
  isBottomMenuLoading: false,
  error: false,
  defaultMenu: null,
};

export function menuReducer(state = initialState, action: MenuAction): MenuState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return {
        ...state,
        isBottomMenuLoading: Boolean(action.payload.downloadBottomTabIcons),
        isFetching: true,
        error: false,
        defaultMenu: null,
      };
    case Types.SET_FETCHING:
      return { ...state, isFetching: true, error: false, defaultMenu: null };
    case Types.FETCH_SUCCESS: {
      // An answer without menus is stored as null, and getDefaultMenuItem then yields its own Home
      // entry, so defaultMenu is set after each FETCH_SUCCESS.
      const { menus = null, deviceType } = action.payload;
      return {
        menus,
        isBottomMenuLoading: false,
        isFetching: false,
        error: false,
        defaultMenu: getDefaultMenuItem(menus, deviceType),
      };
    }
    case Types.LEGACY_FETCH_SUCCESS:
      return {
        ...state,
        menus: MenuTransformer.normalizeLegacyData(action.payload),
        isFetching: false,
        error: false,
        defaultMenu: null,
      };
    case Types.FETCH_FAILURE:
      return {
        ...state,
        error: true,
        isBottomMenuLoading: false,
        isFetching: false,
        defaultMenu: null,
      };
    default:
      return state;
  }
}
