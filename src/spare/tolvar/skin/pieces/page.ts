import { errorToString } from '../../../../tolvar/player/helpers';

export type KeyboardShortcut = {
  key: string;
  shift?: boolean;
  ctrl?: boolean;
  alt?: boolean;
  meta?: boolean;
};

type KeyPress = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'ctrlKey' | 'altKey' | 'metaKey'>;

export function isShortcutPressed(event: KeyPress, shortcut: KeyboardShortcut): boolean {
  const { key, shift = false, ctrl = false, alt = false, meta = false } = shortcut;
  return (
    event.key.toLowerCase() === key.toLowerCase() &&
    event.shiftKey === shift &&
    event.ctrlKey === ctrl &&
    event.altKey === alt &&
    event.metaKey === meta
  );
}

/** For pages without a safe connection, which have no clipboard of their own. */
function copyBySelection(text: string): boolean {
  const field = document.createElement('textarea');
  const focused = document.activeElement;
  field.value = text;
  field.readOnly = true;
  field.style.cssText = 'position: fixed; opacity: 0';
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } finally {
    field.remove();
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  }
}

/** A text as it is, all else as JSON. Says whether it is there now. */
export async function copyToClipboard(value: unknown): Promise<boolean> {
  const text = typeof value === 'string' ? value : JSON.stringify(value, null, 2);
  try {
    if (!navigator.clipboard) return copyBySelection(text);
    await navigator.clipboard.writeText(text);
    return true;
  } catch (error) {
    console.warn(`Nothing was copied: ${errorToString(error)}`);
    return false;
  }
}

export const browser = {
  isInternetExplorer: /MSIE |Trident\//.test(globalThis.navigator?.userAgent ?? ''),
};

/** Runs in a frame of its own, after the page has applied what was changed before. */
export function deferredFrame(callback: () => void, delay = 0): void {
  setTimeout(() => requestAnimationFrame(() => callback()), delay);
}
