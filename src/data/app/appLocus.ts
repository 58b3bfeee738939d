/*
 * Remembers the last reported app state, or null before a report and after a clearing. The
 * creators make the two actions, and the reducer replaces the whole state on either.
 */
import type { AppStateValue } from '../../core/platform/appStates';
import { createAction } from '../core/createAction';

interface AppLocusState {
  /** The app state last reported; null until the first report. */
  status: AppStateValue | null;
}

const initialState: AppLocusState = { status: null };

const AppLocusActionTypes = {
  SET_APP_LOCUS: '[AppLocus] SET',
  CLEAR_APP_LOCUS: '[AppLocus] CLEAR',
} as const;

export const AppLocusActions = {
  setAppLocus: (payload: { status: AppStateValue }) =>
    createAction(AppLocusActionTypes.SET_APP_LOCUS, payload),
  clearAppLocus: () => createAction(AppLocusActionTypes.CLEAR_APP_LOCUS),
};

type AppLocusAction = ReturnType<(typeof AppLocusActions)[keyof typeof AppLocusActions]>;

export function appLocusReducer(
  state: AppLocusState = initialState,
  action: AppLocusAction,
): AppLocusState {
  switch (action.type) {
    case AppLocusActionTypes.SET_APP_LOCUS:
      // Built from the payload alone: a field added to the state would be lost here unless it were
      // carried over.
      return { status: action.payload.status };
    case AppLocusActionTypes.CLEAR_APP_LOCUS:
      // Back to null, as if nothing had been reported yet.
      return { ...initialState };
    default:
      return state;
  }
}
