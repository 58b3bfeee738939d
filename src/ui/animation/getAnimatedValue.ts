/*
 * Prepares a timing that by default takes 500 milliseconds and eases at both ends; nothing moves
 * until the caller starts what it gets back.
 */
import { Animated, Easing, type EasingFunction } from 'react-native';

type Options = {
  toValue: number;
  duration?: number;
  easing?: EasingFunction;
  useNativeDriver?: boolean;
};

/** The animation of a value; `start` sets it going. */
export const getAnimatedValue = (
  value: Animated.Value,
  { toValue, duration = 500, easing = Easing.inOut(Easing.ease), useNativeDriver = false }: Options,
): Animated.CompositeAnimation =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver });
