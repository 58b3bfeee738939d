/*
 * Draws a solid disc with a play triangle cut out by the even-odd rule.
 */
import { Path, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * The square frame fits the default width of 18, so the disc is 15 across.
 */
export const PlayCircle = ({
  width = 18,
  height = 24,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Path
      d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM9.5 8v8a.7.7 0 0 0 1.1.6l6-4a.7.7 0 0 0 0-1.2l-6-4A.7.7 0 0 0 9.5 8z"
      fill={fill}
      fillRule="evenodd"
    />
  </Svg>
);
