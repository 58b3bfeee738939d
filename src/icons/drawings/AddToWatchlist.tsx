/*
 * Puts the shared watchlist bars into a frame of their own.
 */
import { Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';
import { WATCHLIST_FRAME, WatchlistBars } from '../watchlistBars';

/**
 * The default frame comes from the same module as the bars, so the two stay matched.
 */
export const AddToWatchlist = ({
  width = 24,
  height = 24,
  viewBox = WATCHLIST_FRAME,
  fill = '#6C6C6C',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <WatchlistBars fill={fill} />
  </Svg>
);
