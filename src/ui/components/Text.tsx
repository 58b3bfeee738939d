/*
 * Gives texts their font, size and reading direction. `Text` picks the look and hands it to
 * `RTLReadyText`, which adds a direction mark and style in a right-to-left app and otherwise
 * passes the text through.
 */
import { memo } from 'react';
import {
  I18nManager,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { getReading } from '../../theme/reading';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { AnimatedText } from '../animation/AnimatedViews';

const REDUCED_FONT_RATIO = 0.8;

/**
 * A text that fits into the direction of the app, whatever letters it is made of. One whose style
 * names its own direction keeps it.
 */
export const RTLReadyText = memo(function RTLText({ children, style, ...props }: TextProps) {
  // Flattened because the style may be nested arrays, in which neither field could be read
  // directly.
  const { textAlign, writingDirection } = StyleSheet.flatten(style) ?? {};
  if (!I18nManager.isRTL || writingDirection) {
    return (
      <AnimatedText {...props} style={style}>
        {children}
      </AnimatedText>
    );
  }
  const reading = getReading(children, textAlign);
  // Beside a mark of its own, browsers may leave a letter of the last text standing.
  const isPlain = typeof children === 'string';
  // `reading.style` comes last so that it wins over the caller's alignment and direction.
  return (
    <AnimatedText {...props} style={[style, reading.style]}>
      {isPlain ? reading.mark + children : reading.mark}
      {!isPlain && children}
    </AnimatedText>
  );
});

type Props = TextProps & {
  heading?: boolean;
  subheading?: boolean;
  applyReducedFontRatio?: boolean;
  style?: StyleProp<TextStyle>;
};

/** Every label, title and paragraph. */
export const Text = memo(function Text({
  heading,
  subheading,
  applyReducedFontRatio,
  style,
  numberOfLines,
  ...props
}: Props) {
  // `heading` wins when both flags are set.
  const variant = (heading && 'heading') || (subheading && 'subheading') || 'body';
  // Later entries win: the reduced size replaces the variant's, and the caller's style has the
  // last word.
  const look = [styles.base, styles[variant], applyReducedFontRatio && reduced[variant], style];
  // `props` follows `ellipsizeMode`, so a caller's own mode replaces the one chosen here.
  return (
    <RTLReadyText
      numberOfLines={numberOfLines}
      ellipsizeMode={numberOfLines && numberOfLines > 1 ? 'tail' : undefined}
      {...props}
      style={look}
    />
  );
});

const styles = StyleSheet.create({
  base: {
    color: theme.TEXT_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    paddingBottom: Styles.PADDING_SMALL,
  },
  body: { fontSize: Styles.FONT_SIZE, paddingBottom: 0 },
  heading: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_TITLE },
  subheading: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
});

/**
 * Holds font sizes alone, so colour, font and padding still come from the variant.
 */
const reduced = StyleSheet.create({
  body: { fontSize: Styles.FONT_SIZE * REDUCED_FONT_RATIO },
  heading: { fontSize: Styles.FONT_SIZE_TITLE * REDUCED_FONT_RATIO },
  subheading: { fontSize: Styles.FONT_SIZE * REDUCED_FONT_RATIO },
});
