import { isRefusal } from '../../../core/http/answers';
import { getContentArrayByIds } from '../../content/lookup';
import type { ContentItem, ContentState, Id } from '../../content/types';
import { isNormalizedDetailedWatchlist } from './transformers';
import type { WatchlistRecord, WatchlistState } from './types';

type State = { watchlist: WatchlistState; content: ContentState };

/** A watchlist as screens read it, with its items once it was opened. */
export type Watchlist = Omit<WatchlistRecord, 'content'> & { content?: ContentItem[] };

/** The last request could not be had: what is missing from the store may well be there. */
export const isUnanswered = (error: WatchlistState['error']): boolean =>
  error !== undefined && !isRefusal(error);

const getNormalizedWatchlistById = (state: State, id: Id): WatchlistRecord | undefined =>
  state.watchlist?.data[id];

function getWatchlistById(state: State, id: Id): Watchlist | undefined {
  const record = getNormalizedWatchlistById(state, id);
  return isNormalizedDetailedWatchlist(record)
    ? { ...record, content: getContentArrayByIds(state, record.content) }
    : (record as Watchlist | undefined);
}

export const WatchlistSelectors = {
  getWatchlistById,
  getNormalizedWatchlistById,
};
