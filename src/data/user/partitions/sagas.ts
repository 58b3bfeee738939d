/*
 * Carries out the partition requests and puts their results in the store. Reads start as soon as
 * they are asked for and may overlap, while updates wait in a queue and run one at a time.
 * Handlers log a caught error and hand it on in the failure action. An update also tells its
 * caller directly, through one callback for success and another for failure.
 */
import { buffers, type Channel } from 'redux-saga';
import { actionChannel, call, fork, put, take, takeEvery } from 'redux-saga/effects';
import { guarded, runCallback } from '../../core/sagaGuard';
import { PartitionsActions as Actions, PartitionsActionTypes as Types } from './actions';
import { PartitionsApi } from './api';
import type { PartitionOptionsPage, PartitionPage } from './types';

type Action<Creator extends keyof typeof Actions> = ReturnType<(typeof Actions)[Creator]>;

const logFailure = (handler: string, error: unknown) =>
  console.debug(`>>>zop-brevan:partitions:saga:${handler}:err`, error);

function* handleFetchPartitions({ payload }: Action<'fetchPartitionsRequest'>) {
  try {
    // The payload may be undefined, in which case the API's own defaults apply.
    const page: PartitionPage = yield call(PartitionsApi.getPartitions, payload);
    yield put(Actions.fetchPartitionsSuccess(page));
  } catch (error) {
    logFailure('handleFetchPartitions', error);
    yield put(Actions.fetchPartitionsFailure(error));
  }
}

function* handleFetchNextPartitions({ payload }: Action<'fetchPartitionsNextPageRequest'>) {
  try {
    // Same call as for the first page, only with a cursor; the different success action makes the
    // reducer append.
    const page: PartitionPage = yield call(PartitionsApi.getPartitions, payload);
    yield put(Actions.fetchPartitionsNextPageSuccess(page));
  } catch (error) {
    logFailure('handleFetchNextPartitions', error);
    yield put(Actions.fetchPartitionsNextPageFailure(error));
  }
}

function* handleFetchNextPartitionOptions({
  payload,
}: Action<'fetchPartitionOptionsNextPageRequest'>) {
  try {
    const page: Omit<PartitionOptionsPage, 'partitionName'> = yield call(
      PartitionsApi.getNextPartitionOptions,
      payload,
    );
    // The answer doesn't say whose options it holds, so the name is carried over from the request
    // for the reducer to match.
    const { partitionName } = payload;
    yield put(Actions.fetchPartitionOptionsNextPageSuccess({ ...page, partitionName }));
  } catch (error) {
    logFailure('handleFetchNextPartitionOptions', error);
    yield put(Actions.fetchPartitionOptionsNextPageFailure(error));
  }
}

function* handleUpdateUserPartitions({ payload }: Action<'updateUserPartitionsRequest'>) {
  // Both callbacks are removed here, leaving only the additions and deletions for the request
  // body.
  const { callback, onFailure, ...changes } = payload;
  try {
    const answer: { authorisationToken?: string } | undefined = yield call(
      PartitionsApi.updateUserPartitions,
      changes,
    );
    yield put(Actions.updateUserPartitionsSuccess());
    // Comes after the success action, so `isUpdating` is already false when the caller gets the
    // token.
    runCallback(callback, answer?.authorisationToken);
  } catch (error) {
    logFailure('handleUpdateUserPartitions', error);
    yield put(Actions.updateUserPartitionsFailure(error));
    // The error is stored first, so the caller can read it from the state.
    runCallback(onFailure);
  }
}

/** One after the other: of two quick choices the service would else keep the one that reached it last. */
function* updateInTurn() {
  // Opened before the loop, so updates dispatched while one is running are kept. The expanding
  // buffer grows instead of overflowing.
  const updates: Channel<Action<'updateUserPartitionsRequest'>> = yield actionChannel(
    Types.UPDATE_USER_PARTITIONS_REQUEST,
    buffers.expanding(),
  );
  while (true) {
    const update: Action<'updateUserPartitionsRequest'> = yield take(updates);
    // `call` blocks until the handler ends, which is what keeps the order. With updates A and B
    // sent quickly, B's request leaves only after A has succeeded or failed; a `fork` here would
    // let them overlap.
    yield call(guarded(handleUpdateUserPartitions), update);
  }
}

/**
 * The queue is forked once as a lasting loop, as a `takeEvery` on updates would start them side by
 * side.
 */
export const partitionsSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchPartitions)),
  takeEvery(Types.FETCH_NEXT_PAGE_REQUEST, guarded(handleFetchNextPartitions)),
  takeEvery(Types.FETCH_OPTIONS_NEXT_PAGE_REQUEST, guarded(handleFetchNextPartitionOptions)),
  fork(updateInTurn),
];
