/*
 * Draws the star as an outline.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines, STAR } from '../artwork';

/**
 * FavouriteActive uses the same path and scale, so the star keeps its place when one replaces the
 * other.
 */
export const Favourite = ({
  width = 34,
  height = 34,
  viewBox = '0 0 34 34',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={34}>
      <Path d={STAR} />
    </Lines>
  </Svg>
);
