/*
 * Reads pages of live events from the back end and offers the content API's lookup by id beside
 * them.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { http } from '../../../core/http/api';
import { ContentApi } from '../api';
import type { EventPage, EventPageQuery } from './actions';

export const LiveEventApi = {
  get: (query: EventPageQuery = {}) =>
    parsedAnswer<EventPage>(http().get('/event/live', { queryParams: query })),
  getById: ContentApi.getById,
};
