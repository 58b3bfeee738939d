/*
 * Enlarges its children slightly while the card stands out.
 */
import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useAnimatedValue } from '../../useAnimatedValue';

const HIGHLIGHTED_SCALE = 1.05;
const DURATION = 100;

type Props = {
  /** Stands out among its neighbours. */
  isVisible: boolean;
  children?: ReactNode;
};

export function AnimatedCard({ isVisible, children }: Props) {
  const scale = useAnimatedValue(1, isVisible ? HIGHLIGHTED_SCALE : 1, DURATION);
  // A transform leaves the layout alone, so neighbours keep their places while the card grows by 5
  // percent.
  return <Animated.View style={{ zIndex: 1, transform: [{ scale }] }}>{children}</Animated.View>;
}
