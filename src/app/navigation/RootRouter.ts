import {
  type CommonNavigationAction,
  type ParamListBase,
  type Router,
  type StackActionType,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
} from '@react-navigation/native';
import { isInApp } from '../../navigation/navigationHelpers';
import { STACK_NAMES } from '../../navigation/routeConstants';

type State = StackNavigationState<ParamListBase>;
type Action = CommonNavigationAction | StackActionType;
type StackRouterType = Router<State, Action>;

/** A stack in which navigating to an open screen goes back to it, leaving what lies above. */
export function ReturningStackRouter(options: StackRouterOptions): StackRouterType {
  const router = StackRouter(options) as StackRouterType;
  return {
    ...router,
    getStateForAction(state, action, configuration) {
      // Told to go back, the library opens nothing that is only drawn ahead.
      const isReturning =
        action.type === 'NAVIGATE' && state.routes.some(({ name }) => name === action.payload.name);
      const returning = isReturning
        ? { ...action, payload: { ...action.payload, pop: true } }
        : action;
      return router.getStateForAction(state, returning, configuration);
    },
  };
}

const isBack = ({ type }: Action) => type === 'GO_BACK';

/**
 * The root stack never returns to the splash. With it right below there is nothing to go back to.
 * From the sign-in, or the question of who is watching, only a reset leads into the app.
 */
export function RootRouter(options: StackRouterOptions): StackRouterType {
  const router = ReturningStackRouter(options);
  return {
    ...router,
    getStateForAction(state, action, configuration) {
      const next = router.getStateForAction(state, action, configuration);
      if (action.type === 'PRELOAD') return next;
      const isOnSplash = state.routes[state.index]?.name === STACK_NAMES.Splash;
      const isEntering = next && isInApp(next) && !isInApp(state);
      if (isEntering && !isOnSplash && action.type !== 'RESET') return state;
      const front = next?.routes[next.index ?? next.routes.length - 1];
      if (front?.name !== STACK_NAMES.Splash) return next;
      return isBack(action) ? null : state;
    },
  };
}
