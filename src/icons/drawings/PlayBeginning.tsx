/*
 * Draws a circular arrow around a small filled play triangle.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The 20-unit grid is wider than the 19-unit frame; an `x` of -0.5 centres it.
 */
export const PlayBeginning = ({
  width = 19,
  height = 20,
  viewBox = '0 0 19 20',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={20} x={-0.5}>
      <Path d="M11 5h1a8 8 0 1 1-8 8M13.5 2l-3 3 3 3" />
      <Path d="M10.5 10.5v5l4-2.5z" fill={fill} />
    </Lines>
  </Svg>
);
