/*
 * Asks the server for a series page or for the seasons around a given one.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import { getPageById, type PageQuery } from '../pagedRequest';
import type { AdjacentSeasons, Series } from './types';

export const SeriesApi = {
  getById: (id: string | number, query?: PageQuery) => getPageById<Series>('series', id, query),
  /** The seasons before and after one of them, at most `size` of each. */
  getAdjacentSeasons(id: string | number, seasonId: string | number, size: number) {
    // Ids are encoded so that each stays one path segment: "a/b" becomes "a%2Fb".
    const path = `/series/${encodeURIComponent(id)}/adjacentTo/${encodeURIComponent(seasonId)}`;
    // Query values are sent as text.
    const queryParams = { size: String(size) };
    return parsedAnswer<AdjacentSeasons>(http().get(apiUrl('v4', path), { queryParams }));
  },
};
