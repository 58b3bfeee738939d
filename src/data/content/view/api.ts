/*
 * Sends the requests for composed views and for the content related to an item. A view is
 * addressed by type and id or by a full address, while related content is read page by page.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import { setUrlParams } from '../../../core/http/apiHelpers';
import type { ContentItem, Id, Paging } from '../types';
import type { ComposedView } from './types';

export type RelatedAnswer = { contentItems: ContentItem[]; paging: Paging };

const getByUrl = (url: string, timezone = '') =>
  parsedAnswer<ComposedView>(http().get(setUrlParams(url, { timezone })));

export const ViewApi = {
  /** A view by type and id, which go out as the service wrote them, or at an address it named. */
  getView(type: string, id: Id = '', timezone = '', urlOverride?: string): Promise<ComposedView> {
    // A given address wins; type and id are then ignored.
    if (urlOverride) return getByUrl(urlOverride, timezone);
    // Zone names can hold a slash: "Europe/Paris" goes out as "Europe%2FParis".
    const zone = encodeURIComponent(timezone);
    return parsedAnswer(http().get(apiUrl('v1', `/view?type=${type}&id=${id}&timezone=${zone}`)));
  },

  getRelated(
    type: string,
    id: Id,
    { lastSeen, rpp }: { lastSeen?: Id | null; rpp?: number } = {},
  ): Promise<RelatedAnswer> {
    // Spreading an empty value adds nothing, so without `lastSeen` the request names no place to
    // go on from.
    const queryParams = {
      ...(lastSeen && { lastSeen: `${lastSeen}` }),
      ...(rpp && { rpp: `${rpp}` }),
    };
    // The path wants the type in lower case: VOD and 5 give "/vod/5/related".
    return parsedAnswer(
      http().get(apiUrl('v4', `/${type.toLowerCase()}/${id}/related`), { queryParams }),
    );
  },

  update: getByUrl,
};
