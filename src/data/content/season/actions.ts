import { createAction } from '../../core/createAction';
import type { Season } from './types';

export const SeasonActionTypes = {
  FETCH_REQUEST: '[Season] FETCH_REQUEST',
  FETCH_NEXT_REQUEST: '[Season] FETCH_NEXT_REQUEST',
  FETCH_SUCCESS: '[Season] FETCH_SUCCESS',
  FETCH_NEXT_SUCCESS: '[Season] FETCH_NEXT_SUCCESS',
  FETCH_FAILURE: '[Season] FETCH_FAILURE',
} as const;

const Types = SeasonActionTypes;

type SeasonRequest = {
  seasonId: string | number;
  rpp?: number;
  lastSeen?: string | number | null;
};

export const SeasonActions = {
  fetchRequest: (payload: Omit<SeasonRequest, 'lastSeen'>) =>
    createAction(Types.FETCH_REQUEST, payload),
  fetchNextRequest: (payload: SeasonRequest) => createAction(Types.FETCH_NEXT_REQUEST, payload),
  fetchSuccess: (payload: Season) => createAction(Types.FETCH_SUCCESS, payload),
  fetchNextSuccess: (payload: Season) => createAction(Types.FETCH_NEXT_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
};

export type SeasonAction = ReturnType<(typeof SeasonActions)[keyof typeof SeasonActions]>;
