/*
 * Holds what the rest of the view data agrees on: the key a view is kept under, the actions that
 * ask for views and report on them, and the selectors that read them. The sagas answer `fetch`,
 * `fetchNext` and `update` with the success action of each, or with the `fetchFailure` they share.
 * Sagas, transformers and selectors all take the key from `getViewId`, so a change there moves
 * writing and reading together.
 */
import { createAction } from '../../core/createAction';
import { memoiseLast } from '../../core/memoiseLast';
import type { Id } from '../types';
import type {
  ComposedView,
  ElementPage,
  StoredView,
  ViewRequest,
  ViewState,
  ViewUpdateRequest,
} from './types';

/** Where a view is kept: "series_42", or its type alone when that is all there is to tell. */
export const getViewId = (type: string, id?: Id | null): string =>
  id === undefined || id === null || id === '' || id === type ? type : `${type}_${id}`;

export const ViewActionTypes = {
  EMPTY: '[View] EMPTY',
  FETCH_REQUEST: '[View] FETCH_REQUEST',
  FETCH_SUCCESS: '[View] FETCH_SUCCESS',
  UPDATE_REQUEST: '[View] UPDATE_REQUEST',
  UPDATE_SUCCESS: '[View] UPDATE_SUCCESS',
  FETCH_NEXT_REQUEST: '[View] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[View] FETCH_NEXT_SUCCESS',
  FETCH_FAILURE: '[View] FETCH_FAILURE',
  SELECT_TAB: '[View] SELECT_TAB',
} as const;

const Types = ViewActionTypes;

/** Choosing relevance takes the sort out of the search's address. */
export const SortType = {
  RELEVANCE: 'relevance',
  TITLE: 'title',
  PUBLICATION_DATE: 'publicationDate',
} as const;

type ViewFetchRequest = ViewRequest & { urlOverride?: string; timezone: string };

type ViewNextRequest = ViewRequest & {
  /** Of the element to page. */
  attributes: ElementPage['attributes'];
  /**
   * The sagas take 20 when it is left out; playlists don't use it.
   */
  rpp?: number;
  seriesId?: Id;
  /**
   * Only search and grid pages send it on.
   */
  timezone?: string;
};

export const ViewActions = {
  empty: () => createAction(Types.EMPTY),
  fetch: (request: ViewFetchRequest) => createAction(Types.FETCH_REQUEST, request),
  fetchSuccess: (view: ComposedView) => createAction(Types.FETCH_SUCCESS, view),
  fetchNext: (request: ViewNextRequest) => createAction(Types.FETCH_NEXT_REQUEST, request),
  fetchNextSuccess: (page: ElementPage) => createAction(Types.FETCH_NEXT_SUCCESS, page),
  selectTab: (selection: ViewRequest & { tab: unknown }) =>
    createAction(Types.SELECT_TAB, selection),
  update: (request: ViewUpdateRequest) => createAction(Types.UPDATE_REQUEST, request),
  updateSuccess: (view: ComposedView) => createAction(Types.UPDATE_SUCCESS, view),
  fetchFailure: (
    request: (ViewFetchRequest | ViewUpdateRequest | ViewNextRequest) & { isRefused: boolean },
  ) => createAction(Types.FETCH_FAILURE, request),
};

/**
 * Can be told apart by `type`, because `as const` keeps the type strings literal.
 */
export type ViewAction = ReturnType<(typeof ViewActions)[keyof typeof ViewActions]>;

type State = { view: ViewState };

/**
 * Undefined while nothing is stored, or nothing for this view.
 */
const getViewByTypeAndId = (state: State, id: Id | undefined, type: string) =>
  state.view.data?.[getViewId(type, id)] as StoredView | undefined;

export const ViewSelectors = {
  getViewByTypeAndId,
  // Each caller needs a selector of its own: with one shared memory, readers of different views
  // would push out each other's answer.
  makeGetViewByTypeAndId: () => memoiseLast(getViewByTypeAndId),
};
