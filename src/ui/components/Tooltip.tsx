/*
 * Draws one line of text whose opacity follows `isFocused`. A button that mounts it just while
 * focused gets the fade in, and loses the line at once with the focus.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { AnimatedText } from '../animation/AnimatedViews';
import { getAnimatedValue } from '../animation/getAnimatedValue';

/** The line that fades in below a focused button. */
export function Tooltip({ text, isFocused }: { text: string; isFocused: boolean }) {
  // Made once per mount and starting at 0, so a tooltip that mounts already focused still fades
  // in.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = getAnimatedValue(opacity, {
      toValue: isFocused ? 1 : 0,
      useNativeDriver: !Platform.isWebBased,
    });
    animation.start();
    // Stops the running fade before the next starts, so that two never drive the same value; the
    // new one goes on from the opacity reached.
    return () => animation.stop();
  }, [opacity, isFocused]);
  return (
    <AnimatedText numberOfLines={1} style={[styles.text, { opacity }]}>
      {text}
    </AnimatedText>
  );
}

const styles = StyleSheet.create({
  text: {
    position: 'absolute',
    top: Styles.BUTTON_HEIGHT,
    // A hint may be wider than its button.
    start: -Styles.BUTTON_WIDTH,
    end: -Styles.BUTTON_WIDTH,
    maxWidth: Styles.LARGE_BUTTON_WIDTH,
    textAlign: 'center',
    color: theme.TEXT_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
});
