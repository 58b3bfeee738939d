import {
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Styles } from '../../ui/theme/styles';
import { getNextWindow, getRowOffset, isWindowUrgent, type RowWindow } from './rowWindow';

/** Rows that can wait are drawn once the keys have been quiet for so long. */
const QUIET_IN_MS = 120;
/** Scrolls closer together than this are a held key: easing each anew would never arrive. */
const SCROLL_PAUSE_IN_MS = 250;

/** Kept free for each row that is still to be drawn, so that the column can scroll to its place. */
const TYPICAL_ROW_HEIGHT = Styles.CARD_HEIGHT + Styles.GUTTER_XLARGE;

export type RowColumnHandle = {
  /** Brings the row that took focus to a part of the view's height. */
  scrollToRow: (index: number, viewPosition: number) => void;
  scrollToTop: () => void;
};

type Props<Row> = {
  ref?: Ref<RowColumnHandle>;
  rows: readonly Row[];
  getKey: (row: Row, index: number) => string;
  renderRow: (row: Row, index: number) => ReactNode;
  /** Scrolls behind the rows. */
  backdrop?: ReactNode;
  header: ReactNode;
  footer: ReactNode;
  rowsAtStart: number;
};

const heightOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height;

/** Draws the rows around the focus, one at a time and never while the keys are busy. */
function useRowWindow(count: number, rowsAtStart: number) {
  const [drawn, setDrawn] = useState<RowWindow>({ from: 0, to: rowsAtStart });
  const focused = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef({ drawn, count });
  latest.current = { drawn, count };

  const [plan] = useState(() => () => {
    const now = latest.current;
    const next = getNextWindow(now.drawn, focused.current, now.count);
    clearTimeout(timer.current);
    if (next.from === now.drawn.from && next.to === now.drawn.to) return;
    const isUrgent = isWindowUrgent(now.drawn, focused.current, now.count);
    timer.current = setTimeout(
      () => startTransition(() => setDrawn(next)),
      isUrgent ? 0 : QUIET_IN_MS,
    );
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each row drawn calls for the next
  useEffect(plan, [plan, drawn, count]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [follow] = useState(() => (index: number) => {
    focused.current = index;
    plan();
  });
  return { drawn, follow };
}

/**
 * A column of rows that follows the focus; the viewer never scrolls it. Heights are noted when rows
 * are laid out, so that nothing is measured between a press and its frame, and the browser glides.
 */
export function RowColumn<Row>(props: Props<Row>) {
  const { ref, rows, getKey, renderRow, backdrop, header, footer, rowsAtStart } = props;
  const scroller = useRef<ScrollView>(null);
  const headerHeight = useRef(0);
  const heights = useRef(new Map<string, number>());
  const lastScroll = useRef(0);
  const keys = rows.map(getKey);
  const latestKeys = useRef(keys);
  latestKeys.current = keys;
  const { drawn, follow } = useRowWindow(rows.length, rowsAtStart);

  useImperativeHandle(ref, () => {
    const heightAt = (index: number) => heights.current.get(latestKeys.current[index] ?? '') ?? 0;
    const scrollTo = (y: number) => {
      const now = Date.now();
      scroller.current?.scrollTo({ y, animated: now - lastScroll.current > SCROLL_PAUSE_IN_MS });
      lastScroll.current = now;
    };
    return {
      scrollToRow(index, viewPosition) {
        let above = headerHeight.current;
        for (let row = 0; row < index; row++) above += heightAt(row);
        scrollTo(getRowOffset(above, heightAt(index), Styles.DEVICE_HEIGHT, viewPosition));
        follow(index);
      },
      scrollToTop() {
        scrollTo(0);
        follow(0);
      },
    };
  }, [follow]);

  return (
    <ScrollView
      ref={scroller}
      style={styles.column}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      testID="contentList"
    >
      {backdrop}
      <View
        onLayout={(event) => {
          headerHeight.current = heightOf(event);
        }}
      >
        {header}
      </View>
      {rows.slice(0, drawn.to).map((row, index) => {
        const key = keys[index] as string;
        const isDrawn = index >= drawn.from;
        return (
          <View
            key={key}
            style={!isDrawn && { height: heights.current.get(key) }}
            onLayout={(event) => heights.current.set(key, heightOf(event))}
          >
            {isDrawn && renderRow(row, index)}
          </View>
        );
      })}
      <View style={{ height: Math.max(0, rows.length - drawn.to) * TYPICAL_ROW_HEIGHT }} />
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ column: { height: Styles.DEVICE_HEIGHT } });
