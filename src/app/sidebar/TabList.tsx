import { type ReactElement, useCallback, useEffect, useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { FLATLIST_THROTTLE, handleScrollToIndexFailed } from '../../focus/listHelpers';
import { Styles } from '../../ui/theme/styles';

const POSITION = Styles.VERTICAL_SCROLL_VIEW_OFFSET;

type FocusHandler = (isFocused: boolean) => void;

type Props<Item> = {
  data: readonly Item[];
  /** Given the maker of focus handlers by index, gives what draws an item. */
  renderItem: (
    getFocusHandler: (index: number) => FocusHandler,
  ) => (entry: { item: Item; index: number }) => ReactElement;
  /** The tab to keep in sight while nobody moves through the list. */
  restingIndex?: number;
};

/** The tabs of a sidebar; a long list moves along with the focus. */
export function TabList<Item>({ data, renderItem, restingIndex = -1 }: Props<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const timeoutIds = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => () => timeoutIds.current.splice(0).forEach(clearTimeout), []);

  const scrollTo = useCallback((index: number) => {
    if (Platform.isTVOS) return;
    list.current?.scrollToIndex({ index, viewPosition: POSITION, animated: true });
  }, []);
  const [getFocusHandler] = useState(() => (index: number) => (isFocused: boolean) => {
    if (isFocused) scrollTo(index);
  });
  useEffect(() => {
    if (restingIndex >= 0) scrollTo(restingIndex);
  }, [restingIndex, scrollTo]);

  return (
    <FlatList
      ref={list}
      data={data}
      renderItem={renderItem(getFocusHandler)}
      keyExtractor={(_item, index) => String(index)}
      scrollEnabled={Platform.isTVOS}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={FLATLIST_THROTTLE}
      onScrollToIndexFailed={handleScrollToIndexFailed({
        animated: true,
        dataLength: data.length,
        ref: list,
        timeoutIds,
        viewPosition: POSITION,
      })}
    />
  );
}
