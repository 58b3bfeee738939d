import { type ReactNode, type Ref, type UIEventHandler, useImperativeHandle, useRef } from 'react';
import type { ScrollViewProps as NativeProps, ViewStyle } from 'react-native';
import { StyleSheet, View as WebView } from 'react-native-web';
import type { ViewProps } from './View';

export type ScrollHandle = {
  getScrollableNode: () => HTMLElement | null;
  scrollTo: (to: { x?: number; y?: number; animated?: boolean }) => void;
  scrollToEnd: (options?: { animated?: boolean }) => void;
};

export type ScrollViewProps = Pick<
  NativeProps,
  | 'contentContainerStyle'
  | 'horizontal'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
> &
  Omit<ViewProps, 'ref'> & {
    ref?: Ref<ScrollHandle>;
    children?: ReactNode;
    onScroll?: UIEventHandler;
  };

const View = WebView as unknown as (
  props: ViewProps & { onScroll?: UIEventHandler; style?: unknown },
) => ReactNode;

/** What scrolls: on a television by focus and by the app, so that it needs none of a finger's part. */
export function ScrollView({
  ref,
  children,
  contentContainerStyle,
  horizontal,
  scrollEnabled = true,
  showsHorizontalScrollIndicator = true,
  showsVerticalScrollIndicator = true,
  style,
  ...view
}: ScrollViewProps) {
  const box = useRef<HTMLElement>(null);

  useImperativeHandle(ref, () => {
    const scroll = (left: number, top: number, animated = true) =>
      box.current?.scroll({ left, top, behavior: animated ? 'smooth' : 'instant' });
    return {
      getScrollableNode: () => box.current,
      scrollTo: ({ x = 0, y = 0, animated }) => scroll(x, y, animated),
      scrollToEnd({ animated } = {}) {
        const { scrollWidth = 0, scrollHeight = 0 } = box.current ?? {};
        scroll(horizontal ? scrollWidth : 0, horizontal ? 0 : scrollHeight, animated);
      },
    };
  }, [horizontal]);

  const isBare = !showsHorizontalScrollIndicator || !showsVerticalScrollIndicator;
  return (
    <View
      {...view}
      ref={box}
      style={[
        horizontal ? styles.row : styles.column,
        style,
        !scrollEnabled && styles.fixed,
        isBare && styles.bare,
      ]}
    >
      <View style={[horizontal && styles.rowContent, contentContainerStyle]}>{children}</View>
    </View>
  );
}

const fitting = { flexGrow: 1, flexShrink: 1 };

// The library's own types know no browser's styles.
const styles = StyleSheet.create({
  column: { ...fitting, flexDirection: 'column', overflowX: 'hidden', overflowY: 'auto' },
  row: { ...fitting, flexDirection: 'row', overflowX: 'auto', overflowY: 'hidden' },
  rowContent: { flexDirection: 'row' },
  fixed: { overflowX: 'hidden', overflowY: 'hidden' },
  bare: { scrollbarWidth: 'none' },
} as Record<string, ViewStyle>);
