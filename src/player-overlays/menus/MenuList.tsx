import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { useFocusScroll } from '../../focus/useFocusScroll';
import { useFurtherPages } from '../../focus/useFurtherPages';
import { Styles } from '../../theme/styles';

type Props<Row> = {
  rows: readonly Row[];
  getKey: (row: Row) => string;
  renderRow: (row: Row, isFocused: boolean) => ReactElement;
  getSpokenLabel: (row: Row) => string;
  onPress?: (row: Row) => void;
  /** The first row takes focus, or the one with this index. */
  forceFocus?: boolean | number;
  /** Called at each step near the end, so that a page which failed is asked for again. */
  onEndReached?: () => void;
  /** Between two rows. */
  gap?: number;
  /** The list reaches down to the edge of the screen, which televisions cut off. */
  isAtEdge?: boolean;
};

const MIDDLE = 0.5;
/** About as many rows as are in sight. */
const ROWS_AHEAD = 5;

/** The rows of a menu over the picture; the one in focus is kept in its middle. */
export function MenuList<Row>({
  rows,
  getKey,
  renderRow,
  getSpokenLabel,
  onPress,
  forceFocus = false,
  onEndReached,
  gap = 0,
  isAtEdge = false,
}: Props<Row>) {
  const { listProps, getFocusHandler } = useFocusScroll<Row>({
    dataLength: rows.length,
    viewPosition: MIDDLE,
  });
  const noteFocus = useFurtherPages({
    count: rows.length,
    itemsAhead: ROWS_AHEAD,
    fetchNext: onEndReached,
  });
  return (
    <FlatList
      {...listProps}
      data={rows}
      keyExtractor={getKey}
      initialNumToRender={rows.length}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.rows, { rowGap: gap }, isAtEdge && styles.clearOfEdge]}
      renderItem={({ item, index }) => (
        <FocusableElement
          focusKey={getKey(item)}
          accessibilityLabel={getSpokenLabel(item)}
          forceFocus={
            forceFocus !== false && index === Number(forceFocus === true ? 0 : forceFocus)
          }
          isFocusRestorable={false}
          disableZoom
          onEnterPress={() => onPress?.(item)}
          onFocusChange={(isFocused) => {
            getFocusHandler(index)(isFocused);
            noteFocus(index, isFocused);
          }}
        >
          {(isFocused) => renderRow(item, isFocused)}
        </FocusableElement>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // Room for a row that has grown in focus.
  rows: { padding: Styles.GUTTER },
  clearOfEdge: { paddingBottom: Styles.GUTTER_BIG },
});
