/** Rows `from` up to, not including, `to`. */
export type RowWindow = { from: number; to: number };

/** A row further up loses its cards and keeps its place; the way back is drawn ahead again. */
const ROWS_ABOVE = 4;
const ROWS_BELOW = 4;
/** With fewer drawn rows ahead of the focus, the next one can't wait. */
const ROWS_IN_RESERVE = 2;
/** The next page of rows is asked for this many rows before the end. */
const ROWS_BEFORE_END = 2;

/** Draws one row more towards what the focus needs, so that no step takes long. */
export function getNextWindow({ from, to }: RowWindow, focused: number, count: number): RowWindow {
  const wantedFrom = Math.max(0, focused - ROWS_ABOVE);
  const wantedTo = Math.min(count, focused + 1 + ROWS_BELOW);
  if (to < wantedTo) return { from, to: to + 1 };
  if (from > wantedFrom) return { from: from - 1, to };
  return { from: wantedFrom, to: Math.min(count, Math.max(to, wantedTo)) };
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
