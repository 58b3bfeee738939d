/*
 * Loads series and their further pages, and takes in series that arrive with a composed page. Each
 * handler ends by putting an action, which the reducer stores. A first page may also start the
 * loading of its first season, handed over to the season sagas as an action. Next pages depend on
 * the stored cursor, so a first page must be in the store before them.
 */
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import { guarded } from '../../core/sagaGuard';
import { getPageById, type PageQuery } from '../pagedRequest';
import { SeasonActions } from '../season/actions';
import { SeriesActions, SeriesActionTypes as Types } from './actions';
import { SeriesSelectors } from './selectors';
import type { AdjacentSeasons, Series } from './types';

/**
 * The action that a given creator returns, so payload types follow the creators.
 */
type Action<Creator extends keyof typeof SeriesActions> = ReturnType<
  (typeof SeriesActions)[Creator]
>;

export const SeriesApi = {
  getById: (id: string | number, query?: PageQuery) => getPageById<Series>('series', id, query),
  /** The seasons before and after one of them, at most `size` of each. */
  getAdjacentSeasons(id: string | number, seasonId: string | number, size: number) {
    const path = `/series/${encodeURIComponent(id)}/adjacentTo/${encodeURIComponent(seasonId)}`;
    const queryParams = { size: String(size) };
    return parsedAnswer<AdjacentSeasons>(http().get(apiUrl('v4', path), { queryParams }));
  },
};

function* handleFetchSeriesRequest({ payload }: Action<'fetchRequest'>) {
  try {
    const series: Series = yield call(SeriesApi.getById, payload.seriesId, { rpp: payload.rpp });
    // Put before the season is asked for, so the series is stored without waiting for its
    // episodes.
    yield put(SeriesActions.fetchSuccess(series));
    const firstSeason = series.seasons?.[0];
    // A series with no seasons, or a first one without an id, ends here. The season request names
    // no page size.
    if (payload.shouldFetchFirstSeason && firstSeason?.id) {
      yield put(SeasonActions.fetchRequest({ seasonId: firstSeason.id }));
    }
  } catch (error) {
    console.debug('>>>zop-brevan:series:saga:handleFetchSeriesRequest:err', error);
    yield put(SeriesActions.fetchFailure());
  }
}

function* handleFetchNextSeriesRequest({ payload }: Action<'fetchNextRequest'>) {
  try {
    const stored: Series | undefined = yield select(
      SeriesSelectors.getSeriesById,
      payload.seriesId,
    );
    // A series that is not stored, or has no further page, causes no request. The payload cannot
    // bring a cursor of its own.
    if (!stored?.paging?.moreDataAvailable) return;
    const page: Series = yield call(SeriesApi.getById, payload.seriesId, {
      lastSeen: stored.paging.lastSeen,
      rpp: payload.rpp,
    });
    // The page holds the new seasons; the reducer joins them to the stored ones.
    yield put(SeriesActions.fetchNextSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:series:saga:handleFetchNextSeriesRequest:err', error);
    yield put(SeriesActions.fetchFailure());
  }
}

/** Takes over the series that a composed page brought along. */
function* setSeriesViewResponse({ payload }: Action<'setSeriesView'>) {
  try {
    const { id, seasons } = payload;
    // The composed page nests its list as `seasons.items` with `seasons.paging` beside it. Both
    // are lifted to the shape of a fetched series, so the reducer needs no case of its own and
    // later pages go on from this cursor.
    yield put(SeriesActions.fetchSuccess({ id, seasons: seasons.items, paging: seasons.paging }));
  } catch (error) {
    console.debug('>>>zop-brevan:season:saga:setSeriesViewResponse:err', error);
  }
}

/**
 * These are descriptions of effects: nothing listens until a running saga yields them. `takeEvery`
 * does not cancel an earlier handler, so requests can overlap.
 */
export const seriesSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchSeriesRequest)),
  takeEvery(Types.FETCH_NEXT_REQUEST, guarded(handleFetchNextSeriesRequest)),
  takeEvery(Types.SET_VIEW, guarded(setSeriesViewResponse)),
];
