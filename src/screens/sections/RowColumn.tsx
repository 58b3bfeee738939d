import {
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { whenKeysRest } from '../../device/calm';
import { ownLayer } from '../../device/motion';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import {
  getNextWindow,
  getRowOffset,
  isInWindow,
  isWindowUrgent,
  type RowWindow,
} from './rowWindow';

/** Between rows that can wait, so that what the viewer does next finds the processor free. */
const PAUSE_IN_MS = 250;

/** Of a row that has not been drawn yet. */
const TYPICAL_ROW_HEIGHT = Styles.CARD_HEIGHT + Styles.GUTTER_XLARGE;

export type RowColumnHandle = {
  /** Brings the row that took focus to a part of the view's height. */
  scrollToRow: (index: number, viewPosition: number) => void;
  scrollToTop: () => void;
};

type Props<Row> = {
  ref?: Ref<RowColumnHandle>;
  rows: readonly Row[];
  /** A further row is on its way. */
  isMoreComing: boolean;
  renderRow: (row: Row, index: number) => ReactNode;
  /** Draws what stands in for a row that is not drawn yet, or not even known. */
  renderRowToCome: (row: Row | undefined, index: number, isDrawn: boolean) => ReactNode;
  /** Scrolls behind the rows. */
  backdrop?: ReactNode;
  header: ReactNode;
  rowsAtStart: number;
  /** The places of rows that stay on top while the next ones scroll by. */
  pinnedRows: readonly number[];
  /** Of rows that are known to have it before they are drawn. */
  getRowHeight: (row: Row) => number | undefined;
};

/** Among what the column holds, the rows come after the backdrop and the header. */
const CHILDREN_ABOVE_ROWS = 2;

/** Draws the rows around the focus, one at a time and never while the keys are busy. */
function useRowWindow(count: number, rowsAtStart: number) {
  const [drawn, setDrawn] = useState<RowWindow>({ from: 0, to: rowsAtStart });
  const focused = useRef(0);
  const callOff = useRef(() => {});
  const latest = useRef({ drawn, count });
  latest.current = { drawn, count };

  const [plan] = useState(() => () => {
    const now = latest.current;
    const next = getNextWindow(now.drawn, focused.current, now.count);
    callOff.current();
    if (next.from === now.drawn.from && next.to === now.drawn.to) return;
    const draw = () => setDrawn(next);
    const drawLater = () => startTransition(draw);
    const isUrgent = isWindowUrgent(now.drawn, focused.current, now.count);
    // A transition starts over with each key: what the viewer looks at would never be drawn.
    const isMissing = !isInWindow(now.drawn, focused.current);
    const timer = setTimeout(
      () => {
        if (isMissing) draw();
        else if (isUrgent) drawLater();
        else callOff.current = whenKeysRest(drawLater);
      },
      isMissing || isUrgent ? 0 : PAUSE_IN_MS,
    );
    callOff.current = () => clearTimeout(timer);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each row drawn calls for the next
  useEffect(plan, [plan, drawn, count]);
  useEffect(() => () => callOff.current(), []);

  const [follow] = useState(() => (index: number) => {
    focused.current = index;
    plan();
  });
  return { drawn, follow };
}

/** Keeps a row where it belongs, also while it or what stands above it comes to its height. */
function useScroll() {
  const scroller = useRef<ScrollView>(null);
  /** Of the header and then of each row, noted when they are laid out: no press waits for that. */
  const heights = useRef<number[]>([]);
  const goal = useRef({ index: -1, viewPosition: 0 });
  const [operations] = useState(() => {
    const scroll = (animated: boolean) => {
      const { index, viewPosition } = goal.current;
      const above = heights.current.slice(0, index + 1).reduce((sum, height) => sum + height, 0);
      const height = heights.current[index + 1] ?? 0;
      const y = getRowOffset(above, height, Styles.DEVICE_HEIGHT, viewPosition);
      scroller.current?.scrollTo({ y, animated });
    };
    return {
      scrollTo(index: number, viewPosition: number) {
        goal.current = { index, viewPosition };
        scroll(true);
      },
      noteHeight(index: number, { nativeEvent }: LayoutChangeEvent) {
        const { width, height } = nativeEvent.layout;
        // Behind another screen the page has no size, and keeps what it knows.
        if (!width) return;
        const isKnown = heights.current[index + 1] === height;
        if (isKnown && index >= 0) return;
        heights.current[index + 1] = height;
        // The header reports whenever the page comes back. A scroll that went nowhere meanwhile is
        // made up for at once: the viewer finds the row where it belongs.
        if (index <= goal.current.index) scroll(!isKnown);
      },
    };
  });
  return { scroller, heights, ...operations };
}

/**
 * A column of rows that follows the focus; the viewer never scrolls it. Nothing is measured between
 * a press and its frame, and the browser glides.
 */
export function RowColumn<Row>(props: Props<Row>) {
  const { ref, rows, isMoreComing, renderRow, renderRowToCome, backdrop, header } = props;
  const { pinnedRows, getRowHeight } = props;
  const { drawn, follow } = useRowWindow(rows.length, props.rowsAtStart);
  const { scroller, heights, scrollTo, noteHeight } = useScroll();

  useImperativeHandle(
    ref,
    () => ({
      scrollToRow(index, viewPosition) {
        scrollTo(index, viewPosition);
        follow(index);
      },
      scrollToTop() {
        scrollTo(-1, 0);
        follow(0);
      },
    }),
    [scrollTo, follow],
  );

  const places: (Row | undefined)[] = isMoreComing ? [...rows, undefined] : [...rows];
  // The backdrop holds what stays in sight too. Without any of it the column moves more lightly.
  const pinned =
    backdrop || pinnedRows.length
      ? pinnedRows.map((index) => index + CHILDREN_ABOVE_ROWS)
      : undefined;
  return (
    <ScrollView
      ref={scroller}
      style={styles.column}
      contentContainerStyle={styles.rows}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={pinned}
      testID={GENERIC_TEST_ID.CONTENT_LIST}
    >
      {backdrop}
      <View onLayout={(event) => noteHeight(-1, event)}>{header}</View>
      {places.map((row, index) => {
        const isDrawn =
          row !== undefined && (isInWindow(drawn, index) || pinnedRows.includes(index));
        const knownHeight = heights.current[index + 1] ?? (row && getRowHeight(row));
        const height = knownHeight ?? TYPICAL_ROW_HEIGHT;
        return (
          <Place
            // biome-ignore lint/suspicious/noArrayIndexKey: focus that waits in a place stays there
            key={index}
            row={row}
            index={index}
            isDrawn={isDrawn}
            height={isDrawn ? undefined : height}
            noteHeight={noteHeight}
            renderRow={renderRow as PlaceProps['renderRow']}
            renderRowToCome={renderRowToCome as PlaceProps['renderRowToCome']}
          />
        );
      })}
    </ScrollView>
  );
}

type PlaceProps = Pick<Props<unknown>, 'renderRow' | 'renderRowToCome'> & {
  row: unknown;
  index: number;
  isDrawn: boolean;
  /** Kept while the row itself does not give it. */
  height?: number;
  noteHeight: (index: number, event: LayoutChangeEvent) => void;
};

const Place = memo(function Place({ row, index, isDrawn, height, ...props }: PlaceProps) {
  return (
    <View
      style={[ownLayer, height !== undefined && { height }]}
      onLayout={(event) => props.noteHeight(index, event)}
    >
      {isDrawn && props.renderRow(row, index)}
      {props.renderRowToCome(row, index, isDrawn)}
    </View>
  );
});

const styles = StyleSheet.create({
  column: { height: Styles.DEVICE_HEIGHT },
  rows: { paddingBottom: Styles.CARD_HEIGHT },
});
