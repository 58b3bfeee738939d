/*
 * Draws an open circle with an arrowhead at its upper right.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * An `x` of -2.81 centres the grid: (25.88 - 31.5) / 2.
 */
export const Retry = ({
  width = 25.88,
  height = 31.5,
  viewBox = '0 0 25.88 31.5',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={31.5} x={-2.81}>
      <Path d="M20 12a8 8 0 1 1-2.3-5.7L20 8.5M20 3.5v5h-5" />
    </Lines>
  </Svg>
);
