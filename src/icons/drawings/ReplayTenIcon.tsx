/*
 * Draws a circular arrow around the number 10, always in black, whatever `fill` is given.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The digits use a thinner line of 1.6, and the zero is a fully rounded Rect.
 */
export const ReplayTenIcon = ({
  width = 35,
  height = 35,
  viewBox = '0 0 35 35',
  style,
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox} style={style}>
    <Lines color="#000000" size={35}>
      <Path d="M11 5h1a8 8 0 1 1-8 8M13.5 2l-3 3 3 3" />
      <Path d="m8.3 11.3 1.7-1.3v6" strokeWidth={1.6} />
      <Rect x={12.6} y={10} width={3.2} height={6} rx={1.6} strokeWidth={1.6} />
    </Lines>
  </Svg>
);
