import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatListWebCompatible, type FocusListProps } from '../../../focus/FlatListWebCompatible';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { LoadingCard } from '../../../ui/components/LoadingCard';
import { calculateFocusGuideFooter } from './gridRows';

type GridProps<Row> = Pick<
  FocusListProps<Row>,
  | 'canPaginate'
  | 'extraData'
  | 'fetchNext'
  | 'focusKeyItemType'
  | 'keyExtractor'
  | 'renderItem'
  | 'testID'
> & {
  rows: Row[];
  isFetchingNext: boolean;
  /** Of the shapes of coming cards, only as many as stand at the end of a row. */
  hasShortFooter?: boolean;
};

/** Rows of cards beside the account's sidebar, one below the other. */
export const CardGrid = <Row,>({
  rows,
  isFetchingNext,
  hasShortFooter,
  ...list
}: GridProps<Row>) => (
  <View style={styles.clip}>
    <FlatListWebCompatible<Row>
      {...list}
      data={rows}
      isVerticalParent
      shouldScroll
      ListFooterComponent={
        isFetchingNext ? (
          <View style={styles.loading}>
            <LoadingCard paginatingRow={hasShortFooter} />
          </View>
        ) : null
      }
      contentContainerStyle={styles.grid}
    />
  </View>
);

type RowProps<Item> = Pick<
  FocusListProps<Item>,
  | 'buildAccessibilityLabel'
  | 'extraData'
  | 'focusKeyItemType'
  | 'itemFocusKey'
  | 'keyExtractor'
  | 'onEnterPress'
  | 'renderItem'
> & {
  items: Item[];
  /** The row's own place, and the number of all rows. */
  index: number;
  rowCount: number;
};

/** One of its rows; the first card of the first takes the focus. */
export function CardRow<Item>({ items, index, rowCount, ...list }: RowProps<Item>) {
  const firstKey = items[0] && list.keyExtractor?.(items[0], 0);
  const [startKey] = useState(firstKey);
  return (
    <View style={styles.row}>
      <FlatListWebCompatible<Item>
        {...list}
        data={items}
        horizontal
        scrollEnabled={false}
        hasFramedCards
        // One that comes to its place later leaves the viewer where he is.
        forceFocus={index === 0 && firstKey === startKey}
        isLastBucket={index === rowCount - 1}
        lastFocusGuideHeight={calculateFocusGuideFooter(rowCount)}
        cardStyle={styles.cell}
        contentContainerStyle={styles.cards}
      />
    </View>
  );
}

const WIDTH = Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED;

const styles = StyleSheet.create({
  clip: { flex: 1, overflow: 'hidden', paddingBottom: Styles.GUTTER_LARGE },
  grid: { backgroundColor: theme.BACKGROUND_COLOR },
  loading: { padding: Styles.GUTTER },
  row: { flexDirection: 'row', width: WIDTH },
  cards: { padding: Styles.GUTTER, width: WIDTH },
  cell: { paddingEnd: Styles.GUTTER_BIG },
});
