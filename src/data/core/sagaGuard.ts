/**
 * The one guard around saga handlers. Watchers fork their handlers into the root saga, so a single
 * uncaught error would end every saga of the app until it restarts. Wrap the handler where it is
 * watched, and run functions that came in an action through `runCallback`:
 *
 *   export const menuSagas = [takeLatest(MenuActionTypes.FETCH_REQUEST, guarded(handleFetchMenu))];
 *   runCallback(action.payload.callback, true);
 *
 * The handler still catches its failed request itself, to put its domain's FAILURE action.
 */

// biome-ignore lint/suspicious/noExplicitAny: a generator's yields and answers are untyped in redux-saga
type Handler<Args extends unknown[]> = (...args: Args) => Generator<any, unknown, any>;

export function guarded<Args extends unknown[]>(handler: Handler<Args>) {
  return function* guardedHandler(...args: Args) {
    try {
      yield* handler(...args);
    } catch (error) {
      console.warn('>>>zop-brevan:saga:uncaught', error);
    }
  };
}

/** Calls a function that an action carried: a missing one is skipped, its errors are only logged. */
export function runCallback<Args extends unknown[]>(
  callback: ((...args: Args) => unknown) | null | undefined,
  ...args: Args
): void {
  if (typeof callback !== 'function') return;
  try {
    const result = callback(...args);
    if (result instanceof Promise) result.catch(logCallbackError);
  } catch (error) {
    logCallbackError(error);
  }
}

function logCallbackError(error: unknown): void {
  console.warn('>>>zop-brevan:saga:callback', error);
}
