/*
 * Draws a house as a single closed outline.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The doorway, 5 wide and 6 high, is a notch in that outline and not a shape of its own.
 */
export const Home = ({
  width = 30,
  height = 30,
  viewBox = '0 0 20 20',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={20}>
      <Path d="M4 10.5 12 4l8 6.5V19a1 1 0 0 1-1 1h-4.5v-6h-5v6H5a1 1 0 0 1-1-1z" />
    </Lines>
  </Svg>
);
