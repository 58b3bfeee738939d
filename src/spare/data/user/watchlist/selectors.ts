/*
 * Reads watchlists out of the store, adding to the selectors in use a listing that resolves ids to
 * whole records and can leave out shared ones. `getState` looks up each id through
 * `InUse.getWatchlistById`, while the normalized selectors hand back stored values untouched. The
 * makers return either a plain selector or a freshly memoised one.
 */
import { isContentVod } from '../../../../data/content/predicates';
import { memoiseLast } from '../../../../data/core/memoiseLast';
import { WatchlistSelectors as InUse } from '../../../../data/user/watchlist/selectors';
import { type DetailedWatchlist, WATCHLIST_OWNERSHIP } from '../../../../data/user/watchlist/types';

type State = Parameters<typeof InUse.getWatchlistById>[0];

/** Whether a record holds videos rather than their keys, by its first entry. */
export function isDetailedWatchlist(
  record?: { content?: readonly unknown[] } | null,
): record is DetailedWatchlist {
  const content = record?.content as DetailedWatchlist['content'] | undefined;
  // An empty list passes, since `every` holds for no entries. A missing or null `content` fails at
  // the array check.
  return Array.isArray(content) && content.slice(0, 1).every(isContentVod);
}

const getNormalizedState = ({ watchlist }: State) => watchlist;
const getNormalizedWatchlists = ({ watchlist }: State) => watchlist.data;
const getPagingInfo = ({ watchlist }: State) => watchlist.pagingInfo;

/** With the listed watchlists in place of what is stored of them. */
function getState(state: State, excludeShared = false) {
  const { ids, data, ...rest } = state.watchlist;
  // The order is that of `ids`. An id without a record yields an empty array, which `flatMap`
  // removes.
  const watchlists = ids
    .flatMap((id) => InUse.getWatchlistById(state, id) ?? [])
    .filter(({ ownership }) => !excludeShared || ownership !== WATCHLIST_OWNERSHIP.SHARED);
  return { ...rest, watchlists };
}

/**
 * The spread comes first, so the selectors below it win over those of the same name.
 */
export const WatchlistSelectors = {
  ...InUse,
  getNormalizedState,
  getNormalizedWatchlists,
  getPagingInfo,
  getState,
  makegetNormalizedState: () => getNormalizedState,
  makeGetNormalizedWatchlists: () => getNormalizedWatchlists,
  makeGetPagingInfo: () => getPagingInfo,
  // `getState` builds a new object and array on each call, so its plain result never compares
  // equal by reference. Each maker call wraps it anew.
  makeGetState: () => memoiseLast(getState),
  makeGetWatchlistById: () => memoiseLast(InUse.getWatchlistById),
  makeGetNormalizedWatchlistById: () => InUse.getNormalizedWatchlistById,
};
