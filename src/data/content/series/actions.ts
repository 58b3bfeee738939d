/*
 * Defines the actions by which series are requested, stored and paged. The sagas answer the
 * requests and the view action, and the reducer takes the results.
 */
import { createAction } from '../../core/createAction';
import type { Series, SeriesElement } from './types';

export const SeriesActionTypes = {
  FETCH_REQUEST: '[Series] FETCH_REQUEST',
  FETCH_SUCCESS: '[Series] FETCH_SUCCESS',
  FETCH_FAILURE: '[Series] FETCH_FAILURE',
  FETCH_NEXT_REQUEST: '[Series] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[Series] FETCH_NEXT_SUCCESS',
  SET_VIEW: '[Series] SET_VIEW',
} as const;

const Types = SeriesActionTypes;

type SeriesRequest = {
  seriesId: string | number;
  rpp?: number;
  /**
   * Read for a first page only, which is why `fetchNextRequest` leaves it out.
   */
  shouldFetchFirstSeason?: boolean;
};

export const SeriesActions = {
  fetchRequest: (payload: SeriesRequest) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: Series) => createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextRequest: (payload: Omit<SeriesRequest, 'shouldFetchFirstSeason'>) =>
    createAction(Types.FETCH_NEXT_REQUEST, payload),
  fetchNextSuccess: (payload: Series) => createAction(Types.FETCH_NEXT_SUCCESS, payload),
  // Carries a series that is already loaded; a saga turns it into `fetchSuccess`, with no request.
  setSeriesView: (payload: SeriesElement) => createAction(Types.SET_VIEW, payload),
};

/**
 * Derived from the creators, so a new creator joins the union by itself.
 */
export type SeriesAction = ReturnType<(typeof SeriesActions)[keyof typeof SeriesActions]>;
