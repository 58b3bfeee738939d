/*
 * Draws a tick inside a ring.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The scale is 96 / 24 = 4, so the ring's outer edge lies 10.5 * 4 = 42 units from the centre.
 */
export const CheckCircle = ({
  width = 96,
  height = 96,
  viewBox = '0 0 96 96',
  fill = '#000000',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={96}>
      <Circle cx={12} cy={12} r={9.5} />
      <Path d="m7.8 12.3 3 3 5.6-6" />
    </Lines>
  </Svg>
);
