import { StyleSheet, type TextProps } from 'react-native';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { LinearGradient } from '../LinearGradient';
import { Text } from '../Text';

/** The upper part of the picture stays as bright as it is. */
const SHADE_STOPS = [0.4, 0.8, 1];

/** Tenants choose how large titles are; the lines keep their distance. */
export function getTitleSize(size: number) {
  const fontSize = size * (theme.FONT_SCALE || 1.1);
  return { fontSize, lineHeight: fontSize * 1.2 };
}

type Props = Pick<TextProps, 'style' | 'numberOfLines' | 'testID'> & {
  title?: string;
  colors?: string[];
};

/** A title along the bottom of a card, on a shade that keeps it readable on any picture. */
export const TitleStrip = ({ title, colors = theme.BLACK_GRADIENT, style, ...text }: Props) => (
  <LinearGradient colors={colors} locations={SHADE_STOPS} style={styles.strip}>
    <Text {...text} style={[styles.title, style]}>
      {title}
    </Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  strip: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: Styles.GUTTER_SMALL,
  },
  title: {
    color: theme.WHITE_COLOR,
    textAlign: 'center',
    ...getTitleSize(Styles.FONT_SIZE_SMALL),
  },
});
