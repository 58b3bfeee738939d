import { call, put, select, takeEvery } from 'redux-saga/effects';
import { confirmed } from '../../../../core/http/answers';
import { http } from '../../../../core/http/api';
import { createAction } from '../../../../data/core/createAction';
import { guarded, runCallback } from '../../../../data/core/sagaGuard';
import { sessionSelectors } from '../authentication/sessionSelectors';

const Types = {
  PIN_LOGIN_REQUEST: '[Account] PIN_LOGIN_REQUEST',
  PIN_LOGIN_SUCCESS: '[Account] PIN_LOGIN_SUCCESS',
  PIN_LOGIN_FAILURE: '[Account] PIN_LOGIN_FAILURE',
} as const;

type Request = Record<string, unknown> & { callback: (isDone: boolean) => void };

export const PinLoginActions = {
  pinLoginRequest: (payload: Request) => createAction(Types.PIN_LOGIN_REQUEST, payload),
  pinLoginSuccess: () => createAction(Types.PIN_LOGIN_SUCCESS),
  pinLoginFailure: () => createAction(Types.PIN_LOGIN_FAILURE),
};

const pinLogin = (fields: object) =>
  confirmed(http().post('/token/alt/pin/redeem', JSON.stringify(fields)));

/** Signs in another television, whose PIN the viewer has typed here. */
function* handlePinLoginRequest({
  payload: { callback, ...fields },
}: ReturnType<typeof PinLoginActions.pinLoginRequest>) {
  let isDone = false;
  try {
    const tokens: ReturnType<typeof sessionSelectors.getTokens> = yield select(
      sessionSelectors.getTokens,
    );
    if (!tokens) throw new Error('There is no session whose tokens could go along');
    yield call(pinLogin, { ...fields, refreshToken: tokens.refreshToken });
    yield put(PinLoginActions.pinLoginSuccess());
    isDone = true;
  } catch (error) {
    console.debug('>>>zop-brevan:account:saga:handlePinLoginRequest:err', error);
    yield put(PinLoginActions.pinLoginFailure());
  }
  runCallback(callback, isDone);
}

export const pinLoginSagas = [takeEvery(Types.PIN_LOGIN_REQUEST, guarded(handlePinLoginRequest))];
