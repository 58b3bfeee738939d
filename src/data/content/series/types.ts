import type { Paging } from '../types';

export type SeasonSummary = {
  id: string | number;
  seasonNumber?: number;
  title?: string;
  episodeCount?: number;
  [other: string]: unknown;
};

export type Series = {
  id: string | number;
  seasons?: SeasonSummary[];
  paging?: Paging;
  [other: string]: unknown;
};

export type AdjacentSeasons = {
  precedingSeasons?: SeasonSummary[];
  followingSeasons?: SeasonSummary[];
};
