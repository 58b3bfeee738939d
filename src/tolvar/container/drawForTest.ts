/*
 * Draws React nodes into a page of their own for a test, and wraps each draw and press in `act`,
 * so that effects have run when it returns.
 */
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';

// React warns about `act` without this flag.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Draws into the test's page until the test ends. */
export function drawForTest(node: ReactNode) {
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
  });
  const draw = (next: ReactNode) => act(() => root.render(next));
  draw(node);
  return {
    page,
    draw,
    find: (selector: string) => page.querySelector<HTMLElement>(selector),
    press: (selector: string) => act(() => page.querySelector<HTMLElement>(selector)?.click()),
  };
}
