import { DependencyManager } from '../../core/DependencyManager';
import { parsedAnswer } from '../../core/http/answers';
import type { PopularAnswer, PopularEvents, PopularPageQuery, PopularVods } from './popularActions';

const get = <Answer>(path: string, queryParams?: PopularPageQuery) =>
  parsedAnswer<Answer>(DependencyManager.instance.httpService.get(path, { queryParams }));

export const PopularApi = {
  getPopular: (query?: PopularPageQuery) => get<PopularAnswer>('/popular', query),
  getPopularEvents: (query?: PopularPageQuery) => get<PopularEvents>('/popular/events', query),
  getPopularVods: (query?: PopularPageQuery) => get<PopularVods>('/popular/vods', query),
};
