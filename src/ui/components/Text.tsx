import { memo } from 'react';
import {
  I18nManager,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { getLastLineRoom } from '../../theme/lastLine';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { AnimatedText } from '../animation/AnimatedViews';

const RIGHT_TO_LEFT_MARK = '\u200F';
const REDUCED_FONT_RATIO = 0.8;

/** A text that reads in the direction of the app, whatever letters it is made of. */
export const RTLReadyText = memo(function RTLText({ children, style, ...props }: TextProps) {
  if (!I18nManager.isRTL) {
    return (
      <AnimatedText {...props} style={style}>
        {children}
      </AnimatedText>
    );
  }
  // Beside a mark of its own, browsers may leave a letter of the last text standing.
  const isPlain = typeof children === 'string';
  return (
    <AnimatedText {...props} style={[style, styles.rightToLeft]}>
      {isPlain ? RIGHT_TO_LEFT_MARK + children : RIGHT_TO_LEFT_MARK}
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
  const variant = (heading && 'heading') || (subheading && 'subheading') || 'body';
  const look = [styles.base, styles[variant], applyReducedFontRatio && reduced[variant], style];
  return (
    <RTLReadyText
      numberOfLines={numberOfLines}
      ellipsizeMode={numberOfLines && numberOfLines > 1 ? 'tail' : undefined}
      {...props}
      style={[look, getLastLineRoom(look, numberOfLines)]}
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
  rightToLeft: { writingDirection: 'rtl' },
});

const reduced = StyleSheet.create({
  body: { fontSize: Styles.FONT_SIZE * REDUCED_FONT_RATIO },
  heading: { fontSize: Styles.FONT_SIZE_TITLE * REDUCED_FONT_RATIO },
  subheading: { fontSize: Styles.FONT_SIZE * REDUCED_FONT_RATIO },
});
