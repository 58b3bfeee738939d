import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useAppStateListener } from '../../../core/platform/useAppStateListener';
import { getContentArrayByIds } from '../../../data/content/lookup';
import type { ContentItem, Id } from '../../../data/content/types';
import { type WatchlistAction, WatchlistActions } from '../../../data/user/watchlist/actions';
import { getActiveRoute, getActiveStackName } from '../../../navigation/navigationService';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { tellFailure } from '../../../navigation/tell';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';

const dispatch = (action: WatchlistAction) => getStore()?.dispatch(action);

const NO_KEYS: string[] = [];

/** Editing ends when the viewer comes back from elsewhere; the question before a removal is not elsewhere. */
function useEditing() {
  const [isEditing, setIsEditing] = useState(false);
  const wasAsked = useRef(false);
  const navigation = useNavigation();
  useEffect(() => {
    const stops = [
      navigation.addListener('blur', () => {
        wasAsked.current = getActiveRoute()?.name === STACK_NAMES.Alert;
      }),
      navigation.addListener('focus', () => {
        if (!wasAsked.current) setIsEditing(false);
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
  return [isEditing, setIsEditing] as const;
}

/** One watchlist with its items, and what can be done with them. */
export function useWatchlist(watchlistExternalId: Id) {
  const isFetching = useStore(({ watchlist }) => watchlist.isFetchingById);
  const isFetchingNext = useStore(({ watchlist }) => watchlist.isFetchingNextVods);
  const isRemoving = useStore(({ watchlist }) => watchlist.isRemovingVod);
  const error = useStore(({ watchlist }) => watchlist.error);
  const record = useStore(({ watchlist }) => watchlist.data[watchlistExternalId]);
  const keys = record?.content ?? NO_KEYS;
  const items = useStore((state) => getContentArrayByIds(state, keys));
  const [isEditing, setIsEditing] = useEditing();
  const [isAsked, setIsAsked] = useState(false);

  const pagingInfo = record?.pagingInfo;
  // For another viewer the items go, and the list still names them.
  const isEmptied = keys.length > 0 && items.length === 0;
  const isLoaded = Boolean(record?.content) && !isEmptied;

  const fetch = () => dispatch(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked when first shown
  useEffect(() => {
    fetch();
    setIsAsked(true);
  }, [watchlistExternalId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once each time that the items go
  useEffect(() => {
    if (isEmptied && isAsked) fetch();
  }, [isEmptied]);
  useAppStateListener((state, previous) => {
    if (state === 'active' && previous === 'background') fetch();
  });

  return {
    items,
    error,
    fetch,
    isLoaded,
    /** What is there stays while it is asked for again. */
    isLoading: !isLoaded && (!isAsked || isFetching),
    isRemoving,
    isFetchingNext,
    canPaginate: Boolean(pagingInfo?.moreDataAvailable),
    fetchNext() {
      if (!pagingInfo?.moreDataAvailable || isFetchingNext) return;
      const { lastSeen } = pagingInfo;
      dispatch(WatchlistActions.fetchNextContentRequest({ watchlistExternalId, lastSeen }));
    },
    isEditing,
    toggleEditing: () => setIsEditing((was) => !was),
    remove({ id: contentId, type: contentType }: ContentItem) {
      dispatch(
        WatchlistActions.removeContentRequest({
          watchlistExternalId,
          contentId,
          contentType,
          callback: fetch,
          onFailure() {
            // Over a film it would seem to be the film that failed.
            if (getActiveStackName() === STACK_NAMES.Account) tellFailure();
            fetch();
          },
        }),
      );
    },
  };
}
