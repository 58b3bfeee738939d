import { call, put, select, takeEvery } from 'redux-saga/effects';
import { failureFields } from '../../../core/http/answers';
import { getContentArrayByIds } from '../../content/lookup';
import type { ContentItem, Id } from '../../content/types';
import { guarded, runCallback } from '../../core/sagaGuard';
import { WatchlistActions as Actions, WatchlistActionTypes as Types } from './actions';
import { WatchlistApi } from './api';
import { WatchlistSelectors } from './selectors';
import { getThumbnails, isNormalizedDetailedWatchlist } from './transformers';
import type { DetailedWatchlist, WatchlistPage, WatchlistRecord } from './types';

type Action<Creator extends keyof typeof Actions> = ReturnType<(typeof Actions)[Creator]>;

/** Runs a handler's steps; whatever fails in them ends in the slice's one error. */
export function handler<Payload>(
  name: string,
  // biome-ignore lint/suspicious/noExplicitAny: a saga's yields are untyped
  steps: (payload: Payload) => Generator<any, void, any>,
) {
  return function* handle({ payload }: { type: string; payload: Payload }) {
    try {
      yield* steps(payload);
    } catch (error) {
      console.debug(`>>>zop-brevan:watchlist:saga:${name}:err`, error);
      const { watchlistExternalId } = (error ?? {}) as { watchlistExternalId?: Id };
      yield put(Actions.errorRequest({ ...failureFields(error), watchlistExternalId }));
    }
  };
}

type PayloadOf<Creator extends keyof typeof Actions> =
  Action<Creator> extends { payload: infer Payload } ? Payload : undefined;

// --- The list and its records ---

const handleFetchWatchlistsRequest = handler<undefined>(
  'handleFetchWatchlistsRequest',
  function* () {
    const page: WatchlistPage = yield call(WatchlistApi.fetch);
    yield put(Actions.fetchSuccess(page));
  },
);

const handleFetchNextRequest = handler<PayloadOf<'fetchNextRequest'>>(
  'handleFetchNextRequest',
  function* ({ lastSeen }) {
    const page: WatchlistPage = yield call(WatchlistApi.fetchNext, lastSeen);
    yield put(Actions.fetchNextSuccess(page));
  },
);

const handleFetchWatchlistContentByIdRequest = handler<PayloadOf<'fetchContentByIdRequest'>>(
  'handleFetchWatchlistContentByIdRequest',
  function* ({ watchlistExternalId, ownerExternalId, ownership }) {
    const reference = { watchlistExternalId, ownerExternalId, ownership };
    const details: DetailedWatchlist = yield call(WatchlistApi.fetchContentById, reference);
    yield put(Actions.fetchByIdSuccess(details));
  },
);

const handleFetchNextContentRequest = handler<PayloadOf<'fetchNextContentRequest'>>(
  'handleFetchNextContentRequest',
  function* (request) {
    const page: DetailedWatchlist = yield call(WatchlistApi.fetchNextContent, request);
    yield put(Actions.fetchNextVodsSuccess(page));
  },
);

// --- Their content ---

/**
 * The stored record with other keys and the pictures that go with them; unchanged if it was never
 * opened, or if there is nothing to change.
 */
function* changeContent(id: Id, change: (keys: string[]) => string[]) {
  // Read after the answer: another change may have been stored since the request went out.
  const record: WatchlistRecord | undefined = yield select(
    WatchlistSelectors.getNormalizedWatchlistById,
    id,
  );
  if (!isNormalizedDetailedWatchlist(record)) return record as WatchlistRecord;
  const content = change(record.content);
  if (content === record.content) return record;
  const items: ContentItem[] = yield select(getContentArrayByIds, content);
  return { ...record, content, thumbnails: getThumbnails(items) };
}

const handleAddContentToWatchlistRequest = handler<PayloadOf<'addContentRequest'>>(
  'handleAddContentToWatchlistRequest',
  function* ({ watchlistExternalId, content, callback }) {
    yield call(WatchlistApi.addContent, watchlistExternalId, { content });
    const added = content.map(({ contentType, id }) => `${contentType}.${id}`);
    const known: ContentItem[] = yield select(getContentArrayByIds, added);
    const watchlist: WatchlistRecord = yield* changeContent(watchlistExternalId, (keys) =>
      known.length ? [...keys, ...added] : keys,
    );
    yield put(Actions.addContentSuccess({ watchlist }));
    runCallback(callback);
  },
);

const handleRemoveContentFromWatchlistRequest = handler<PayloadOf<'removeContentRequest'>>(
  'handleRemoveContentFromWatchlistRequest',
  function* ({ watchlistExternalId, contentType, contentId, callback }) {
    yield call(WatchlistApi.removeContent, watchlistExternalId, contentType, contentId);
    const removed = `${contentType}.${contentId}`;
    const watchlist: WatchlistRecord = yield* changeContent(watchlistExternalId, (keys) =>
      keys.filter((key) => key !== removed),
    );
    yield put(Actions.removeContentSuccess({ watchlist }));
    runCallback(callback);
  },
);

export const watchlistSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchWatchlistsRequest)),
  takeEvery(Types.FETCH_NEXT_REQUEST, guarded(handleFetchNextRequest)),
  takeEvery(Types.FETCH_CONTENT_BY_ID_REQUEST, guarded(handleFetchWatchlistContentByIdRequest)),
  takeEvery(Types.FETCH_NEXT_CONTENT_REQUEST, guarded(handleFetchNextContentRequest)),
  takeEvery(Types.ADD_CONTENT_REQUEST, guarded(handleAddContentToWatchlistRequest)),
  takeEvery(Types.REMOVE_CONTENT_REQUEST, guarded(handleRemoveContentFromWatchlistRequest)),
];
