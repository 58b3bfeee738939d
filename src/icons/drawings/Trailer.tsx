/*
 * Draws a film frame as one path. The even-odd rule leaves the six small squares and the play
 * triangle unpainted, so what lies behind shows through them.
 */
import { Path, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

export const Trailer = ({
  width = 20,
  height = 14,
  viewBox = '0 0 20 14',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Path
      d="M2 0h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2V2a2 2 0 0 1 2-2zM1.8 1.9v2h2v-2zM1.8 6v2h2v-2zM1.8 10.1v2h2v-2zM16.2 1.9v2h2v-2zM16.2 6v2h2v-2zM16.2 10.1v2h2v-2zM7.5 3.8v6.4l5.5-3.2z"
      fill={fill}
      fillRule="evenodd"
    />
  </Svg>
);
