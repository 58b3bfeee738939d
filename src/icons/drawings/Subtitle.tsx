/*
 * Draws a rounded screen with two lines of broken text. Both Clip and Lines repeat the 40 of the
 * default view box, so resizing the artwork touches all three.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';
import { Clip } from '../Clip';

export const Subtitle = ({
  width = 40,
  height = 40,
  viewBox = '0 0 40 40',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Clip width={40} height={40}>
      <Lines color={fill} size={40}>
        <Rect x={3} y={5} width={18} height={14} rx={2} />
        <Path d="M7 11h4M15 11h2M7 15h2M13 15h4" />
      </Lines>
    </Clip>
  </Svg>
);
