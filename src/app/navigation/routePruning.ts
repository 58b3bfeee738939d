import type { NavigationState } from '@react-navigation/native';
import { STACK_NAMES } from './routeConstants';

const MOST_OF_A_KIND = 5;
const CHAINED: string[] = [STACK_NAMES.Season, STACK_NAMES.VideoPlayer, STACK_NAMES.Playlist];

/** The state without the oldest of too many pages of one kind; nothing when there are not. */
export function pruneRoutes(state: NavigationState): NavigationState | undefined {
  const name = CHAINED.find(
    (kind) => state.routes.filter((route) => route.name === kind).length > MOST_OF_A_KIND,
  );
  if (!name) return undefined;
  const newest = new Set(
    state.routes.filter((route) => route.name === name).slice(-MOST_OF_A_KIND),
  );
  const routes = state.routes.filter((route) => route.name !== name || newest.has(route));
  return { ...state, routes, index: routes.length - 1 };
}
