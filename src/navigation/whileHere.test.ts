/*
 * Checks who still hears the answer to a press. The navigator and the remote's area are stubs that
 * read `place` when they are called, so changing `place` between the press and the answer plays
 * the viewer going elsewhere.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { navigatorRef } from './navigatorRef';
import { ROUTE_NAMES } from './routeConstants';
import { remote, whileHere } from './whileHere';

type Place = { key?: string; section?: string; area?: string };

let place: Place;

beforeEach(() => {
  // The shared route name makes the section come from the parameters, so two sections differ even
  // with the same key.
  const getCurrentRoute = () => ({
    name: ROUTE_NAMES.CustomSection,
    key: place.key,
    params: { section: place.section },
  });
  navigatorRef.current = { isReady: () => true, getCurrentRoute } as never;
  vi.spyOn(remote, 'getArea').mockImplementation(() => place.area);
});
afterEach(() => {
  navigatorRef.current = null;
});

test.each<[string, Place, Place, boolean]>([
  ['who stays', {}, {}, true],
  ['who has opened another page', {}, { key: 'film' }, false],
  ['who has opened another section on the same screen', {}, { section: 'docs' }, false],
  ['who has gone into the menu', {}, { area: 'menu' }, false],
  ['who has pressed in a panel and stays there', { area: 'panel' }, { area: 'panel' }, true],
  ['who has pressed in a panel that closes', { area: 'panel' }, {}, true],
  ['who has left the panel for the menu', { area: 'panel' }, { area: 'menu' }, false],
])('an answer or a failure for %s', async (_name, before, after, isHeard) => {
  // One promise resolves and one rejects; `hear` stands on both sides, so silence covers failures
  // too.
  for (const ask of [async () => 'answer', () => Promise.reject(new Error('late'))]) {
    const hear = vi.fn();
    place = before;
    whileHere<unknown>(7, ask()).then(hear, hear);
    place = after;
    // A promise that is not heard never settles and can't be awaited; a timer runs after the
    // settled ones have called back.
    await new Promise((resolve) => setTimeout(resolve));
    expect(hear).toHaveBeenCalledTimes(isHeard ? 1 : 0);
  }
});

test('the last press counts, and the same one again is the same', async () => {
  place = {};
  const heard: string[] = [];
  // All three presses happen before an answer is heard. The last id is 8, so 7 falls silent, while
  // both presses of 8 match: ids are compared, not calls.
  for (const [id, name] of [
    [7, 'first'],
    [8, 'second'],
    [8, 'second again'],
  ] as const) {
    whileHere(id, Promise.resolve()).then(() => heard.push(name));
  }
  await new Promise((resolve) => setTimeout(resolve));
  expect(heard).toEqual(['second', 'second again']);
});
