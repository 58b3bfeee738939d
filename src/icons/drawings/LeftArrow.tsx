/*
 * Draws a chevron that points left.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The grid is enlarged to 512 units, and the default size of 24 brings it back to one to one.
 */
export const LeftArrow = ({
  width = 24,
  height = 24,
  viewBox = '0 0 512 512',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={512}>
      <Path d="m15.5 5-7 7 7 7" />
    </Lines>
  </Svg>
);
