/*
 * Checks which routes pruneRoutes drops from stacks that are written as a line of names.
 */
import type { NavigationState } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { pruneRoutes } from './routePruning';

/**
 * Keys are positions, so "0 2" means that the route at 1 has gone. The last name is in front.
 */
const stackOf = (names: string) => {
  const routes = names.split(' ').map((name, index) => ({ name, key: `${index}` }));
  return { routes, index: routes.length - 1 } as NavigationState;
};

// In the last case Season occurs six times, so the one at 1 goes; Playlist is counted separately
// and stays.
it.each([
  ['an alert in front stays', 'Splash Main Alert', undefined],
  ['an alert left by moving on goes', 'Splash Alert Main', '0 2'],
  [
    'of a chain of pages the newest five stay',
    'Main Season Season Season Season Season',
    undefined,
  ],
  [
    'and the oldest goes',
    'Main Season Playlist Season Season Season Season Season',
    '0 2 3 4 5 6 7',
  ],
])('%s', (_, names, expected) => {
  const pruned = pruneRoutes(stackOf(names));
  expect(pruned?.routes.map(({ key }) => key).join(' ')).toBe(expected);
  if (pruned) expect(pruned.index).toBe(pruned.routes.length - 1);
});
