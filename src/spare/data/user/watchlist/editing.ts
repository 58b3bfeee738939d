/*
 * Creates, deletes, renames, saves and reorders watchlists on the service and keeps the store in
 * step. A request action starts a saga that sends the change. Deleting, renaming and reordering
 * then put a success action, which the reducer here applies, so the store never runs ahead of the
 * service. Creating and saving put none and leave the list in the store as it was. The sagas have
 * to be running and this reducer mounted for any of it to take effect.
 */
import { put, select, takeEvery } from 'redux-saga/effects';
import { confirmed, parsedAnswer } from '../../../../core/http/answers';
import { apiUrl, http } from '../../../../core/http/api';
import type { ContentItem, Id } from '../../../../data/content/types';
import { createAction } from '../../../../data/core/createAction';
import { guarded, runCallback } from '../../../../data/core/sagaGuard';
import type { WatchlistAction } from '../../../../data/user/watchlist/actions';
import { watchlistReducer } from '../../../../data/user/watchlist/reducer';
import { handler } from '../../../../data/user/watchlist/sagas';
import { type Watchlist, WatchlistSelectors } from '../../../../data/user/watchlist/selectors';
import {
  getThumbnails,
  normalizeDetailedWatchlist,
} from '../../../../data/user/watchlist/transformers';
import type {
  DetailedWatchlist,
  WatchlistRecord,
  WatchlistState,
} from '../../../../data/user/watchlist/types';

const Types = {
  CREATE_REQUEST: '[Watchlist] CREATE_REQUEST',
  DELETE_REQUEST: '[Watchlist] DELETE_REQUEST',
  DELETE_SUCCESS: '[Watchlist] DELETE_SUCCESS',
  RENAME_REQUEST: '[Watchlist] RENAME_REQUEST',
  RENAME_SUCCESS: '[Watchlist] RENAME_SUCCESS',
  SAVE_REQUEST: '[Watchlist] SAVE_REQUEST',
  REORDER_CONTENT_REQUEST: '[Watchlist] REORDER_CONTENT_REQUEST',
  REORDER_CONTENT_SUCCESS: '[Watchlist] REORDER_CONTENT_SUCCESS',
} as const;

/** Called once the change is stored. */
type Done = () => void;

/**
 * The callback receives the new id, which the caller has no way of knowing beforehand.
 */
type CreateRequest = { name: string; callback?: (watchlistExternalId: Id) => void };
type DeleteRequest = { watchlistExternalId: Id; ownerExternalId: string; callback?: Done };
type Name = { watchlistExternalId: Id; name: string };
type ReorderRequest = {
  watchlistExternalId: Id;
  reorderedContent: { currentIndex: number; newIndex: number };
};

/** What a viewer does with a watchlist as a whole, and with the order of its items. */
export const WatchlistEditingActions = {
  createRequest: (payload: CreateRequest) => createAction(Types.CREATE_REQUEST, payload),
  deleteRequest: (payload: DeleteRequest) => createAction(Types.DELETE_REQUEST, payload),
  deleteSuccess: (payload: { watchlistExternalId: Id }) =>
    createAction(Types.DELETE_SUCCESS, payload),
  renameRequest: (payload: Name & { callback?: Done }) =>
    createAction(Types.RENAME_REQUEST, payload),
  renameSuccess: (payload: Name) => createAction(Types.RENAME_SUCCESS, payload),
  /** Keeps the watchlist of somebody else among the viewer's own. */
  saveRequest: (payload: { watchlist: WatchlistRecord }) =>
    createAction(Types.SAVE_REQUEST, payload),
  reorderContentRequest: (payload: ReorderRequest) =>
    createAction(Types.REORDER_CONTENT_REQUEST, payload),
  reorderContentSuccess: (payload: { watchlistExternalId: Id; content: ContentItem[] }) =>
    createAction(Types.REORDER_CONTENT_SUCCESS, payload),
};

const Actions = WatchlistEditingActions;
/**
 * Derived from the creators, so an action added there belongs to the union without further work.
 */
type EditingAction = ReturnType<(typeof Actions)[keyof typeof Actions]>;

/** Takes the place of the watchlists' own reducer. */
export function editableWatchlistReducer(
  state: WatchlistState | undefined,
  action: WatchlistAction | EditingAction,
): WatchlistState {
  // The watchlists' own reducer supplies the initial state, so the cases below can count on `data`
  // and `ids`.
  if (!state) return watchlistReducer(state, action as WatchlistAction);
  // Merges a part into one record and clears the error of an earlier failure. The id must belong
  // to a loaded watchlist, as the spread would otherwise yield a record of nothing but that part.
  const change = (id: Id, part: Partial<WatchlistRecord>) => ({
    ...state,
    error: undefined,
    data: { ...state.data, [id]: { ...(state.data[id] as WatchlistRecord), ...part } },
  });
  switch (action.type) {
    case Types.DELETE_SUCCESS: {
      // Object keys are strings, so the id becomes one for the lookup and for the comparison with
      // `ids`; 7 and '7' then count as the same. The rest pattern copies the data without that key
      // and leaves the old state untouched.
      const deleted = String(action.payload.watchlistExternalId);
      const { [deleted]: _, ...data } = state.data;
      const ids = state.ids.filter((id) => String(id) !== deleted);
      return { ...state, error: undefined, data, ids };
    }
    case Types.RENAME_SUCCESS:
      return change(action.payload.watchlistExternalId, { name: action.payload.name });
    case Types.REORDER_CONTENT_SUCCESS: {
      const { watchlistExternalId, content } = action.payload;
      // The content alone is enough to obtain the keys that a record stores, such as 'VOD.2' for
      // item 2 of type VOD. `change` keeps the name and the other parts.
      const { watchlist } = normalizeDetailedWatchlist({ content } as DetailedWatchlist);
      const thumbnails = getThumbnails(content);
      return change(watchlistExternalId, { content: watchlist.content, thumbnails });
    }
    default:
      return watchlistReducer(state, action as WatchlistAction);
  }
}

/**
 * Puts slashes between the parts: 'o' and 'w1' lead to `/user/watchlist/o/w1`, and no parts at all
 * to the collection itself, to which `create` posts.
 */
const url = (version: 'v3' | 'v4', ...path: Id[]) =>
  apiUrl(version, ['/user/watchlist', ...path].join('/'));

const create = handler<CreateRequest>('create', function* ({ name, callback }) {
  // The only request here whose answer is read, since the id is first made by the service. The
  // others just need to know that it went well.
  const { id }: { id: Id } = yield parsedAnswer(http().post(url('v3'), { name }));
  runCallback(callback, id);
});

const remove = handler<DeleteRequest>('remove', function* (request) {
  const { watchlistExternalId, ownerExternalId, callback } = request;
  yield confirmed(http().delete(url('v3', ownerExternalId, watchlistExternalId)));
  // A refused request throws at the line before, so neither this nor the callback is reached. The
  // store is updated first, so a callback that looks there finds the watchlist gone.
  yield put(Actions.deleteSuccess({ watchlistExternalId }));
  runCallback(callback);
});

const rename = handler<Name & { callback?: Done }>('rename', function* (request) {
  const { watchlistExternalId, name, callback } = request;
  yield confirmed(http().put(url('v3', watchlistExternalId), { name }));
  // Stores the name that was sent, as the answer's body is not read.
  yield put(Actions.renameSuccess({ watchlistExternalId, name }));
  runCallback(callback);
});

const save = handler<{ watchlist: WatchlistRecord }>('save', function* ({ watchlist }) {
  const { ownerExternalId, watchlistExternalId } = watchlist;
  // The owner is part of the path because the watchlist belongs to somebody else. Nothing is put
  // afterwards, so this saga alone does not make it appear in the store.
  yield confirmed(http().post(url('v3', ownerExternalId, watchlistExternalId, 'save'), null));
});

const reorder = handler<ReorderRequest>('reorder', function* (request) {
  const { watchlistExternalId, reorderedContent } = request;
  const { currentIndex, newIndex } = reorderedContent;
  // The two indexes refer to the order in the store at this moment, so the watchlist's content has
  // to be loaded before a reorder is requested.
  const watchlist: Watchlist | undefined = yield select(
    WatchlistSelectors.getWatchlistById,
    watchlistExternalId,
  );
  // `splice` works in place, so it gets a copy and the store's array stays as it is.
  const content = [...(watchlist?.content ?? [])];
  // The inner call runs first, so `newIndex` counts in the list without the item. Moving 0 to 2 in
  // [A, B, C, D] leaves [B, C, D] and then gives [B, C, A, D], with A at index 2 as asked.
  content.splice(newIndex, 0, ...content.splice(currentIndex, 1));
  // Nothing behind the further of the two places has moved.
  const last = Math.max(currentIndex, newIndex);
  // For that same move `last` is 2, so B, C and A are sent and D is not. A move from 2 to 0 also
  // sends three items, since the places between shift too.
  const moved = content
    .slice(0, last + 1)
    .map(({ id, type }) => ({ id: String(id), contentType: type }));
  const address = `${url('v4', watchlistExternalId)}?lastSeen=${last}`;
  yield confirmed(http().post(address, { content: moved }));
  // Carries the full list and not just the part that was sent, because the reducer replaces the
  // record's whole content.
  yield put(Actions.reorderContentSuccess({ watchlistExternalId, content }));
});

/**
 * `takeEvery` starts a saga per request without waiting for one under way. A reorder that builds
 * on an earlier one should therefore be dispatched only after that one's success has reached the
 * store.
 */
export const watchlistEditingSagas = [
  takeEvery(Types.CREATE_REQUEST, guarded(create)),
  takeEvery(Types.DELETE_REQUEST, guarded(remove)),
  takeEvery(Types.RENAME_REQUEST, guarded(rename)),
  takeEvery(Types.SAVE_REQUEST, guarded(save)),
  takeEvery(Types.REORDER_CONTENT_REQUEST, guarded(reorder)),
];
