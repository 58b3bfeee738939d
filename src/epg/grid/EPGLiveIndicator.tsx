import { StyleSheet, View } from 'react-native';
import { em } from '../../theme/em';
import { theme } from '../../theme/theme';
import { EPG_MARGIN_LEFT } from '../epgConstants';

/** Reaches into the rows above and below, so that the lines of all rows are one. */
const OVERLAP = em(0.25);

/** The present moment, as a line across the programmes; its place counts from their start. */
export const EPGLiveIndicator = ({ liveIndicatorPosition }: { liveIndicatorPosition: number }) => (
  <View style={[styles.line, { start: EPG_MARGIN_LEFT + liveIndicatorPosition }]} />
);

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    zIndex: 9,
    top: -OVERLAP,
    bottom: -OVERLAP,
    width: 2,
    borderRadius: 2,
    backgroundColor: theme.ERROR_COLOR,
    opacity: 0.7,
    pointerEvents: 'none',
  },
});
