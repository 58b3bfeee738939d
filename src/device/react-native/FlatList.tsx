/*
 * Draws a long list into a ScrollView, a few lines at a time, and never takes a drawn line away.
 * `useDrawnLines` holds how many lines there are so far; its timer, scrolling and layout each ask
 * it for more. Once all lines are drawn, `useEndReached` may report the end. The handle from
 * `createHandle` is made once and reads the newest state through refs, which the list refreshes at
 * each drawing.
 */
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
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { FlatListProps } from 'react-native';
import { whenKeysRest } from '../calm';
import { placeOf, sizesOf } from './glide';
import { I18nManager } from './I18nManager';
import { type ScrollHandle, ScrollView, type ScrollViewProps } from './ScrollView';
import { StyleSheet } from './StyleSheet';
import { View } from './View';

/**
 * `viewPosition` 0 puts the line at the start of the view, 0.5 in the middle and 1 at the end;
 * `viewOffset` leaves so much more room before it.
 */
type LinePlace = { index: number; animated?: boolean; viewPosition?: number; viewOffset?: number };

/** Offsets are counted from where the list begins: on the right, when it is read from there. */
type ListHandle = ScrollHandle & {
  scrollToIndex: (to: LinePlace) => void;
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

type Props<Item> = Omit<FlatListProps<Item>, keyof ScrollViewProps> &
  Omit<ScrollViewProps, 'ref'> & { ref?: Ref<ListHandle> };

/** Drawn at once; the rest follows in steps, so that no press waits for a whole list. */
const FIRST_LINES = 10;
const LINES_PER_STEP = 3;
/** How many lengths of the view are kept drawn, half of them ahead. */
const WINDOW = 21;

/**
 * Passed to `renderItem` because its callers may expect them; here they do nothing.
 */
const separators = { highlight() {}, unhighlight() {}, updateProps() {} };

const toElement = (Part?: ComponentType | ReactElement | null): ReactNode =>
  !Part || isValidElement(Part) ? (Part as ReactElement) : createElement(Part as ComponentType);

/**
 * A `key` goes before an `id`, and an `id` of 0 still counts. The index is the last resort: it
 * stays with the place and not with the item when the order changes.
 */
const getDefaultKey = (item: unknown, index: number) => {
  const { key, id } = (item ?? {}) as { key?: string; id?: string };
  return String(key ?? id ?? index);
};

/** Where a scrolling box is, counted from its start along its length. */
function measure(box: HTMLElement, horizontal?: boolean | null) {
  // Along a row only the distance from the start counts, so the sign of `x` is dropped.
  const { x, y } = placeOf(box);
  const { width, height, contentWidth, contentHeight } = sizesOf(box);
  return horizontal
    ? { offset: Math.abs(x), length: width, content: contentWidth }
    : { offset: y, length: height, content: contentHeight };
}

/** Draws the first lines, then step by step as far as the viewer may soon get. */
function useDrawnLines(lines: number, props: Props<unknown>, getBox: () => HTMLElement | null) {
  const { disableVirtualization, horizontal, windowSize = WINDOW } = props;
  const { initialNumToRender = FIRST_LINES, initialScrollIndex } = props;
  // Starts with the line to begin at and those behind it: an `initialScrollIndex` of 20 draws 30
  // lines at once. The number may exceed `lines`, and is cut on return.
  const [drawn, setDrawn] = useState((initialScrollIndex ?? 0) + initialNumToRender);

  const callOff = useRef(() => {});
  const drawMore = () => {
    const box = getBox();
    if (!box || drawn >= lines) return;
    const { offset, length, content } = measure(box, horizontal);
    // Behind another screen there is nobody to draw more for: it goes on when it has a size.
    if (!length) return;
    // What is drawn beyond the visible part. With a view of 1000 and a window of 21, drawing rests
    // once more than 10000 lies ahead, unless `disableVirtualization` asks for all lines.
    const reserve = content - offset - length;
    if (reserve > (length * (windowSize - 1)) / 2 && !disableVirtualization) return;
    // Counts from the `drawn` of this rendering, so several calls before the next one still add a
    // single step: 10 becomes 13, not 16.
    const draw = () => setDrawn(drawn + LINES_PER_STEP);
    // A step that still waits for the keys is dropped first, so that at most one is pending.
    callOff.current();
    // Along a row the viewer has some way to go. In a column a press may need the very next line.
    if (horizontal && reserve >= length) callOff.current = whenKeysRest(draw);
    else draw();
  };
  // Without a dependency list this runs after each rendering, so one step leads to the next until
  // the reserve is full. Then scrolling or a new layout has to call `drawMore`. The cleanup also
  // drops a step that waits for the keys.
  useEffect(() => {
    if (drawn >= lines) return undefined;
    const timer = setTimeout(drawMore);
    return () => {
      clearTimeout(timer);
      callOff.current();
    };
  });
  // Marks on the box which way lines are still missing, and clears the mark once all are drawn.
  useLayoutEffect(() => {
    const onwards = horizontal ? (I18nManager.isRTL ? 'left' : 'right') : 'down';
    const box = getBox();
    if (box) box.dataset.more = drawn < lines ? onwards : '';
  });
  return { drawn: Math.min(drawn, lines), drawMore };
}

/** Tells once that the end is near: again for a longer list, or for a viewer who comes back to it. */
function useEndReached(props: Props<unknown>, isWhole: boolean, getBox: () => HTMLElement | null) {
  const { data, horizontal, onEndReached, onEndReachedThreshold } = props;
  // The number of items when the end was last told; 0 means that it may be told again.
  const toldLength = useRef(0);
  const tellEnd = () => {
    const box = getBox();
    const count = data?.length ?? 0;
    // While lines are missing the content is too short, and its end would seem near too early.
    if (!box || !onEndReached || !isWhole || !count) return;
    const { offset, length, content } = measure(box, horizontal);
    const distanceFromEnd = content - offset - length;
    // The threshold counts in lengths of the view: 0.5 with a view of 1000 tells at 500 or less
    // from the end. Farther away, the memory is cleared for a viewer who comes back.
    if (distanceFromEnd > length * (onEndReachedThreshold ?? 0)) {
      toldLength.current = 0;
    } else if (toldLength.current !== count) {
      // Noted before the call, so that a rendering caused by the handler does not tell the same
      // end again.
      toldLength.current = count;
      onEndReached({ distanceFromEnd });
    }
  };
  // Also after each rendering, since a list shorter than its view never scrolls.
  useEffect(tellEnd);
  return tellEnd;
}

type Drawn = Pick<Props<unknown>, 'horizontal' | 'onScrollToIndexFailed'> & {
  lines: number;
  hasHeader: boolean;
};

function createHandle(
  scroller: { current: ScrollHandle | null },
  latest: { current: Drawn },
): ListHandle {
  const getScrollableNode = () => scroller.current?.getScrollableNode() ?? null;
  const scrollToOffset: ListHandle['scrollToOffset'] = ({ offset, animated }) => {
    const box = getScrollableNode();
    if (!box) return;
    if (!latest.current.horizontal) {
      scroller.current?.scrollTo({ y: offset, animated });
      return;
    }
    const { width, contentWidth } = sizesOf(box);
    // `scrollTo` gets its place from the left. From right to left, an offset of 200 in a content
    // of 3000 and a view of 1000 becomes 1800.
    const x = I18nManager.isRTL ? contentWidth - width - offset : offset;
    scroller.current?.scrollTo({ x, animated });
  };
  return {
    getScrollableNode,
    scrollTo: (to) => scroller.current?.scrollTo(to),
    scrollToEnd: (options) => scroller.current?.scrollToEnd(options),
    scrollToOffset,
    scrollToIndex({ index, animated, viewPosition = 0, viewOffset = 0 }) {
      const { horizontal, lines, hasHeader, onScrollToIndexFailed } = latest.current;
      const box = getScrollableNode();
      const content = box?.firstElementChild;
      if (!box || !content) return;
      // `lines` are those drawn so far, so a line that is yet to come fails here too. The average
      // is taken over the whole content, header included.
      if (index >= lines) {
        const averageItemLength = measure(box, horizontal).content / Math.max(1, lines);
        onScrollToIndexFailed?.({ index, highestMeasuredFrameIndex: lines - 1, averageItemLength });
        return;
      }
      // The header, if there is one, is the first child. With several columns the index means a
      // line, not an item.
      const line = content.children[index + (hasHeader ? 1 : 0)] as HTMLElement;
      const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = line;
      // Behind another screen no line has a place.
      if (!offsetWidth && !offsetHeight) return;
      const { width, height } = sizesOf(box);
      const fromRight = content.clientWidth - offsetLeft - offsetWidth;
      const [start, room] = horizontal
        ? [I18nManager.isRTL ? fromRight : offsetLeft, width - offsetWidth]
        : [offsetTop, height - offsetHeight];
      scrollToOffset({ offset: start - viewPosition * room - viewOffset, animated });
    },
  };
}

/** Begins at another line than the first, once that one is there and has its size. */
function useFirstLine(index: number, lines: number, handle: ListHandle) {
  // Set once the list has been placed, so that later renderings don't pull the viewer back. Until
  // the line is drawn and the box has a width, each rendering tries again.
  const isPlaced = useRef(index === 0);
  useLayoutEffect(() => {
    if (isPlaced.current || index >= lines || !handle.getScrollableNode()?.clientWidth) return;
    isPlaced.current = true;
    handle.scrollToIndex({ index, animated: false });
  });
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
    CellRendererComponent,
    columnWrapperStyle,
    initialScrollIndex,
    ItemSeparatorComponent: Separator,
    ListHeaderComponent,
    ListFooterComponent,
    ListEmptyComponent,
    onLayout,
    onScroll,
    onScrollToIndexFailed,
    ...view
  } = props;
  const { horizontal } = view;
  const Cell = (CellRendererComponent ?? View) as typeof View;
  const items = (data ?? []) as ArrayLike<Item>;
  const lines = Math.ceil(items.length / numColumns);
  const scroller = useRef<ScrollHandle>(null);
  const getBox = () => scroller.current?.getScrollableNode() ?? null;
  const { drawn, drawMore } = useDrawnLines(lines, props as Props<unknown>, getBox);
  const tellEnd = useEndReached(props as Props<unknown>, drawn === lines, getBox);

  const hasHeader = Boolean(ListHeaderComponent);
  const latest = useRef<Drawn>({ lines: 0, hasHeader });
  // Refreshed during rendering, before the layout effects that may scroll through the handle.
  latest.current = { horizontal, lines: drawn, hasHeader, onScrollToIndexFailed };
  const [handle] = useState(() => createHandle(scroller, latest));
  useImperativeHandle(ref, () => handle, [handle]);
  useFirstLine(initialScrollIndex ?? 0, drawn, handle);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is drawn lasts as long as these
  const drawnLines = useMemo(
    (): ReactNode[] => [],
    [data, renderItem, extraData, numColumns, columnWrapperStyle, Separator],
  );

  const drawItem = (index: number) =>
    renderItem?.({ item: items[index] as Item, index, separators }) ?? null;

  const drawLine = (line: number) => {
    // Stands between lines only, so the last line gets none.
    const separator = Separator && line < lines - 1 && createElement(Separator as ComponentType);
    if (numColumns === 1) {
      return (
        <Cell
          key={keyExtractor(items[line] as Item, line)}
          style={Separator && horizontal ? styles.line : undefined}
        >
          {drawItem(line)}
          {separator}
        </Cell>
      );
    }
    const indexes = Array.from(
      { length: Math.min(numColumns, items.length - line * numColumns) },
      (_, column) => line * numColumns + column,
    );
    const keys = indexes.map((index) => keyExtractor(items[index] as Item, index));
    const row = (
      <View key={keys.join(':')} style={[styles.line, columnWrapperStyle]}>
        {indexes.map((index, column) => (
          <Fragment key={keys[column]}>{drawItem(index)}</Fragment>
        ))}
      </View>
    );
    if (!Separator) return row;
    return (
      <View key={keys.join(':')}>
        {row}
        {separator}
      </View>
    );
  };

  return (
    <ScrollView
      {...view}
      ref={scroller}
      onLayout={(event) => {
        // Comes first, so the list has asked for its next lines before the caller's handler runs.
        // A list that gets its size back goes on drawing from here.
        drawMore();
        onLayout?.(event);
      }}
      onScroll={(event) => {
        drawMore();
        tellEnd();
        onScroll?.(event);
      }}
    >
      {ListHeaderComponent && <View>{toElement(ListHeaderComponent as ComponentType)}</View>}
      {Array.from({ length: drawn }, (_, line) => {
        // React skips an element it has seen before, so a step costs only its new lines. A
        // `renderItem` made anew at each rendering throws all of them away, while a new
        // `keyExtractor` alone changes none.
        drawnLines[line] ??= drawLine(line);
        return drawnLines[line];
      })}
      {lines === 0 && toElement(ListEmptyComponent as ComponentType)}
      {ListFooterComponent && <View>{toElement(ListFooterComponent as ComponentType)}</View>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } });
