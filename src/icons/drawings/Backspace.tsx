/*
 * Draws a key outline that points left, with a cross inside.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * At scale 16 / 24, the 2-unit line becomes 1.33 frame units, or 3.33 at size 40.
 */
export const Backspace = ({
  width = 40,
  height = 40,
  viewBox = '0 0 16 16',
  fill = '#000000',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={16}>
      <Path d="M9 5h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H9l-6-7z" />
      <Path d="m11.5 9.5 5 5m0-5-5 5" />
    </Lines>
  </Svg>
);
