/*
 * Draws a paragraph in the theme's secondary font, at a size that is a multiple of the theme's
 * paragraph size. The font style comes first, then the style for the reading direction, then the
 * ellipsis, so later ones win.
 */
import { Text, type TextStyle } from 'react-native';
import { getReading } from '../../../theme/reading';
import { useTheme } from '../../ThemeProvider';
import { Direction, Viewport } from '../../theme';
import { getNumberValue, getTextEllipsis, isLineHeightApplicable } from '../../utils';

const LINE_HEIGHT = 1.3;

export type TextBlockProps = {
  text?: string;
  color?: string;
  /** Of the theme's paragraphs. */
  fontSizeMultiplier?: number;
  lineHeightMultiplier?: number;
  fontWeight?: TextStyle['fontWeight'];
  /** No limit without one. */
  numberOfLines?: number;
  textAlign?: TextStyle['textAlign'];
  language?: string;
  testID?: string;
};

export function TextBlock({
  text = '',
  color = '#ffffff',
  fontSizeMultiplier,
  lineHeightMultiplier,
  fontWeight = 400,
  numberOfLines,
  textAlign = 'auto',
  language,
  testID,
}: TextBlockProps) {
  const { direction, fonts, paragraphFontSize, viewport } = useTheme();
  // Left undefined unless the theme runs right to left; the text then gets no mark in front.
  const reading = direction === Direction.RTL ? getReading(text, textAlign) : undefined;
  const multiplier = getNumberValue(fontSizeMultiplier, 1);
  const fontSize = multiplier * paragraphFontSize;
  const font: TextStyle = {
    color,
    fontFamily: fonts.secondaryName,
    fontSize,
    fontWeight,
    textAlign,
  };
  if (isLineHeightApplicable(language)) {
    // With a font size of 40 and a multiplier of 1, a line is 40 * 1.3 = 52 high.
    font.lineHeight = getNumberValue(lineHeightMultiplier, 1) * fontSize * LINE_HEIGHT;
  }
  // On TV the line limit still reaches Text, but the extra ellipsis style is left out.
  const isClamped = !!numberOfLines && viewport !== Viewport.TV;
  return (
    <Text
      testID={testID}
      numberOfLines={numberOfLines || undefined}
      ellipsizeMode={numberOfLines ? 'tail' : undefined}
      style={[
        font,
        reading?.style,
        isClamped && getTextEllipsis(multiplier, paragraphFontSize, numberOfLines, color),
      ]}
    >
      {(reading?.mark ?? '') + text}
    </Text>
  );
}
