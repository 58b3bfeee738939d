import type { Id, Paging } from '../../content/types';
import { createAction } from '../../core/createAction';
import type {
  DetailedWatchlist,
  WatchlistError,
  WatchlistOwnership,
  WatchlistPage,
  WatchlistRecord,
} from './types';

export const WatchlistActionTypes = {
  FETCH_REQUEST: '[Watchlist] FETCH_REQUEST',
  FETCH_SUCCESS: '[Watchlist] FETCH_SUCCESS',
  FETCH_NEXT_REQUEST: '[Watchlist] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[Watchlist] FETCH_NEXT_SUCCESS',
  FETCH_BY_ID_SUCCESS: '[Watchlist] FETCH_BY_ID_SUCCESS',
  FETCH_NEXT_VODS_SUCCESS: '[Watchlist] FETCH_NEXT_VODS_SUCCESS',
  ERROR: '[Watchlist] ERROR',
  FETCH_CONTENT_BY_ID_REQUEST: '[Watchlist] FETCH_CONTENT_BY_ID_REQUEST',
  FETCH_NEXT_CONTENT_REQUEST: '[Watchlist] FETCH_NEXT_CONTENT_REQUEST',
  ADD_CONTENT_REQUEST: '[Watchlist] ADD_CONTENT_REQUEST',
  ADD_CONTENT_SUCCESS: '[Watchlist] ADD_CONTENT_SUCCESS',
  REMOVE_CONTENT_REQUEST: '[Watchlist] REMOVE_CONTENT_REQUEST',
  REMOVE_CONTENT_SUCCESS: '[Watchlist] REMOVE_CONTENT_SUCCESS',
} as const;

const Types = WatchlistActionTypes;

/** Called once the change is stored. */
type Done = () => void;

/** The updated record. */
type Updated = { watchlist: WatchlistRecord };

export type WatchlistReference = {
  watchlistExternalId: Id;
  ownerExternalId?: string;
  ownership?: WatchlistOwnership;
};
export type NextContentRequest = {
  watchlistExternalId: Id;
  lastSeen: Paging['lastSeen'];
  rpp?: number;
};
type AddContentRequest = {
  watchlistExternalId: Id;
  content: { contentType: string; id: Id }[];
  callback?: Done;
};
type RemoveContentRequest = {
  watchlistExternalId: Id;
  contentId: Id;
  contentType: string;
  callback?: Done;
};
export const WatchlistActions = {
  fetchRequest: () => createAction(Types.FETCH_REQUEST),
  fetchSuccess: (payload: WatchlistPage) => createAction(Types.FETCH_SUCCESS, payload),
  fetchNextRequest: (payload: { lastSeen: Paging['lastSeen'] }) =>
    createAction(Types.FETCH_NEXT_REQUEST, payload),
  fetchNextSuccess: (payload: WatchlistPage) => createAction(Types.FETCH_NEXT_SUCCESS, payload),
  fetchByIdSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_BY_ID_SUCCESS, payload),
  fetchNextVodsSuccess: (payload: DetailedWatchlist) =>
    createAction(Types.FETCH_NEXT_VODS_SUCCESS, payload),
  errorRequest: (payload: WatchlistError) => createAction(Types.ERROR, payload),
  fetchContentByIdRequest: (payload: WatchlistReference) =>
    createAction(Types.FETCH_CONTENT_BY_ID_REQUEST, payload),
  fetchNextContentRequest: (payload: NextContentRequest) =>
    createAction(Types.FETCH_NEXT_CONTENT_REQUEST, payload),
  addContentRequest: (payload: AddContentRequest) =>
    createAction(Types.ADD_CONTENT_REQUEST, payload),
  addContentSuccess: (payload: Updated) => createAction(Types.ADD_CONTENT_SUCCESS, payload),
  removeContentRequest: (payload: RemoveContentRequest) =>
    createAction(Types.REMOVE_CONTENT_REQUEST, payload),
  removeContentSuccess: (payload: Updated) => createAction(Types.REMOVE_CONTENT_SUCCESS, payload),
};

export type WatchlistAction = ReturnType<(typeof WatchlistActions)[keyof typeof WatchlistActions]>;
