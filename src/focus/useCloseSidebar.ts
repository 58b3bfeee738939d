import { useEffect, useRef } from 'react';
import { TVEventKeys } from './remoteKeys';
import { useKeyPress } from './useKeyPress';

/** Closes a side panel by the arrow or swipe that leads back out of it. */
export function useCloseSidebar(isRTL: boolean, close: () => void, isOpen: boolean): void {
  const latest = useRef(close);
  latest.current = close;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  useKeyPress((key) => {
    const backwards: (string | undefined)[] = isRTL
      ? [TVEventKeys.right, TVEventKeys.swipeRight]
      : [TVEventKeys.left, TVEventKeys.swipeLeft];
    if (!isOpen || !backwards.includes(key)) return;
    // After the press, which moves the focus itself.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current());
  });
}
