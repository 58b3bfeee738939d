/*
 * Draws a row of columns, each with a figure above its label, between two thin lines. It keeps no
 * time itself: the caller passes finished texts and draws again when they change. Font sizes come
 * from the theme, scaled by the multiplier.
 */
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Figures } from '../../../ui/components/Figures';
import { useTheme } from '../../ThemeProvider';
import { Colors, theme as kitTheme, Viewport } from '../../theme';

type CountdownPart = { value: string; label: string };

type Props = { timeParts: CountdownPart[]; fontSizeMultiplier?: number; testID?: string };

/** How long it is until something begins, one column a unit of time. */
export function Countdown({ timeParts, fontSizeMultiplier = 1, testID }: Props) {
  const { countdownLabelFontSize, countdownValueFontSize, fonts, gap, viewport } = useTheme();
  // The line height equals the font size, so neither figure nor label takes up extra height.
  const getFont = (themeSize: number): TextStyle => {
    const size = fontSizeMultiplier * themeSize;
    return { fontFamily: fonts.secondaryName, fontSize: size, lineHeight: size };
  };
  // A theme whose size is missing or 0 falls back to the kit's own theme.
  const value = getFont(countdownValueFontSize || kitTheme.countdownValueFontSize);
  const label = getFont(countdownLabelFontSize || kitTheme.countdownLabelFontSize);
  // On mobile the band takes the full width and spreads its columns; elsewhere it is only as wide
  // as they are.
  const isMobile = viewport === Viewport.MOBILE;
  return (
    <View
      testID={testID}
      style={[styles.band, { gap, paddingVertical: gap / 2 }, isMobile && styles.spread]}
    >
      {timeParts.map((part, index) => {
        // Counted from the seconds: a day that is over moves no one's place.
        const place = timeParts.length - index;
        // Test ids count from the left, unlike the key, so the id of the hours changes from 1 to 0
        // once the days are gone.
        const partID = testID && `${testID}_${index}`;
        // With four parts the hours have the key 4 - 1 = 3, and with three parts 3 - 0 = 3, so
        // React keeps the same column.
        return (
          <View key={place} testID={partID} style={styles.part}>
            <Figures
              testID={partID && `${partID}_value`}
              value={part.value}
              style={[styles.value, value]}
            />
            <Text testID={partID && `${partID}_label`} style={[styles.label, label]}>
              {part.label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const RULE = 'rgba(255, 255, 255, 0.2)';

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: RULE,
  },
  spread: { width: '100%', justifyContent: 'space-between' },
  part: { alignItems: 'center', gap: 5 },
  value: { color: Colors.WHITE },
  label: { color: Colors.WHITE, textTransform: 'uppercase' },
});
