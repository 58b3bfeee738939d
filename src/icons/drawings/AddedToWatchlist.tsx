/*
 * Draws a white tick on a disc, and only the disc takes `fill`.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The disc must come first, since later shapes are painted over earlier ones.
 */
export const AddedToWatchlist = ({
  width = 24,
  height = 24,
  viewBox = '0 0 36 36',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Circle cx={18} cy={18} r={16} fill={fill} />
    <Lines color="#FFFFFF" size={36}>
      <Path d="m7.5 12.3 3 3 6-6.3" />
    </Lines>
  </Svg>
);
