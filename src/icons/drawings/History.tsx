/*
 * Draws a clock face with two hands.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Both hands are one line that turns at the ring's centre, 12,12, where the round join smooths the
 * corner.
 */
export const History = ({
  width = 31,
  height = 31,
  viewBox = '0 0 31 31',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={31}>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M12 7v5l3.5 2" />
    </Lines>
  </Svg>
);
