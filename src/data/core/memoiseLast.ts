/**
 * Remembers the last answer only, by the identity of its arguments. Rows carry throw-away ids, so a
 * cache of every call would grow for as long as the app runs.
 */
export function memoiseLast<Args extends unknown[], Result>(
  compute: (...args: Args) => Result,
): (...args: Args) => Result {
  let last: { args: Args; result: Result } | undefined;
  return (...args) => {
    const isSame =
      last?.args.length === args.length && args.every((arg, index) => arg === last?.args[index]);
    if (!last || !isSame) last = { args, result: compute(...args) };
    return last.result;
  };
}
