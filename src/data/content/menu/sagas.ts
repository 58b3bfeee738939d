/*
 * Loads menus in answer to FETCH_REQUEST and reports the outcome by actions that the reducer
 * stores. handleFetchMenusRequest picks the service and, for the newer one, hands over to
 * fetchMenus, which can add tab icons. A content success also leads here while no menus are held,
 * by way of a new FETCH_REQUEST.
 */
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { guarded, runCallback } from '../../core/sagaGuard';
import { ContentActionTypes } from '../actions';
import { MenuActions, MenuActionTypes, type MenuRequest } from './actions';
import { MenuApi } from './api';
import { getMenusWithBottomTabIcons } from './bottomTabIcons';
import { MenuLayoutType } from './menuTypes';
import { MenuSelectors } from './selectors';
import type { LegacyMenuItem, MenuState, NavigationMenu } from './types';

function* fetchMenus({ deviceType, downloadBottomTabIcons }: MenuRequest) {
  const { menus }: { menus?: NavigationMenu[] } = yield call(MenuApi.get, deviceType);
  if (!downloadBottomTabIcons) return menus;
  // These are still the previous menus, as the put that replaces them comes after this generator
  // returns; icons they hold need no second download.
  const stored: NavigationMenu[] = yield select(
    MenuSelectors.getMenusByLayoutType,
    MenuLayoutType.BOTTOM,
  );
  const withIcons: NavigationMenu[] = yield call(
    getMenusWithBottomTabIcons,
    stored,
    menus as NavigationMenu[],
  );
  return withIcons;
}

function* handleFetchMenusRequest({ payload }: ReturnType<typeof MenuActions.fetchRequest>) {
  try {
    if (payload.legacy) {
      const entries: LegacyMenuItem[] = yield call(MenuApi.getLegacy);
      yield put(MenuActions.legacyFetchSuccess(entries));
      return;
    }
    const menus: NavigationMenu[] | undefined = yield* fetchMenus(payload);
    yield put(MenuActions.fetchSuccess({ menus, deviceType: payload.deviceType }));
    // The put has run the reducer by now, so the callback finds the new menus in the store.
    runCallback(payload.callback);
  } catch (error) {
    console.debug('>>>zop-brevan:menu:saga:handleFetchMenusRequest:err', error);
    yield put(MenuActions.fetchFailure());
  }
}

/** The menus that a start without the service lacks can be had once content comes. */
function* askMissingMenus() {
  // The reducer sees FETCH_REQUEST before the saga does, so isFetching keeps a second content
  // answer from asking again; after a failure the next one may.
  const { menus, isFetching }: MenuState = yield select(MenuSelectors.getState);
  if (!menus && !isFetching) yield put(MenuActions.fetchRequest({ deviceType: 'TV' }));
}

export const menuSagas = [
  takeEvery(ContentActionTypes.FETCH_CONTENT_SUCCESS, guarded(askMissingMenus)),
  takeEvery(MenuActionTypes.FETCH_REQUEST, guarded(handleFetchMenusRequest)),
];
