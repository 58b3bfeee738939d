/*
 * Draws a hollow arrow that points up.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The frame is square, so at 36 by 44 the arrow is scaled to the width and centred in the height.
 */
export const Shift = ({
  width = 36,
  height = 44,
  viewBox = '0 0 16 16',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={16}>
      <Path d="M12 3.5 3.5 12H8v8h8v-8h4.5z" />
    </Lines>
  </Svg>
);
