import { StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../focus/focusKeys';
import { LazyComponent } from '../../icons/LazyComponent';
import { Styles } from '../../ui/theme/styles';
import { theme } from '../../ui/theme/theme';
import { useStore } from '../hooks/useStore';
import type { ScreenSaverPayload } from './screenSaverSlice';

const ScreenSaverContent = LazyComponent<{ payload: ScreenSaverPayload }>(async () => ({
  default: (await import('./ScreenSaverContent')).ScreenSaverContent,
}));

/** Lies over everything while the app sleeps. */
export function ScreenSaver() {
  const { isActive, payload } = useStore(({ screenSaver }) => screenSaver);
  if (!isActive || !payload) return null;
  return (
    <FocusContainer focusKey={FocusKeys.OVERLAY} isFocusBoundary>
      <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={styles.layer}>
        <ScreenSaverContent payload={payload} />
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: Styles.SCREEN_SAVER_Z_INDEX,
    backgroundColor: theme.OVERLAY_BACKGROUND_COLOR,
    justifyContent: 'center',
    alignItems: 'center',
  },
});
