import type { PagedRecords } from '../pagedRecords';
import type { ContentItem, Paging } from '../types';

export type Episode = ContentItem & { isDownloadable?: boolean };

export type Season = {
  id: string | number;
  /** Those loaded so far, in page order. */
  episodes?: Episode[];
  paging?: Paging;
  [other: string]: unknown;
};

export type SeasonState = PagedRecords<Season>;
