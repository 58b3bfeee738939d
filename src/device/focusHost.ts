import { markFocus } from './react-native/focusMark';
import { boxesOf, NOWHERE, watchLayout } from './react-native/layout';
import type { Box } from './react-native/nearest';
import { reveal } from './react-native/reveal';

/**
 * What a focus engine needs of the place where the app is drawn. Views are handed on as they come
 * from a reference.
 */
export type HostView = object;
export type { Box, Direction } from './react-native/nearest';
export { nearest } from './react-native/nearest';

/** Where views are on the screen; one that is not drawn has no size. */
export function measure(views: readonly (HostView | null | undefined)[]): Box[] {
  const elements = views.filter((view) => view instanceof Element);
  const boxes = boxesOf(elements);
  const byElement = new Map(elements.map((element, index) => [element as HostView, boxes[index]]));
  return views.map((view) => (view && byElement.get(view)) || NOWHERE);
}

export { watchDialogs } from './react-native/focus';

/** Gives the television's own focus to a view. */
export const requestNativeFocus = (view: HostView) =>
  (view as { requestTVFocus?: () => void }).requestTVFocus?.();

/** Notes focus in the page itself, where the app's own drawing always gives "false" and never looks. */
export function markFocused(view: HostView | null | undefined, isFocused: boolean) {
  if (view instanceof HTMLElement) markFocus(view, isFocused);
}

export function scrollIntoSight(view: HostView) {
  const [box] = measure([view]);
  if (box && view instanceof HTMLElement) reveal(view, box);
}

/** Keeps the places of what can be focused at hand, and tells when they may have changed. */
export const startMeasuring = (onChange: () => void) => watchLayout(onChange);

/** The consent dialog of web televisions takes the remote's keys for as long as it is open. */
export function onNavigationSwitch(tell: (isOn: boolean) => void) {
  document.addEventListener('navdisable', () => tell(false));
  document.addEventListener('navenable', () => tell(true));
}
