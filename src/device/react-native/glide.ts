import { afterFrame } from '../calm';
import { changeQuietly, takeNews } from './pageChanges';

/**
 * Where the boxes that scroll are. A scroll view moves its content by one `transform`, which the
 * browser draws by itself, so that neither a press nor a frame of a glide lays out the page. It bears
 * `data-scrolls`. Any other box is the browser's to scroll; these functions answer for both.
 */

/** Counted as the browser does: from right to left, `x` runs from 0 downwards. */
type Place = { x: number; y: number };

type Sizes = { width: number; height: number; contentWidth: number; contentHeight: number };

type ScrollView = {
  content: HTMLElement;
  place: Place;
  sizes?: Sizes & { minX: number };
  isGliding?: boolean;
  isTelling?: boolean;
};

const GLIDE = 'transform 250ms cubic-bezier(0.2, 0.7, 0.3, 1)';

const views = new WeakMap<Element, ScrollView>();

/** Whether a scroll view moves this, which is no change of the page's layout. */
export const isMoved = (element: Element) =>
  !!element.parentElement && views.get(element.parentElement)?.content === element;

let observer: ResizeObserver | undefined;

/** So that no press has to ask for a size. */
function watchSizes(box: Element, content: Element) {
  observer ??= new ResizeObserver((entries) => {
    const boxes = entries.map(({ target }) => (isMoved(target) ? target.parentElement : target));
    for (const resized of new Set(boxes)) if (resized) keepInRange(resized);
  });
  observer.observe(box);
  observer.observe(content);
}

function viewOf(box: Element): ScrollView | undefined {
  if (!box.hasAttribute('data-scrolls')) return undefined;
  const known = views.get(box);
  if (known) return known;
  const content = box.firstElementChild as HTMLElement;
  const view: ScrollView = { content, place: { x: 0, y: 0 } };
  views.set(box, view);
  watchSizes(box, content);
  content.addEventListener('transitionend', ({ target }) => {
    // The next glide may have begun by now.
    if (target === content) view.isGliding = !isAtRest(view);
  });
  // A browser brings what is written in into sight by itself.
  box.addEventListener('scroll', ({ isTrusted }) => {
    if (!isTrusted || views.get(box) !== view) return;
    const { scrollLeft, scrollTop } = box;
    if (!scrollLeft && !scrollTop) return;
    box.scroll({ left: 0, top: 0, behavior: 'instant' });
    glideTo(box, view.place.x + scrollLeft, view.place.y + scrollTop, false);
  });
  return view;
}

let areSizesOld = false;
let cancelRenewal = () => {};

/** Until the next frame is laid out, sizes have to be asked for again. */
export function forgetSizes() {
  areSizesOld = true;
  cancelRenewal();
  cancelRenewal = afterFrame(() => {
    areSizesOld = false;
  });
}

function measure(box: Element, content: HTMLElement) {
  const { clientWidth: width, clientHeight: height } = box;
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = content;
  const padding = getComputedStyle(box);
  // From right to left, what is longer than its box begins left of it.
  const minX = Math.min(0, offsetLeft - (Number.parseFloat(padding.paddingLeft) || 0));
  const right = offsetLeft + offsetWidth + (Number.parseFloat(padding.paddingRight) || 0);
  const bottom = offsetTop + offsetHeight + (Number.parseFloat(padding.paddingBottom) || 0);
  const contentWidth = Math.max(width, right) - minX;
  return { width, height, contentWidth, contentHeight: Math.max(height, bottom), minX };
}

function sizesOfView(box: Element, view: ScrollView) {
  takeNews();
  if (!view.sizes || areSizesOld) {
    const sizes = measure(box, view.content);
    // Behind another screen it has no size, and keeps what it had.
    if (sizes.width || sizes.height) view.sizes = sizes;
    else return undefined;
  }
  return view.sizes;
}

const NONE: Sizes = { width: 0, height: 0, contentWidth: 0, contentHeight: 0 };

export function sizesOf(box: Element): Sizes {
  const view = viewOf(box);
  if (view) return sizesOfView(box, view) ?? NONE;
  const { clientWidth, clientHeight, scrollWidth, scrollHeight } = box;
  return {
    width: clientWidth,
    height: clientHeight,
    contentWidth: scrollWidth,
    contentHeight: scrollHeight,
  };
}

/** Where a box is, or comes to rest. */
export function placeOf(box: Element): Place {
  return viewOf(box)?.place ?? { x: box.scrollLeft, y: box.scrollTop };
}

function offsetOf({ content, place }: ScrollView): Place {
  const { m41, m42 } = new DOMMatrixReadOnly(getComputedStyle(content).transform);
  return { x: m41 + place.x, y: m42 + place.y };
}

function isAtRest(view: ScrollView) {
  const { x, y } = offsetOf(view);
  return Math.abs(x) < 1 && Math.abs(y) < 1;
}

/** How far the content of a box still is from its place. */
export function glideOffset(box: Element): Place {
  const view = viewOf(box);
  return view?.isGliding ? offsetOf(view) : { x: 0, y: 0 };
}

/** Between two pixels, texts would blur. */
function clamp(x: number, y: number, sizes: Sizes & { minX: number }): Place {
  const { width, height, contentWidth, contentHeight, minX } = sizes;
  return {
    x: Math.round(Math.max(minX, Math.min(x, minX + contentWidth - width))),
    y: Math.round(Math.max(0, Math.min(y, contentHeight - height))),
  };
}

/** Brings a box as near to a place as its content allows. One glide goes over into the next. */
export function glideTo(box: Element, x: number, y: number, isAnimated = true) {
  const view = viewOf(box);
  if (!view) {
    box.scroll({ left: x, top: y, behavior: isAnimated ? 'smooth' : 'instant' });
    return;
  }
  // What lay within its content does so still, or the box is pulled back.
  let next = view.sizes && clamp(x, y, view.sizes);
  if (next?.x !== Math.round(x) || next.y !== Math.round(y)) {
    const sizes = sizesOfView(box, view);
    if (!sizes) return;
    next = clamp(x, y, sizes);
  }
  const { content, place } = view;
  const { x: left, y: top } = next;
  if (left === place.x && top === place.y) return;
  view.place = next;
  view.isGliding = isAnimated;
  changeQuietly(() => {
    content.style.transition = isAnimated ? GLIDE : 'none';
    content.style.transform = `translate(${-left}px, ${-top}px)`;
    // A layer of its own from now on: for a list that never moves it would only cost.
    content.style.willChange = 'transform';
  });
  if (view.isTelling) return;
  view.isTelling = true;
  afterFrame(() => {
    view.isTelling = false;
    box.dispatchEvent(new Event('scroll'));
  });
}

/** Content that has shrunk pulls its box back. */
function keepInRange(box: Element) {
  const view = viewOf(box);
  if (!view) return;
  view.sizes = undefined;
  glideTo(box, view.place.x, view.place.y, false);
}

/** Leaves a scroll view to the browser from now on, where it is. */
export function letGo(box: Element) {
  const view = views.get(box);
  if (!view) return;
  views.delete(box);
  const { style } = view.content;
  style.transition = '';
  style.transform = '';
  style.willChange = '';
  box.scroll({ left: view.place.x, top: view.place.y, behavior: 'instant' });
}
