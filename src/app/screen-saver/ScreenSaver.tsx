import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScreenSaverActions, type ScreenSaverPayload } from '../../data/app/screenSaver';
import { BACK_LAYERS, BackLayerContext } from '../../focus/backKey';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../focus/focusKeys';
import { setFocusRef } from '../../focus/state';
import { LazyComponent } from '../../icons/LazyComponent';
import { useStore } from '../../store/useStore';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

type Props = { payload: ScreenSaverPayload };

/** No sleep rather than a dark page that no key ends. */
function StayAwake({ payload }: Props) {
  const dispatch = useDispatch();
  // The store is told first, then focus goes back to the remembered key. The callback gets false,
  // so the watch starts again without fetching the app's data.
  useEffect(() => {
    dispatch(ScreenSaverActions.closeScreenSaver());
    setFocusRef?.(payload.focusKeyOnClose);
    payload.goBackCallback(false);
  }, [dispatch, payload]);
  return null;
}

export const ScreenSaverContent = LazyComponent<Props>(
  async () => (await import('./ScreenSaverContent')).ScreenSaverContent,
  StayAwake,
);

/** Lies over everything while the app sleeps. */
export function ScreenSaver() {
  const { isActive, payload } = useStore(({ screenSaver }) => screenSaver);
  // Thanks to this check the content can count on a payload from its first render.
  if (!isActive || !payload) return null;
  return (
    <BackLayerContext.Provider value={BACK_LAYERS.SCREEN_SAVER}>
      <FocusContainer focusKey={FocusKeys.OVERLAY} isLayer>
        <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={styles.layer}>
          <ScreenSaverContent payload={payload} />
        </View>
      </FocusContainer>
    </BackLayerContext.Provider>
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
