/*
 * Draws a solid plate with a 4 and a K cut out of it.
 */
import { Path, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * Plate and characters must stay in one path: the even-odd rule makes holes only between parts of
 * the same path.
 */
export const FourK = ({
  width = 24,
  height = 24,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Path
      d="M4.5 5h15A2.5 2.5 0 0 1 22 7.5v9a2.5 2.5 0 0 1-2.5 2.5h-15A2.5 2.5 0 0 1 2 16.5v-9A2.5 2.5 0 0 1 4.5 5zM5.5 8.5v4.7h3.7v2.3H11v-7H9.2v3H7.3v-3zM13 8.5v7h1.8v-2.7l2.1 2.7h2.2l-2.9-3.6 2.7-3.4h-2.1l-2 2.6V8.5z"
      fill={fill}
      fillRule="evenodd"
    />
  </Svg>
);
