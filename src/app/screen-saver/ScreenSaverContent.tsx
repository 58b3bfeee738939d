import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Logo } from '../../auth/sign-in/frame/Logo';
import { useLogoWidth } from '../../auth/sign-in/frame/useLogoWidth';
import { Platform } from '../../core/platform/Platform';
import { ScreenSaverActions, type ScreenSaverPayload } from '../../data/app/screenSaver';
import { pulse, wander } from '../../device/motion';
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

/** No part of the screen shows the same all evening: that would burn in. */
const wandering = wander(Styles.DEVICE_WIDTH * 0.3, Styles.DEVICE_HEIGHT * 0.25, 150_000);
const breathing = pulse(DIMMEST, 1, FADE_IN_MS);

/** The tenant's logo, breathing in the dark; any key wakes the app. */
export function ScreenSaverContent({ payload }: { payload: ScreenSaverPayload }) {
  const { focusKeyOnClose, navigation, goBackCallback } = payload;
  const dispatch = useDispatch();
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
    <View style={styles.dark}>
      <View style={[styles.content, breathing]}>
        <FocusableElement
          forceFocus
          hasTVPreferredFocus
          isFocusRestorable={false}
          disableZoom
          onEnterPress={close}
          style={styles.focusHolder}
        />
        <View style={styles.night} />
        <View style={wandering}>
          <Logo style={{ width: logoWidth, height: logoWidth }} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without a size it could not take the focus, and Enter would press what lies below.
  focusHolder: {
    position: 'absolute',
    width: Styles.BUTTON_WIDTH,
    height: Styles.BUTTON_HEIGHT,
  },
  /** The page would shine through. */
  dark: { backgroundColor: theme.BLACK_COLOR },
  // A whole screen in a tenant's brightest colour would light up the room.
  night: { ...StyleSheet.absoluteFill, backgroundColor: theme.BLACK_COLOR, opacity: 0.88 },
  content: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    backgroundColor: theme.SPLASH_BACKGROUND_COLOR,
    justifyContent: 'center',
    alignItems: 'center',
  },
});
