/*
 * Shows cards in a grid, or a centred text when there are none, with an optional button
 * underneath. Vertical and horizontal lists put a "back" and a "next" button around the cards as
 * cells of the same grid. Grid itself works out the cell width and how many empty cells are needed
 * from the theme and the window.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ButtonType, CardListType } from '../../elements';
import { useTheme } from '../../ThemeProvider';
import { Colors, Viewport } from '../../theme';
import { Button } from '../Button/Button';
import { TextBlock } from '../TextBlock/TextBlock';

/** As many columns as there is room for, all of one width: empty cells fill up the last line. */
function Grid({ children }: { children: ReactNode }) {
  const { cardWidth, gap, viewport } = useTheme();
  const { width } = useWindowDimensions();
  const isColumn = viewport === Viewport.MOBILE;
  // The basis includes the padding on both sides, which leaves at least cardWidth for the card
  // itself before cells grow to fill the line.
  const cell = {
    flexGrow: 1,
    flexBasis: isColumn ? '100%' : cardWidth + 2 * gap,
    paddingHorizontal: gap,
  } as const;
  // No line can hold more cells than this, so it is enough to fill up the last one. At a width of
  // 1000, with cardWidth 300 and gap 20, cells of 340 stand two to a line, and 3 empty ones are
  // added. They have no vertical padding, so lines made of them alone add no height.
  const emptyCells = isColumn ? 0 : Math.floor(width / cardWidth);
  // The negative margin cancels the padding of the outer cells, so the cards line up with the
  // grid's edges.
  return (
    <View style={[styles.grid, { margin: -gap }]}>
      {Children.toArray(children).map((card, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: cards come in their order
        <View key={index} style={[cell, { paddingVertical: gap }]}>
          {card}
        </View>
      ))}
      {Array.from({ length: emptyCells }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <View key={`empty-${index}`} style={cell} />
      ))}
    </View>
  );
}

type Props = {
  cards?: ReactNode[];
  type?: string;
  /** Below the cards, also where there are none. */
  button?: ReactNode;
  emptyText?: string;
};

export function CardList({ cards = [], type, button, emptyText }: Props) {
  const theme = useTheme();
  const spacing = { gap: 2 * theme.gap, marginBottom: 2 * theme.gap };
  const hasSteps = type === CardListType.VERTICAL || type === CardListType.HORIZONTAL;
  return (
    <View style={[styles.list, spacing]}>
      {cards.length === 0 ? (
        <View style={styles.empty}>
          <TextBlock text={emptyText} fontSizeMultiplier={1.5} color={Colors.GREY} />
        </View>
      ) : (
        <Grid>
          {hasSteps && <Button type={ButtonType.TERTIARY} text="back" />}
          {cards}
          {hasSteps && <Button type={ButtonType.TERTIARY} text="next" />}
        </Grid>
      )}
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center' },
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap' },
  empty: { width: '100%', alignItems: 'center', paddingTop: 40 },
});
