import type { ReactNode } from 'react';

/** Content that is costly to build is given as a function. */
export function conditionalRender(
  condition: unknown,
  content: ReactNode | (() => ReactNode),
): ReactNode {
  if (!condition) return null;
  return typeof content === 'function' ? content() : content;
}
