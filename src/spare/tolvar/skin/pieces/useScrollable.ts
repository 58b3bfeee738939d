import { type RefObject, useLayoutEffect } from 'react';

/** Pixels that stay free between the two edges. */
export const MARGIN = 8;

/** Caps the target's height to its room in the parent, and lets it scroll. */
function limitHeight(parent: HTMLElement, target: HTMLElement) {
  target.style.maxHeight = '';
  const room = parent.getBoundingClientRect();
  const { top, bottom, height } = target.getBoundingClientRect();
  if (!height || !room.height) return;
  const hidden =
    Math.max(0, room.top + MARGIN - top) + Math.max(0, bottom - (room.bottom - MARGIN));
  if (!hidden) return;
  target.style.maxHeight = `${Math.max(0, height - hidden)}px`;
  target.style.overflowY = 'auto';
}

/** Measures again whenever one of `changes` is another, and when the parent changes its size. */
export function useScrollable(
  getParent: () => HTMLElement | undefined,
  target: RefObject<HTMLElement | null>,
  changes: readonly unknown[],
) {
  useLayoutEffect(() => {
    const parent = getParent();
    const element = target.current;
    if (!parent || !element) return;
    limitHeight(parent, element);
    if (!globalThis.ResizeObserver) return;
    const observer = new ResizeObserver(() => limitHeight(parent, element));
    observer.observe(parent);
    return () => observer.disconnect();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to measure.
  }, changes);
}
