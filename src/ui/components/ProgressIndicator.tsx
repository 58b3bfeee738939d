/*
 * Draws a bar whose filled part is the watched share of a duration.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { em } from '../../theme/em';
import { theme } from '../../theme/theme';

type Props = {
  duration: number;
  /** In the unit of the duration. */
  watchProgress: number;
  containerStyle?: StyleProp<ViewStyle>;
  progressBarStyle?: StyleProp<ViewStyle>;
};

/** How far a video has been watched. */
export function ProgressIndicator({
  duration,
  watchProgress,
  containerStyle,
  progressBarStyle,
}: Props) {
  // Kept between 0 and 1: 30 of 120 gives 25%, 150 of 120 stays at 100%. A duration of 0 gives an
  // empty bar, where dividing would give NaN or Infinity.
  const share = duration > 0 ? Math.min(Math.max(watchProgress / duration, 0), 1) : 0;
  return (
    <View style={[styles.track, containerStyle]}>
      <View
        style={[
          styles.progress,
          { backgroundColor: theme.PRIMARY_COLOR },
          progressBarStyle,
          { width: `${share * 100}%` },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', height: em(0.15), backgroundColor: 'transparent' },
  progress: { height: '100%' },
});
