/*
 * Pure helpers that turn watchlists and their items into the shapes the store keeps, and back out
 * the pictures for a card. An opened watchlist is split into item entities and a record that holds
 * only item keys; a list of records is split into an order and a lookup by id. The type guard at
 * the end recognises the split form, so that a reader knows whether the keys can be resolved.
 */
import { EContentType } from '../../content/enums';
import { ContentTransformers } from '../../content/transformers';
import type { ContentItem, Id } from '../../content/types';
import type { DetailedWatchlist, WatchlistRecord } from './types';

const MAX_THUMBNAILS = 4;

const COVERED_TYPES: string[] = [
  EContentType.PLAYLIST,
  EContentType.VOD_SEASON,
  EContentType.VOD_SERIES,
];

function getThumbnail({ type, thumbnailUrl, coverUrl }: ContentItem) {
  if (type === EContentType.VOD) return thumbnailUrl;
  // Other types yield undefined, which is dropped before the cut to four, so such items take up no
  // place.
  return COVERED_TYPES.includes(type) ? coverUrl : undefined;
}

/** The pictures of a watchlist's card. */
export const getThumbnails = (items: readonly ContentItem[] = []): string[] =>
  items.flatMap((item) => getThumbnail(item) || []).slice(0, MAX_THUMBNAILS);

/** Parts a watchlist from its items, which the content slice keeps. */
export function normalizeDetailedWatchlist(record: DetailedWatchlist) {
  const { ids, entities } = ContentTransformers.normalizeContentList(record.content);
  const watchlist: WatchlistRecord = { ...record, content: ids };
  return { contentEntities: entities, watchlist };
}

export function normalizeWatchlistCollection(records: readonly WatchlistRecord[]) {
  const ids = records.map(({ watchlistExternalId }) => watchlistExternalId);
  const entities: Record<Id, WatchlistRecord> = {};
  for (const record of records) entities[record.watchlistExternalId] = record;
  return { ids, entities };
}

export function arrayMove<Item>(list: readonly Item[], from: number, to: number): Item[] {
  const moved = [...list];
  // The inner splice runs first, so `to` counts in the list without the moved item: [a, b, c, d]
  // from 0 to 2 gives [b, c, a, d].
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}

type MaybeContent = { content?: readonly unknown[] } | null | undefined;

/** Whether a record holds the keys of its items. */
export function isNormalizedDetailedWatchlist(
  record: MaybeContent,
): record is WatchlistRecord & { content: string[] } {
  const content = record?.content;
  // An empty list passes; otherwise the first entry alone decides, so lists must not mix keys and
  // items.
  return Array.isArray(content) && (!content.length || typeof content[0] === 'string');
}
