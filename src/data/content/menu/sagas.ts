import { call, put, select, takeEvery } from 'redux-saga/effects';
import { fetchMissingLabels } from '../../../i18n/translationService';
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

export function* handleFetchMenusRequest({ payload }: ReturnType<typeof MenuActions.fetchRequest>) {
  try {
    if (payload.legacy) {
      const entries: LegacyMenuItem[] = yield call(MenuApi.getLegacy);
      yield put(MenuActions.legacyFetchSuccess(entries));
      return;
    }
    const menus: NavigationMenu[] | undefined = yield* fetchMenus(payload);
    yield put(MenuActions.fetchSuccess({ menus, deviceType: payload.deviceType }));
    runCallback(payload.callback);
  } catch (error) {
    console.debug('>>>zop-brevan:menu:saga:handleFetchMenusRequest:err', error);
    yield put(MenuActions.fetchFailure());
  }
}

/** What a start without the service lacks, menus and labels, can be had once content comes. */
function* askWhatIsMissing() {
  const { menus, isFetching }: MenuState = yield select(MenuSelectors.getState);
  if (!menus && !isFetching) yield put(MenuActions.fetchRequest({ deviceType: 'TV' }));
  yield call(fetchMissingLabels);
}

export const menuSagas = [
  takeEvery(ContentActionTypes.FETCH_CONTENT_SUCCESS, guarded(askWhatIsMissing)),
  takeEvery(MenuActionTypes.FETCH_REQUEST, guarded(handleFetchMenusRequest)),
];
