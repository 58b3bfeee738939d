import { scrollersOf } from './layout';
import type { Box } from './nearest';

/** Two scrolls closer than this are a held key: easing each anew would never arrive. */
const SCROLL_PAUSE = 250;
let lastScroll = 0;

/** How much of a card's width stays in sight beside it, to show that a row goes on. */
const PEEK = 0.4;

/** How far a box must scroll for a stretch of it to be in sight. */
function overhang(start: number, end: number, from: number, to: number) {
  if (start < from) return start - from;
  return end > to ? Math.min(end - to, start - from) : 0;
}

/** Scrolls the focused element into sight, in every box that it scrolls in. */
export function reveal(element: HTMLElement, box: Box) {
  const peek = (box.right - box.left) * PEEK;
  let [left, top, right, bottom] = [box.left - peek, box.top, box.right + peek, box.bottom];
  for (const { box: scroller, scrollsX, scrollsY } of scrollersOf(element)) {
    if (!scrollsX && !scrollsY) continue;
    const frame = scroller.getBoundingClientRect();
    const byX = scrollsX ? overhang(left, right, frame.left, frame.right) : 0;
    const byY = scrollsY ? overhang(top, bottom, frame.top, frame.bottom) : 0;
    if (!byX && !byY) continue;
    const now = performance.now();
    const behavior = now - lastScroll < SCROLL_PAUSE ? 'instant' : 'smooth';
    scroller.scrollBy({ left: byX, top: byY, behavior });
    lastScroll = now;
    left -= byX;
    right -= byX;
    top -= byY;
    bottom -= byY;
  }
}
