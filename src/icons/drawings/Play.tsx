/*
 * Draws a solid play triangle under a test ID.
 */
import { Path, Svg } from 'react-native-svg';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import type { DrawingProps } from '../artwork';

/**
 * The stroke in the same colour only rounds the corners, and adds 2 units on each side.
 */
export const Play = ({
  width = 40,
  height = 40,
  viewBox = '0 0 40 40',
  fill = '#FFFFFF',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox} testID={GENERIC_TEST_ID.PLAY_ICON}>
    <Path d="M13 9.5v21L31 20z" fill={fill} stroke={fill} strokeWidth={4} strokeLinejoin="round" />
  </Svg>
);
