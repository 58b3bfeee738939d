import type { NavigationState } from '@react-navigation/native';
import { STACK_NAMES } from '../../navigation/routeConstants';

const MOST_OF_A_KIND = 5;
const CHAINED: string[] = [STACK_NAMES.Season, STACK_NAMES.VideoPlayer, STACK_NAMES.Playlist];

/**
 * The state without alerts that the viewer left by moving on, and without the oldest of too many
 * pages of one kind; nothing when there are none.
 */
export function pruneRoutes(state: NavigationState): NavigationState | undefined {
  const getAll = (kind: string) => state.routes.filter(({ name }) => name === kind);
  const front = state.routes[state.index];
  const surplus = new Set([
    ...getAll(STACK_NAMES.Alert).filter((route) => route !== front),
    ...CHAINED.flatMap((kind) => getAll(kind).slice(0, -MOST_OF_A_KIND)),
  ]);
  if (!surplus.size) return undefined;
  const routes = state.routes.filter((route) => !surplus.has(route));
  return { ...state, routes, index: routes.length - 1 };
}
