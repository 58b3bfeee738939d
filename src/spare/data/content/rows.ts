import { BucketType, RowTypes } from '../../../data/content/enums';
import type { ContentBucket, ContentItem, Id } from '../../../data/content/types';
import { getLocalisedDateTime } from '../../../i18n/dates';

/** What a page can find out about its rows before it draws them. */

type Row = { contentList?: readonly unknown[] };

const hasItems = ({ contentList }: Row) => Boolean(contentList?.length);

/** How many rows there are, how many are drawn, and which of them comes first. */
export function getBucketsInfo(rows: readonly Row[]) {
  const first = rows.findIndex(hasItems);
  return {
    totalBuckets: rows.length,
    renderedBuckets: rows.filter(hasItems).length,
    firstBucketIndex: first < 0 ? null : first,
  };
}

/** Whether the page opens with a row that is taller than an ordinary one. */
export function isFirstBucketSpecial(
  rows: readonly (Row & Pick<ContentBucket, 'type' | 'rowTypeData'>)[],
): boolean {
  const first = rows.find(hasItems);
  if (!first) return false;
  const { rowType, displayPosters } = first.rowTypeData ?? {};
  return (
    rowType === RowTypes.INLINE ||
    rowType === RowTypes.FEATURED ||
    first.type === BucketType.VOD_PLAYLIST ||
    Boolean(displayPosters)
  );
}

/** The average height of rows, some of which hold the taller playlist cards. */
export const calculateTranslateYDistance = (
  rows: readonly Pick<ContentBucket, 'type'>[],
  cardHeight: number,
  playlistCardHeight: number,
) =>
  rows.reduce(
    (sum, { type }) => sum + (type === BucketType.VOD_PLAYLIST ? playlistCardHeight : cardHeight),
    0,
  ) / rows.length;

/** Each day's videos in rows of one card less than fit, as the day's heading takes a place. */
export function getTvDayRows<Video>(
  days: readonly { timestamp: number; videos: Video[] }[],
  cardsPerRow: number,
) {
  const perRow = Math.max(1, cardsPerRow - 1);
  return days.map(({ timestamp, videos }) => ({
    timestamp,
    videos: Array.from({ length: Math.ceil(videos.length / perRow) }, (_, row) =>
      videos.slice(row * perRow, (row + 1) * perRow),
    ),
  }));
}

/** When the first event of a schedule row begins; null when that is not known. */
export function getScheduleBucketTitle(
  format: Parameters<typeof getLocalisedDateTime>[1],
  items: readonly ContentItem[],
): string | null {
  const start = items.find(({ startDate }) => startDate != null)?.startDate;
  return start ? getLocalisedDateTime(start, format) : null;
}

type Playlist = Pick<ContentItem, 'title' | 'smallCoverUrl' | 'vodCount' | 'videosCount'> & {
  id?: Id;
  description?: string;
};

export const transformBucketToPlaylistInfo = (playlist: Playlist) => ({
  description: playlist.description || '',
  id: playlist.id,
  title: playlist.title,
  coverUrl: playlist.smallCoverUrl,
  count: playlist.videosCount ?? playlist.vodCount,
});
