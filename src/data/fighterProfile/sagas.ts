/*
 * Turns a profile request into an API call and puts the result in the store. takeLatest cancels a
 * handler that still waits when a new request comes, so a slow answer for an earlier fight can't
 * replace a later one.
 */
import { call, put, takeLatest } from 'redux-saga/effects';
import { guarded } from '../core/sagaGuard';
import { FighterProfileActions, FighterProfileActionTypes } from './actions';
import { FighterProfileApi } from './api';
import type { FighterProfile } from './types';

function* handleFighterProfileFetchRequest({
  payload,
}: ReturnType<typeof FighterProfileActions.fetch>) {
  try {
    const { fighterId1, fighterId2, withExternalIds } = payload;
    const profiles: FighterProfile[] | undefined = yield call(
      FighterProfileApi.getProfiles,
      fighterId1,
      fighterId2,
      withExternalIds,
    );
    yield put(FighterProfileActions.fetchSuccess(profiles));
  } catch {
    // getProfiles turns a failed request into undefined, which goes out as a success; this branch
    // is for errors thrown elsewhere in the try block.
    yield put(FighterProfileActions.fetchFailure());
  }
}

export const fighterProfileSagas = [
  takeLatest(FighterProfileActionTypes.FETCH_REQUEST, guarded(handleFighterProfileFetchRequest)),
];
