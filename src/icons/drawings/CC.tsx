/*
 * Draws two letters C inside a rounded frame, directly in frame units.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * The stroke of 6 reaches 3 units past the Rect, so 3 + 69 + 3 fills the width of 75.
 */
export const CC = ({
  width = 26,
  height = 26,
  viewBox = '0 0 75 58',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Rect x={3} y={3} width={69} height={52} rx={9} stroke={fill} strokeWidth={6} />
    <Path
      d="M33.2 21.6A9 11 0 1 0 33.2 36.4L29.8 33.3A4.5 6.5 0 1 1 29.8 24.7zM56.7 21.6A9 11 0 1 0 56.7 36.4L53.3 33.3A4.5 6.5 0 1 1 53.3 24.7z"
      fill={fill}
      stroke={fill}
      strokeWidth={1}
      strokeLinejoin="round"
    />
  </Svg>
);
