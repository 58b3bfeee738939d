import { useRef, useState } from 'react';
import { useIsRTL } from '../i18n/RTLContext';
import { TVEventKeys } from './remoteKeys';
import { useKeyPress } from './useKeyPress';

type Options = {
  count: number;
  /** Asked for as soon as focus comes this near to the end. */
  itemsAhead: number;
  fetchNext?: () => void;
  isHorizontal?: boolean | null;
};

/** Asks for more items before the viewer reaches the last one. Gives what to tell of their focus. */
export function useFurtherPages(options: Options) {
  const latest = useRef(options);
  latest.current = options;
  const focused = useRef(-1);
  const sideways = useIsRTL() ? TVEventKeys.left : TVEventKeys.right;
  const onwards = options.isHorizontal ? sideways : TVEventKeys.down;

  const [{ ask, noteFocus }] = useState(() => {
    const ask = () => {
      const { count, itemsAhead, fetchNext } = latest.current;
      if (focused.current >= Math.max(0, count - itemsAhead)) fetchNext?.();
    };
    const noteFocus = (index: number, isFocused: boolean) => {
      if (isFocused) {
        focused.current = index;
        ask();
      } else if (focused.current === index) focused.current = -1;
    };
    return { ask, noteFocus };
  });

  // On the last item no step is left to ask with for a page that failed: the press itself does.
  useKeyPress(
    (key) => {
      const { current: index } = focused;
      if (key !== onwards || index < 0) return;
      setTimeout(() => {
        if (focused.current === index) ask();
      });
    },
    { isFirst: true },
  );
  return noteFocus;
}
