/*
 * Fetches the popular rows over the app's HTTP service, both together or a page of one, with
 * parsedAnswer giving the typed answer.
 */
import { parsedAnswer } from '../../core/http/answers';
import { http } from '../../core/http/api';
import type { PopularAnswer, PopularEvents, PopularPageQuery, PopularVods } from './popularActions';

/**
 * The HTTP service is asked for on each call, not once when the module loads.
 */
const get = <Answer>(path: string, queryParams?: PopularPageQuery) =>
  parsedAnswer<Answer>(http().get(path, { queryParams }));

export const PopularApi = {
  getPopular: (query?: PopularPageQuery) => get<PopularAnswer>('/popular', query),
  getPopularEvents: (query?: PopularPageQuery) => get<PopularEvents>('/popular/events', query),
  getPopularVods: (query?: PopularPageQuery) => get<PopularVods>('/popular/vods', query),
};
