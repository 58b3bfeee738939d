/*
 * Draws a check mark as one open path of two strokes, in the 24-unit square of the default view
 * box.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

export const Tick = ({
  width = 30,
  height = 30,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill}>
      <Path d="m5 12.5 4.5 4.5L19 7.5" />
    </Lines>
  </Svg>
);
