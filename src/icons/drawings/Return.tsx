/*
 * Draws an arrow that comes down, bends and points left.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The shaft ends at 4.5,14, which is also the tip of the head.
 */
export const Return = ({
  width = 40,
  height = 40,
  viewBox = '0 0 16 16',
  fill = '#000000',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={16}>
      <Path d="M20 5.5V11a3 3 0 0 1-3 3H4.5M9 9.5 4.5 14 9 18.5" />
    </Lines>
  </Svg>
);
