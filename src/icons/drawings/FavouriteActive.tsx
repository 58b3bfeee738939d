/*
 * Draws the star filled, in the theme's primary colour by default.
 */
import { Path, Svg } from 'react-native-svg';
import { theme } from '../../theme/theme';
import { type DrawingProps, Lines, STAR } from '../artwork';

/**
 * The path sets `fill` itself, as Lines would otherwise leave only the outline.
 */
export const FavouriteActive = ({
  width = 34,
  height = 34,
  viewBox = '0 0 34 34',
  fill = theme.PRIMARY_COLOR,
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={34}>
      <Path d={STAR} fill={fill} />
    </Lines>
  </Svg>
);
