/** Rows `from` up to, not including, `to`. */
export type RowWindow = { from: number; to: number };

/** Drawn on both sides of the focus. */
const ROWS_AROUND = 5;
/** Further from the focus than this, a row loses its cards and keeps its place. */
const ROWS_KEPT = 8;
/** With fewer drawn rows ahead of the focus, the next one can't wait. */
const ROWS_IN_RESERVE = 2;
/** The next page of rows is asked for this many rows before the end. */
const ROWS_BEFORE_END = 3;

export const isInWindow = ({ from, to }: RowWindow, index: number) => index >= from && index < to;

/** Draws one row more towards what the focus needs, the nearest first, so that no step takes long. */
export function getNextWindow({ from, to }: RowWindow, focused: number, count: number): RowWindow {
  const isFarAway = focused < from - 1 || focused > to;
  if (isFarAway && focused < count) return { from: focused, to: focused + 1 };
  const first = Math.max(0, focused - ROWS_AROUND);
  const end = Math.min(count, focused + 1 + ROWS_AROUND);
  const isNextBelow = to < end && (from <= first || to - focused <= focused - from + 1);
  if (isNextBelow) return { from, to: to + 1 };
  if (from > first) return { from: from - 1, to };
  // A step back and forth draws nothing anew.
  return { from: Math.max(from, focused - ROWS_KEPT), to: Math.min(to, focused + 1 + ROWS_KEPT) };
}

export const isWindowUrgent = ({ from, to }: RowWindow, focused: number, count: number) =>
  (to < count && to - 1 - focused < ROWS_IN_RESERVE) ||
  (from > 0 && focused - from < ROWS_IN_RESERVE);

/** `focused` is -1 above the first row. */
export const isNearEnd = (focused: number, count: number) => count - 1 - focused <= ROWS_BEFORE_END;

/** How far the column scrolls for a row to stand at its part of the view's height. */
export function getRowOffset(
  above: number,
  height: number,
  viewHeight: number,
  viewPosition: number,
): number {
  return Math.max(0, above - viewPosition * (viewHeight - height));
}
