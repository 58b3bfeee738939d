/*
 * Draws the shared star path, giving `fill` to Lines as its colour; size 12 equals the view box's
 * side.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines, STAR } from '../artwork';

export const StarLine = ({
  width = 24,
  height = 24,
  viewBox = '0 0 12 12',
  fill = 'none',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={12}>
      <Path d={STAR} />
    </Lines>
  </Svg>
);
