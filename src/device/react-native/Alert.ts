import { closeDialog, openDialog } from './focus';

type AlertButton = { text?: string; onPress?: () => void; isPreferred?: boolean; style?: string };
type AlertOptions = { cancelable?: boolean; onDismiss?: () => void };
type Request = { title: string; message?: string; buttons: AlertButton[]; options: AlertOptions };

const STYLES = `
.tv-alert { position: fixed; inset: 0; z-index: 2147483647; display: grid; place-items: center;
  background: rgb(0 0 0 / .7); color: #f5f5f7; font: 400 2.6vh/1.45 system-ui, sans-serif;
  animation: tv-alert .16s ease-out }
.tv-alert > div { box-sizing: border-box; width: min(76vh, 90vw); padding: 5vh; border-radius: 2vh;
  background: #25262c; box-shadow: 0 3vh 9vh rgb(0 0 0 / .6) }
.tv-alert h2 { margin: 0; font-size: 3.7vh; font-weight: 600; line-height: 1.25 }
.tv-alert p { margin: 1.8vh 0 0; color: #c3c4cc; white-space: pre-line }
.tv-alert nav { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 1.8vh; margin-top: 4.5vh }
.tv-alert button { min-width: 18vh; padding: 1.5vh 3.2vh; border: 0; border-radius: 1.1vh; outline: 0;
  background: #3a3b44; color: inherit; font: inherit; font-weight: 600; transition: scale .12s ease-out }
.tv-alert button[data-focused='true'] { background: #fff; color: #17181c; scale: 1.06 }
@keyframes tv-alert { from { opacity: .1 } }`;

const waiting: Request[] = [];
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
  const preferred = request.buttons.findIndex(({ isPreferred }) => isPreferred);
  openDialog(buttons[Math.max(preferred, 0)] as HTMLElement);
}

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
    waiting.push({ title, message, buttons: buttons?.length ? buttons : [{}], options });
    showNext();
  },
  isOpen: () => !!open,
  pressBack() {
    const options = open?.request.options;
    if (options?.cancelable) close(options.onDismiss);
  },
};
