import { StyleSheet, Text } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { getAlignedText } from '../../utils';

const LINE_HEIGHT = 1.2;

/** The title of a page. */
export function Heading({ text = '', testID }: { text?: string; testID?: string }) {
  const { direction, fonts, primaryHeadingFontSize } = useTheme();
  const isRightToLeft = direction === Direction.RTL;
  const font = {
    fontFamily: fonts.primaryName,
    fontSize: primaryHeadingFontSize,
    lineHeight: primaryHeadingFontSize * LINE_HEIGHT,
  };
  return (
    <Text
      testID={testID}
      accessibilityRole="header"
      style={[styles.heading, font, isRightToLeft && styles.rightToLeft]}
    >
      {getAlignedText(text, isRightToLeft)}
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: { color: Colors.WHITE },
  rightToLeft: { writingDirection: 'rtl' },
});
