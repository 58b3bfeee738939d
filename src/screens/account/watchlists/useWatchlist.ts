import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { ContentItem, Id } from '../../../data/content/types';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import { WatchlistSelectors } from '../../../data/user/watchlist/selectors';
import { getActiveRoute } from '../../../navigation/navigationService';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';

const dispatch: NonNullable<ReturnType<typeof getStore>>['dispatch'] = (action) =>
  getStore()?.dispatch(action) as typeof action;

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
  const [getWatchlist] = useState(WatchlistSelectors.makeGetWatchlistById);
  const watchlist = useStore((state) => getWatchlist(state, watchlistExternalId));
  const keyCount = useStore(
    (state) =>
      WatchlistSelectors.getNormalizedWatchlistById(state, watchlistExternalId)?.content?.length,
  );
  const [isEditing, setIsEditing] = useEditing();
  const [isAsked, setIsAsked] = useState(false);
  const [isRemovalPending, setIsRemovalPending] = useState(false);

  const items: ContentItem[] = watchlist?.content ?? [];
  const { pagingInfo } = watchlist ?? {};
  // After the app was away, the items are gone and the list still names them.
  const isEmptied = Boolean(keyCount) && items.length === 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again when its items have gone
  useEffect(() => {
    if (isRemoving) return;
    dispatch(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId }));
    setIsAsked(true);
    if (!isRemovalPending) return;
    setIsRemovalPending(false);
    setIsEditing(true);
  }, [watchlistExternalId, isRemoving, isEmptied]);

  return {
    items,
    isLoading: !isAsked || isFetching || isRemoving || isRemovalPending,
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
      setIsRemovalPending(true);
      const request = { watchlistExternalId, contentId, contentType };
      dispatch(WatchlistActions.removeContentRequest(request));
    },
  };
}
