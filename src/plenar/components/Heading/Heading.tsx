/*
 * Draws a heading in the theme's primary font, and adjusts text and style for right-to-left pages.
 */
import { StyleSheet, Text } from 'react-native';
import { getReading } from '../../../theme/reading';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';

const LINE_HEIGHT = 1.2;

/** The title of a page. */
export function Heading({ text = '', testID }: { text?: string; testID?: string }) {
  const { direction, fonts, primaryHeadingFontSize } = useTheme();
  // Left-to-right pages skip this and show the text unchanged; otherwise the reading may add a
  // style, and a mark in front of the text.
  const reading = direction === Direction.RTL ? getReading(text) : undefined;
  // A font size of 40 gives a line height of 48.
  const font = {
    fontFamily: fonts.primaryName,
    fontSize: primaryHeadingFontSize,
    lineHeight: primaryHeadingFontSize * LINE_HEIGHT,
  };
  return (
    <Text testID={testID} accessibilityRole="header" style={[styles.heading, font, reading?.style]}>
      {(reading?.mark ?? '') + text}
    </Text>
  );
}

const styles = StyleSheet.create({ heading: { color: Colors.WHITE } });
