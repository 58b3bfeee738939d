import { parsedAnswer } from '../../core/answers';
import { replaceApiVersion, setUrlParams } from '../../core/apiHelpers';
import { DependencyManager } from '../../core/DependencyManager';
import type { ContentItem, Id, Paging } from '../types';
import type { ComposedView } from './types';

export type RelatedAnswer = { contentItems: ContentItem[]; paging: Paging };

const http = () => DependencyManager.instance.httpService;

const getByUrl = (url: string, timezone = '') =>
  parsedAnswer<ComposedView>(http().get(setUrlParams(url, { timezone })));

export const ViewApi = {
  /** A view by type and id, or at the address that an earlier answer named. */
  getView(type: string, id: Id = '', timezone = '', urlOverride?: string): Promise<ComposedView> {
    if (urlOverride) return getByUrl(urlOverride, timezone);
    const [kind, key, zone] = [type, id, timezone].map(encodeURIComponent);
    const base = replaceApiVersion(http().baseUrl, 'v1');
    return parsedAnswer(http().get(`${base}/view?type=${kind}&id=${key}&timezone=${zone}`));
  },

  getRelated(
    type: string,
    id: Id,
    { lastSeen, rpp }: { lastSeen?: Id | null; rpp?: number } = {},
  ): Promise<RelatedAnswer> {
    const base = replaceApiVersion(http().baseUrl, 'v4');
    const path = [type.toLowerCase(), id, 'related'].map(encodeURIComponent).join('/');
    const queryParams = {
      ...(lastSeen && { lastSeen: `${lastSeen}` }),
      ...(rpp && { rpp: `${rpp}` }),
    };
    return parsedAnswer(http().get(`${base}/${path}`, { queryParams }));
  },

  update: getByUrl,
};
