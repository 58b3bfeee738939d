/*
 * Draws two overlapping sheets, the front one whole.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The back sheet is an open path: the front one has no fill that could hide a line running behind
 * it.
 */
export const Clone = ({
  width = 32,
  height = 32,
  viewBox = '0 0 32 32',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={32}>
      <Rect x={9} y={9} width={12} height={12} rx={2} />
      <Path d="M5.5 15H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v.5" />
    </Lines>
  </Svg>
);
