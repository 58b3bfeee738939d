/*
 * Shows season tabs in a horizontal list that the viewer can't scroll; the code moves it as focus
 * moves. A focused tab reports its index through the context, and the list notes its key, scrolls
 * to it by the measured widths and asks for more seasons at either end. Refs hold the offset, the
 * focused key and the newest props, so that the callbacks stay the same between renders. When the
 * data changes, a layout effect moves the list again without animation.
 */
import { memo, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { FlatList } from 'react-native';
import type { SeasonSummary } from '../../../../../data/content/series/types';
import { useVisibleContainerWidth } from '../../../../../ui/useVisibleContainerWidth';
import { getRTLSeasonTab, getSmartOffset } from './itemSizes';
import { type RTLSeasonTabs, RTLSeasonTabsContext } from './RTLSeasonTabsContext';
import { RTLTabRenderItem } from './RTLTabRenderItem';
import { overscanCount, PADDING_SIZE, scrollThrottle } from './webRTLListConstants';

type Props = Pick<RTLSeasonTabs, 'renderItem' | 'onEnterPress' | 'focusKeyItemType'> &
  Partial<Pick<RTLSeasonTabs, 'cardStyle' | 'forceFocus' | 'itemFocusKey'>> & {
    data: readonly SeasonSummary[];
    keyExtractor: (season: SeasonSummary) => string;
    fetchNext: (index: number) => void;
    fetchPrevious: (index: number) => void;
    canPaginate: boolean;
    canPaginatePrevious: boolean;
    /** Where the list opens. */
    initialScrollIndex?: number;
    flatListWidth?: number;
  };

/** Tabs from right to left, each as wide as its title. */
export const WebRTLSeasonList = memo(function WebRTLSeasonList(props: Props) {
  const { data, keyExtractor, initialScrollIndex, itemFocusKey, cardStyle } = props;
  const { renderItem, onEnterPress, focusKeyItemType, forceFocus = false } = props;
  const { visibleWidth } = useVisibleContainerWidth();
  const width = props.flatListWidth ?? visibleWidth;
  // One size for each record, in the same order. They style the tabs and also feed the sums in
  // scrollTo, so the offsets fit only while both use these.
  const sizes = useMemo(() => data.map((_, index) => getRTLSeasonTab(data, index)), [data]);

  const list = useRef<FlatList<SeasonSummary>>(null);
  // The offset last asked for, not one read from the list; this holds because scrolling by hand is
  // off.
  const offset = useRef(0);
  const focusedKey = useRef<string>(undefined);
  const latest = useRef({ ...props, sizes, width });
  // Written on each render, so that scrollTo and onFocusChange read current values without being
  // made anew.
  latest.current = { ...props, sizes, width };

  const scrollTo = useCallback((index: number, animated: boolean) => {
    const now = latest.current;
    // The widths before an index, or of the whole content without a count: 100, 120 and 90 give
    // 220 for index 2 and 310 in all.
    const getLength = (count?: number) =>
      now.sizes.slice(0, count).reduce((sum, size) => sum + size.width, 0);
    const place = {
      start: getLength(index),
      size: now.sizes[index]?.width ?? 0,
      offset: offset.current,
      viewLength: now.width - 2 * PADDING_SIZE,
      contentLength: getLength(),
    };
    // The first two tabs bring the list to its very start. Further on, with ten tabs of 200 and a
    // view of 800, index 5 spans 1000 to 1200, so from offset 0 the list goes to 400.
    offset.current = index < 2 ? 0 : getSmartOffset(place);
    list.current?.scrollToOffset({ offset: offset.current, animated });
  }, []);

  // Further tabs in front move the one with focus, which stays in sight.
  useLayoutEffect(() => {
    // Found by key, as an index shifts when seasons come in front: after ten new ones the tab at 0
    // is found at 10. Without a match the result is -1, and the opening index is used.
    const focused = data.findIndex((season) => keyExtractor(season) === focusedKey.current);
    const index = focused > 0 ? focused : initialScrollIndex;
    if (index) scrollTo(index, false);
  }, [data, keyExtractor, initialScrollIndex, scrollTo]);

  const onFocusChange = useCallback(
    (index: number) => (isFocused: boolean) => {
      const now = latest.current;
      const season = now.data[index];
      // Losing focus leaves the noted key as it is, so the last focused tab can still be found
      // when data arrives.
      if (!isFocused || !season) return;
      focusedKey.current = now.keyExtractor(season);
      scrollTo(index, true);
      // A single tab is both first and last, so one focus can ask for both ends.
      if (index === 0 && now.canPaginatePrevious) now.fetchPrevious(index);
      if (index === now.data.length - 1 && now.canPaginate) now.fetchNext(index);
    },
    [scrollTo],
  );
  // A new value renders all tabs under the provider again, hence the memo. With the index fixed at
  // 0, forceFocus can reach only the first tab.
  const tabs = useMemo(
    () => ({
      renderItem,
      onEnterPress,
      focusKeyItemType,
      forceFocus,
      forceFocusIndex: 0,
      itemFocusKey,
      cardStyle,
      onFocusChange,
    }),
    [
      renderItem,
      onEnterPress,
      focusKeyItemType,
      forceFocus,
      itemFocusKey,
      cardStyle,
      onFocusChange,
    ],
  );

  // Without data there is no FlatList and its ref is empty, which the optional call in scrollTo
  // allows for.
  if (data.length === 0) return null;
  return (
    <RTLSeasonTabsContext.Provider value={tabs}>
      <FlatList
        ref={list}
        horizontal
        data={data}
        keyExtractor={keyExtractor}
        renderItem={({ index }) => (
          <RTLTabRenderItem data={data} index={index} style={sizes[index]} />
        )}
        initialScrollIndex={initialScrollIndex}
        initialNumToRender={Math.ceil(width / getRTLSeasonTab([]).width / 2) + overscanCount}
        disableVirtualization
        scrollEnabled={false}
        scrollEventThrottle={scrollThrottle}
        showsHorizontalScrollIndicator={false}
        style={{ flexGrow: 0, width, height: getRTLSeasonTab([]).height }}
        contentContainerStyle={padding}
      />
    </RTLSeasonTabsContext.Provider>
  );
});

/**
 * scrollTo takes this off the width on both sides, so the two must change together.
 */
const padding = { paddingHorizontal: PADDING_SIZE };
