/*
 * Draws a solid clock face with the hands cut out by the even-odd rule.
 */
import { G, Path, Svg } from 'react-native-svg';
import { theme } from '../../theme/theme';
import type { DrawingProps } from '../artwork';

/**
 * The scale 1.2917 is 31 / 24, grid to frame, and has to change along with the default `viewBox`.
 */
export const HistoryActive = ({
  width = 31,
  height = 31,
  viewBox = '0 0 31 31',
  fill = theme.PRIMARY_COLOR,
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <G transform="scale(1.2917)">
      <Path
        d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM12 6a1 1 0 0 0-1 1v5c0 .4.2.7.5.9l3.5 2a1 1 0 0 0 1-1.8l-3-1.7V7a1 1 0 0 0-1-1z"
        fill={fill}
        fillRule="evenodd"
      />
    </G>
  </Svg>
);
