/*
 * Draws a gear with eight teeth around a ring, inside a Clip.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';
import { Clip } from '../Clip';

/**
 * Clip gets the displayed width and height, not the frame's; by default both are 30. With its
 * stroke the gear spans 1.75 to 28.25 frame units.
 */
export const Setting = ({
  width = 30,
  height = 30,
  viewBox = '0 0 30 30',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Clip width={width} height={height}>
      <Lines color={fill} size={30}>
        <Path d="M10.3 5.0L10.5 2.4L13.5 2.4L13.7 5.0L15.8 5.9L17.7 4.2L19.8 6.3L18.1 8.2L19 10.3L21.6 10.5L21.6 13.5L19 13.7L18.1 15.8L19.8 17.7L17.7 19.8L15.8 18.1L13.7 19.0L13.5 21.6L10.5 21.6L10.3 19.0L8.2 18.1L6.3 19.8L4.2 17.7L5.9 15.8L5 13.7L2.4 13.5L2.4 10.5L5 10.3L5.9 8.2L4.2 6.3L6.3 4.2L8.2 5.9z" />
        <Circle cx={12} cy={12} r={3} />
      </Lines>
    </Clip>
  </Svg>
);
