/*
 * Draws a calendar sheet with two rings and six solid days.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The days lie outside Lines to be filled without a stroke; they line up because grid and frame
 * are both 24 units.
 */
export const Schedule = ({
  width = 30,
  height = 30,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill}>
      <Rect x={3.5} y={5} width={17} height={16} rx={2} />
      <Path d="M8 3v3.5M16 3v3.5" />
    </Lines>
    <Path
      d="M7 10.5h2v2h-2zM11 10.5h2v2h-2zM15 10.5h2v2h-2zM7 15h2v2h-2zM11 15h2v2h-2zM15 15h2v2h-2z"
      fill={fill}
    />
  </Svg>
);
