/*
 * Asks the server for one page of a season by id.
 */
import { getPageById, type PageQuery } from '../pagedRequest';
import type { Season } from './types';

export const SeasonApi = {
  get: (id: string | number, query?: PageQuery) => getPageById<Season>('season', id, query),
};
