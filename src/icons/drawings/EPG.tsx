/*
 * Draws a screen on a stand with two rows of a listing.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Each row's bullet is a zero-length `h0` line that round caps turn into a dot.
 */
export const EPG = ({
  width = 40,
  height = 40,
  viewBox = '0 0 40 40',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={40}>
      <Rect x={3} y={4} width={18} height={13} rx={2} />
      <Path d="M9 20.5h6M7.5 8.5h0M11 8.5h5.5M7.5 12.5h0M11 12.5h5.5" />
    </Lines>
  </Svg>
);
