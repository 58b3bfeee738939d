/*
 * Draws an open circle that ends in an arrowhead.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The arc ends at 6.3,6.3, the arrowhead's corner, so both must move together.
 */
export const Restart = ({
  width = 20,
  height = 20,
  viewBox = '0 0 20 20',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={20}>
      <Path d="M12.5 4a8 8 0 1 1-6.2 2.3M2.5 6.3h3.8v3.8" />
    </Lines>
  </Svg>
);
