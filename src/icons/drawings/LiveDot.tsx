/*
 * Draws a solid dot.
 */
import { Circle, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * At the default 24 by 24, centre 12,12 and radius 12 make it fill the frame.
 */
export const LiveDot = ({
  width = 24,
  height = 24,
  viewBox = '0 0 24 24',
  fill = '#CD2020',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Circle cx={width / 2} cy={height / 2} r={height / 2} fill={fill} />
  </Svg>
);
