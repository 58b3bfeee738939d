import { CLOSED } from './candidates';
import { boxesOf, glideAround, scrollersOf } from './layout';
import type { Box } from './nearest';

/** Below this a layer only shades what lies under it. */
const OPAQUE = 0.5;

/** Where something scrolling is looked at, as parts of its size, to tell whether it is covered. */
const SAMPLES = [0.2, 0.5, 0.8];

const contains = (outer: Box, x: number, y: number) =>
  x >= outer.left && x <= outer.right && y >= outer.top && y <= outer.bottom;

function isOpaque(element: Element) {
  const { backgroundColor, opacity } = getComputedStyle(element);
  const alpha = /^rgba\(.*, ([\d.]+)\)$/.exec(backgroundColor)?.[1] ?? '1';
  return Number(alpha) * Number(opacity) >= OPAQUE;
}

/** What hides an element at a point of the screen, if anything does; the element if it is seen there. */
function coverAt(element: Element, x: number, y: number) {
  const isRelated = (hit: Element) => element.contains(hit) || hit.contains(element);
  const top = document.elementFromPoint(x, y);
  if (element.contains(top)) return element;
  if (!top || isRelated(top)) return undefined;
  for (const hit of document.elementsFromPoint(x, y)) {
    if (isRelated(hit)) return undefined;
    if (isOpaque(hit)) return hit;
  }
  return undefined;
}

function coversOf(element: Element, samples: number[]) {
  const [box] = boxesOf([element]) as [Box];
  const [left, top] = [Math.max(0, box.left), Math.max(0, box.top)];
  const width = Math.min(innerWidth, box.right) - left;
  const height = Math.min(innerHeight, box.bottom) - top;
  if (width <= 0 || height <= 0) return [];
  const { x, y } = glideAround(element);
  return samples.map((part) => coverAt(element, x + left + width * part, y + top + height * part));
}

/** Tells which elements a viewer who is at `current` can get at. */
export function createReachTest(current?: Element) {
  // Where the viewer is, nothing lies over the lists around.
  const coveredScrollers = new Map<Element, boolean>(
    current && scrollersOf(current).map(({ box }) => [box, false]),
  );

  /** What scrolls comes out from under a bar at the edge, but not from under what scrolls along. */
  function isCovered(element: Element, samples: number[]): boolean {
    const covers = coversOf(element, samples);
    // What is in sight itself needs no look at the list around it.
    if (covers.includes(element)) return false;
    const scroller = scrollersOf(element)[0]?.box;
    // Nothing brings in what is off the screen and in no list. What the viewer is in himself makes way.
    if (!scroller) return covers.every((cover) => cover && !cover.contains(current ?? null));
    const isHidden = covers.length > 0 && covers.every(Boolean);
    if (isHidden && covers.every((cover) => scroller.contains(cover ?? null))) return true;
    let isScrollerCovered = coveredScrollers.get(scroller);
    if (isScrollerCovered === undefined) {
      isScrollerCovered = isCovered(scroller, SAMPLES);
      coveredScrollers.set(scroller, isScrollerCovered);
    }
    return isScrollerCovered;
  }

  /** Out of sight in a row of its own: only who is in that row scrolls it. */
  function isScrolledAway(element: Element) {
    const row = current && scrollersOf(element).find(({ box }) => !box.contains(current));
    if (!row) return false;
    const [own, frame] = boxesOf([element, row.box]) as [Box, Box];
    return !contains(frame, (own.left + own.right) / 2, (own.top + own.bottom) / 2);
  }

  /** The cards of a row stand side by side, none over another. */
  const row = current && scrollersOf(current)[0];
  const isInSameRow = (element: Element) =>
    row?.scrollsX && scrollersOf(element)[0]?.box === row.box;

  /** What the app alone scrolls goes along with focus, and brings out what lies under something. */
  const column =
    current && scrollersOf(current).find(({ box }) => box.matches('[data-follows="true"]'));
  const isInSameColumn = (element: Element) =>
    !!column && scrollersOf(element).some(({ box }) => box === column.box);

  return (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
    !element.closest(CLOSED) &&
    (isInSameRow(element) ||
      (!isScrolledAway(element) && (isInSameColumn(element) || !isCovered(element, [0.5]))));
}
