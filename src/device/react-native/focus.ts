import { candidatesIn, canHoldFocus, DIALOG, FOCUSABLE, frontScope, GUIDE } from './candidates';
import { markFocus } from './focusMark';
import { sizesOf } from './glide';
import { boxesOf, forgetLayout, scrollersOf, watchLayout } from './layout';
import { type Box, type Direction, nearest } from './nearest';
import { isTelevision } from './Platform';
import { createReachTest } from './reach';
import { sendRemoteEvent } from './remote';
import { reveal } from './reveal';

/** Focus lives in the page, not in React: a move touches two elements and redraws nothing. */
let focused: HTMLElement | undefined;
let focusedAt = 0;
/** Where it was seen last and what stood around it, for the case that it goes away. */
let lastBox: Box | undefined;
let lastAncestors: Element[] = [];
/** What had focus before a dialog took it. */
const openers = new WeakMap<Element, HTMLElement>();
/** Where a guide leads: named views, or what had focus in it last. */
const destinations = new WeakMap<Element, Element[]>();
const lastInGuide = new WeakMap<Element, HTMLElement>();

export const getFocused = () => focused;

export const setGuideDestinations = (guide: Element, views: Element[]) =>
  void destinations.set(guide, views);

export const isTextEntry = (element?: Element | null): element is HTMLInputElement =>
  !!element?.matches('input, textarea');

function ancestorsOf(element: Element) {
  const ancestors: Element[] = [];
  for (let box = element.parentElement; box; box = box.parentElement) ancestors.push(box);
  return ancestors;
}

type Listeners = { onFocus?: () => void; onBlur?: () => void };

/** Called directly: an event of the page would pass through everything that is drawn. */
const listeners = new WeakMap<Element, Listeners>();

export const listenToFocus = (element: Element, to: Listeners) => void listeners.set(element, to);

/** A text field has the page's own focus too; it tells of that itself. */
function leave(element: HTMLElement) {
  if (element.dataset.focused) markFocus(element, false);
  if (document.activeElement === element) element.blur();
  else listeners.get(element)?.onBlur?.();
  sendRemoteEvent({ eventType: 'blur' });
}

function enter(element: HTMLElement) {
  markFocus(element, true);
  if (isTextEntry(element) && document.activeElement !== element) {
    element.focus({ preventScroll: true });
  } else listeners.get(element)?.onFocus?.();
  sendRemoteEvent({ eventType: 'focus' });
}

function setFocus(next: HTMLElement) {
  if (next === focused && next.dataset.focused === 'true') return;
  const previous = focused === next ? undefined : focused;
  const [box] = boxesOf([next]) as [Box];
  focused = next;
  focusedAt = performance.now();
  lastBox = box;
  lastAncestors = ancestorsOf(next);
  for (const ancestor of lastAncestors) {
    if (ancestor.matches(DIALOG) && previous && !ancestor.contains(previous)) {
      openers.set(ancestor, previous);
    }
  }
  if (previous) leave(previous);
  // Whoever hears of the loss may have sent focus elsewhere.
  if (focused !== next) return;
  enter(next);
  if (focused === next) reveal(next, box);
}

/** At each key, guides note what has focus: what had it for a moment in between is no place to return to. */
export function notePlace() {
  if (!focused) return;
  for (const box of lastAncestors) if (box.matches(GUIDE)) lastInGuide.set(box, focused);
}

/** Focuses the element, or what a guide or another box of focusable elements leads to. */
function focusInto(target: Element, passed: Element[] = []): boolean {
  if (target.matches(FOCUSABLE)) {
    if (!canHoldFocus(target)) return false;
    setFocus(target as HTMLElement);
    return true;
  }
  // Guides may lead to each other.
  if (passed.includes(target)) return false;
  const isReachable = createReachTest();
  const remembered = lastInGuide.get(target);
  const inside = function* () {
    yield* destinations.get(target) ?? [];
    if (remembered && target.contains(remembered)) yield remembered;
    for (const element of candidatesIn(target)) if (isReachable(element)) yield element;
  };
  for (const element of inside()) if (focusInto(element, [...passed, target])) return true;
  return false;
}

let onDialog: () => () => void = () => () => {};
let endDialog = () => {};

/** Tells of each dialog that opens; what that answers is called when the dialog has closed. */
export function watchDialogs(listener: typeof onDialog) {
  onDialog = listener;
}

/** Gives focus to a dialog that has just opened. */
export function openDialog(first: HTMLElement) {
  // In the web build the app marks its focused element itself.
  focused ??= document.querySelector<HTMLElement>('[data-focused="true"]') ?? undefined;
  endDialog = onDialog();
  forgetLayout();
  setFocus(first);
}

/** Removes a dialog; focus returns to where it was. */
export function closeDialog(dialog: Element) {
  dialog.remove();
  endDialog();
  if (isTelevision) recoverFocus();
  else focused = undefined;
}

/** An app's wish. While a dialog is open, it is granted when the dialog closes. */
export function requestFocus(target: Element) {
  const front = frontScope();
  if (front.contains(target)) focusInto(target);
  else if (target.matches(FOCUSABLE)) openers.set(front, target as HTMLElement);
}

const HANDLE = 'data-handle';
let lastHandle = 0;

/** Names an element so that others can point to it. */
export function handleOf(view: unknown): string | undefined {
  if (!(view instanceof Element)) return undefined;
  if (!view.hasAttribute(HANDLE)) view.setAttribute(HANDLE, String(++lastHandle));
  return view.getAttribute(HANDLE) ?? undefined;
}

const NEXT = { up: 'nextUp', down: 'nextDown', left: 'nextLeft', right: 'nextRight' } as const;

function focusNamedNeighbour(current: HTMLElement, direction: Direction) {
  const handle = current.dataset[NEXT[direction]];
  const neighbour = handle && document.querySelector(`[${HANDLE}="${handle}"]`);
  return !!neighbour && focusInto(neighbour);
}

/** How long a held arrow rests at the end of a list, for which the app may just fetch more. */
const REST_AT_END = 300;

/**
 * Whether a held arrow stays in what scrolls this way: for a while, or until all of the list is drawn.
 * The room that a grown card takes is no scrolling.
 */
function staysInList(current: HTMLElement, next: Element, direction: Direction) {
  const isUpright = direction === 'up' || direction === 'down';
  const isResting = performance.now() - focusedAt < REST_AT_END;
  return scrollersOf(current).some(({ box }) => {
    if (box.contains(next)) return false;
    if (box.getAttribute('data-more') === direction) return true;
    if (!isResting) return false;
    const { width, height, contentWidth, contentHeight } = sizesOf(box);
    return isUpright
      ? contentHeight - height > current.offsetHeight / 2
      : contentWidth - width > current.offsetWidth / 2;
  });
}

/** Moves focus as an arrow of the remote does. A held one rests at the end of a list. */
export function moveFocus(direction: Direction, isHeld = false) {
  const current = focused;
  if (!current || !holdsFocus()) return recoverFocus();
  if (focusNamedNeighbour(current, direction)) return;
  const trap = current.closest(`[data-trap~="${direction}"], ${DIALOG}`);
  const elements = candidatesIn(trap ?? document.body, current);
  const [from, ...boxes] = boxesOf([current, ...elements]) as [Box, ...Box[]];
  const isReachable = createReachTest(current);
  for (;;) {
    const index = nearest(from, boxes, direction);
    const [element] = index < 0 ? [] : elements.splice(index, 1);
    if (!element) return;
    boxes.splice(index, 1);
    if (!isReachable(element)) continue;
    if (isHeld && staysInList(current, element, direction)) return;
    // A guide may lead back to where focus is: the way goes on past it.
    if (focusInto(element) && focused !== current) return;
  }
}

const holdsFocus = () =>
  focused?.dataset.focused === 'true' && canHoldFocus(focused) && frontScope().contains(focused);

/** When the focused element is gone, its nearest neighbour takes over, else the front screen's first. */
export function recoverFocus() {
  if (holdsFocus()) return;
  const front = frontScope();
  const isReachable = createReachTest();
  for (const ancestor of lastAncestors) {
    const opener = openers.get(ancestor);
    if (opener && front.contains(opener) && focusInto(opener)) return;
    if (!ancestor.isConnected || !front.contains(ancestor)) continue;
    const elements = candidatesIn(ancestor, focused);
    const neighbours = boxesOf(elements)
      .map((box, index) => ({ element: elements[index], distance: distanceToLast(box) }))
      .sort((one, other) => one.distance - other.distance);
    if (neighbours.some(({ element }) => element && isReachable(element) && focusInto(element)))
      return;
  }
  const inFront = [...front.querySelectorAll('[data-trap="up down left right"]')].reverse();
  if (inFront.some((box) => isReachable(box) && focusInto(box))) return;
  focusInto(front);
}

function distanceToLast({ left, top, right, bottom }: Box) {
  const from = lastBox ?? { left: 0, top: 0, right: 0, bottom: 0 };
  return Math.hypot(left + right - from.left - from.right, top + bottom - from.top - from.bottom);
}

let isCheckPlanned = false;

function planCheck() {
  if (isCheckPlanned) return;
  isCheckPlanned = true;
  requestAnimationFrame(() => {
    isCheckPlanned = false;
    recoverFocus();
  });
}

/** Takes care from now on that something has focus as long as anything can. */
export function watchFocus() {
  watchLayout(planCheck);
  // A text field that the app focuses itself, and the mouse of someone who tries the page out.
  for (const event of ['focusin', 'pointerdown'] as const) {
    document.addEventListener(
      event,
      ({ isTrusted, target }) => {
        const element = isTrusted && (target as Element).closest(FOCUSABLE);
        if (element) requestFocus(element);
      },
      true,
    );
  }
}
