import { type LiteClient, liteClient } from 'algoliasearch/lite';
import { DependencyManager } from '../../../core/DependencyManager';
import { SEARCH_CONFIG } from '../../../core/http/deployment';
import { REQUEST_TIMEOUT_MS } from '../../../core/http/Http';
import type { ContentItem } from '../../content/types';

/** A record of the index: an item as the back end indexed it. */
export type SearchHit = ContentItem & {
  localisations?: Record<string, { title?: string; description?: string }>;
  videosCount?: number;
  seasonsCount?: number;
};

export type SearchAnswer = { hits: SearchHit[]; page: number; nbPages: number };

type SearchQuery = {
  query: string;
  filters?: string;
  facets?: string[];
  facetFilters?: string[];
  page?: number;
};

type Index = { client: LiteClient; indexName: string };

type Cache = NonNullable<NonNullable<Parameters<typeof liteClient>[2]>['responsesCache']>;

/** Of answers, as an event found live may have ended since; and of failures, which slow down later tries. */
const NO_MEMORY: Cache = {
  get: (_key, ask) => ask(),
  set: async (_key, value) => value,
  delete: async () => {},
  clear: async () => {},
};

function createIndex(): Index {
  const { APP_ID, APP_KEY, HOST } = SEARCH_CONFIG;
  const { protocol, host } = new URL(HOST);
  return {
    client: liteClient(APP_ID, APP_KEY, {
      hosts: [
        { url: host, accept: 'readWrite', protocol: protocol === 'https:' ? 'https' : 'http' },
      ],
      // Its own limits are short, for a first try among several hosts.
      timeouts: {
        connect: REQUEST_TIMEOUT_MS,
        read: REQUEST_TIMEOUT_MS,
        write: REQUEST_TIMEOUT_MS,
      },
      responsesCache: NO_MEMORY,
      hostsCache: NO_MEMORY,
    }),
    indexName: `prod-${DependencyManager.instance.realmService.data.name}-livestreaming-events`,
  };
}

let index: Index | undefined;

/** One query to the index, which stays the one of the first query for as long as the app runs. */
async function getSearch(query: SearchQuery): Promise<SearchAnswer> {
  index ??= createIndex();
  const { client, indexName } = index;
  const { results } = await client.searchForHits<SearchHit>({
    requests: [{ indexName, ...query }],
  });
  const [answer] = results;
  if (!answer) throw new Error('The search index gave no answer');
  return { hits: answer.hits, page: answer.page ?? 0, nbPages: answer.nbPages ?? 0 };
}

export const legacySearchapi = { getSearch };
