import { BucketType } from '../../data/content/enums';
import type { DenormalizedBucket } from '../../data/content/types';

export type Row = DenormalizedBucket;

/** What an empty search suggests of a section, best first. */
const SUGGESTED_TYPES: readonly string[] = [
  BucketType.VOD,
  BucketType.VOD_PLAYLIST,
  BucketType.SEASONS,
];

const FALLBACK_SUFFIX = '-SEARCH_FALLBACK';

export const isFallback = ({ bucketId }: Row) => bucketId.endsWith(FALLBACK_SUFFIX);

/** Something to watch when nothing was found: what is popular, else what the first page shows. */
export function getFallbackRow(
  initialContent: readonly Row[],
  defaultRows: readonly Row[],
  title: string,
): Row | undefined {
  const [popular] = initialContent;
  if (popular) return { ...popular, bucketId: `${popular.bucketId}${FALLBACK_SUFFIX}` };
  const row =
    SUGGESTED_TYPES.map((type) => defaultRows.find((other) => other.type === type)).find(Boolean) ??
    defaultRows[0];
  if (!row) return undefined;
  return {
    ...row,
    rowTypeData: { ...row.rowTypeData, title },
    bucketId: `${row.bucketId}${FALLBACK_SUFFIX}`,
  };
}

type Search = {
  rows: readonly Row[];
  fallback?: Row;
  isFetching: boolean;
  hasFailed: boolean;
  /** What is popular could not be fetched. */
  hasPopularFailed: boolean;
  searchTerm: string;
  didFirstSearch: boolean;
};

export type SearchMessage = 'loader' | 'failed' | 'nothingFound';

function getMessage(search: Search, hasFound: boolean): SearchMessage | undefined {
  if (search.isFetching) return 'loader';
  if (search.hasPopularFailed && !search.searchTerm) return undefined;
  if (search.hasFailed) return 'failed';
  return hasFound ? undefined : 'nothingFound';
}

/** What stands below the input: rows, and over them perhaps a loader or the word that there are none. */
export function getShownResults(search: Search): { rows: Row[]; message?: SearchMessage } {
  const { rows, fallback, didFirstSearch } = search;
  const found = rows.filter(({ contentList }) => contentList.length > 0);
  const message = getMessage(search, found.length > 0);
  if (!message) return { rows: found };
  return {
    rows: fallback ? [fallback] : [],
    // Before the first search a suggestion alone says more than a loader.
    message: didFirstSearch || !fallback ? message : undefined,
  };
}
