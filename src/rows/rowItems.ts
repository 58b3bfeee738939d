import dayjs from 'dayjs';
import {
  isContentEPG,
  isContentPlaylist,
  isContentSectionLink,
  isContentTypeSeries,
  isContentVodSeries,
} from '../data/content/predicates';
import { transformBucketToVideoInfo } from '../data/content/transformers';
import type { ContentItem } from '../data/content/types';
import { getLocalisedDateTime } from '../i18n/dates';

/** What a row shows of its items: playlists with videos in them, and other items with their state. */
export function getRowItems(items: readonly ContentItem[], isRelatedBucket = false): ContentItem[] {
  const [first] = items;
  return first && isContentPlaylist(first) && !isRelatedBucket
    ? items.filter(({ vodCount }) => vodCount)
    : items.map(transformBucketToVideoInfo);
}

/** Whether it is a row of playlists without a single video. */
export const isRowOfNothing = (items: readonly ContentItem[]): boolean =>
  Boolean(items[0] && isContentPlaylist(items[0]) && !items.some(({ vodCount }) => vodCount));

/** Rows of the schedule are named by their day. */
export function getRowTitle(title: string): string {
  const isDay = dayjs(title).format('YYYY-MM-DD') === title;
  return isDay
    ? getLocalisedDateTime(new Date(title), { ignoreTimezone: true }).toUpperCase()
    : title;
}

type CardKind = 'nothing' | 'nowAndNext' | 'playlist' | 'section' | 'video';

export function getCardKind(item: ContentItem, isNowNextBucket: boolean): CardKind {
  if (isNowNextBucket) return 'nowAndNext';
  if (isContentEPG(item)) return 'nothing';
  if (isContentPlaylist(item) || isContentVodSeries(item) || isContentTypeSeries(item.type)) {
    return 'playlist';
  }
  return isContentSectionLink(item) ? 'section' : 'video';
}
