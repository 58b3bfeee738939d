/*
 * Holds the profiles of one fight with a loading and an error flag. A request raises isFetching,
 * and the success or failure that follows lowers it.
 */
import { type FighterProfileAction, FighterProfileActionTypes as Types } from './actions';
import type { FighterProfile } from './types';

export type FighterProfileState = {
  /** The fighters of the fight opened last. */
  data?: FighterProfile[] | null;
  isFetching: boolean;
  error: boolean;
};

/**
 * isFetching is true from the start, so the slice reads as loading before the first request and
 * again after EMPTY.
 */
const initialState: FighterProfileState = { data: null, isFetching: true, error: false };

export function fighterProfileReducers(
  state = initialState,
  action: FighterProfileAction,
): FighterProfileState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      // Old profiles stay while new ones load.
      return { ...state, isFetching: true, error: false };
    case Types.FETCH_SUCCESS:
      // For an unreadable table the payload is undefined, so data is undefined and error stays
      // false.
      return { isFetching: false, data: action.payload, error: false };
    case Types.FETCH_FAILURE:
      return { ...state, data: null, isFetching: false, error: true };
    case Types.EMPTY:
      return initialState;
    default:
      return state;
  }
}
