/** Pixels. */
const STEP = 100;
const END_MARGIN = 8;

/** How far a row of buttons moves on; nowhere when all of it shows. */
export function getNextOffset(offset: number, rowWidth: number, visibleWidth: number) {
  const limit = rowWidth - visibleWidth + END_MARGIN;
  const wanted = offset - STEP;
  const next = Math.abs(wanted) >= limit ? -limit : wanted;
  return {
    offset: Math.abs(next) <= limit ? next : undefined,
    isLast: Math.abs(next) >= limit,
  };
}

export const getPreviousOffset = (offset: number) => (Math.abs(offset) <= STEP ? 0 : offset + STEP);

/** How far the row stands when all of this button is to be seen: no further than it must. */
export const getOffsetToShow = (
  offset: number,
  { start, width }: { start: number; width: number },
  visibleWidth: number,
) => Math.min(-start + visibleWidth - END_MARGIN - width, Math.max(0 - start, offset), 0);
