import { glideTo, placeOf } from './glide';
import { boxesOf, scrollersOf } from './layout';
import type { Box } from './nearest';

/** How much of a card's size stays in sight around it, to show that a row or list goes on. */
const PEEK = 0.4;

/** How far a box must scroll for a stretch of it to be in sight. */
function overhang(start: number, end: number, from: number, to: number) {
  if (start < from) return start - from;
  return end > to ? Math.min(end - to, start - from) : 0;
}

/** Scrolls the focused element into sight, in every box that it scrolls in. */
export function reveal(element: HTMLElement, box: Box) {
  const peekX = (box.right - box.left) * PEEK;
  const peekY = (box.bottom - box.top) * PEEK;
  let [left, right] = [box.left - peekX, box.right + peekX];
  let [top, bottom] = [box.top - peekY, box.bottom + peekY];
  for (const { box: scroller, scrollsX, scrollsY } of scrollersOf(element)) {
    if (!scrollsX && !scrollsY) continue;
    const [frame] = boxesOf([scroller]) as [Box];
    const byX = scrollsX ? overhang(left, right, frame.left, frame.right) : 0;
    const byY = scrollsY ? overhang(top, bottom, frame.top, frame.bottom) : 0;
    if (!byX && !byY) continue;
    const { x, y } = placeOf(scroller);
    glideTo(scroller, x + byX, y + byY);
    left -= byX;
    right -= byX;
    top -= byY;
    bottom -= byY;
  }
}
