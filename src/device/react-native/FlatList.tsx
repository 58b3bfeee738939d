import {
  type ComponentType,
  createElement,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { FlatListProps } from 'react-native';
import { type ScrollHandle, ScrollView, type ScrollViewProps } from './ScrollView';
import { View } from './View';

type ListHandle = ScrollHandle & {
  scrollToIndex: (to: {
    index: number;
    animated?: boolean;
    viewPosition?: number;
    viewOffset?: number;
  }) => void;
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

type Props<Item> = Omit<FlatListProps<Item>, keyof ScrollViewProps> &
  Omit<ScrollViewProps, 'ref'> & { ref?: Ref<ListHandle> };

/** Drawn at once; the rest follows in steps, so that no press waits for a whole list. */
const FIRST_LINES = 10;
const LINES_PER_STEP = 3;
/** How many lengths of the view are kept drawn, half of them ahead. */
const WINDOW = 21;

const separators = { highlight() {}, unhighlight() {}, updateProps() {} };

const toElement = (Part?: ComponentType | ReactElement | null): ReactNode =>
  !Part || isValidElement(Part) ? (Part as ReactElement) : createElement(Part as ComponentType);

const getDefaultKey = (item: unknown, index: number) => {
  const { key, id } = (item ?? {}) as { key?: string; id?: string };
  return String(key ?? id ?? index);
};

/** Where a scrolling box is, counted from its start along its length. */
function measure(box: HTMLElement, horizontal?: boolean | null) {
  return horizontal
    ? { offset: Math.abs(box.scrollLeft), length: box.clientWidth, content: box.scrollWidth }
    : { offset: box.scrollTop, length: box.clientHeight, content: box.scrollHeight };
}

/** Draws the first lines, then step by step as far as the viewer may soon get. */
function useDrawnLines(lines: number, props: Props<unknown>, getBox: () => HTMLElement | null) {
  const { disableVirtualization, horizontal, windowSize = WINDOW } = props;
  const [drawn, setDrawn] = useState(props.initialNumToRender ?? FIRST_LINES);

  const drawMore = () => {
    const box = getBox();
    if (!box || drawn >= lines) return;
    const { offset, length, content } = measure(box, horizontal);
    const isFarOff = content - offset - length > (length * (windowSize - 1)) / 2;
    if (isFarOff && !disableVirtualization) return;
    setDrawn(drawn + LINES_PER_STEP);
  };
  useEffect(() => {
    if (drawn >= lines) return undefined;
    const timer = setTimeout(drawMore);
    return () => clearTimeout(timer);
  });
  return { drawn: Math.min(drawn, lines), drawMore };
}

/** Tells once that the end is near: again for a longer list, or for a viewer who comes back to it. */
function useEndReached(props: Props<unknown>, isWhole: boolean, getBox: () => HTMLElement | null) {
  const { data, horizontal, onEndReached, onEndReachedThreshold } = props;
  const toldLength = useRef(0);
  const tellEnd = () => {
    const box = getBox();
    const count = data?.length ?? 0;
    if (!box || !onEndReached || !isWhole || !count) return;
    const { offset, length, content } = measure(box, horizontal);
    const distanceFromEnd = content - offset - length;
    if (distanceFromEnd > length * (onEndReachedThreshold ?? 0)) {
      toldLength.current = 0;
    } else if (toldLength.current !== count) {
      toldLength.current = count;
      onEndReached({ distanceFromEnd });
    }
  };
  useEffect(tellEnd);
  return tellEnd;
}

/** A long list. What the viewer has passed stays drawn, so that the way back is as quick. */
export function FlatList<Item>(props: Props<Item>) {
  const {
    ref,
    data,
    extraData,
    renderItem,
    keyExtractor = getDefaultKey,
    numColumns = 1,
    columnWrapperStyle,
    horizontal,
    ListHeaderComponent,
    ListFooterComponent,
    ListEmptyComponent,
    onScrollToIndexFailed,
    style,
    contentContainerStyle,
    scrollEnabled,
    showsHorizontalScrollIndicator,
    showsVerticalScrollIndicator,
    testID,
  } = props;
  const items = (data ?? []) as ArrayLike<Item>;
  const lines = Math.ceil(items.length / numColumns);
  const scroller = useRef<ScrollHandle>(null);
  const getBox = () => scroller.current?.getScrollableNode() ?? null;
  const { drawn, drawMore } = useDrawnLines(lines, props as Props<unknown>, getBox);
  const tellEnd = useEndReached(props as Props<unknown>, drawn === lines, getBox);

  const latest = useRef({ drawn, onScrollToIndexFailed, hasHeader: Boolean(ListHeaderComponent) });
  latest.current = { drawn, onScrollToIndexFailed, hasHeader: Boolean(ListHeaderComponent) };

  useImperativeHandle(ref, () => {
    const handle = scroller.current as ScrollHandle;
    const scrollToOffset: ListHandle['scrollToOffset'] = ({ offset, animated }) =>
      handle.scrollTo({ [horizontal ? 'x' : 'y']: offset, animated });
    return {
      ...handle,
      scrollToOffset,
      scrollToIndex({ index, animated, viewPosition = 0, viewOffset = 0 }) {
        const box = handle.getScrollableNode();
        const content = box?.firstElementChild;
        if (!box || !content) return;
        const now = latest.current;
        if (index >= now.drawn) {
          const { content: length } = measure(box, horizontal);
          now.onScrollToIndexFailed?.({
            index,
            highestMeasuredFrameIndex: now.drawn - 1,
            averageItemLength: length / Math.max(1, now.drawn),
          });
          return;
        }
        const line = content.children[index + (now.hasHeader ? 1 : 0)] as HTMLElement;
        if (!horizontal) {
          const room = box.clientHeight - line.offsetHeight;
          scrollToOffset({ offset: line.offsetTop - viewPosition * room - viewOffset, animated });
          return;
        }
        const room = box.clientWidth - line.offsetWidth;
        const isRTL = getComputedStyle(box).direction === 'rtl';
        const x = isRTL
          ? line.offsetLeft +
            line.offsetWidth -
            content.clientWidth +
            viewPosition * room +
            viewOffset
          : line.offsetLeft - viewPosition * room - viewOffset;
        handle.scrollTo({ x, animated });
      },
    };
  }, [horizontal]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is drawn lasts as long as these
  const drawnLines = useMemo(
    (): ReactNode[] => [],
    [data, renderItem, extraData, numColumns, columnWrapperStyle],
  );

  const drawItem = (index: number) =>
    renderItem?.({ item: items[index] as Item, index, separators }) ?? null;

  const drawLine = (line: number) => {
    if (numColumns === 1) {
      return <View key={keyExtractor(items[line] as Item, line)}>{drawItem(line)}</View>;
    }
    const indexes = Array.from(
      { length: Math.min(numColumns, items.length - line * numColumns) },
      (_, column) => line * numColumns + column,
    );
    const keys = indexes.map((index) => keyExtractor(items[index] as Item, index));
    return (
      <View key={keys.join(':')} style={[{ flexDirection: 'row' }, columnWrapperStyle]}>
        {indexes.map((index, column) => (
          <Fragment key={keys[column]}>{drawItem(index)}</Fragment>
        ))}
      </View>
    );
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal={horizontal}
      style={style}
      contentContainerStyle={contentContainerStyle}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={showsHorizontalScrollIndicator}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      testID={testID}
      onScroll={() => {
        drawMore();
        tellEnd();
      }}
    >
      {ListHeaderComponent && <View>{toElement(ListHeaderComponent as ComponentType)}</View>}
      {Array.from({ length: drawn }, (_, line) => {
        drawnLines[line] ??= drawLine(line);
        return drawnLines[line];
      })}
      {lines === 0 && toElement(ListEmptyComponent as ComponentType)}
      {ListFooterComponent && <View>{toElement(ListFooterComponent as ComponentType)}</View>}
    </ScrollView>
  );
}
