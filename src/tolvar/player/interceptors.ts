/*
 * Keeps a list of changes for each kind of value. A run hands each change the result of the one
 * before; without changes the value comes back as it was. Adding returns the function that takes
 * the change out again.
 */
import type { InterceptorTypes } from './enums';
import type { Intercepted, PlayerServices } from './types';

/** Passes values through what plug-ins have added, in the order in which they came. */
export function createInterceptorService(): PlayerServices['interceptor'] {
  const changes: { [K in InterceptorTypes]?: ((value: Intercepted[K]) => Intercepted[K])[] } = {};
  return {
    runInterceptors: (kind, value) =>
      (changes[kind] ?? []).reduce((current, change) => change(current), value),
    add: (kind, change) => {
      const list = (changes[kind] ?? []) as (typeof change)[];
      changes[kind] = list as never;
      list.push(change);
      return () => {
        const place = list.indexOf(change);
        if (place >= 0) list.splice(place, 1);
      };
    },
  };
}
