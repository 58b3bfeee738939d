/*
 * Draws a rounded frame with three rows, each a dot and a dash. The `h0` pieces have no length, so
 * only round or square line caps make them visible.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

export const SubEvents = ({
  width = 38,
  height = 38,
  viewBox = '115 -850 730 730',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={730} x={115} y={-850}>
      <Rect x={3} y={3} width={18} height={18} rx={3} />
      <Path d="M7.5 8h0M11.5 8h5M7.5 12h0M11.5 12h5M7.5 16h0M11.5 16h5" />
    </Lines>
  </Svg>
);
