/*
 * Draws a person beside a padlock whose body is filled. The y of -0.5 centres a 30-unit square on
 * a frame 29 high: (29 - 30) / 2.
 */
import { Circle, Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

export const UserLock = ({
  width = 30,
  height = 29,
  viewBox = '0 0 30 29',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={30} y={-0.5}>
      <Circle cx={9.5} cy={7.5} r={4} />
      <Path d="M2.5 20.5c0-4.5 2.8-6.5 7-6.5" />
      <Rect x={13.5} y={15.5} width={7.5} height={5} rx={0.5} fill={fill} />
      <Path d="M15 15v-1.8a2.25 2.25 0 0 1 4.5 0V15" strokeWidth={1.6} />
    </Lines>
  </Svg>
);
