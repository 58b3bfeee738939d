import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useVisibleContainerWidth } from '../ui/useVisibleContainerWidth';

/** Darkens a picture a little, so that what lies over it can be read. */
export function FullOverlay({ style }: { style?: StyleProp<ViewStyle> }) {
  const { visibleWidth } = useVisibleContainerWidth();
  return <View style={[styles.overlay, style, { width: visibleWidth }]} />;
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', height: '100%', backgroundColor: 'rgba(0,0,0,0.23)' },
});
