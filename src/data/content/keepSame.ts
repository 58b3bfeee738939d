import { isEqual } from '../../core/values';

/** The list from before when the new one has the very same entries, so that nothing draws again. */
export function keepSame<Value>(before: Value | undefined, after: Value): Value {
  const isSame =
    Array.isArray(before) &&
    Array.isArray(after) &&
    before.length === after.length &&
    before.every((entry, index) => entry === after[index]);
  return isSame ? before : after;
}

/** What was there before when the new value says the same. */
export const keepEqual = <Value>(before: Value | undefined, after: Value): Value =>
  before !== undefined && isEqual(before, after) ? before : after;
