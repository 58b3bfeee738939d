/*
 * Draws a rounded track with a filled part and, when given, a text after it. The fill lies
 * absolutely inside the track and takes its width straight from the progress, while colours, font
 * and the width of the whole come from the theme.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction, Viewport } from '../../theme';

type Props = {
  durationText?: string;
  fontSizeMultiplier?: number;
  /** Of the track, in per cent. */
  progress: number;
  testID?: string;
};

/** How much of a video has been seen, and what is left of it. */
export function ProgressBar({ durationText, fontSizeMultiplier = 1, progress, testID }: Props) {
  const { colors, direction, fonts, gap, paragraphFontSize, progressBarWidth, viewport } =
    useTheme();
  const isTV = viewport === Viewport.TV;
  // The fill is pinned to the edge where reading starts, so it grows leftwards in a right-to-left
  // theme.
  const start = direction === Direction.RTL ? { right: 0 } : { left: 0 };
  const font = {
    fontFamily: fonts.secondaryName,
    fontSize: fontSizeMultiplier * paragraphFontSize,
  };
  // A theme width of 0, or none, means the full width of the parent. The margin above and below is
  // for televisions alone.
  return (
    <View
      testID={testID}
      style={[styles.row, { width: progressBarWidth || '100%', marginVertical: isTV ? gap : 0 }]}
    >
      <View testID={testID && `${testID}_bar_empty`} style={styles.track}>
        <View
          testID={testID && `${testID}_bar_fill`}
          style={[styles.fill, start, { width: `${progress}%`, backgroundColor: colors.primary }]}
        />
      </View>
      {!!durationText && (
        <Text testID={testID && `${testID}_duration`} style={[styles.text, font]}>
          {durationText}
        </Text>
      )}
    </View>
  );
}

/**
 * Must stand above the styles, which read it while the module loads.
 */
const TRACK_HEIGHT = 8;

/**
 * Hidden overflow rounds the ends of the fill along with the track, and cuts off whatever goes
 * past 100 per cent.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  track: {
    flex: 1,
    height: TRACK_HEIGHT,
    borderRadius: TRACK_HEIGHT / 2,
    backgroundColor: '#757575',
    overflow: 'hidden',
  },
  fill: { position: 'absolute', top: 0, bottom: 0 },
  text: { color: Colors.WHITE },
});
