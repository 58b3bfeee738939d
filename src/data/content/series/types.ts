/*
 * Describes series, their season summaries and how they are stored, page by page.
 */
import type { PagedRecords } from '../pagedRecords';
import type { Paging } from '../types';

export type SeasonSummary = {
  id: string | number;
  seasonNumber?: number;
  title?: string;
  episodeCount?: number;
  /**
   * Further fields are let through as unknown and must be narrowed before use.
   */
  [other: string]: unknown;
};

export type Series = {
  id: string | number;
  /**
   * Those loaded so far; the reducer adds each next page.
   */
  seasons?: SeasonSummary[];
  paging?: Paging;
  [other: string]: unknown;
};

export type AdjacentSeasons = {
  precedingSeasons?: SeasonSummary[];
  followingSeasons?: SeasonSummary[];
};

/** The attributes of a composed page's series element. */
export type SeriesElement = {
  id: string | number;
  seasons: { items: SeasonSummary[]; paging?: Paging };
};

export type SeriesState = PagedRecords<Series>;
