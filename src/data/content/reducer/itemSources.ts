import type { ContentItem } from '../types';

type Items = readonly ContentItem[] | null | undefined;

// biome-ignore lint/suspicious/noExplicitAny: answers of many slices, each typed where it is made
type Payload = any;

/** Success actions of other slices whose answers carry items, and where in them these stand. */
export const itemSources: Record<string, (payload: Payload) => Items[]> = {
  '[Popular] FETCH_SUCCESS': ({ popularEvents, popularVods }) => [
    popularEvents?.events,
    popularVods?.vods,
  ],
  '[Popular] FETCH_NEXT_PAGE_SUCCESS': ({ events, vods }) => [events ?? vods],
  '[LiveEvent] FETCH_SUCCESS': ({ events }) => [events],
  '[LiveEvent] FETCH_NEXT_PAGE_SUCCESS': ({ events }) => [events],
  '[UpNext] FETCH_SUCCESS': ({ precedingVods, followingVods }) => [precedingVods, followingVods],
  '[Upcoming] FETCH_SUCCESS': ({ events }) => [events],
  '[Upcoming] FETCH_NEXT_PAGE_SUCCESS': ({ events }) => [events],
  // Whatever its first entry is: a page may begin with a playlist or a series.
  '[Watchlist] FETCH_NEXT_VODS_SUCCESS': ({ content }) => [
    Array.isArray(content) ? content.filter((item) => typeof item === 'object') : undefined,
  ],
};
