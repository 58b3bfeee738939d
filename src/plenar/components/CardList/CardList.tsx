import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonType, CardListType } from '../../elements';
import { useTheme } from '../../ThemeProvider';
import { Colors, type KitTheme, Viewport } from '../../theme';
import { Button } from '../Button/Button';
import { TextBlock } from '../TextBlock/TextBlock';

/** As many columns as there is room for, all of one width. */
const getGridStyle = ({ cardWidth, gap, viewport }: KitTheme) =>
  ({
    display: 'grid',
    gridTemplateColumns:
      viewport === Viewport.MOBILE ? 'auto' : `repeat(auto-fill, minmax(${cardWidth}px, 1fr))`,
    gap: 2 * gap,
  }) as unknown as ViewStyle;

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
        <View style={[styles.grid, getGridStyle(theme)]}>
          {hasSteps && <Button type={ButtonType.TERTIARY} text="back" />}
          {cards}
          {hasSteps && <Button type={ButtonType.TERTIARY} text="next" />}
        </View>
      )}
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center' },
  grid: { width: '100%' },
  empty: { width: '100%', alignItems: 'center', paddingTop: 40 },
});
