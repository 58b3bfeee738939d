import { useCallback, useEffect, useMemo, useReducer } from 'react';
import { useDispatch } from 'react-redux';
import { LiveEventActions } from '../data/content/liveEvent/actions';
import { LiveEventSelectors } from '../data/content/selectors';
import { useStore } from '../store/useStore';
import { onNowPlaying, pubnubChannels } from './channels';
import { pubnubConfig } from './config';
import { Subscriber } from './Subscriber';
import type { MessageHandler } from './types';

const EVENTS_PER_PAGE = 10;

const subscriber = new Subscriber({ pubnubConfig: { ...pubnubConfig, keepAlive: true } });
const channel = pubnubChannels.epg();

/** Of each screen that uses the hook: they share one subscription, and each draws anew. */
const messageCounters = new Set<() => void>();

const handler: MessageHandler = (event) => {
  onNowPlaying(event);
  for (const countMessage of messageCounters) countMessage();
};

/** The live events, with what is on each of them now. */
export function useLiveData() {
  const dispatch = useDispatch();
  const { isFetching, isFetchingNext, error, totalResults, paging } = useStore(
    LiveEventSelectors.getState,
  );
  const data = useStore(LiveEventSelectors.getData);
  const [messages, countMessage] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    messageCounters.add(countMessage);
    subscriber.subscribe({ channel, handler });
    dispatch(LiveEventActions.fetchRequest({ rpp: EVENTS_PER_PAGE, p: 1 }));
    return () => {
      messageCounters.delete(countMessage);
      subscriber.unsubscribe({ channel });
    };
  }, [dispatch]);

  const canPaginate = data.length < totalResults;
  const nextPage = (paging.page ?? 1) + 1;
  const fetchNext = useCallback(() => {
    // While the first page is under way, the list is still the one of the last visit.
    if (isFetching || isFetchingNext || !canPaginate) return;
    dispatch(LiveEventActions.fetchNextPageRequest({ p: nextPage, rpp: EVENTS_PER_PAGE }));
  }, [dispatch, isFetching, isFetchingNext, canPaginate, nextPage]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new record for each message, so that its reader draws the time anew
  return useMemo(
    () => ({ isFetching, isFetchingNext, fetchNext, canPaginate, data, error }),
    [isFetching, isFetchingNext, fetchNext, canPaginate, data, error, messages],
  );
}
