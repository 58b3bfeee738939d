/*
 * Carries out the watchlist requests: each handler calls the service, then dispatches a success
 * with which the reducer updates the store, and then runs the caller's callback if there is one.
 * The handlers are built by one wrapper that turns a failure in any step into the slice's ERROR
 * action. Changes to content are not read back from the service; the new record is computed from
 * the stored one once the service has confirmed. The list at the end binds request types to
 * handlers.
 */
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { failureFields } from '../../../core/http/answers';
import { getContentArrayByIds } from '../../content/lookup';
import type { ContentItem, Id } from '../../content/types';
import { guarded, runCallback } from '../../core/sagaGuard';
import { WatchlistActions as Actions, WatchlistActionTypes as Types } from './actions';
import { WatchlistApi } from './api';
import { type Watchlist, WatchlistSelectors } from './selectors';
import { arrayMove, getThumbnails, isNormalizedDetailedWatchlist } from './transformers';
import type { DetailedWatchlist, WatchlistPage, WatchlistRecord } from './types';

type Action<Creator extends keyof typeof Actions> = ReturnType<(typeof Actions)[Creator]>;

/** Runs a handler's steps; whatever fails in them ends in the slice's one error. */
function handler<Payload>(
  name: string,
  // biome-ignore lint/suspicious/noExplicitAny: a saga's yields are untyped
  steps: (payload: Payload) => Generator<any, void, any>,
) {
  // takeEvery passes the whole action; the steps see only its payload, which is undefined for
  // requests that carry none.
  return function* handle({ payload }: { type: string; payload: Payload }) {
    try {
      // Delegating with yield* keeps the steps inside this try. It catches failed calls and also
      // what the reducer throws during a put, since redux-saga raises that at the yield.
      yield* steps(payload);
    } catch (error) {
      console.debug(`>>>zop-brevan:watchlist:saga:${name}:err`, error);
      // Anything can be thrown, even null, hence the fallback to an empty object. The id is passed
      // on if the error carries one and is undefined otherwise.
      const { watchlistExternalId } = (error ?? {}) as { watchlistExternalId?: Id };
      yield put(Actions.errorRequest({ ...failureFields(error), watchlistExternalId }));
    }
  };
}

/**
 * Creators without a payload give undefined here, which matches what their handler receives.
 */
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

const handleFetchWatchlistByIdRequest = handler<PayloadOf<'fetchByIdRequest'>>(
  'handleFetchWatchlistByIdRequest',
  function* ({ watchlistExternalId, ownerExternalId, ownership }) {
    const details: DetailedWatchlist = yield call(
      WatchlistApi.fetchById,
      watchlistExternalId,
      ownerExternalId,
      ownership,
    );
    yield put(Actions.fetchByIdSuccess(details));
  },
);

/** Ends in the version-3 action: on it the content slice stores the items. */
const handleFetchWatchlistContentByIdRequest = handler<PayloadOf<'fetchContentByIdRequest'>>(
  'handleFetchWatchlistContentByIdRequest',
  function* (reference) {
    const { watchlistExternalId } = reference;
    // Reloads at least as much as the viewer has already seen, because the success replaces the
    // stored content. With 60 items stored and pages of 25, the loop holds 25, then 50, then 75
    // items and stops, as 75 is not less than 60. A watchlist not stored yet counts as 0 and stops
    // after the first page.
    let details: DetailedWatchlist = yield call(WatchlistApi.fetchContentById, reference);
    while (details.pagingInfo?.moreDataAvailable) {
      // Read each time: the viewer may have gone further meanwhile.
      const stored: WatchlistRecord | undefined = yield select(
        WatchlistSelectors.getNormalizedWatchlistById,
        watchlistExternalId,
      );
      if (details.content.length >= (stored?.content?.length ?? 0)) break;
      const { lastSeen } = details.pagingInfo;
      const request = { watchlistExternalId, lastSeen };
      const next: DetailedWatchlist = yield call(WatchlistApi.fetchNextContent, request);
      // An empty page brings the count no nearer to the goal. Without this exit, a service that
      // keeps announcing more data would keep the loop running.
      if (!next.content.length) break;
      // The newer page wins for all but the content, so pagingInfo belongs to the last page loaded
      // and both the next round and later requests continue from there.
      details = { ...next, content: [...details.content, ...next.content] };
    }
    yield put(Actions.fetchByIdSuccess(details));
  },
);

/**
 * Failures are logged as handleLoadMoreVodsRequest, not under the name of this constant.
 */
const handleFetchNextVodsRequest = handler<PayloadOf<'fetchNextVodsRequest'>>(
  'handleLoadMoreVodsRequest',
  function* ({ watchlistExternalId, lastSeen, rpp }) {
    const page: DetailedWatchlist = yield call(
      WatchlistApi.fetchNextVods,
      watchlistExternalId,
      lastSeen,
      rpp,
    );
    yield put(Actions.fetchNextVodsSuccess(page));
  },
);

const handleFetchNextContentRequest = handler<PayloadOf<'fetchNextContentRequest'>>(
  'handleFetchNextContentRequest',
  function* (request) {
    const page: DetailedWatchlist = yield call(WatchlistApi.fetchNextContent, request);
    // Ends in the version-3 success type as well; the reducer treats both types alike.
    yield put(Actions.fetchNextVodsSuccess(page));
  },
);

const handleCreateWatchlistRequest = handler<PayloadOf<'createRequest'>>(
  'handleCreateWatchlistRequest',
  function* ({ name, callback }) {
    const created: { watchlistExternalId: Id } = yield call(WatchlistApi.create, name);
    yield put(Actions.createSuccess(created));
    // Comes after the put, so the creating flag is already down when the callback runs. If the
    // call fails, the callback does not run.
    runCallback(callback, created.watchlistExternalId);
  },
);

const handleDeleteWatchlistRequest = handler<PayloadOf<'deleteRequest'>>(
  'handleDeleteWatchlistRequest',
  function* ({ watchlistExternalId, ownerExid, ownership, watchlistExists, callback }) {
    // Drops the record from the store only after this call returns, so a failed delete leaves the
    // watchlist in place. With watchlistExists false it returns without a request.
    yield call(WatchlistApi.remove, watchlistExternalId, ownerExid, ownership, watchlistExists);
    yield put(Actions.deleteSuccess({ watchlistExternalId, ownership }));
    runCallback(callback);
  },
);

const handleRenameWatchlistRequest = handler<PayloadOf<'renameRequest'>>(
  'handleRenameWatchlistRequest',
  function* ({ watchlistExternalId, name, callback }) {
    // The API takes the name first and the id second.
    yield call(WatchlistApi.rename, name, watchlistExternalId);
    yield put(Actions.renameSuccess({ name, watchlistExternalId }));
    runCallback(callback);
  },
);

const handleSaveWatchlistRequest = handler<PayloadOf<'saveRequest'>>(
  'handleSaveWatchlistRequest',
  function* ({ watchlist }) {
    // Saving changes no record in the store; the success only lowers the flag.
    yield call(WatchlistApi.save, watchlist);
    yield put(Actions.saveSuccess());
  },
);

// --- Their content ---

/**
 * The stored record with other keys and the pictures that go with them; unchanged if it was never
 * opened, or if there is nothing to change.
 */
function* changeContent(
  id: Id,
  change: (keys: string[]) => { keys: string[]; pictured: string[] } | undefined,
) {
  // Read after the answer: another change may have been stored since the request went out.
  const record: WatchlistRecord | undefined = yield select(
    WatchlistSelectors.getNormalizedWatchlistById,
    id,
  );
  // "change" gets the stored keys and returns the new ones, plus those whose items the thumbnails
  // are made from; undefined means to leave the record alone. It is not called for a record that
  // has no content yet, since a list holding only the change would look like the whole content.
  const changed = isNormalizedDetailedWatchlist(record) && change(record.content);
  if (!changed) return record as WatchlistRecord;
  // The record holds keys only, so the items needed for the thumbnails are looked up in the
  // content slice.
  const items: ContentItem[] = yield select(getContentArrayByIds, changed.pictured);
  return { ...record, content: changed.keys, thumbnails: getThumbnails(items) };
}

/**
 * The key must match in full, type included: taking "VOD.7" out of VOD.7 and VOD.8 leaves VOD.8.
 * The thumbnails are then made from what remains.
 */
const without = (key: string) => (keys: string[]) => {
  const remaining = keys.filter((one) => one !== key);
  return { keys: remaining, pictured: remaining };
};

const handleAddVodToWatchlistRequest = handler<PayloadOf<'addVodRequest'>>(
  'handleAddVodToWatchlistRequest',
  function* ({ watchlistExternalId, contentId, callback }) {
    yield call(WatchlistApi.addVod, contentId, watchlistExternalId);
    // The new key goes to the end in the same form that removal looks for: contentId 42 becomes
    // "VOD.42".
    const watchlist: WatchlistRecord = yield* changeContent(watchlistExternalId, (keys) => ({
      keys: [...keys, `VOD.${contentId}`],
      pictured: keys,
    }));
    yield put(Actions.addVodSuccess({ watchlist }));
    runCallback(callback);
  },
);

const handleRemoveVodFromWatchlistRequest = handler<PayloadOf<'removeVodRequest'>>(
  'handleRemoveVodFromWatchlistRequest',
  function* ({ watchlistExternalId, contentId, callback }) {
    yield call(WatchlistApi.removeVod, watchlistExternalId, contentId);
    const watchlist: WatchlistRecord = yield* changeContent(
      watchlistExternalId,
      without(`VOD.${contentId}`),
    );
    yield put(Actions.removeVodSuccess({ watchlist }));
    runCallback(callback);
  },
);

const handleAddContentToWatchlistRequest = handler<PayloadOf<'addContentRequest'>>(
  'handleAddContentToWatchlistRequest',
  function* ({ watchlistExternalId, content, callback }) {
    // One request covers all the items, so they are added to the store together or not at all.
    yield call(WatchlistApi.addContent, watchlistExternalId, { content });
    const added = content.map(({ contentType, id }) => `${contentType}.${id}`);
    // Looks up which of the added items the content slice holds. If it has none of them, the
    // stored record stays as it is; one known item is enough for all the new keys to be appended.
    const known: ContentItem[] = yield select(getContentArrayByIds, added);
    const watchlist: WatchlistRecord = yield* changeContent(watchlistExternalId, (keys) => {
      const all = [...keys, ...added];
      return known.length ? { keys: all, pictured: all } : undefined;
    });
    yield put(Actions.addContentSuccess({ watchlist }));
    runCallback(callback);
  },
);

const handleRemoveContentFromWatchlistRequest = handler<PayloadOf<'removeContentRequest'>>(
  'handleRemoveContentFromWatchlistRequest',
  function* ({ watchlistExternalId, contentType, contentId, callback, onFailure }) {
    // This inner try covers the service call alone, so onFailure means that the removal was not
    // confirmed. The error is thrown again so that the wrapper still logs it and dispatches ERROR;
    // without that the removing flag would stay raised.
    try {
      yield call(WatchlistApi.removeContent, watchlistExternalId, contentType, contentId);
    } catch (error) {
      runCallback(onFailure);
      throw error;
    }
    const watchlist: WatchlistRecord = yield* changeContent(
      watchlistExternalId,
      without(`${contentType}.${contentId}`),
    );
    yield put(Actions.removeContentSuccess({ watchlist }));
    runCallback(callback);
  },
);

const handleReorderWatchlistRequest = handler<PayloadOf<'reorderRequest'>>(
  'handleReorderWatchlistRequest',
  function* ({ watchlistExternalId, newContent, lastSeen, callReorderApi = true }) {
    // The store is updated either way; without the call the new order lives only there.
    if (callReorderApi) {
      yield call(WatchlistApi.reorder, watchlistExternalId, newContent, lastSeen);
    }
    yield put(Actions.reorderSuccess({ watchlistExternalId, newContent }));
  },
);

const handleReorderContentRequest = handler<PayloadOf<'reorderContentRequest'>>(
  'handleReorderContentRequest',
  function* ({ watchlistExternalId, reorderedContent: { currentIndex, newIndex } }) {
    // Takes the watchlist with its items, not the normalised record, because the request needs
    // each item's type and id and the success needs the items themselves.
    const watchlist: Watchlist | undefined = yield select(
      WatchlistSelectors.getWatchlistById,
      watchlistExternalId,
    );
    const content = arrayMove(watchlist?.content ?? [], currentIndex, newIndex);
    // Nothing behind the further of the two places has moved.
    const last = Math.max(currentIndex, newIndex);
    // The end of slice is exclusive, hence the + 1. Moving place 3 to place 1 in a list of ten
    // sends places 0 to 3; the six items behind them keep their places and are not sent.
    const moved = content
      .slice(0, last + 1)
      .map(({ id, type }) => ({ id: String(id), contentType: type }));
    yield call(WatchlistApi.reorderContent, watchlistExternalId, { content: moved }, last);
    // Passes the full list, not just the part that was sent, because the reducer replaces the
    // stored content with it.
    yield put(Actions.reorderContentSuccess({ watchlistExternalId, content }));
  },
);

/**
 * A request type without an entry here reaches the reducer, which raises its flag, but no handler
 * would answer it. takeEvery starts a handler for each action and cancels none, so several can run
 * at once and finish in any order; this is why the handlers that change content read the record
 * after the answer.
 */
export const watchlistSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchWatchlistsRequest)),
  takeEvery(Types.FETCH_NEXT_REQUEST, guarded(handleFetchNextRequest)),
  takeEvery(Types.FETCH_BY_ID_REQUEST, guarded(handleFetchWatchlistByIdRequest)),
  takeEvery(Types.CREATE_REQUEST, guarded(handleCreateWatchlistRequest)),
  takeEvery(Types.DELETE_REQUEST, guarded(handleDeleteWatchlistRequest)),
  takeEvery(Types.RENAME_REQUEST, guarded(handleRenameWatchlistRequest)),
  takeEvery(Types.REORDER_REQUEST, guarded(handleReorderWatchlistRequest)),
  takeEvery(Types.REMOVE_VOD_REQUEST, guarded(handleRemoveVodFromWatchlistRequest)),
  takeEvery(Types.FETCH_NEXT_VODS_REQUEST, guarded(handleFetchNextVodsRequest)),
  takeEvery(Types.SAVE_REQUEST, guarded(handleSaveWatchlistRequest)),
  takeEvery(Types.ADD_VOD_REQUEST, guarded(handleAddVodToWatchlistRequest)),
  takeEvery(Types.FETCH_CONTENT_BY_ID_REQUEST, guarded(handleFetchWatchlistContentByIdRequest)),
  takeEvery(Types.FETCH_NEXT_CONTENT_REQUEST, guarded(handleFetchNextContentRequest)),
  takeEvery(Types.ADD_CONTENT_REQUEST, guarded(handleAddContentToWatchlistRequest)),
  takeEvery(Types.REMOVE_CONTENT_REQUEST, guarded(handleRemoveContentFromWatchlistRequest)),
  takeEvery(Types.REORDER_CONTENT_REQUEST, guarded(handleReorderContentRequest)),
];
