/*
 * Draws a head and shoulders on a black disc, with the figure and the ring in `fill`.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * Radius 18 plus half the stroke of 2 reaches 19, exactly the edge of the 38-unit frame.
 */
export const Account = ({
  width = 40,
  height = 40,
  viewBox = '0 0 38 38',
  fill = '#000000',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Circle cx={19} cy={19} r={18} fill="#000000" stroke={fill} strokeWidth={2} />
    <Circle cx={19} cy={14} r={5.5} fill={fill} />
    <Path d="M9 28.5C9 24 13.5 22 19 22s10 2 10 6.5a13.8 13.8 0 0 1-20 0z" fill={fill} />
  </Svg>
);
