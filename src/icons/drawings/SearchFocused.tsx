/*
 * Draws the same magnifying glass as Search, at the theme's focused size and with heavier lines.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { FOCUSED_ICON_SIZE } from '../../theme/em';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The weight of 3 counts in grid units, so it is 6.25 in the 50-unit frame.
 */
export const SearchFocused = ({
  width = FOCUSED_ICON_SIZE,
  height = FOCUSED_ICON_SIZE,
  viewBox = '0 0 50 50',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={50} weight={3}>
      <Circle cx={10.5} cy={10.5} r={6.5} />
      <Path d="m15.5 15.5 5 5" />
    </Lines>
  </Svg>
);
