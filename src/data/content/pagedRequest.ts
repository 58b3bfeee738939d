import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';

export type PageQuery = { lastSeen?: string | number | null; rpp?: number };

/** One page of a season or series; without a query the first, as long as the service likes. */
export function getPageById<Answer>(
  collection: 'season' | 'series',
  id: string | number,
  { lastSeen, rpp }: PageQuery = {},
): Promise<Answer> {
  const queryParams = {
    ...(lastSeen && { lastSeen: String(lastSeen) }),
    ...(rpp && { rpp: String(rpp) }),
  };
  const url = apiUrl('v4', `/${collection}/${encodeURIComponent(id)}`);
  return parsedAnswer<Answer>(http().get(url, { queryParams }));
}
