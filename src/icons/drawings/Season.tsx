/*
 * Draws a stack: two lines above a box.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The widths grow from 7 through 12 to 17 grid units, all centred on x 12.
 */
export const Season = ({
  width = 35,
  height = 35,
  viewBox = '0 0 35 35',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={35}>
      <Path d="M8.5 3.5h7M6 7.5h12" />
      <Rect x={3.5} y={11.5} width={17} height={9} rx={2} />
    </Lines>
  </Svg>
);
