import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { handleScrollToIndexFailed } from './listHelpers';

type Place = {
  /** Where the focused item comes to rest: 0 at the start of the view, 0.5 in its middle, 1 at its end. */
  viewPosition?: number;
  viewOffset?: number;
  animated?: boolean;
};

type Options = Place & {
  dataLength: number;
  /** Items of one line. */
  numColumns?: number;
};

/**
 * Scrolls the item that takes focus to its place. Spread `listProps` on the list; hand each item
 * `getFocusHandler(index)` as its `onFocusChange`, or call `scrollTo` in a handler of its own. Both
 * keep their identity for the life of the list.
 */
export function useFocusScroll<Item>({ dataLength, numColumns = 1, ...place }: Options) {
  const list = useRef<FlatList<Item>>(null);
  const timeoutIds = useRef<ReturnType<typeof setTimeout>[]>([]);
  const latest = useRef({ place, numColumns });
  latest.current = { place, numColumns };

  const [operations] = useState(() => {
    const cancel = () => timeoutIds.current.splice(0).forEach(clearTimeout);
    const scrollTo = (index: number, otherPlace?: Place) => {
      cancel();
      list.current?.scrollToIndex({
        index: Math.floor(index / latest.current.numColumns),
        animated: true,
        ...latest.current.place,
        ...otherPlace,
      });
    };
    const getFocusHandler = (index: number) => (isFocused: boolean) => {
      if (isFocused) scrollTo(index);
    };
    return { cancel, scrollTo, getFocusHandler };
  });
  useEffect(() => operations.cancel, [operations]);

  const listProps = {
    ref: list,
    onScrollToIndexFailed: handleScrollToIndexFailed({
      animated: place.animated,
      dataLength,
      ref: list,
      timeoutIds,
      viewPosition: place.viewPosition,
    }),
  };
  return {
    listProps,
    list,
    scrollTo: operations.scrollTo,
    getFocusHandler: operations.getFocusHandler,
  };
}
