/*
 * Keeps the focused route together with two flags that bear on navigation: one for the open
 * on-screen keyboard, one for a refresh that has to wait. The flags are set and cleared by actions
 * of their own, so a change of route leaves them alone. Only the reset touches all three fields at
 * once.
 */
import { createAction } from '../core/createAction';

/** The focused route of the navigation state. */
interface FocusedRoute {
  /**
   * The name alone is certain; a route may come without key and parameters.
   */
  name: string;
  key?: string;
  params?: object;
}

interface CurrentRouteState {
  currentRoute: FocusedRoute | null;
  /** True while the on-screen keyboard is open. */
  stopBackpress: boolean;
  /** True while a refresh of the app's data waits for the player to be left. */
  shouldDelayRefresh: boolean;
}

const initialState: CurrentRouteState = {
  currentRoute: null,
  stopBackpress: false,
  shouldDelayRefresh: false,
};

const CurrentRouteActionTypes = {
  SET_CURRENT_ROUTE: '[CurrentRoute] SET_CURRENT_ROUTE',
  RESET_STATE: '[CurrentRoute] RESET_STATE',
  STOP_BACKPRESS: '[CurrentRoute] STOP_BACKPRESS',
  BEGIN_DELAYED_APP_REFRESH: '[CurrentRoute] DELAYED REFRESH BEGIN',
  FINISH_DELAYED_APP_REFRESH: '[CurrentRoute] DELAYED REFRESH FINISH',
} as const;

export const CurrentRouteActions = {
  // Null is accepted and means that no route is focused.
  setCurrentRoute: (currentRoute: FocusedRoute | null) =>
    createAction(CurrentRouteActionTypes.SET_CURRENT_ROUTE, { currentRoute }),
  resetCurrentRoute: () => createAction(CurrentRouteActionTypes.RESET_STATE, {}),
  stopBackpress: (stopBackpress: boolean) =>
    createAction(CurrentRouteActionTypes.STOP_BACKPRESS, { stopBackpress }),
  // Only marks the refresh as waiting; the flag stays true until finishDelayedAppRefresh or a
  // reset, however many routes are set in between.
  beginDelayedAppRefresh: () => createAction(CurrentRouteActionTypes.BEGIN_DELAYED_APP_REFRESH, {}),
  finishDelayedAppRefresh: () =>
    createAction(CurrentRouteActionTypes.FINISH_DELAYED_APP_REFRESH, {}),
};

type CurrentRouteAction = ReturnType<
  (typeof CurrentRouteActions)[keyof typeof CurrentRouteActions]
>;

export function currentRouteReducer(
  state: CurrentRouteState = initialState,
  action: CurrentRouteAction,
): CurrentRouteState {
  switch (action.type) {
    case CurrentRouteActionTypes.SET_CURRENT_ROUTE:
      return { ...state, currentRoute: action.payload.currentRoute };
    case CurrentRouteActionTypes.STOP_BACKPRESS:
      return { ...state, stopBackpress: action.payload.stopBackpress };
    case CurrentRouteActionTypes.RESET_STATE:
      // Clears the flags too, so a waiting refresh is forgotten along with the route.
      return { ...initialState };
    case CurrentRouteActionTypes.BEGIN_DELAYED_APP_REFRESH:
      return { ...state, shouldDelayRefresh: true };
    case CurrentRouteActionTypes.FINISH_DELAYED_APP_REFRESH:
      return { ...state, shouldDelayRefresh: false };
    default:
      // The same object goes back for foreign actions, so they count as no change.
      return state;
  }
}
