/*
 * Draws two hollow triangles that point left.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * These are FastForwardIcon's triangles mirrored about the grid's middle, so x 3.5 becomes 20.5.
 */
export const RewindIcon = ({
  width = 35,
  height = 35,
  viewBox = '0 0 35 35',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={35}>
      <Path d="M20.5 6.5v11l-7-5.5zM10.5 6.5v11l-7-5.5z" />
    </Lines>
  </Svg>
);
