import { type RefObject, useEffect } from 'react';

type Options = {
  ref: RefObject<HTMLElement | null>;
  /** False while the menu is hidden. */
  focusable?: boolean;
  /** The element itself takes the focus, else its first item. */
  onCurrentElement?: boolean;
};

/** Moves the focus into a menu when it is shown. */
export function useFocusOnMenuItem({ ref, focusable = true, onCurrentElement }: Options) {
  useEffect(() => {
    if (!focusable) return;
    const focus = () => {
      const item = onCurrentElement
        ? ref.current
        : ref.current?.querySelector<HTMLElement>('[role="menuitem"]');
      item?.focus({ preventScroll: true });
      return !item || document.activeElement === item;
    };
    // A menu that fades in can't take the focus before its first frame.
    const retry = focus() ? 0 : requestAnimationFrame(() => requestAnimationFrame(focus));
    return () => cancelAnimationFrame(retry);
  }, [ref, focusable, onCurrentElement]);
}
