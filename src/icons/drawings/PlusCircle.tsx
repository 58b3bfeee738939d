/*
 * Draws a plus sign inside a ring.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The grey is fixed: `fill` is not read, so a caller's colour has no effect.
 */
export const PlusCircle = ({ width = 32, height = 32, viewBox = '0 0 32 32' }: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color="#B6B6B6" size={32}>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M12 8v8M8 12h8" />
    </Lines>
  </Svg>
);
