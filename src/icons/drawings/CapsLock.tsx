/*
 * Draws a hollow arrow that points up, above a separate bar.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Arrow and bar are 3.5 grid units apart, of which the strokes leave 1.5 open.
 */
export const CapsLock = ({
  width = 40,
  height = 40,
  viewBox = '0 0 16 16',
  fill = '#000000',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={16}>
      <Path d="m12 3 7.5 7.5H16V14H8v-3.5H4.5z" />
      <Rect x={8} y={17.5} width={8} height={3.5} rx={0.5} />
    </Lines>
  </Svg>
);
