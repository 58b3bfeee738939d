/*
 * Draws a round red dot and, when a text is given, sets it beside the dot in the theme's secondary
 * font.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors } from '../../theme';

type Props = { durationText?: string; fontSizeMultiplier?: number; testID?: string };

/** A red dot, and for how long it has been live. */
export function LiveIndicatorWithDuration({ durationText, fontSizeMultiplier = 1, testID }: Props) {
  const { fonts, paragraphFontSize } = useTheme();
  // The multiplier scales the theme's paragraph size: 1.5 on a size of 20 gives 30.
  const font = {
    fontFamily: fonts.secondaryName,
    fontSize: fontSizeMultiplier * paragraphFontSize,
  };
  // An empty text counts as none. The double negation makes it false, as a bare string outside a
  // Text is an error in React Native.
  return (
    <View testID={testID} style={styles.row}>
      <View style={styles.dot} />
      {!!durationText && (
        <Text testID={testID && `${testID}_duration`} style={[styles.text, font]}>
          {durationText}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#ff0d0e' },
  text: { color: Colors.WHITE },
});
