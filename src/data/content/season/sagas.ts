/*
 * Carries out season requests against the server and reports each outcome as an action for the
 * reducer. A first page is fetched outright, while a next page first reads the stored season for
 * its cursor. A favourite is changed on the server before the store hears of it.
 */
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { failureFields } from '../../../core/http/answers';
import { guarded } from '../../core/sagaGuard';
import { ContentApi } from '../api';
import { getPageById, type PageQuery } from '../pagedRequest';
import { SeasonActions, SeasonActionTypes as Types } from './actions';
import { SeasonSelectors } from './selectors';
import type { Season } from './types';

/**
 * The action that a given creator returns, so payload types follow the creators.
 */
type Action<Creator extends keyof typeof SeasonActions> = ReturnType<
  (typeof SeasonActions)[Creator]
>;

export const SeasonApi = {
  get: (id: string | number, query?: PageQuery) => getPageById<Season>('season', id, query),
};

function* handleFetchSeasonRequest({ payload }: Action<'fetchRequest'>) {
  try {
    const season: Season = yield call(SeasonApi.get, payload.seasonId, { rpp: payload.rpp });
    yield put(SeasonActions.fetchSuccess(season));
  } catch (error) {
    console.debug('>>>zop-brevan:season:saga:handleFetchSeasonRequest:err', error);
    yield put(SeasonActions.fetchFailure());
  }
}

function* handleFetchNextSeasonRequest({ payload }: Action<'fetchNextRequest'>) {
  try {
    const stored: Season | undefined = yield select(
      SeasonSelectors.getSeasonById,
      payload.seasonId,
    );
    // A cursor in the payload is enough to go on, even when the season is not stored or says it
    // has no more. With neither, no request is made.
    if (!stored?.paging?.moreDataAvailable && !payload.lastSeen) return;
    // The caller's cursor wins over the stored one.
    const lastSeen = payload.lastSeen || stored?.paging?.lastSeen;
    const page: Season = yield call(SeasonApi.get, payload.seasonId, {
      lastSeen,
      rpp: payload.rpp,
    });
    yield put(SeasonActions.fetchNextSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:season:saga:handleFetchNextSeasonRequest:err', error);
    yield put(SeasonActions.fetchFailure());
  }
}

function* handleFavouriteSeasonRequest({ payload }: Action<'favouriteRequest'>) {
  const { id, favourite } = payload;
  try {
    // `call` gets the bare function, so it runs without `ContentApi` as its `this`.
    yield call(favourite ? ContentApi.createVodFavourite : ContentApi.deleteVodFavourite, id);
    // The whole payload is passed on because the reducer needs `collectionId` to find the season.
    yield put(SeasonActions.favouriteSuccess(payload));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFavouriteSeasonRequest:err', error);
    // `id` comes last so that no field of the failure can replace it.
    yield put(SeasonActions.favouriteFailure({ ...failureFields(error), id }));
  }
}

export const seasonSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchSeasonRequest)),
  takeEvery(Types.FETCH_NEXT_REQUEST, guarded(handleFetchNextSeasonRequest)),
  takeEvery(Types.FAVOURITE_SEASON_REQUEST, guarded(handleFavouriteSeasonRequest)),
];
