/*
 * Names what can happen to a user's watchlists and shapes the data that goes with it. Most
 * operations come as a pair: a request that the sagas answer by calling the service, and a success
 * that carries the result to the reducer. Failures share the one ERROR type, whichever operation
 * they come from. The creators tie a type string to its payload, and the union at the end is
 * derived from them, so reducer and sagas are checked against the same shapes.
 */
import type { ContentItem, Id, Paging } from '../../content/types';
import { createAction } from '../../core/createAction';
import type {
  DetailedWatchlist,
  WatchlistError,
  WatchlistOwnership,
  WatchlistPage,
  WatchlistRecord,
} from './types';

/**
 * The values stay literal types through "as const". The reducer's switch relies on this to narrow
 * the payload by action.type; as plain strings they could not tell one action from another.
 */
export const WatchlistActionTypes = {
  FETCH_REQUEST: '[Watchlist] FETCH_REQUEST',
  FETCH_SUCCESS: '[Watchlist] FETCH_SUCCESS',
  FETCH_NEXT_REQUEST: '[Watchlist] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[Watchlist] FETCH_NEXT_SUCCESS',
  FETCH_BY_ID_REQUEST: '[Watchlist] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[Watchlist] FETCH_BY_ID_SUCCESS',
  CREATE_REQUEST: '[Watchlist] CREATE_REQUEST',
  CREATE_SUCCESS: '[Watchlist] CREATE_SUCCESS',
  DELETE_REQUEST: '[Watchlist] DELETE_REQUEST',
  DELETE_SUCCESS: '[Watchlist] DELETE_SUCCESS',
  RENAME_REQUEST: '[Watchlist] RENAME_REQUEST',
  RENAME_SUCCESS: '[Watchlist] RENAME_SUCCESS',
  REORDER_REQUEST: '[Watchlist] REORDER_REQUEST',
  REORDER_SUCCESS: '[Watchlist] REORDER_SUCCESS',
  REMOVE_VOD_REQUEST: '[Watchlist] REMOVE_VOD_REQUEST',
  REMOVE_VOD_SUCCESS: '[Watchlist] REMOVE_VOD_SUCCESS',
  FETCH_NEXT_VODS_REQUEST: '[Watchlist] FETCH_NEXT_VODS_REQUEST',
  FETCH_NEXT_VODS_SUCCESS: '[Watchlist] FETCH_NEXT_VODS_SUCCESS',
  SAVE_REQUEST: '[Watchlist] SAVE_REQUEST',
  SAVE_SUCCESS: '[Watchlist] SAVE_SUCCESS',
  ADD_VOD_REQUEST: '[Watchlist] ADD_VOD_REQUEST',
  ADD_VOD_SUCCESS: '[Watchlist] ADD_VOD_SUCCESS',
  ERROR: '[Watchlist] ERROR',
  CLEAR_ERROR: '[Watchlist] CLEAR_ERROR',
  FETCH_CONTENT_BY_ID_REQUEST: '[Watchlist] FETCH_CONTENT_BY_ID_REQUEST',
  FETCH_CONTENT_BY_ID_SUCCESS: '[Watchlist] FETCH_CONTENT_BY_ID_SUCCESS',
  FETCH_NEXT_CONTENT_REQUEST: '[Watchlist] FETCH_NEXT_CONTENT_REQUEST',
  FETCH_NEXT_CONTENT_SUCCESS: '[Watchlist] FETCH_NEXT_CONTENT_SUCCESS',
  ADD_CONTENT_REQUEST: '[Watchlist] ADD_CONTENT_REQUEST',
  ADD_CONTENT_SUCCESS: '[Watchlist] ADD_CONTENT_SUCCESS',
  REMOVE_CONTENT_REQUEST: '[Watchlist] REMOVE_CONTENT_REQUEST',
  REMOVE_CONTENT_SUCCESS: '[Watchlist] REMOVE_CONTENT_SUCCESS',
  REORDER_CONTENT_REQUEST: '[Watchlist] REORDER_CONTENT_REQUEST',
  REORDER_CONTENT_SUCCESS: '[Watchlist] REORDER_CONTENT_SUCCESS',
} as const;

const Types = WatchlistActionTypes;

/** Called once the change is stored. */
type Done = () => void;

/** The updated record. */
type Updated = { watchlist: WatchlistRecord };

/**
 * With ownership SHARED the request path is built from both ids, so ownerExternalId must then be
 * present. For other ownerships the owner is left out of the path and may be missing.
 */
export type WatchlistReference = {
  watchlistExternalId: Id;
  ownerExternalId?: string;
  ownership?: WatchlistOwnership;
};
export type NextContentRequest = {
  watchlistExternalId: Id;
  /**
   * Cursor taken from the pagingInfo of the page before. Null or undefined leaves it out of the
   * query, which asks for the start of the list.
   */
  lastSeen: Paging['lastSeen'];
  /**
   * Items per page; missing or 0 falls back to the API's default of 25.
   */
  rpp?: number;
};
type DeleteRequest = {
  watchlistExternalId: Id;
  /**
   * Part of the delete path, so it is needed whenever the service is called, that is unless
   * watchlistExists is false.
   */
  ownerExid?: string;
  /**
   * Plays no part in the request; it is handed on in DELETE_SUCCESS.
   */
  ownership?: WatchlistOwnership;
  /** False when the service has lost it already. */
  watchlistExists?: boolean;
  /**
   * Runs after DELETE_SUCCESS has been dispatched, so the record is already out of the store by
   * then.
   */
  callback?: Done;
};
type ReorderRequest = {
  watchlistExternalId: Id;
  /**
   * The full list in its new order. The reducer replaces the stored content with it, so items left
   * out here vanish from the stored record.
   */
  newContent: ContentItem[];
  lastSeen: Id;
  /**
   * Counts as true when missing. False skips the service and changes the order in the store only.
   */
  callReorderApi?: boolean;
};
type AddContentRequest = {
  watchlistExternalId: Id;
  /**
   * Type and id together make the key under which an item is stored: contentType VOD with id 7
   * becomes "VOD.7".
   */
  content: { contentType: string; id: Id }[];
  callback?: Done;
};
type RemoveContentRequest = {
  watchlistExternalId: Id;
  contentId: Id;
  contentType: string;
  callback?: Done;
  /**
   * Runs when the service call itself fails, before the error is dispatched. A failure in a later
   * step does not run it.
   */
  onFailure?: () => void;
};
type ReorderContentRequest = {
  watchlistExternalId: Id;
  /**
   * Zero-based places in the stored list, not ids. Moving the fourth item to second place is {
   * currentIndex: 3, newIndex: 1 }.
   */
  reorderedContent: { currentIndex: number; newIndex: number };
};

export const WatchlistActions = {
  fetchRequest: () => createAction(Types.FETCH_REQUEST),
  fetchSuccess: (payload: WatchlistPage) => createAction(Types.FETCH_SUCCESS, payload),
  fetchNextRequest: (payload: { lastSeen: Paging['lastSeen'] }) =>
    createAction(Types.FETCH_NEXT_REQUEST, payload),
  fetchNextSuccess: (payload: WatchlistPage) => createAction(Types.FETCH_NEXT_SUCCESS, payload),
  fetchByIdRequest: (payload: WatchlistReference) =>
    createAction(Types.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_BY_ID_SUCCESS, payload),
  // The callback receives the new id, because CREATE_SUCCESS puts no record in the store from
  // which it could be read.
  createRequest: (payload: { name: string; callback?: (watchlistExternalId: Id) => void }) =>
    createAction(Types.CREATE_REQUEST, payload),
  createSuccess: (payload: { watchlistExternalId: Id }) =>
    createAction(Types.CREATE_SUCCESS, payload),
  deleteRequest: (payload: DeleteRequest) => createAction(Types.DELETE_REQUEST, payload),
  deleteSuccess: (payload: { watchlistExternalId: Id; ownership?: WatchlistOwnership }) =>
    createAction(Types.DELETE_SUCCESS, payload),
  renameRequest: (payload: { watchlistExternalId: Id; name: string; callback?: Done }) =>
    createAction(Types.RENAME_REQUEST, payload),
  renameSuccess: (payload: { watchlistExternalId: Id; name: string }) =>
    createAction(Types.RENAME_SUCCESS, payload),
  reorderRequest: (payload: ReorderRequest) => createAction(Types.REORDER_REQUEST, payload),
  reorderSuccess: (payload: { watchlistExternalId: Id; newContent: ContentItem[] }) =>
    createAction(Types.REORDER_SUCCESS, payload),
  removeVodRequest: (payload: { watchlistExternalId: Id; contentId: Id; callback?: Done }) =>
    createAction(Types.REMOVE_VOD_REQUEST, payload),
  // The payload is the whole record after the change, not a difference: the reducer stores it in
  // place of the old one. The same holds for the other creators that take Updated.
  removeVodSuccess: (payload: Updated) => createAction(Types.REMOVE_VOD_SUCCESS, payload),
  fetchNextVodsRequest: (payload: NextContentRequest) =>
    createAction(Types.FETCH_NEXT_VODS_REQUEST, payload),
  fetchNextVodsSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_NEXT_VODS_SUCCESS, payload),
  saveRequest: (payload: { watchlist: WatchlistRecord }) =>
    createAction(Types.SAVE_REQUEST, payload),
  saveSuccess: () => createAction(Types.SAVE_SUCCESS),
  addVodRequest: (payload: { watchlistExternalId: Id; contentId: Id; callback?: Done }) =>
    createAction(Types.ADD_VOD_REQUEST, payload),
  addVodSuccess: (payload: Updated) => createAction(Types.ADD_VOD_SUCCESS, payload),
  // Ends whatever was in progress: the reducer resets all the busy flags along with storing this
  // payload.
  errorRequest: (payload: WatchlistError) => createAction(Types.ERROR, payload),
  clearError: () => createAction(Types.CLEAR_ERROR),
  /** Brings as many items as are stored, and the first page at least. */
  fetchContentByIdRequest: (payload: WatchlistReference) =>
    createAction(Types.FETCH_CONTENT_BY_ID_REQUEST, payload),
  fetchContentByIdSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_CONTENT_BY_ID_SUCCESS, payload),
  fetchNextContentRequest: (payload: NextContentRequest) =>
    createAction(Types.FETCH_NEXT_CONTENT_REQUEST, payload),
  fetchNextContentSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_NEXT_CONTENT_SUCCESS, payload),
  addContentRequest: (payload: AddContentRequest) =>
    createAction(Types.ADD_CONTENT_REQUEST, payload),
  addContentSuccess: (payload: Updated) => createAction(Types.ADD_CONTENT_SUCCESS, payload),
  removeContentRequest: (payload: RemoveContentRequest) =>
    createAction(Types.REMOVE_CONTENT_REQUEST, payload),
  removeContentSuccess: (payload: Updated) => createAction(Types.REMOVE_CONTENT_SUCCESS, payload),
  reorderContentRequest: (payload: ReorderContentRequest) =>
    createAction(Types.REORDER_CONTENT_REQUEST, payload),
  reorderContentSuccess: (payload: { watchlistExternalId: Id; content: ContentItem[] }) =>
    createAction(Types.REORDER_CONTENT_SUCCESS, payload),
};

/**
 * Derived from the creators' return types, so a creator added above joins the union without a
 * change here.
 */
export type WatchlistAction = ReturnType<(typeof WatchlistActions)[keyof typeof WatchlistActions]>;
