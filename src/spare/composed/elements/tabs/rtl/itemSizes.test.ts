/*
 * Checks getSmartOffset with a tab 100 wide and a list that shows 200 to 1000.
 */
import { expect, it } from 'vitest';
import { getSmartOffset } from './itemSizes';

// The far tab may stand anywhere from 2300 to 3000; 200 is more than a view of 800 before that,
// hence the middle, 2650.
it.each([
  ['stays for a tab in sight', 300, 200, 200],
  ['goes on by as much as is hidden', 950, 200, 250],
  ['goes back to where a tab begins', 100, 200, 100],
  ['brings one from far away to the middle', 3000, 200, 2650],
])('a row of tabs %s', (_name, start, offset, expected) => {
  const view = { viewLength: 800, contentLength: 5000 };
  expect(getSmartOffset({ start, size: 100, offset, ...view })).toBe(expected);
});
