/*
 * Draws a solid head and shoulders in one colour.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Both shapes set `fill` themselves, because Lines passes down a fill of none and would leave
 * outlines.
 */
export const AccountActive = ({
  width = 24,
  height = 24,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} weight={1.5}>
      <Circle cx={12} cy={7.5} r={4} fill={fill} />
      <Path d="M4.5 20.5c0-4 3.3-6 7.5-6s7.5 2 7.5 6z" fill={fill} />
    </Lines>
  </Svg>
);
