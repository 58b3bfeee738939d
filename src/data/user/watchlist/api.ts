import { confirmed, parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { Id } from '../../content/types';
import type { NextContentRequest, WatchlistReference } from './actions';
import { type DetailedWatchlist, WATCHLIST_OWNERSHIP, type WatchlistPage } from './types';

const RESULTS_PER_PAGE = 25;

const url = (version: 'v3' | 'v4', path = '') => apiUrl(version, `/user/watchlist${path}`);

/** Another user's watchlist is addressed together with its owner. */
const toPath = ({ watchlistExternalId, ownerExternalId, ownership }: WatchlistReference) =>
  ownership === WATCHLIST_OWNERSHIP.SHARED
    ? `/${watchlistExternalId}/${ownerExternalId}/`
    : `/${watchlistExternalId}`;

const toPage = (rpp: number | undefined, lastSeen?: Id | null) =>
  `?rpp=${rpp || RESULTS_PER_PAGE}${lastSeen == null ? '' : `&lastSeen=${lastSeen}`}`;

const getPage = (path: string) => parsedAnswer<WatchlistPage>(http().get(path));
const getDetails = (path: string) => parsedAnswer<DetailedWatchlist>(http().get(path));

export const WatchlistApi = {
  fetch: (rpp?: number) => getPage(url('v3', toPage(rpp))),
  fetchNext: (lastSeen: Id | null, rpp?: number) => getPage(url('v3', toPage(rpp, lastSeen))),
  fetchContentById: ({
    rpp = RESULTS_PER_PAGE,
    ...reference
  }: WatchlistReference & { rpp?: number }) =>
    getDetails(url('v4', `${toPath(reference)}?rpp=${rpp}`)),
  fetchNextContent: ({ watchlistExternalId, lastSeen, rpp }: NextContentRequest) =>
    getDetails(url('v4', `/${watchlistExternalId}${toPage(rpp, lastSeen)}`)),
  addContent: (
    watchlistExternalId: Id,
    body: { content: readonly { contentType: string; id: Id }[] },
  ) => confirmed(http().post(url('v4', `/${watchlistExternalId}/content`), body)),
  removeContent: (watchlistExternalId: Id, contentType: string, contentId: Id) =>
    confirmed(
      http().delete(url('v4', `/${watchlistExternalId}/content/${contentType}/${contentId}`)),
    ),
};
