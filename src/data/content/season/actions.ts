/*
 * Defines the actions by which a season's episodes are loaded page by page and an episode's
 * favourite flag is changed. Each operation has a request, a success and a failure; first and
 * further pages share one failure. The creators tie each type to its payload, and the action union
 * is derived from them.
 */
import { createAction } from '../../core/createAction';
import type { Season } from './types';

export const SeasonActionTypes = {
  FETCH_REQUEST: '[Season] FETCH_REQUEST',
  FETCH_NEXT_REQUEST: '[Season] FETCH_NEXT_REQUEST',
  FETCH_SUCCESS: '[Season] FETCH_SUCCESS',
  FETCH_NEXT_SUCCESS: '[Season] FETCH_NEXT_SUCCESS',
  FETCH_FAILURE: '[Season] FETCH_FAILURE',
  FAVOURITE_SEASON_REQUEST: '[Season] FAVOURITE_REQUEST',
  FAVOURITE_SEASON_SUCCESS: '[Season] FAVOURITE_SUCCESS',
  FAVOURITE_SEASON_FAILURE: '[Season] FAVOURITE_FAILURE',
} as const;

const Types = SeasonActionTypes;

type SeasonRequest = {
  seasonId: string | number;
  rpp?: number;
  lastSeen?: string | number | null;
};

/** An episode's new favourite flag, and the season it belongs to. */
export type EpisodeFavourite = {
  id: string | number;
  favourite: boolean;
  collectionId: string | number;
};

type EpisodeFavouriteFailure = {
  id: string | number;
  status?: number;
  messages?: string[];
};

export const SeasonActions = {
  // A first page has no cursor, so `lastSeen` is ruled out by the type; the next-page request
  // accepts it.
  fetchRequest: (payload: Omit<SeasonRequest, 'lastSeen'>) =>
    createAction(Types.FETCH_REQUEST, payload),
  fetchNextRequest: (payload: SeasonRequest) => createAction(Types.FETCH_NEXT_REQUEST, payload),
  fetchSuccess: (payload: Season) => createAction(Types.FETCH_SUCCESS, payload),
  fetchNextSuccess: (payload: Season) => createAction(Types.FETCH_NEXT_SUCCESS, payload),
  // Carries nothing, so it does not tell which season failed.
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  favouriteRequest: (payload: EpisodeFavourite) =>
    createAction(Types.FAVOURITE_SEASON_REQUEST, payload),
  favouriteSuccess: (payload: EpisodeFavourite) =>
    createAction(Types.FAVOURITE_SEASON_SUCCESS, payload),
  favouriteFailure: (payload: EpisodeFavouriteFailure) =>
    createAction(Types.FAVOURITE_SEASON_FAILURE, payload),
};

/**
 * Grows by itself with each creator added above.
 */
export type SeasonAction = ReturnType<(typeof SeasonActions)[keyof typeof SeasonActions]>;
