import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  /** From 0, clear, to 1, black. */
  startOpacity: number;
  midOpacity: number;
  endOpacity: number;
  /** The layer's box. */
  animationStyle?: StyleProp<ViewStyle>;
  isHidden: boolean;
  /** Milliseconds there and back. */
  duration?: number;
  useNativeDriverOnAnimation?: boolean;
};

const BLACK = { inputRange: [0, 1], outputRange: ['rgba(0,0,0,0)', 'rgba(0,0,0,1)'] };

/** Darkens what lies below and gives it free again. */
export function OverlayFadeView(props: Props) {
  const { startOpacity, midOpacity, endOpacity, isHidden, duration = 2000 } = props;
  const { useNativeDriverOnAnimation: useNativeDriver = false } = props;
  const opacity = useRef(new Animated.Value(startOpacity)).current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of sight fades anew
  useEffect(() => {
    const step = { duration: duration / 2, useNativeDriver };
    const fade = Animated.sequence([
      Animated.timing(opacity, { ...step, toValue: midOpacity }),
      Animated.timing(opacity, { ...step, toValue: endOpacity }),
    ]);
    fade.start();
    return () => fade.stop();
  }, [isHidden, midOpacity, endOpacity, duration, useNativeDriver]);
  if (isHidden) return null;
  const backgroundColor = opacity.interpolate(BLACK);
  return <Animated.View style={[props.animationStyle, { zIndex: 4, backgroundColor }]} />;
}
