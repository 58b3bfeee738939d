/*
 * Reacts to the arrow or swipe that points back out of a side panel and then calls the given close
 * function. TV events and, on the web, keydown events run through one handler, which ignores them
 * unless the panel is open and puts the call off with a timer that ends on unmount.
 */
import { useCallback, useEffect, useRef } from 'react';
import { Platform } from '../../../core/platform/Platform';
import { addKeyListener } from '../../../device/page';
import {
  TVEventActions,
  TVEventKeyCodes,
  TVEventKeys,
  useTVEventHandler,
} from '../../../focus/remoteKeys';

const names: Record<string, string | undefined> = TVEventKeys;

/** Closes a side panel by the arrow or swipe that leads back out of it. */
export function useCloseSidebar(isRTL: boolean, close: () => void, isOpen: boolean): void {
  const latest = useRef(close);
  // Renewed at each render, so that the timer calls the newest close although the handler is
  // rebuilt only for isRTL and isOpen.
  latest.current = close;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const handle = useCallback(
    (key?: string) => {
      const backwards: (string | undefined)[] = isRTL
        ? [TVEventKeys.right, TVEventKeys.swipeRight]
        : [TVEventKeys.left, TVEventKeys.swipeLeft];
      if (!isOpen || !backwards.includes(key)) return;
      // After the press, which moves the focus itself.
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latest.current());
    },
    [isRTL, isOpen],
  );

  useTVEventHandler(
    useCallback(
      ({ eventType, eventKeyAction }) => {
        if (eventKeyAction !== TVEventActions.UP) handle(names[eventType]);
      },
      [handle],
    ),
  );
  useEffect(() => {
    if (!Platform.isWebBased) return;
    return addKeyListener('keydown', ({ keyCode }) => handle(TVEventKeyCodes[keyCode]));
  }, [handle]);
}
