/** How a list comes to rest where focus leads it. */
const GLIDE = { duration: 250, easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)' };

const glides = new WeakMap<Element, Animation>();

/** The browser's own; tests of single modules run without a page. */
const jump = globalThis.Element?.prototype.scroll as (this: Element, to: ScrollToOptions) => void;

/** What a scroll view holds its children in; a plain box has none and jumps. */
const contentOf = ({ childElementCount, firstElementChild }: Element) =>
  childElementCount === 1 ? (firstElementChild as HTMLElement) : undefined;

/** How far the content of a scrolling box still is from its place. */
export function glideOffset(scroller: Element): { x: number; y: number } {
  const content = contentOf(scroller);
  if (!content || glides.get(scroller)?.playState !== 'running') return { x: 0, y: 0 };
  const { m41, m42 } = new DOMMatrixReadOnly(getComputedStyle(content).transform);
  return { x: m41, y: m42 };
}

/**
 * Scrolls at once and lets the content glide to its new place. The browser's own smooth scrolling
 * paints and reports every step of the way, too much for a television's processor; a glide is drawn
 * without it. One glide goes over into the next, so a held key moves a list evenly.
 */
export function glideTo(scroller: Element, left: number, top: number) {
  const { x, y } = glideOffset(scroller);
  const { scrollLeft, scrollTop } = scroller;
  jump.call(scroller, { left, top, behavior: 'instant' });
  const byX = scroller.scrollLeft - scrollLeft + x;
  const byY = scroller.scrollTop - scrollTop + y;
  glides.get(scroller)?.cancel();
  const content = contentOf(scroller);
  if (!content || (!byX && !byY)) return;
  const from = `translate(${byX}px, ${byY}px)`;
  const glide = content.animate({ transform: [from, 'translate(0, 0)'] }, GLIDE);
  glides.set(scroller, glide);
}

/** Makes every smooth scroll of the page a glide. */
export function glideWhereSmooth() {
  Element.prototype.scroll = function scroll(this: Element, options: ScrollToOptions = {}) {
    if (options.behavior !== 'smooth') return jump.call(this, options);
    glideTo(this, options.left ?? this.scrollLeft, options.top ?? this.scrollTop);
  } as Element['scroll'];
}
