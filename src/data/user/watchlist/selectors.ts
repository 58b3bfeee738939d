import { getContentArrayByIds } from '../../content/lookup';
import type { ContentItem, ContentState, Id } from '../../content/types';
import { memoiseLast } from '../../core/memoiseLast';
import { isNormalizedDetailedWatchlist } from './transformers';
import { WATCHLIST_OWNERSHIP, type WatchlistRecord, type WatchlistState } from './types';

type State = { watchlist: WatchlistState; content: ContentState };

/** A watchlist as screens read it, with its items once it was opened. */
export type Watchlist = Omit<WatchlistRecord, 'content'> & { content?: ContentItem[] };

const getNormalizedState = (state: State) => state.watchlist;
const getNormalizedWatchlists = (state: State) => state.watchlist.data;
const getPagingInfo = (state: State) => state.watchlist.pagingInfo;

const getNormalizedWatchlistById = (state: State, id: Id): WatchlistRecord | undefined =>
  state.watchlist?.data[id];

function getWatchlistById(state: State, id: Id): Watchlist | undefined {
  const record = getNormalizedWatchlistById(state, id);
  return isNormalizedDetailedWatchlist(record)
    ? { ...record, content: getContentArrayByIds(state, record.content) }
    : (record as Watchlist | undefined);
}

function getState(state: State, excludeShared = false) {
  const { ids, data, ...rest } = state.watchlist;
  const watchlists = ids
    .flatMap((id) => getWatchlistById(state, id) ?? [])
    .filter(({ ownership }) => !excludeShared || ownership !== WATCHLIST_OWNERSHIP.SHARED);
  return { ...rest, watchlists };
}

export const WatchlistSelectors = {
  getNormalizedState,
  getNormalizedWatchlists,
  getPagingInfo,
  getState,
  getWatchlistById,
  getNormalizedWatchlistById,
  makegetNormalizedState: () => memoiseLast(getNormalizedState),
  makeGetNormalizedWatchlists: () => memoiseLast(getNormalizedWatchlists),
  makeGetPagingInfo: () => memoiseLast(getPagingInfo),
  makeGetState: () => memoiseLast(getState),
  makeGetWatchlistById: () => memoiseLast(getWatchlistById),
  makeGetNormalizedWatchlistById: () => memoiseLast(getNormalizedWatchlistById),
};
