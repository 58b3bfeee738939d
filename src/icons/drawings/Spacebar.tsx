/*
 * Draws a wide tray, open at the top.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Frame and grid are both 24 units, so the path's numbers are frame units.
 */
export const Spacebar = ({
  width = 24,
  height = 24,
  viewBox = '0 0 24 24',
  fill = 'none',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill}>
      <Path d="M4 10v4a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-4" />
    </Lines>
  </Svg>
);
