/*
 * Turns watchlist operations into HTTP requests against two versions of the service. Reads pass
 * through parsedAnswer and give the body, while most writes pass through confirmed and give no
 * data of their own. The functions keep no state and catch nothing, so a rejected request reaches
 * the calling saga, which reports it.
 */
import { confirmed, parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { ContentItem, Id } from '../../content/types';
import type { NextContentRequest, WatchlistReference } from './actions';
import {
  type DetailedWatchlist,
  WATCHLIST_OWNERSHIP,
  type WatchlistOwnership,
  type WatchlistPage,
  type WatchlistRecord,
} from './types';

const RESULTS_PER_PAGE = 25;

/**
 * The path is appended as it stands, so it has to begin with "/" or "?".
 */
const url = (version: 'v3' | 'v4', path = '') => apiUrl(version, `/user/watchlist${path}`);

/** Another user's watchlist is addressed together with its owner. */
const toPath = ({ watchlistExternalId, ownerExternalId, ownership }: WatchlistReference) =>
  ownership === WATCHLIST_OWNERSHIP.SHARED
    ? `/${watchlistExternalId}/${ownerExternalId}/`
    : `/${watchlistExternalId}`;

/**
 * The two checks differ on purpose of value: a rpp of 0 falls back to 25, but a lastSeen of 0 is
 * kept, as only null and undefined drop it. toPage(undefined, 40) gives "?rpp=25&lastSeen=40", and
 * toPage(10) gives "?rpp=10".
 */
const toPage = (rpp: number | undefined, lastSeen?: Id | null) =>
  `?rpp=${rpp || RESULTS_PER_PAGE}${lastSeen == null ? '' : `&lastSeen=${lastSeen}`}`;

const getPage = (path: string) => parsedAnswer<WatchlistPage>(http().get(path));
const getDetails = (path: string) => parsedAnswer<DetailedWatchlist>(http().get(path));

/** Version 3 knows videos only; version 4 takes a type with each id. */
export const WatchlistApi = {
  fetch: (rpp?: number) => getPage(url('v3', toPage(rpp))),
  fetchNext: (lastSeen: Id | null, rpp?: number) => getPage(url('v3', toPage(rpp, lastSeen))),
  fetchById: (
    watchlistExternalId: Id,
    ownerExternalId?: string,
    ownership?: WatchlistOwnership,
    rpp?: number,
  ) =>
    getDetails(
      url('v3', toPath({ watchlistExternalId, ownerExternalId, ownership }) + toPage(rpp)),
    ),
  fetchNextVods: (watchlistExternalId: Id, lastSeen: Id | null, rpp?: number) =>
    getDetails(url('v3', `/${watchlistExternalId}${toPage(rpp, lastSeen)}`)),

  async create(name: string) {
    // The service answers with "id"; it is renamed here to the name that the actions and the store
    // use.
    const { id } = await parsedAnswer<{ id: Id }>(http().post(url('v3'), { name }));
    return { watchlistExternalId: id };
  },
  // The owner comes before the watchlist in this path, the reverse of the order in toPath. The
  // same goes for save.
  async remove(
    watchlistExternalId: Id,
    ownerExid?: string,
    ownership?: WatchlistOwnership,
    watchlistExists = true,
  ) {
    // A watchlist already gone from the service needs no request, yet the result is the same, so
    // the caller can go on to drop it from the store.
    if (watchlistExists) {
      await confirmed(http().delete(url('v3', `/${ownerExid}/${watchlistExternalId}`)));
    }
    return { watchlistExternalId, ownership };
  },
  async rename(name: string, watchlistExternalId: Id) {
    await confirmed(http().put(url('v3', `/${watchlistExternalId}`), { name }));
    return { name, watchlistExternalId };
  },
  addVod: (contentId: Id, watchlistExternalId: Id) =>
    confirmed(http().post(url('v3', `/${watchlistExternalId}/vods`), { content: [contentId] })),
  removeVod: (watchlistExternalId: Id, contentId: Id) =>
    confirmed(http().delete(url('v3', `/${watchlistExternalId}/vods/${contentId}`))),
  // Sends bare ids in their new order; the items' types are left out.
  reorder: (watchlistExternalId: Id, newContent: readonly ContentItem[], lastSeen: Id) =>
    confirmed(
      http().post(url('v3', `/${watchlistExternalId}?lastSeen=${lastSeen}`), {
        content: newContent.map(({ id }) => id),
      }),
    ),
  save: ({ ownerExternalId, watchlistExternalId }: WatchlistRecord) =>
    confirmed(http().post(url('v3', `/${ownerExternalId}/${watchlistExternalId}/save`), null)),

  // rpp is split off so that the rest is just the reference that toPath needs. The default applies
  // when rpp is undefined.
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
  // The order of body.content is the new order, and each entry carries its type beside its id.
  reorderContent: (
    watchlistExternalId: Id,
    body: { content: readonly { contentType: string; id: string }[] },
    lastSeen: Id,
  ) => confirmed(http().post(url('v4', `/${watchlistExternalId}?lastSeen=${lastSeen}`), body)),
};
