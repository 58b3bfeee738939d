/*
 * Draws a chevron that points down.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The frame begins at y -1, and `y` moves the grid up to match.
 */
export const ChevronDown = ({
  width = 32,
  height = 32,
  viewBox = '0 -1 16 16',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={16} y={-1}>
      <Path d="m5 8.5 7 7 7-7" />
    </Lines>
  </Svg>
);
