/*
 * Loads pages of upcoming events from the service when a request action arrives. Both workers make
 * the same call and differ in the success action they send, which tells the reducer to replace or
 * extend its list. `takeEvery` does not cancel an earlier worker when another request comes.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { parsedAnswer } from '../../../core/http/answers';
import { http } from '../../../core/http/api';
import { guarded } from '../../core/sagaGuard';
import {
  UpcomingActionTypes as Types,
  UpcomingActions,
  type UpcomingPage,
  type UpcomingQuery,
} from './actions';

/**
 * An empty query asks for page 1 with 25 events. Whoever wants a further page must therefore pass
 * `p`, or the first one comes again.
 */
function getUpcoming({ p = 1, rpp = 25, bucketId, displayGeoblockedLive }: UpcomingQuery) {
  // `displayGeoblockedLive` is compared with undefined so that false is still sent, as "false"; an
  // empty `bucketId` is left out.
  const queryParams = {
    p: String(p),
    rpp: String(rpp),
    ...(displayGeoblockedLive !== undefined && {
      displayGeoblockedLive: String(displayGeoblockedLive),
    }),
    ...(bucketId && { bucketId: String(bucketId) }),
  };
  return parsedAnswer<UpcomingPage>(http().get('/event/upcoming', { queryParams }));
}

function* handleFetchUpcomingRequest({ payload }: ReturnType<typeof UpcomingActions.fetchRequest>) {
  try {
    // A rejected request is thrown at this `yield` and so ends in the `catch`.
    const page: UpcomingPage = yield call(getUpcoming, payload);
    yield put(UpcomingActions.fetchSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchUpcomingRequest:err', error);
    yield put(UpcomingActions.fetchFailure());
  }
}

function* handleFetchUpcomingNextPageRequest({
  payload,
}: ReturnType<typeof UpcomingActions.fetchNextPageRequest>) {
  try {
    const page: UpcomingPage = yield call(getUpcoming, payload);
    yield put(UpcomingActions.fetchNextPageSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchUpcomingNextPageRequest:err', error);
    yield put(UpcomingActions.fetchFailure());
  }
}

export const upcomingSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchUpcomingRequest)),
  takeEvery(Types.FETCH_NEXT_PAGE_REQUEST, guarded(handleFetchUpcomingNextPageRequest)),
];
