const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * A new value of the old one with the new one's fields laid over it, nested records and lists
 * element by element. What the new one lacks stays; neither is changed.
 */
export function mergeDeep<Value>(before: Value | undefined, after: Value): Value;
export function mergeDeep(before: unknown, after: unknown): unknown {
  if (after === undefined) return before;
  if (!isRecord(before) || !isRecord(after) || Array.isArray(before) !== Array.isArray(after)) {
    return after;
  }
  const merged: Record<string, unknown> = Array.isArray(before)
    ? ([...before] as never)
    : { ...before };
  for (const key of Object.keys(after)) merged[key] = mergeDeep(before[key], after[key]);
  return merged;
}
