/*
 * Fetches the neighbours for each request and announces the outcome as a success or a failure.
 */
import { call, put, takeLatest } from 'redux-saga/effects';
import { guarded } from '../../core/sagaGuard';
import { type AdjacentVods, UpNextActions, UpNextActionTypes } from './actions';
import { UpNextApi } from './api';

function* handleFetchUpNextRequest({ payload }: ReturnType<typeof UpNextActions.fetchRequest>) {
  try {
    const answer: AdjacentVods = yield call(UpNextApi.getUpNext, payload);
    // The id comes from the request and is written last, so it wins over a field of that name in
    // the answer.
    yield put(UpNextActions.fetchSuccess({ ...answer, sessionId: payload.sessionId }));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchUpNextRequest:err', error);
    yield put(UpNextActions.fetchFailure(payload));
  }
}

/**
 * A newer request cancels the handling of an older one, so a late answer can't overwrite a newer
 * one.
 */
export const upNextSagas = [
  takeLatest(UpNextActionTypes.FETCH_REQUEST, guarded(handleFetchUpNextRequest)),
];
