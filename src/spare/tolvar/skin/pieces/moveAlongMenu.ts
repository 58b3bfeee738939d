import type { KeyboardEvent } from 'react';
import { KeyCode } from './keyCodes';

/** The arrows lead from one entry of a list to the next. */
export function moveAlongMenu(event: KeyboardEvent): void {
  const { activeElement } = document;
  if (activeElement?.getAttribute('role') !== 'menuitem') return;
  if (event.key !== KeyCode.ARROW_UP && event.key !== KeyCode.ARROW_DOWN) return;
  event.preventDefault();
  const { previousElementSibling, nextElementSibling } = activeElement;
  const next = event.key === KeyCode.ARROW_UP ? previousElementSibling : nextElementSibling;
  if (next instanceof HTMLElement) next.focus();
}
