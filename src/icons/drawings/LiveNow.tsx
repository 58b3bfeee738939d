/*
 * Draws white broadcast waves on a rounded plate, and only the plate takes `fill`.
 */
import { Circle, Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The offsets centre the 28-unit grid: 8 + 28 + 8 is the width of 44, 1 + 28 + 1 the height of 30.
 */
export const LiveNow = ({
  width = 44,
  height = 30,
  viewBox = '0 0 44 30',
  fill = 'none',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Rect x={0} y={0} width={44} height={30} rx={5} fill={fill} />
    <Lines color="#FFFFFF" size={28} x={8} y={1}>
      <Circle cx={12} cy={12} r={1.5} fill="#FFFFFF" />
      <Path d="M8.5 8.5a5 5 0 0 0 0 7M15.5 8.5a5 5 0 0 1 0 7M5 5a9.9 9.9 0 0 0 0 14M19 5a9.9 9.9 0 0 1 0 14" />
    </Lines>
  </Svg>
);
