/** Everything the remote can reach carries this attribute; it is "true" on one element of the page. */
export const FOCUSABLE = '[data-focused]';
/** Boxes that decide themselves where focus goes that enters them. */
export const GUIDE = '[data-guide]';
/** A dialog holds the remote as long as it is open. */
export const DIALOG = '[aria-modal="true"]';

/** Below this a layer only shades what lies under it. */
const OPAQUE = 0.5;

/** Where a scrolling box must be hidden, as parts of its size, for all in it to count as covered. */
const SAMPLES = [0.2, 0.5, 0.8];

/** The part of the page in which the remote works now. */
export function frontScope(): Element {
  return [...document.querySelectorAll(DIALOG)].at(-1) ?? document.body;
}

/** Still there and able to hold focus. A fading element stays so: screens fade in with focus set. */
export const canHoldFocus = (element: Element) =>
  element.isConnected &&
  element.matches(FOCUSABLE) &&
  element.checkVisibility({ visibilityProperty: true });

export function* scrollersOf(element: Element) {
  for (let box = element.parentElement; box && box !== document.body; box = box.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(box);
    const isWide = overflowX !== 'visible' && box.scrollWidth > box.clientWidth;
    const isTall = overflowY !== 'visible' && box.scrollHeight > box.clientHeight;
    if (isWide || isTall) yield { box, overflowX, overflowY };
  }
}

function isOpaque(element: Element) {
  const { backgroundColor, opacity } = getComputedStyle(element);
  const alpha = /^rgba\(.*, ([\d.]+)\)$/.exec(backgroundColor)?.[1] ?? '1';
  return Number(alpha) * Number(opacity) >= OPAQUE;
}

function isHiddenAt(element: Element, x: number, y: number) {
  for (const hit of document.elementsFromPoint(x, y)) {
    if (element.contains(hit) || hit.contains(element)) return false;
    if (isOpaque(hit)) return true;
  }
  return false;
}

function isHidden(element: Element, samples: number[]) {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const [startX, startY] = [Math.max(0, left), Math.max(0, top)];
  const width = Math.min(innerWidth, right) - startX;
  const height = Math.min(innerHeight, bottom) - startY;
  if (width <= 0 || height <= 0) return false;
  return samples.every((part) =>
    isHiddenAt(element, startX + width * part, startY + height * part),
  );
}

/**
 * Tells whether the viewer can get at an element. What scrolls may lie under the edge of something
 * else and still come into sight, so there the whole scrolling box must be covered.
 */
export function createReachTest() {
  const coveredBoxes = new Map<Element, boolean>();
  return (element: Element) => {
    if (!element.checkVisibility({ visibilityProperty: true, opacityProperty: true })) return false;
    const scroller = scrollersOf(element).next().value?.box;
    if (!scroller) return !isHidden(element, [0.5]);
    let isCovered = coveredBoxes.get(scroller);
    if (isCovered === undefined) {
      isCovered = isHidden(scroller, SAMPLES);
      coveredBoxes.set(scroller, isCovered);
    }
    return !isCovered;
  };
}

/**
 * What focus may go to from `current` inside a part of the page, in reading order. A guide that
 * focus is not in stands for all it holds.
 */
export function candidatesIn(scope: Element, current?: Element) {
  const all = [...scope.querySelectorAll<HTMLElement>(`${FOCUSABLE}, ${GUIDE}`)];
  const guides = all.filter(
    (element) => element.dataset.guide && !element.contains(current ?? null),
  );
  const inGuides = new Set(
    guides.flatMap((guide) => [...guide.querySelectorAll(`${FOCUSABLE}, ${GUIDE}`)]),
  );
  return all.filter((element) => {
    if (element === current || inGuides.has(element)) return false;
    const { guide } = element.dataset;
    return !guide || (guide !== 'closed' && guides.includes(element));
  });
}
