/*
 * Draws two solid upright bars.
 */
import { Rect, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * They cover 12 to 21 and 29 to 38, which leaves 12 units free on either side of the 50-unit
 * frame.
 */
export const Pause = ({
  width = 40,
  height = 40,
  viewBox = '0 0 50 50',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Rect x={12} y={10} width={9} height={30} rx={3} fill={fill} />
    <Rect x={29} y={10} width={9} height={30} rx={3} fill={fill} />
  </Svg>
);
