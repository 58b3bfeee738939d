/*
 * Draws two hollow triangles that point right.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The second is the first moved by 10 grid units; RewindIcon holds their mirror image.
 */
export const FastForwardIcon = ({
  width = 35,
  height = 35,
  viewBox = '0 0 35 35',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={35}>
      <Path d="M3.5 6.5v11l7-5.5zM13.5 6.5v11l7-5.5z" />
    </Lines>
  </Svg>
);
