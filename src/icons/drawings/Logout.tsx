/*
 * Draws a doorway, open on the left, with an arrow leaving through it.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The frame equals the grid, so Lines needs no `size`.
 */
export const Logout = ({
  width = 24,
  height = 36,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill}>
      <Path d="M11 4h7a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-7M14.5 12h-11M7.5 8l-4 4 4 4" />
    </Lines>
  </Svg>
);
