/*
 * Draws a microphone capsule in a cradle on a stand, under a test ID by which tests can find it.
 */
import { Path, Rect, Svg } from 'react-native-svg';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { type DrawingProps, Lines } from '../artwork';

/**
 * The capsule's corner radius of 3 is half its width, which rounds the ends fully.
 */
export const Microphone = ({
  width = 40,
  height = 40,
  viewBox = '0 0 435.2 435.2',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox} testID={GENERIC_TEST_ID.MICROPHONE_ICON}>
    <Lines color={fill} size={435.2}>
      <Rect x={9} y={2.5} width={6} height={11.5} rx={3} />
      <Path d="M5 11.5a7 7 0 0 0 14 0M12 18.5v3M8.5 21.5h7" />
    </Lines>
  </Svg>
);
