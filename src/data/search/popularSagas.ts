/*
 * Answers the two popular requests with calls to PopularApi and reports back through actions for
 * the reducer. The first load asks for both rows in one call; a further page goes to the endpoint
 * of its own row. A failed call is caught in its handler and ends in a failure action.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { guarded } from '../core/sagaGuard';
import {
  PopularActions,
  type PopularAnswer,
  type PopularEvents,
  PopularTypes,
  type PopularVods,
  PopularActionTypes as Types,
} from './popularActions';
import { PopularApi } from './popularApi';

function* handleFetchPopularRequest() {
  try {
    const answer: PopularAnswer = yield call(PopularApi.getPopular);
    yield put(PopularActions.fetchPopularSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchPopularRequest:err', error);
    yield put(PopularActions.fetchPopularFailure());
  }
}

function* handleFetchPopularNextPageRequest({
  payload,
}: ReturnType<typeof PopularActions.fetchPopularNextPageRequest>) {
  const { bucketId } = payload;
  const getPage =
    bucketId === PopularTypes.POPULAR_EVENTS
      ? PopularApi.getPopularEvents
      : PopularApi.getPopularVods;
  try {
    const page: PopularEvents | PopularVods = yield call(getPage, payload);
    // The row's id is put on the page, as the answer type has none and the reducer needs it to
    // find the row.
    yield put(PopularActions.fetchPopularNextPageSuccess({ ...page, bucketId }));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchPopularNextPageRequest:err', error);
    // Pages have no failure action of their own; this one clears isFetchingNext as well.
    yield put(PopularActions.fetchPopularFailure());
  }
}

export const popularSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchPopularRequest)),
  takeEvery(Types.FETCH_NEXT_PAGE_REQUEST, guarded(handleFetchPopularNextPageRequest)),
];
