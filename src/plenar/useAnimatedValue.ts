import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { startAnimation } from './utils';

/** Runs from where it stands to each new target, and to the first one once it has been drawn. */
export function useAnimatedValue(start: number, target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(start));
  useEffect(() => startAnimation(value, target, duration), [value, target, duration]);
  return value;
}
