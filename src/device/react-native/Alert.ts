/*
 * Draws alerts straight into the page, one at a time. `Alert.alert` puts a request in `waiting`,
 * and `showNext` takes the oldest one out once no dialog is open. A click or the back key ends in
 * `close`, which frees `open`, runs the answer and then calls `showNext` again, so the queue moves
 * on by itself.
 */
import STYLES from './alert.css?inline';
import { closeDialog, openDialog } from './focus';

type AlertButton = { text?: string; onPress?: () => void; isPreferred?: boolean; style?: string };
type AlertOptions = { cancelable?: boolean; onDismiss?: () => void };
type Request = { title: string; message?: string; buttons: AlertButton[]; options: AlertOptions };

const waiting: Request[] = [];
/**
 * The alert on screen, which has already left `waiting`. While this is set, `showNext` does
 * nothing.
 */
let open: { request: Request; dialog: HTMLElement } | undefined;

function add(parent: Element, tag: string, testId: string, text = '') {
  const element = document.createElement(tag);
  element.dataset.testid = testId;
  element.textContent = text;
  parent.append(element);
  return element;
}

function showNext() {
  const request = open ? undefined : waiting.shift();
  if (!request) return;
  const dialog = add(document.body, 'div', 'alert');
  dialog.className = 'tv-alert';
  dialog.role = 'alertdialog';
  dialog.ariaModal = 'true';
  dialog.ariaLabel = request.title;
  const style = document.createElement('style');
  style.textContent = STYLES;
  const panel = document.createElement('div');
  dialog.append(style, panel);
  if (request.title) add(panel, 'h2', 'alert-title', request.title);
  if (request.message) add(panel, 'p', 'alert-message', request.message);
  const row = add(panel, 'nav', 'alert-buttons');
  const buttons = request.buttons.map(({ text, onPress }, index) => {
    const button = add(row, 'button', `alert-button-${index}`, text ?? 'OK');
    button.dataset.focused = 'false';
    button.tabIndex = -1;
    button.addEventListener('click', () => close(onPress));
    return button;
  });
  open = { request, dialog };
  // Without a preferred button `findIndex` gives -1, which `Math.max` turns into 0: the first
  // button gets the focus.
  const preferred = request.buttons.findIndex(({ isPreferred }) => isPreferred);
  openDialog(buttons[Math.max(preferred, 0)] as HTMLElement);
}

/**
 * `open` is cleared before the answer runs, so an alert that the answer asks for can be drawn at
 * once, behind those that wait already. The `finally` keeps the queue going when an answer throws.
 */
function close(answer?: () => void) {
  if (!open) return;
  const { dialog } = open;
  open = undefined;
  closeDialog(dialog);
  try {
    answer?.();
  } finally {
    showNext();
  }
}

/** The system's own dialog, above everything else. Several wait for each other. */
export const Alert = {
  alert(title: string, message?: string, buttons?: AlertButton[], options: AlertOptions = {}) {
    // No buttons, or an empty list, become one button without text or handler: it reads "OK" and
    // only closes.
    waiting.push({ title, message, buttons: buttons?.length ? buttons : [{}], options });
    showNext();
  },
  isOpen: () => !!open,
  pressBack() {
    const options = open?.request.options;
    if (options?.cancelable) close(options.onDismiss);
  },
};
