import { Dimensions, type DimensionValue } from 'react-native';
import { getProgressStyle } from '../../../playback/helpers/timeline';
import {
  clamp,
  getContentRangeFromStreamRange,
  getContentTimeFromStreamTime,
} from '../../../tolvar/player/time';
import type { AdBreak, Range } from '../../../tolvar/player/types';
import { TIMELINE_PADDING } from '../styles';

/*
 * Places on the timeline, which shows content time: without the ads that are part of the stream. Live
 * times count back from the live edge, at 0.
 */

export type Scale = { live: boolean; seekable: Range; duration: number; breaks: AdBreak[] };

const getContentRange = ({ seekable, breaks }: Scale) =>
  getContentRangeFromStreamRange(seekable, breaks);

export function getContentDuration(scale: Scale): number {
  const { start, end } = getContentRange(scale);
  return scale.live ? scale.duration : end - start;
}

const getSpan = (scale: Scale) =>
  scale.live ? scale.seekable.end - scale.seekable.start : getContentDuration(scale);

/** How much of the bar is filled up to a content time. */
export function getProgressWidth(position: number, scale: Scale): string {
  const { start } = scale.seekable;
  const total = scale.live ? start : getContentDuration(scale);
  if (!total) return '0%';
  return scale.live
    ? getProgressStyle(Math.min(0, position), total, true)
    : getProgressStyle(Math.min(position - start, total), total);
}

/** Where the breaks are that the viewer has still to see. */
export function getMarkers(scale: Scale): DimensionValue[] {
  const { start } = getContentRange(scale);
  const span = getSpan(scale);
  return scale.breaks
    .filter(({ isWatched }) => !isWatched)
    .map(({ startTime }) => {
      const place = getContentTimeFromStreamTime(startTime, scale.breaks) - start;
      return `${clamp(place / span || 0, 0, 1) * 100}%` as const;
    });
}

/** The content time of a press on the bar, given as a share of its width. */
export function getPressedTime(share: number, scale: Scale): number {
  const span = getSpan(scale);
  return (scale.live ? -span : getContentRange(scale).start) + share * span;
}

const BAR_WIDTH = (1 - (2 * TIMELINE_PADDING) / 100) * Dimensions.get('window').width;
/** Half a preview picture, as a part of the bar. */
const STICKY_MARGIN = 160 / BAR_WIDTH;

/** Near the ends of the bar, a preview picture keeps to the end. */
export function getStickySide(width: string): 'left' | 'right' | undefined {
  const share = Number.parseFloat(width) / 100;
  if (share < STICKY_MARGIN) return 'left';
  return share > 1 - STICKY_MARGIN ? 'right' : undefined;
}
