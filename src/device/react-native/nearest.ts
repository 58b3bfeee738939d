/**
 * The search behind every arrow press: `nearest(from, boxes, direction)` gives the index of the box
 * that a viewer at `from` expects when pressing that arrow, or -1. It reads nothing but its
 * arguments. Boxes are in page coordinates; a DOMRect is one.
 */
export type Box = { left: number; top: number; right: number; bottom: number };
export type Direction = 'up' | 'down' | 'left' | 'right';

/** Neighbours in a row that differ by a fraction of a pixel still stand side by side. */
const TOLERANCE = 2;

/** How much worse a step ahead is than one aside: a near box half a row aside beats a far one. */
const AHEAD_WEIGHT = 13;

/** The box as it looks when the arrow points right, so that one rule serves all four directions. */
function turn({ left, top, right, bottom }: Box, direction: Direction): Box {
  switch (direction) {
    case 'right':
      return { left, top, right, bottom };
    case 'left':
      return { left: -right, top, right: -left, bottom };
    case 'down':
      return { left: top, top: left, right: bottom, bottom: right };
    case 'up':
      return { left: -bottom, top: left, right: -top, bottom: right };
  }
}

const isInLine = (from: Box, box: Box) =>
  box.bottom > from.top + TOLERANCE && box.top < from.bottom - TOLERANCE;

/** In line, it is enough to reach further; aside of the line, a box must lie wholly ahead. */
const isAhead = (from: Box, box: Box, inLine: boolean) =>
  box.right > from.right + TOLERANCE &&
  (box.left >= from.right - TOLERANCE || (inLine && box.left > from.left + TOLERANCE));

export function nearest(from: Box, boxes: readonly Box[], direction: Direction): number {
  const start = turn(from, direction);
  const isSideways = direction === 'left' || direction === 'right';
  let best = -1;
  let bestInLine = false;
  let bestFarEdge = 0;
  let bestGap = 0;
  let bestScore = 0;

  boxes.forEach((candidate, index) => {
    const box = turn(candidate, direction);
    const inLine = isInLine(start, box);
    if (!isAhead(start, box, inLine)) return;
    const gap = Math.max(0, box.left - start.right);
    const aside = (box.top + box.bottom - start.top - start.bottom) / 2;
    const score = AHEAD_WEIGHT * gap * gap + aside * aside;

    // What stands in line wins: sideways always, up and down unless the other one is a whole row
    // nearer.
    const farEdge = box.right - start.right;
    let isBetter = best < 0 || score < bestScore;
    // Nor does anyone expect to pass over a whole row, however wide it is.
    if (best >= 0 && inLine && bestInLine && !isSideways) {
      if (farEdge <= bestGap) isBetter = true;
      else if (bestFarEdge <= gap) isBetter = false;
    }
    if (best >= 0 && inLine !== bestInLine) {
      isBetter = inLine ? isSideways || gap < bestFarEdge : !isSideways && farEdge <= bestGap;
    }
    if (!isBetter) return;
    best = index;
    bestInLine = inLine;
    bestFarEdge = farEdge;
    bestGap = gap;
    bestScore = score;
  });
  return best;
}
