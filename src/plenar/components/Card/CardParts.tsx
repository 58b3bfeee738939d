/*
 * Supplies the three building blocks of a card: the outer container, the picture's header and the
 * area for texts. They share no state, so all three must be given the same isHorizontal for their
 * widths to fit together. Measures come from the theme, and the viewport decides how the picture
 * gets its height.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors, type KitTheme, Viewport } from '../../theme';
import { PICTURE_RATIO } from '../Image/Image';

type Props = { isHorizontal?: boolean; children?: ReactNode };

/** Holds a card's header and content: one above the other, or side by side. */
export function CardContainer({ isHorizontal = false, children }: Props) {
  const { cardWidth, viewport } = useTheme();
  const isSmall = viewport === Viewport.MOBILE || viewport === Viewport.TABLET;
  const side = isHorizontal && [styles.row, { gap: isSmall ? 12 : 20 }];
  // With a cardWidth of 200 the card is between 200 and 600 wide. Upright cards put false in the
  // style list, which is ignored.
  return <View style={[{ minWidth: cardWidth, maxWidth: 3 * cardWidth }, side]}>{children}</View>;
}

const PICTURE_SHARE = 0.4;

function getHeaderStyle({ cardWidth, viewport }: KitTheme, isHorizontal: boolean): ViewStyle {
  const share = isHorizontal ? PICTURE_SHARE : 1;
  const growth = isHorizontal && styles.growing;
  // On TV the height is a fixed number taken from cardWidth; elsewhere it follows from the real
  // width through the aspect ratio. Spreading false into the style adds nothing.
  if (viewport === Viewport.TV) return { ...growth, height: (cardWidth * share) / PICTURE_RATIO };
  return { ...growth, width: `${100 * share}%`, aspectRatio: PICTURE_RATIO };
}

/** A card's picture, in a frame while the card has focus. */
export function Header({
  isHorizontal = false,
  focused = false,
  children,
}: Props & { focused?: boolean }) {
  const theme = useTheme();
  return (
    <View style={getHeaderStyle(theme, isHorizontal)}>
      {children}
      {/* Over the picture, which keeps its size. */}
      {focused && <View style={[styles.frame, { borderWidth: theme.focusIndicatorWidth }]} />}
    </View>
  );
}

/** A card's texts. */
export function Content({ isHorizontal = false, children }: Props) {
  const { gap } = useTheme();
  // Beside the picture the texts hold 60 percent. The header may shrink, so the gap of the row
  // comes out of its share.
  const place = isHorizontal ? styles.beside : { marginTop: gap / 2 };
  return <View style={[styles.content, place]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  growing: { flexGrow: 1, flexShrink: 1 },
  frame: { ...StyleSheet.absoluteFill, borderColor: Colors.WHITE, pointerEvents: 'none' },
  content: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  beside: { width: '60%' },
});
