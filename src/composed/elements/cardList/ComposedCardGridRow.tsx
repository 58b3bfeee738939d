/*
 * Lays out one row of cards, giving each the row's index, so that focus is reported by row and not
 * by column.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { ComposedCard } from './ComposedCard';
import type { CardElement } from './cardTypes';
import { isSameCards } from './isSameCards';
import { styles } from './styles';

type Props = {
  arr: readonly CardElement[];
  /**
   * A change of this callback alone does not redraw the row, since the memo comparison looks only
   * at arr.
   */
  onFocus: (row: number) => void;
  index: number;
  /** The first card of the grid takes focus. */
  forceFocus: boolean;
  onLayout?: ViewProps['onLayout'];
};

/** One row of a grid of cards. */
export const ComposedCardGridRow = memo(
  ({ arr, onFocus, index, forceFocus, onLayout }: Props) => (
    <View onLayout={onLayout} style={styles.gridRow} testID={`card-grid-row-${index}`}>
      {arr.map((card, column) => (
        <ComposedCard
          key={card.props.action?.data?.id}
          index={index}
          item={card}
          onFocus={onFocus}
          forceFocus={forceFocus && index === 0 && column === 0}
        />
      ))}
    </View>
  ),
  (before, after) => isSameCards(before.arr, after.arr),
);
// The memoised arrow function has no name of its own, so developer tools take this one.
ComposedCardGridRow.displayName = 'ComposedCardGridRow';
