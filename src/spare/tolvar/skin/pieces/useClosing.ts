import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { KeyCode } from './keyCodes';
import { isShortcutPressed } from './page';

type Options = {
  ref: RefObject<HTMLElement | null>;
  isOpen: boolean;
  /** Also called by Escape when it is closed already. */
  close(): void;
  /** Has the focus afterwards, else whatever had it before. */
  opener?: RefObject<HTMLElement | null>;
  /** Where a press leaves it open, if that is not the element alone. */
  isInside?(target: Element): boolean;
};

/** What opens over the player closes by Escape and by a press elsewhere, and gives the focus back. */
export function useClosing({ ref, isOpen, close, opener, isInside }: Options) {
  const before = useRef<Element>(null);
  useLayoutEffect(() => {
    const { activeElement } = document;
    if (isOpen) {
      before.current = activeElement;
    } else if (activeElement instanceof HTMLElement && ref.current?.contains(activeElement)) {
      activeElement.blur();
      const next = opener?.current ?? before.current;
      if (next instanceof HTMLElement) next.focus({ preventScroll: true });
    }
  }, [ref, isOpen, opener]);

  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!isShortcutPressed(event, { key: KeyCode.ESCAPE })) return;
    event.preventDefault();
    close();
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);

  const onClick = useEffectEvent((event: MouseEvent) => {
    // What was pressed may have gone from the page by now.
    const isWithin = isInside
      ? isInside(event.target as Element)
      : ref.current && event.composedPath().includes(ref.current);
    if (!isWithin) close();
  });
  useEffect(() => {
    if (!isOpen) return;
    const listener = (event: MouseEvent) => onClick(event);
    // The press that opened it is still on its way up the page.
    const timer = setTimeout(() => document.addEventListener('click', listener));
    return () => {
      clearTimeout(timer);
      document.removeEventListener('click', listener);
    };
  }, [isOpen]);
}
