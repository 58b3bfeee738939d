import { CLOSED, FOCUSABLE, forgetCandidates, GUIDE } from './candidates';
import { forgetSizes, glideOffset, isMoved, placeOf, sizesOf } from './glide';
import type { Box } from './nearest';
import { observePage, takeNews } from './pageChanges';

/**
 * What has been measured of the page, kept until its layout changes, so that a press of a key finds
 * the answers ready. Scrolling changes nothing: places are counted within what scrolls.
 */
export type Scroller = { box: Element; scrollsX: boolean; scrollsY: boolean };

let places = new Map<Element, Box>();
let scrollersAround = new Map<Element, Scroller[]>();

export function forgetLayout() {
  forgetCandidates();
  forgetSizes();
  places = new Map();
  scrollersAround = new Map();
}

type Overflow = Pick<CSSStyleDeclaration, 'overflowX' | 'overflowY'>;

/** Lasts until an element's own style changes: to ask for it costs far more than a size does. */
let overflows = new WeakMap<Element, Overflow>();

function overflowOf(box: Element): Overflow {
  let overflow = overflows.get(box);
  if (!overflow) {
    const { overflowX, overflowY } = getComputedStyle(box);
    overflow = { overflowX, overflowY };
    overflows.set(box, overflow);
  }
  return overflow;
}

function readScroller(box: Element): Scroller | undefined {
  const { overflowX, overflowY } = overflowOf(box);
  if (overflowX === 'visible' && overflowY === 'visible') return undefined;
  const { width, height, contentWidth, contentHeight } = sizesOf(box);
  const isWide = overflowX !== 'visible' && contentWidth > width;
  const isTall = overflowY !== 'visible' && contentHeight > height;
  if (!isWide && !isTall) return undefined;
  // What merely hides its overflow is scrolled by the app alone.
  const scrolls = box.getAttribute('data-scrolls');
  return {
    box,
    scrollsX: isWide && (scrolls ? scrolls === 'true' : overflowX !== 'hidden'),
    scrollsY: isTall && (scrolls ? scrolls === 'true' : overflowY !== 'hidden'),
  };
}

/** In place of what scrolls around an element that is only there to be looked at. */
const OUT_OF_REACH: Scroller[] = [];

/** What an element scrolls in, from the inside out. */
export function scrollersOf(element: Element): Scroller[] {
  const parent = element.parentElement;
  if (!parent || parent === document.body) return [];
  let scrollers = scrollersAround.get(parent);
  if (!scrollers) {
    const outer = parent.matches(CLOSED) ? OUT_OF_REACH : scrollersOf(parent);
    const own = outer === OUT_OF_REACH ? undefined : readScroller(parent);
    scrollers = own ? [own, ...outer] : outer;
    scrollersAround.set(parent, scrollers);
  }
  return scrollers;
}

const move = ({ left, top, right, bottom }: Box, x: number, y: number): Box => ({
  left: left + x,
  top: top + y,
  right: right + x,
  bottom: bottom + y,
});

type Offset = { x: number; y: number };

const sumOf =
  (read: (box: Element) => Offset) =>
  (scrollers: Scroller[]): Offset => {
    const sum = { x: 0, y: 0 };
    for (const { box } of scrollers) {
      const { x, y } = read(box);
      sum.x += x;
      sum.y += y;
    }
    return sum;
  };

const scrollOffset = sumOf(placeOf);
const glideOf = sumOf(glideOffset);

/** How far an element still is from where it comes to rest. */
export const glideAround = (element: Element) => glideOf(scrollersOf(element));

function getOnce<Key, Value>(known: Map<Key, Value>, key: Key, read: (key: Key) => Value): Value {
  let value = known.get(key);
  if (value === undefined) {
    value = read(key);
    known.set(key, value);
  }
  return value;
}

export const NOWHERE: Box = { left: 0, top: 0, right: 0, bottom: 0 };

/**
 * Where the elements are on the screen, once what glides has come to rest. Like one that is not drawn,
 * one out of reach has no size.
 */
export function boxesOf(elements: readonly Element[]): Box[] {
  takeNews();
  // Cards of one row share what they scroll in.
  const offsets = new Map<Scroller[], Offset>();
  const glides = new Map<Scroller[], Offset>();
  return elements.map((element) => {
    const scrollers = scrollersOf(element);
    if (scrollers === OUT_OF_REACH) return NOWHERE;
    const offset = getOnce(offsets, scrollers, scrollOffset);
    let place = places.get(element);
    if (!place) {
      const glide = getOnce(glides, scrollers, glideOf);
      place = move(element.getBoundingClientRect(), offset.x - glide.x, offset.y - glide.y);
      places.set(element, place);
    }
    return move(place, -offset.x, -offset.y);
  });
}

/** All whose places a press may ask for: what it leads to, and what that scrolls in. */
const MEASURED = `${FOCUSABLE}, ${GUIDE}, [data-scrolls]`;

/** How long the page keeps still before it is measured for the next press. */
const QUIET = 50;

/** Forgets what was measured whenever the layout may have changed, and tells of every change. */
export function watchLayout(onChange?: () => void) {
  let measuring: ReturnType<typeof setTimeout> | undefined;
  const layoutChanged = () => {
    forgetLayout();
    clearTimeout(measuring);
    measuring = setTimeout(() => {
      // Tests of single modules may have put their page away by then.
      if (globalThis.document) boxesOf([...document.querySelectorAll(MEASURED)]);
    }, QUIET);
    onChange?.();
  };
  /** What gets focus or its picture looks different inside, but stands where it stood. */
  const isInsideOne = (target: EventTarget | null) =>
    target instanceof Element && (isMoved(target) || !!target.parentElement?.closest(FOCUSABLE));
  const pageChanged = (changes: MutationRecord[]) => {
    for (const { type, target } of changes) {
      if (type === 'attributes') overflows.delete(target as Element);
    }
    const isLookAlone = changes.every(
      ({ type, target, attributeName, oldValue }) =>
        type === 'attributes' &&
        (attributeName === 'data-focused'
          ? oldValue !== null && (target as Element).hasAttribute(attributeName)
          : isInsideOne(target)),
    );
    if (!isLookAlone) layoutChanged();
  };
  observePage(pageChanged);
  for (const event of ['transitionend', 'animationend', 'load', 'resize']) {
    window.addEventListener(event, ({ target }) => isInsideOne(target) || layoutChanged(), true);
  }
  // Texts change their width when their font arrives, and the page itself stays as it is.
  document.fonts?.addEventListener('loadingdone', layoutChanged);
  // Rules of the page may depend on its size.
  window.addEventListener('resize', () => {
    overflows = new WeakMap();
  });
}
