import { canHoldFocus } from './candidates';
import { getFocused, isTextEntry, recoverFocus } from './focus';

/** How long Enter is held for a long press. */
const LONG_PRESS = 500;

/** The element that Enter went down on, until it has been pressed or held long. */
let pressed: HTMLElement | undefined;
let look: Animation | undefined;
let longPress: ReturnType<typeof setTimeout> | undefined;

/** Tells whether somebody took the event. */
const send = (element: HTMLElement, type: string) =>
  !element.dispatchEvent(new PointerEvent(type, { bubbles: true, cancelable: true }));

/** Touchables hear of the remote's Enter by the events of a pointer, so that a mouse works too. */
export function pressDown() {
  recoverFocus();
  const element = getFocused();
  // While a screen has nothing to focus yet, focus stays on what it covers.
  if (!element || !canHoldFocus(element)) return;
  pressed = element;
  const { pressedOpacity: opacity, pressedColour: backgroundColor } = element.dataset;
  if (opacity || backgroundColor) {
    const pressedLook = {
      ...(opacity && { opacity }),
      ...(backgroundColor && { backgroundColor }),
    };
    look = element.animate(pressedLook, { duration: 100, fill: 'forwards' });
  }
  send(element, 'pointerdown');
  longPress = setTimeout(() => {
    if (!send(element, 'contextmenu')) return;
    pressed = undefined;
    letGo(element);
  }, LONG_PRESS);
}

function letGo(element: HTMLElement) {
  look?.cancel();
  send(element, 'pointerup');
}

export function pressUp() {
  clearTimeout(longPress);
  const element = pressed;
  pressed = undefined;
  if (!element) return;
  letGo(element);
  // Focus that moved on meanwhile takes the press back.
  if (element !== getFocused() || !element.isConnected) return;
  if (isTextEntry(element)) element.focus({ preventScroll: true });
  else element.click();
}
