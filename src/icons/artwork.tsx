import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { G } from 'react-native-svg';

export type DrawingProps = {
  width?: number;
  height?: number;
  viewBox?: string;
  fill?: string;
  fillOpacity?: number | string;
  style?: StyleProp<ViewStyle>;
};

/** The icons are drawn on a grid of this many units, whatever frame they are shown in. */
const GRID = 24;

type LinesProps = {
  color: string;
  /** The size of the grid in units of the drawing's frame, and where it begins. */
  size?: number;
  x?: number;
  y?: number;
  weight?: number;
  children: ReactNode;
};

/** The hand of the whole family: lines of one weight with round ends and joins. */
export const Lines = ({ color, size = GRID, x = 0, y = 0, weight = 2, children }: LinesProps) => (
  <G
    transform={`translate(${x} ${y}) scale(${size / GRID})`}
    fill="none"
    stroke={color}
    strokeWidth={weight}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {children}
  </G>
);

/** A five-pointed star that fills the grid. */
export const STAR =
  'M12 3.3 14.6 9.3 21.1 9.9 16.3 14.3 17.6 20.7 12 17.4 6.4 20.7 7.7 14.3 2.9 9.9 9.4 9.3z';
