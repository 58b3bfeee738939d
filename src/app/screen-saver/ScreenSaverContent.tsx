import { useCallback, useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Logo } from '../../auth/sign-in/frame/Logo';
import { useLogoWidth } from '../../auth/sign-in/frame/useLogoWidth';
import { Platform } from '../../core/platform/Platform';
import { ScreenSaverActions, type ScreenSaverPayload } from '../../data/app/screenSaver';
import { addKeyListener } from '../../device/page';
import { FocusableElement } from '../../focus/FocusableElement';
import { isKeyBack, TVEventActions, TVEventKeys, useTVEventHandler } from '../../focus/remoteKeys';
import { setFocusRef } from '../../focus/state';
import { getActiveSceneName } from '../../navigation/navigationService';
import { IGNORED_REFRESH_ROUTES } from '../../navigation/routeConstants';
import { useStore } from '../../store/useStore';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { type OverlayNavigation, useOverlayBackKey } from '../../ui/overlays/useOverlayBackKey';

const FADE_IN_MS = 3000;
const DIMMEST = 0.4;

function usePulse() {
  const opacity = useRef(new Animated.Value(DIMMEST)).current;
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_IN_MS, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fade(1), fade(DIMMEST)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return opacity;
}

/** The tenant's logo, breathing; any key wakes the app. */
export function ScreenSaverContent({ payload }: { payload: ScreenSaverPayload }) {
  const { focusKeyOnClose, navigation, goBackCallback } = payload;
  const dispatch = useDispatch();
  const opacity = usePulse();
  const logoWidth = useLogoWidth(Styles.LOGO_WIDTH_LARGE);
  const isInBackground = useStore(({ appLocus }) => appLocus.status === 'background');
  const isClosed = useRef(false);

  const close = useCallback(() => {
    if (isClosed.current) return;
    isClosed.current = true;
    dispatch(ScreenSaverActions.closeScreenSaver());
    setFocusRef?.(focusKeyOnClose);
    const route = getActiveSceneName()?.toLowerCase() ?? '';
    goBackCallback(!IGNORED_REFRESH_ROUTES.includes(route));
  }, [dispatch, focusKeyOnClose, goBackCallback]);

  // Kept until the content goes: on devices the key that wakes is told as a remote event first.
  useOverlayBackKey(navigation as OverlayNavigation, close);
  // Once the key is let go: its release would otherwise press, or leave, what lies below.
  useTVEventHandler(({ eventType, eventKeyAction }) => {
    const isKey = eventType !== TVEventKeys.focus && eventType !== TVEventKeys.blur;
    if (isKey && eventKeyAction !== TVEventActions.DOWN) close();
  });
  useEffect(() => {
    if (!Platform.isWebBased) return undefined;
    return addKeyListener('keyup', (event) => {
      if (!isKeyBack(event)) close();
    });
  }, [close]);
  useEffect(() => {
    if (isInBackground && !Platform.isWebBased) close();
  }, [isInBackground, close]);

  return (
    <Animated.View style={[styles.content, { opacity }]}>
      <FocusableElement
        forceFocus
        hasTVPreferredFocus
        isFocusRestorable={false}
        disableZoom
        onEnterPress={close}
        style={styles.focusHolder}
      />
      <Logo style={{ width: logoWidth, height: logoWidth }} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Without a size it could not take the focus, and Enter would press what lies below.
  focusHolder: {
    position: 'absolute',
    width: Styles.BUTTON_WIDTH,
    height: Styles.BUTTON_HEIGHT,
  },
  content: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    backgroundColor: theme.SPLASH_BACKGROUND_COLOR,
    justifyContent: 'center',
    alignItems: 'center',
  },
});
