/*
 * Draws a person beside a small gear made of a ring and six spokes.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The grid is scaled to the height of 32; the wider frame leaves room for spokes that reach x 25,
 * or 33.3 in frame units.
 */
export const Preferences = ({
  width = 38,
  height = 32,
  viewBox = '0 0 38 32',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={32}>
      <Circle cx={9} cy={7.5} r={3.8} />
      <Path d="M2.5 20c0-4.3 2.6-6.5 6.5-6.5q1 0 2 .2" />
      <Circle cx={20.5} cy={15.5} r={3.2} />
      <Path d="M20.5 11.9L20.5 10.3M23.6 13.7L25 12.9M23.6 17.3L25 18.1M20.5 19.1L20.5 20.7M17.4 17.3L16 18.1M17.4 13.7L16 12.9" />
    </Lines>
  </Svg>
);
