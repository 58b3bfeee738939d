import { afterFrame } from '../calm';

let focused: HTMLElement | undefined;
let grown: HTMLElement | undefined;
let isPlanned = false;

function grow() {
  isPlanned = false;
  if (grown === focused) return;
  if (grown) delete grown.dataset.grown;
  if (focused) focused.dataset.grown = 'true';
  grown = focused;
}

/** Notes in the page what has focus. It lights up at once, and grows in the frame after. */
export function markFocus(element: HTMLElement, isFocused: boolean) {
  element.dataset.focused = String(isFocused);
  if (isFocused) focused = element;
  else if (focused === element) focused = undefined;
  if (isPlanned) return;
  isPlanned = true;
  afterFrame(grow);
}
