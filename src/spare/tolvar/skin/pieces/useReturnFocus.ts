import { type RefObject, useLayoutEffect, useRef } from 'react';

/** When it closes with the focus inside, the keys go on where they were before. */
export function useReturnFocus(element: RefObject<HTMLElement | null>, isOpen: boolean) {
  const before = useRef<Element>(null);
  useLayoutEffect(() => {
    const { activeElement } = document;
    if (isOpen) {
      before.current = activeElement;
    } else if (activeElement instanceof HTMLElement && element.current?.contains(activeElement)) {
      activeElement.blur();
      if (before.current instanceof HTMLElement) before.current.focus({ preventScroll: true });
    }
  }, [element, isOpen]);
}
