import { glideTo, placeOf } from './glide';
import { scrollersOf } from './layout';

/** What a pointer's wheel turns, from the inside out: the first list that can still go that way. */
function turn({ target, deltaX, deltaY, shiftKey }: WheelEvent) {
  if (!(target instanceof Element)) return;
  const [byX, byY] = shiftKey ? [deltaY, 0] : [deltaX, deltaY];
  for (const { box, scrollsX, scrollsY } of scrollersOf(target)) {
    const { x, y } = placeOf(box);
    // The browser turns its own.
    if (!box.hasAttribute('data-scrolls')) return;
    glideTo(box, scrollsX ? x + byX : x, scrollsY ? y + byY : y);
    const next = placeOf(box);
    if (next.x !== x || next.y !== y) return;
  }
}

export const listenToWheel = () => window.addEventListener('wheel', turn, { passive: true });
