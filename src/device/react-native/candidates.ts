import { takeNews } from './pageChanges';

/** Everything the remote can reach carries this attribute; it is "true" on one element of the page. */
export const FOCUSABLE = '[data-focused]';
/** Boxes that decide themselves where focus goes that enters them. */
export const GUIDE = '[data-guide]';
/** A dialog holds the remote as long as it is open. */
export const DIALOG = '[aria-modal="true"]';

/** What has been found in parts of the page, until it changes. */
let found = new Map<Element, HTMLElement[]>();

export function forgetCandidates() {
  found = new Map();
}

function findIn(scope: Element): HTMLElement[] {
  let elements = found.get(scope);
  if (!elements) {
    elements = [...scope.querySelectorAll<HTMLElement>(`${FOCUSABLE}, ${GUIDE}`)];
    found.set(scope, elements);
  }
  return elements;
}

/** The part of the page in which the remote works now. */
export function frontScope(): Element {
  return [...document.querySelectorAll(DIALOG)].at(-1) ?? document.body;
}

/** A closed guide keeps focus from all that it holds. */
export const CLOSED = '[data-guide="closed"]';

/** Still there and able to hold focus. A fading element stays so: screens fade in with focus set. */
export const canHoldFocus = (element: Element) =>
  element.isConnected &&
  !element.closest(CLOSED) &&
  element.matches(FOCUSABLE) &&
  element.checkVisibility({ visibilityProperty: true });

/**
 * What focus may go to from `current` inside a part of the page, in reading order. A guide that
 * focus is not in stands for all it holds.
 */
export function candidatesIn(scope: Element, current?: Element) {
  takeNews();
  const all = findIn(scope);
  const guides = all.filter(
    (element) => element.dataset.guide && !element.contains(current ?? null),
  );
  const inGuides = new Set(guides.flatMap(findIn));
  return all.filter((element) => {
    if (element === current || inGuides.has(element)) return false;
    const { guide } = element.dataset;
    return !guide || (guide !== 'closed' && guides.includes(element));
  });
}
