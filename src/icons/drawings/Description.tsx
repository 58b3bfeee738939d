/*
 * Draws a letter i inside a ring.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * `h0` is a line of no length, which shows as the dot only because Lines sets round caps.
 */
export const Description = ({
  width = 38,
  height = 38,
  viewBox = '0 0 40 40',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={40}>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M12 11.5v4.5M12 8h0" />
    </Lines>
  </Svg>
);
