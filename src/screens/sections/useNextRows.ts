import { useRoute } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { AnalyticsContext } from '../../analytics/AnalyticsContext';
import { SectionEvents } from '../../analytics/events/browsing';
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { ContentActions } from '../../data/content/actions';
import { DEFAULT_SECTION_LOAD_PROPS } from '../../data/content/sectionRequests';
import { TVEventKeys } from '../../focus/remoteKeys';
import { currentFocusKeyRef } from '../../focus/state';
import { useKeyPress } from '../../focus/useKeyPress';
import { getStore } from '../../store';
import { customisation } from '../../theme/customisation';
import { isNearEnd } from './rowWindow';
import type { useSectionDataHook } from './useSectionDataHook';

const { bucketPerPage, displayGeoblocked } = DEFAULT_SECTION_LOAD_PROPS;

/** Asks for more rows before the viewer reaches the last one. Gives what to tell of each move. */
export function useNextRows(
  section: string,
  data: ReturnType<typeof useSectionDataHook>,
  count: number,
  firstIndex: number,
) {
  const { analytics } = useContext(AnalyticsContext);
  const { isFetching, isFetchingNext, lastSeen, moreDataAvailable } = data;
  const { key: route } = useRoute();
  const focused = useRef(firstIndex);
  const lastRequested = useRef<typeof lastSeen>(undefined);

  const loadMore = () => {
    if (!moreDataAvailable || isFetchingNext || !isNearEnd(focused.current, count)) return;
    lastRequested.current = lastSeen;
    // The name alone: with its record, titles would leave the app that the tenant keeps in.
    analytics?.track(SectionEvents.LOAD_MORE, removeProtectedData({ section, lastSeen }));
    getStore()?.dispatch(
      ContentActions.fetchContentNextPageRequest({
        section,
        sectionProps: {
          bucketPerPage,
          resultPerPage: customisation.resultsPerPage,
          ...(lastSeen && { lastSeen }),
          displayGeoblocked,
        },
      }),
    );
  };

  // A short page, or one whose rows hold nothing, goes on by itself; a failed one waits for a move.
  useEffect(() => {
    if (lastRequested.current !== lastSeen) loadMore();
  });

  // On the last row there is no move left to wait for.
  useKeyPress((key) => {
    if (key !== TVEventKeys.down || focused.current < count - 1) return;
    const isOnHeroes = currentFocusKeyRef.current.startsWith(route);
    if (count || moreDataAvailable) loadMore();
    // The heroes have come without any rows: those may have failed by themselves.
    else if (isOnHeroes && !isFetching) {
      const sectionProps = DEFAULT_SECTION_LOAD_PROPS;
      getStore()?.dispatch(ContentActions.fetchContentRequest({ section, sectionProps }));
    }
  });

  return (index: number) => {
    focused.current = index;
    loadMore();
  };
}
