/*
 * Draws a translated title in a full-width row, which can fade along with an animated value that
 * the caller owns and drives.
 */
import { type Animated, StyleSheet } from 'react-native';
import { useTranslate } from '../../i18n/TranslationContext';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { AnimatedView } from '../animation/AnimatedViews';
import { Text } from './Text';

type Props = {
  /** A label key. */
  title: string;
  /** Fades the title out on its way from 0 to 1. */
  animatedValue?: Animated.Value;
  /**
   * Handed on as given, unlike `title`, which is translated.
   */
  accessibilityLabel?: string;
  testID?: string;
};

export function ScreenTitle({ title, animatedValue, accessibilityLabel, testID }: Props) {
  const { translate } = useTranslate();
  // Runs against the value: at 0.25 the title has an opacity of 0.75. Without a value this is
  // undefined, no opacity enters the style, and the title stays fully visible.
  const opacity = animatedValue?.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <AnimatedView style={[styles.row, opacity && { opacity }]}>
      <Text style={styles.title} testID={testID} accessibilityLabel={accessibilityLabel}>
        {translate(title)}
      </Text>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Styles.GUTTER,
    marginBottom: Styles.GUTTER,
  },
  title: {
    color: theme.TITLE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_TITLE,
    paddingBottom: 0,
  },
});
