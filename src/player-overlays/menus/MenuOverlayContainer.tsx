import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BackLayerContext, handleBackButton } from '../../focus/backKey';
import { useIsRTL } from '../../i18n/RTLContext';
import type { MenuOverlayProps } from '../../playback/screen/types';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

const ANIMATION_IN_MS = 400;

type Props = Pick<
  MenuOverlayProps,
  'animateMenuOverlay' | 'isMenuOverlayAnimating' | 'showMenuOverlay' | 'showVideoOverlay'
> & {
  children: ReactNode;
  /** Of a panel at the end side; half the screen when not given. */
  width?: number;
  /** Lies over the whole screen, with the menu in its middle. */
  fullScreen?: boolean;
  /** The menu of a whole screen stands at its end side. */
  alignAtEnd?: boolean;
};

/** Brings a menu in over the picture, and takes it away when the viewer goes back. */
export function MenuOverlayContainer({
  children,
  width = Styles.DEVICE_WIDTH / 2,
  fullScreen = false,
  alignAtEnd = false,
  ...menu
}: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const latest = useRef(menu);
  latest.current = menu;
  const { isMenuOverlayAnimating } = menu;
  const navigation = useContext(NavigationContext);
  const layer = useContext(BackLayerContext);

  useEffect(() => {
    const toValue = isMenuOverlayAnimating ? 1 : 0;
    const move = Animated.timing(progress, {
      toValue,
      duration: ANIMATION_IN_MS,
      useNativeDriver: true,
    });
    move.start();
    return () => move.stop();
  }, [isMenuOverlayAnimating, progress]);

  useEffect(() => {
    if (latest.current.showVideoOverlay) return undefined;
    latest.current.animateMenuOverlay(true);
    let closing: ReturnType<typeof setTimeout> | undefined;
    // The key belongs to the menu, and to the player again from the moment that the menu goes.
    const takeAway = () => {
      releaseBack();
      closing = setTimeout(() => latest.current.animateMenuOverlay(false), ANIMATION_IN_MS);
      Animated.timing(progress, {
        toValue: 0,
        duration: ANIMATION_IN_MS,
        useNativeDriver: true,
      }).start();
      return true;
    };
    const releaseBack = handleBackButton(navigation, takeAway, false, layer);
    return () => {
      clearTimeout(closing);
      releaseBack();
    };
  }, [navigation, layer, progress]);

  const away = useIsRTL() ? -width : width;
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  return (
    <Animated.View
      style={[
        styles.frame,
        fullScreen ? styles.screen : { width, transform: [{ translateX: offset }] },
        alignAtEnd && styles.atEnd,
        { opacity: progress },
      ]}
    >
      <View style={!fullScreen && styles.panel}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: 0,
    end: 0,
    height: Styles.DEVICE_HEIGHT,
    backgroundColor: theme.BLACK_TRANSLUCENT,
    zIndex: 100,
  },
  screen: { width: Styles.DEVICE_WIDTH, alignItems: 'center', justifyContent: 'center' },
  atEnd: { alignItems: 'flex-end' },
  panel: { height: '100%' },
});
