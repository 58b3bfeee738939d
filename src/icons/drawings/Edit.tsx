/*
 * Draws a slanted pencil as one closed outline plus a short line across its shaft.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

export const Edit = ({
  width = 30,
  height = 30,
  viewBox = '0 0 30 30',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={30}>
      <Path d="m4 20 1-4.5L16 4.5a2.1 2.1 0 0 1 3 0l.5.5a2.1 2.1 0 0 1 0 3L8.5 19zM13.5 7l3.5 3.5" />
    </Lines>
  </Svg>
);
