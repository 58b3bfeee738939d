import type { ContentItem, Id, Paging } from '../../content/types';

export const WATCHLIST_OWNERSHIP = { OWNED: 'OWNED', SHARED: 'SHARED' } as const;
export type WatchlistOwnership = (typeof WATCHLIST_OWNERSHIP)[keyof typeof WATCHLIST_OWNERSHIP];

type Summary = {
  watchlistExternalId: Id;
  name: string;
  ownership: WatchlistOwnership;
  ownerExternalId: string;
  thumbnails: string[];
};

/** A watchlist with its items, as the service answers it. */
export type DetailedWatchlist = Summary & { content: ContentItem[]; pagingInfo?: Paging };

/** As it is stored: without content until it was opened, then with the keys of its items. */
export type WatchlistRecord = Summary & { content?: string[]; pagingInfo?: Paging };

export type WatchlistPage = { watchlists: WatchlistRecord[]; pagingInfo: Paging };

export type WatchlistError = { status?: number; messages?: string[]; watchlistExternalId?: Id };

export type WatchlistState = {
  error?: WatchlistError;
  isAdding: boolean;
  isCreating: boolean;
  isDeleting: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  isFetchingNextVods: boolean;
  isFetchingById: boolean;
  isRemovingVod: boolean;
  isRenaming: boolean;
  isReordering: boolean;
  isSaving: boolean;
  pagingInfo: Paging | null;
  /** The listed watchlists, in order. */
  ids: Id[];
  data: Record<string, WatchlistRecord>;
};
