/*
 * Draws four rounded squares in a two by two grid.
 */
import { Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Squares of 6 starting at 4 and 14 lie 4 grid units apart, which the strokes narrow to 2.
 */
export const Browse = ({
  width = 30,
  height = 30,
  viewBox = '0 0 15 15',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={15}>
      <Rect x={4} y={4} width={6} height={6} rx={1} />
      <Rect x={14} y={4} width={6} height={6} rx={1} />
      <Rect x={4} y={14} width={6} height={6} rx={1} />
      <Rect x={14} y={14} width={6} height={6} rx={1} />
    </Lines>
  </Svg>
);
