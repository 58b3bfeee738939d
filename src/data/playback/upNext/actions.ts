/*
 * Defines what is asked and answered about the videos around the current one, and the actions that
 * carry it. The `sessionId` travels from the request into success and failure, because the reducer
 * files its entries under it.
 */
import type { ContentItem, Id } from '../../content/types';
import { createAction } from '../../core/createAction';

/** The items around the current one, in play order. */
export type AdjacentVods = { precedingVods?: ContentItem[]; followingVods?: ContentItem[] };

export type UpNextRequest = {
  /**
   * Without it the neighbours can still be fetched, but the reducer stores nothing.
   */
  sessionId?: Id;
  videoId: Id;
  playlistId?: Id;
  watchlistId?: Id;
  watchlistOwnerId?: Id;
  size?: number;
};

export const UpNextActionTypes = {
  FETCH_REQUEST: '[UpNext] FETCH_REQUEST',
  FETCH_SUCCESS: '[UpNext] FETCH_SUCCESS',
  FETCH_FAILURE: '[UpNext] FETCH_FAILURE',
  EMPTY: '[UpNext] EMPTY',
} as const;

export const UpNextActions = {
  fetchRequest: (payload: UpNextRequest) => createAction(UpNextActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: AdjacentVods & { sessionId?: Id }) =>
    createAction(UpNextActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: (payload: UpNextRequest) => createAction(UpNextActionTypes.FETCH_FAILURE, payload),
  empty: () => createAction(UpNextActionTypes.EMPTY),
};

/**
 * Derived from the creators, so a new creator joins the union by itself.
 */
export type UpNextAction = ReturnType<(typeof UpNextActions)[keyof typeof UpNextActions]>;
