/*
 * Draws a magnifying glass at the theme's base icon size.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { BASE_ICON_SIZE } from '../../theme/em';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The handle starts at 15.5,15.5, within the thickness of the lens's rim, so the two join without
 * a gap.
 */
export const Search = ({
  width = BASE_ICON_SIZE,
  height = BASE_ICON_SIZE,
  viewBox = '0 0 15 15',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={15}>
      <Circle cx={10.5} cy={10.5} r={6.5} />
      <Path d="m15.5 15.5 5 5" />
    </Lines>
  </Svg>
);
