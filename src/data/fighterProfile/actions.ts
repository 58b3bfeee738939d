/*
 * Builds the messages that ask for the profiles of a fight, deliver them, report a failure or
 * empty the slice. FETCH_REQUEST carries the ids to the saga, which replies with a success or a
 * failure for the reducer.
 */
import { createAction } from '../core/createAction';
import type { FighterProfile } from './types';

/** Both fighters of a fight; the ids without their "fm". */
type FightersRequest = {
  /** The red corner. */
  fighterId1?: string;
  /** The blue corner. */
  fighterId2?: string;
  withExternalIds?: boolean;
};

export const FighterProfileActionTypes = {
  EMPTY: '[Fighter Profiles] EMPTY',
  FETCH_REQUEST: '[Fighter Profiles] FETCH_REQUEST',
  FETCH_SUCCESS: '[Fighter Profiles] FETCH_SUCCESS',
  FETCH_FAILURE: '[Fighter Profiles] FETCH_FAILURE',
} as const;

const Types = FighterProfileActionTypes;

export const FighterProfileActions = {
  empty: () => createAction(Types.EMPTY),
  fetch: (payload: FightersRequest) => createAction(Types.FETCH_REQUEST, payload),
  // The payload may be undefined: a table that could not be read still ends as a success.
  fetchSuccess: (payload?: FighterProfile[]) => createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
};

/**
 * Derived from the creators, so a new creator widens the union by itself.
 */
export type FighterProfileAction = ReturnType<
  (typeof FighterProfileActions)[keyof typeof FighterProfileActions]
>;
