/*
 * Draws a bin with a lid, a handle and two ribs. The test id sits on the Svg itself, so several of
 * these on one screen share the same id.
 */
import { Path, Svg } from 'react-native-svg';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { type DrawingProps, Lines } from '../artwork';

export const Trash = ({
  width = 24,
  height = 24,
  viewBox = '0 0 24 24',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox} testID={GENERIC_TEST_ID.TRASH_ICON}>
    <Lines color={fill} size={40}>
      <Path d="M4 6.5h16M9 6.5v-2a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v2M6 6.5l.8 12.6a1.5 1.5 0 0 0 1.5 1.4h7.4a1.5 1.5 0 0 0 1.5-1.4L18 6.5M10 11v5M14 11v5" />
    </Lines>
  </Svg>
);
