/*
 * Draws a bookmarked page with a small play badge at its lower corner.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The page outline is left open where the badge sits; the triangle overrides the inherited fill
 * and line weight.
 */
export const Annotations = ({
  width,
  height,
  viewBox = '0 0 50 50',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={50}>
      <Path d="M10.5 21H6a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h11a2 2 0 0 1 2 2v4.5M7.5 3v7l2.5-2 2.5 2V3" />
      <Circle cx={17} cy={17} r={4.8} />
      <Path d="M16.3 15.8v2.4l1.8-1.2z" fill={fill} strokeWidth={1} />
    </Lines>
  </Svg>
);
