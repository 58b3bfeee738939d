/*
 * Draws a plus sign from two crossing lines.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Lines scales by 36 / 24 = 1.5, so arms from 5 to 19 span 7.5 to 28.5.
 */
export const Add = ({
  width = 24,
  height = 24,
  viewBox = '0 0 36 36',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={36}>
      <Path d="M12 5v14M5 12h14" />
    </Lines>
  </Svg>
);
