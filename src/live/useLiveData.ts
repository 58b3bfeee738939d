import { useCallback, useEffect, useMemo, useReducer } from 'react';
import { useDispatch } from 'react-redux';
import { useStore } from '../app/hooks/useStore';
import { LiveEventActions } from '../data/content/liveEvent/actions';
import { LiveEventSelectors } from '../data/content/selectors';
import {
  epgMessageClientListener,
  getChannelName,
  pubnubConfig,
  WebSocketManagerTopic,
} from './config';
import { WebSocketHandlers } from './handlers';
import { Subscriber } from './Subscriber';

const EVENTS_PER_PAGE = 10;

const subscriber = new Subscriber({ pubnubConfig: { ...pubnubConfig, keepAlive: true } });
const nowPlayingChannel = getChannelName(WebSocketManagerTopic.EPG_NOW_PLAYING);

/** The live events, with what is on each of them now. */
export function useLiveData() {
  const dispatch = useDispatch();
  const selectData = useMemo(() => LiveEventSelectors.makeGetData(), []);
  const { isFetching, isFetchingNext, error, totalResults, paging } = useStore(
    LiveEventSelectors.getState,
  );
  const data = useStore(selectData);
  const [messages, countMessage] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    subscriber.subscribe({
      channel: nowPlayingChannel,
      handler: (event) => {
        WebSocketHandlers.onEPGMessageReceived(event, dispatch, epgMessageClientListener);
        countMessage();
      },
    });
    dispatch(LiveEventActions.fetchRequest({ rpp: EVENTS_PER_PAGE, p: 1 }));
    return () => subscriber.unsubscribe({ channel: nowPlayingChannel });
  }, [dispatch]);

  const canPaginate = data.length < totalResults;
  const nextPage = (paging.page ?? 1) + 1;
  const fetchNext = useCallback(() => {
    if (isFetchingNext || !canPaginate) return;
    dispatch(LiveEventActions.fetchNextPageRequest({ p: nextPage, rpp: EVENTS_PER_PAGE }));
  }, [dispatch, isFetchingNext, canPaginate, nextPage]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new record for each message, so that its reader draws the time anew
  return useMemo(
    () => ({ isFetching, isFetchingNext, fetchNext, canPaginate, data, error }),
    [isFetching, isFetchingNext, fetchNext, canPaginate, data, error, messages],
  );
}
