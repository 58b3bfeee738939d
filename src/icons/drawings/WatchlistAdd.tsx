/*
 * Draws the watchlist bars in the frame they were laid out for. A `viewBox` passed by a caller is
 * not read, unlike the sizes and colour.
 */
import { Svg } from 'react-native-svg';
import { INTERSTITIAL_PAGE_ID } from '../../theme/testIds';
import type { DrawingProps } from '../artwork';
import { WATCHLIST_FRAME, WatchlistBars } from '../watchlistBars';

export const WatchlistAdd = ({ width = 85, height = 83, fill = '#6C6C6C' }: DrawingProps) => (
  <Svg
    width={width}
    height={height}
    viewBox={WATCHLIST_FRAME}
    testID={INTERSTITIAL_PAGE_ID.ADD_TO_WATCHLIST_BUTTON}
  >
    <WatchlistBars fill={fill} />
  </Svg>
);
