import type { ComponentProps } from 'react';
import { Animated, Text } from 'react-native';

export const AnimatedView = Animated.View;

type AnimatedTextProps = ComponentProps<typeof Animated.Text>;

/** Animated values, and all that may hold one, are objects; what is plain can't move. */
const canMove = (style: unknown): boolean => {
  if (Array.isArray(style)) return style.some(canMove);
  if (!style || typeof style !== 'object') return false;
  return Object.values(style).some((value) => typeof value === 'object');
};

/** Most texts of a page never move, and so are spared what an animated one costs. */
export const AnimatedText = (props: AnimatedTextProps) =>
  canMove(props.style) ? (
    <Animated.Text {...props} />
  ) : (
    <Text {...(props as ComponentProps<typeof Text>)} />
  );
