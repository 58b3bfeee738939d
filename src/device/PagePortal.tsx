import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

export const hasPageElement = (id: string) => Boolean(document.getElementById(id));

/** Draws its children into an element of the page, or over the whole page. */
export function PagePortal({ id, children }: { id?: string; children: ReactNode }) {
  const target = id ? document.getElementById(id) : document.body;
  return target && createPortal(children, target);
}
