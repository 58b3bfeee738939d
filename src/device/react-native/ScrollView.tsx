import {
  isValidElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import type {
  ScrollViewProps as NativeProps,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ViewStyle,
} from 'react-native';
import { StyleSheet, View as WebView } from 'react-native-web';
import { glideTo, letGo, placeOf, sizesOf } from './glide';
import { I18nManager } from './I18nManager';
import { isTelevision } from './Platform';
import type { ViewProps } from './View';

export type ScrollHandle = {
  getScrollableNode: () => HTMLElement | null;
  /** Counted from the left and the top of the content, in either direction of reading. */
  scrollTo: (to: { x?: number; y?: number; animated?: boolean }) => void;
  scrollToEnd: (options?: { animated?: boolean }) => void;
};

export type ScrollViewProps = Pick<
  NativeProps,
  | 'contentContainerStyle'
  | 'horizontal'
  | 'onContentSizeChange'
  | 'onLayout'
  | 'onScroll'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'stickyHeaderIndices'
> &
  Omit<ViewProps, 'ref'> & { ref?: Ref<ScrollHandle>; children?: ReactNode };

type BoxProps = ViewProps & Pick<NativeProps, 'onLayout'> & { onScroll?: () => void };

const View = WebView as unknown as (props: BoxProps) => ReactNode;

/** From right to left the browser counts from the right, and downwards from there. */
function leftOfContent(box: HTMLElement) {
  const { width, contentWidth } = sizesOf(box);
  return I18nManager.isRTL ? contentWidth - width : 0;
}

/** What a device tells of a scroll. */
function readScroll(box: HTMLElement) {
  const { x, y } = placeOf(box);
  const { width, height, contentWidth, contentHeight } = sizesOf(box);
  const nativeEvent: NativeScrollEvent = {
    contentOffset: { x: x + leftOfContent(box), y },
    contentSize: { width: contentWidth, height: contentHeight },
    layoutMeasurement: { width, height },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    zoomScale: 1,
  };
  return { nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>;
}

/** What scrolls: on a television by focus and by the app, so that it needs none of a finger's part. */
export function ScrollView({
  ref,
  children,
  contentContainerStyle,
  horizontal,
  onContentSizeChange,
  onScroll,
  scrollEnabled = true,
  showsHorizontalScrollIndicator = true,
  showsVerticalScrollIndicator = true,
  stickyHeaderIndices,
  style,
  ...view
}: ScrollViewProps) {
  const host = useRef<HTMLElement>(null);

  useImperativeHandle(ref, () => {
    return {
      getScrollableNode: () => host.current,
      scrollTo({ x, y = 0, animated }) {
        const box = host.current;
        if (box) glideTo(box, x === undefined ? 0 : x - leftOfContent(box), y, animated);
      },
      scrollToEnd({ animated } = {}) {
        const box = host.current;
        if (!box) return;
        const { contentWidth, contentHeight } = sizesOf(box);
        const end = I18nManager.isRTL ? -contentWidth : contentWidth;
        glideTo(box, horizontal ? end : 0, horizontal ? 0 : contentHeight, animated);
      },
    };
  }, [horizontal]);

  // What stays in sight while the rest scrolls by is the browser's to place.
  const isPinning = !!stickyHeaderIndices;
  useLayoutEffect(() => {
    if (isPinning && host.current) letGo(host.current);
  }, [isPinning]);

  // A mouse can do without the browser's scrolling on a television alone. Where a row grows to the
  // left, a browser that could scroll it leaves the cards painted where they were.
  const isClipped = isTelevision || (horizontal && I18nManager.isRTL);
  const isBare = !showsHorizontalScrollIndicator || !showsVerticalScrollIndicator;
  return (
    <View
      {...view}
      ref={host}
      dataSet={{
        ...view.dataSet,
        scrolls: isPinning ? undefined : scrollEnabled,
        follows: !scrollEnabled,
      }}
      onScroll={onScroll && (() => host.current && onScroll(readScroll(host.current)))}
      style={[
        horizontal ? styles.row : styles.column,
        style,
        !scrollEnabled && styles.fixed,
        isBare && styles.bare,
        !isPinning && (isClipped ? styles.clipped : styles.fixed),
      ]}
    >
      <View
        style={[horizontal && styles.rowContent, contentContainerStyle]}
        onLayout={
          onContentSizeChange &&
          (({ nativeEvent: { layout } }) => onContentSizeChange(layout.width, layout.height))
        }
      >
        {stickyHeaderIndices ? pinHeaders(children, stickyHeaderIndices) : children}
      </View>
    </View>
  );
}

/**
 * These children stay at the top while what follows them scrolls by. The others keep their places: drawn
 * anew for the first header that comes, they would lose the focus.
 */
function pinHeaders(children: ReactNode, indices: readonly number[]): ReactNode {
  let count = 0;
  const pin = (child: ReactNode): ReactNode => {
    if (Array.isArray(child)) return child.map(pin);
    const isHeader = indices.includes(count++) && isValidElement(child);
    return isHeader ? (
      <View key={child.key} style={styles.pinned}>
        {child}
      </View>
    ) : (
      child
    );
  };
  return pin(children);
}

const fitting = { flexGrow: 1, flexShrink: 1 };

// The library's own types know no browser's styles.
const styles = StyleSheet.create({
  column: { ...fitting, flexDirection: 'column', overflowX: 'hidden', overflowY: 'auto' },
  row: { ...fitting, flexDirection: 'row', overflowX: 'auto', overflowY: 'hidden' },
  rowContent: { flexDirection: 'row' },
  fixed: { overflowX: 'hidden', overflowY: 'hidden' },
  clipped: { overflowX: 'clip', overflowY: 'clip' },
  bare: { scrollbarWidth: 'none' },
  pinned: { position: 'sticky', top: 0, zIndex: 10 },
} as Record<string, object> as Record<string, ViewStyle>);
