import { DependencyManager } from '../../../core/DependencyManager';
import { parsedAnswer } from '../../../core/http/answers';
import { ContentApi } from '../api';
import type { EventPage, EventPageQuery } from './actions';

export const LiveEventApi = {
  get: (query: EventPageQuery = {}) =>
    parsedAnswer<EventPage>(
      DependencyManager.instance.httpService.get('/event/live', { queryParams: query }),
    ),
  getById: ContentApi.getById,
};
