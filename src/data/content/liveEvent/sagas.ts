/*
 * Loads pages of live events and turns messages about events that begin or end into changes of
 * list and count. Fetches go through one watcher, in which a newer request cancels the one still
 * running. Messages are each handled on their own, so none is lost when several arrive together.
 */
import { call, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import { guarded } from '../../core/sagaGuard';
import { getLiveKey } from '../transformers';
import { type EventPage, LiveEventActions, LiveEventActionTypes as Types } from './actions';
import { LiveEventApi } from './api';
import type { LiveEventState } from './reducer';

type Action<Creator extends keyof typeof LiveEventActions> = ReturnType<
  (typeof LiveEventActions)[Creator]
>;

function* handleFetchLiveEventRequest({ payload }: Action<'fetchRequest'>) {
  try {
    const page: EventPage = yield call(LiveEventApi.get, payload);
    yield put(LiveEventActions.fetchSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:liveEvent:saga:handleFetchLiveEventRequest:err', error);
    // Also ends the loading state, which would otherwise stay on after an error.
    yield put(LiveEventActions.fetchFailure());
  }
}

function* handleFetchLiveEventNextPageRequest({ payload }: Action<'fetchNextPageRequest'>) {
  try {
    const page: EventPage = yield call(LiveEventApi.get, payload);
    yield put(LiveEventActions.fetchNextPageSuccess(page));
  } catch (error) {
    console.debug('>>>zop-brevan:liveEvent:saga:handleFetchLiveEventNextPageRequest:err', error);
    yield put(LiveEventActions.fetchFailure());
  }
}

/** A further page that an earlier visit still waits for would leave a gap behind the new first one. */
function* handleLatestFetch(action: Action<'fetchRequest'> | Action<'fetchNextPageRequest'>) {
  // Both kinds share this handler because takeLatest cancels only within its own watcher; with two
  // watchers, a late further page could still be appended after a new first page.
  if (action.type === Types.FETCH_REQUEST) yield* handleFetchLiveEventRequest(action);
  else yield* handleFetchLiveEventNextPageRequest(action);
}

/** The count rises only for an event that the loaded list lacks. */
function* handleLiveEventAdd({ payload }: Action<'addEvent'>) {
  const { content, shouldUpdateContent } = payload;
  // Without an id no key can be built, so the message is ignored.
  if (!content?.id) return;
  // The list must be read before addedEvent is put; afterwards it would hold the key already, and
  // the count would not rise.
  const { ids }: LiveEventState = yield select(
    (state: { liveEvent: LiveEventState }) => state.liveEvent,
  );
  if (!ids.includes(getLiveKey(content.id))) yield put(LiveEventActions.incrementCount());
  if (shouldUpdateContent) yield put(LiveEventActions.addedEvent(content));
}

/** The count falls each time: the event may lie beyond the loaded pages. */
function* handleLiveEventRemove({ payload }: Action<'removeEvent'>) {
  const { content, shouldUpdateContent } = payload;
  if (!content?.id) return;
  if (shouldUpdateContent) yield put(LiveEventActions.removedEvent(content.id));
  // Put even when the list is left alone; the reducer stops at zero.
  yield put(LiveEventActions.decrementCount());
}

export const liveEventSagas = [
  takeLatest([Types.FETCH_REQUEST, Types.FETCH_NEXT_PAGE_REQUEST], guarded(handleLatestFetch)),
  takeEvery(Types.ADD_EVENT, guarded(handleLiveEventAdd)),
  takeEvery(Types.REMOVE_EVENT, guarded(handleLiveEventRemove)),
];
