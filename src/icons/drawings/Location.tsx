/*
 * Draws a map pin with a ring in its head.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The head is an arc of radius 7.5 around 12,9.5, and the ring must keep that same centre.
 */
export const Location = ({
  width = 512,
  height = 512,
  viewBox = '0 0 512 512',
  fill = '#fff',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={512}>
      <Path d="M12 21.5s7.5-6.2 7.5-12a7.5 7.5 0 0 0-15 0c0 5.8 7.5 12 7.5 12z" />
      <Circle cx={12} cy={9.5} r={2.5} />
    </Lines>
  </Svg>
);
