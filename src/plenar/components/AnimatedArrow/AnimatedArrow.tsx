/*
 * Turns a downward arrow by half a circle: the selection picks 0 or 1 as the goal of an animated
 * value, which is then mapped to an angle.
 */
import { Animated } from 'react-native';
import { Colors } from '../../theme';
import { useAnimatedValue } from '../../useAnimatedValue';
import { ArrowDownIcon } from '../icons/icons';

const DURATION = 300;

type Props = { isSelected: boolean; fill?: string; size?: number };

/** Points up while selected, down otherwise, and turns between the two. */
export function AnimatedArrow({ isSelected, fill = Colors.GREY, size = 15 }: Props) {
  const turn = useAnimatedValue(0, isSelected ? 1 : 0, DURATION);
  // Linear between its ends: a value of 0.5 stands for 90 degrees.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ width: size, height: size, transform: [{ rotate }] }}>
      <ArrowDownIcon width={size} height={size} fill={fill} />
    </Animated.View>
  );
}
