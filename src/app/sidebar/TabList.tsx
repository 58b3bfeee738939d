import { type ReactElement, useEffect } from 'react';
import { FlatList } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { FLATLIST_THROTTLE } from '../../focus/listHelpers';
import { useFocusScroll } from '../../focus/useFocusScroll';
import { Styles } from '../../theme/styles';

const POSITION = Styles.VERTICAL_SCROLL_VIEW_OFFSET;

type FocusHandler = (isFocused: boolean) => void;

/** The system scrolls by itself. */
const leaveInPlace = () => () => {};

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
  const { listProps, scrollTo, getFocusHandler } = useFocusScroll<Item>({
    dataLength: data.length,
    viewPosition: POSITION,
  });
  useEffect(() => {
    if (restingIndex >= 0 && !Platform.isTVOS) scrollTo(restingIndex);
  }, [restingIndex, scrollTo]);

  return (
    <FlatList
      {...listProps}
      data={data}
      renderItem={renderItem(Platform.isTVOS ? leaveInPlace : getFocusHandler)}
      keyExtractor={(_item, index) => String(index)}
      scrollEnabled={Platform.isTVOS}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={FLATLIST_THROTTLE}
    />
  );
}
