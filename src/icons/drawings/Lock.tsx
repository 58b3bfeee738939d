/*
 * Draws a padlock from a stroked shackle and a solid body.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * Given in frame units, as it is drawn outside Lines; its second part becomes the keyhole.
 */
const BODY_WITH_KEYHOLE =
  'M7 18h22a4 4 0 0 1 4 4v16a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V22a4 4 0 0 1 4-4zM18 25a3 3 0 0 0-1.5 5.6V34a1.5 1.5 0 0 0 3 0v-3.4A3 3 0 0 0 18 25z';

/**
 * The shackle ends at 12.5 * 1.5 = 18.75, just below the body's top at 18, so no gap shows.
 */
export const Lock = ({
  width = 36,
  height = 44,
  viewBox = '0 0 36 44',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={36}>
      <Path d="M6.7 12.5V8a5.3 5.3 0 0 1 10.6 0v4.5" />
    </Lines>
    <Path d={BODY_WITH_KEYHOLE} fill={fill} fillRule="evenodd" />
  </Svg>
);
