/*
 * Runs the search screen: it asks for the popular rows on opening, shows a loader until that fetch
 * ends, then draws the input over the results. The store gives rows and the fetching flag; the
 * flag's changes move the screen from loading to ready to searched. The term last sent lives in a
 * ref shared by the input, the results and the analytics. After the first search the results are
 * drawn from a deferred copy, so that typing stays ahead of them.
 */
import { useRoute } from '@react-navigation/native';
import { useContext, useDeferredValue, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AnalyticsContext } from '../../analytics/AnalyticsContext';
import { SearchEvents } from '../../analytics/events/browsing';
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { triggerAndroidDpad } from '../../core/platform/platformHelpers';
import { PopularActions } from '../../data/search/popularActions';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import type { CardPress } from '../../rows/VideoList';
import { Styles } from '../../theme/styles';
import { Loader } from '../../ui/components/Loader';
import { openResult } from './cardPress';
import { SearchContent } from './SearchContent';
import { SearchInput } from './SearchInput';
import type { Row } from './shownResults';
import { useSearchQuery } from './useSearchQuery';
import { useSearchRows } from './useSearchRows';

const NO_ROWS: readonly Row[] = [];

/**
 * The way into the screen: a loader until the popular rows have come, or failed; then the first
 * search, from which on focus is left to the viewer.
 */
function useFirstLoad(isFetching: boolean, rows: readonly Row[]) {
  // Fetching that is false at mount doesn't count as finished: only true followed by false leads
  // to "done". The next change of the flag is then taken for the first search.
  const phase = useRef<'notStarted' | 'loading' | 'done'>('notStarted');
  const [initialContent, setInitialContent] = useState<readonly Row[]>();
  const [didFirstSearch, setDidFirstSearch] = useState(false);
  // The effect runs on the flag alone, so it reads the rows through this ref; otherwise it would
  // need them as a dependency and run at each change of theirs.
  const latest = useRef(rows);
  latest.current = rows;
  useEffect(() => {
    if (phase.current === 'done') setDidFirstSearch(true);
    else if (isFetching) phase.current = 'loading';
    else if (phase.current === 'loading') {
      phase.current = 'done';
      // An empty array still counts as content, so the loader goes away even when the popular rows
      // failed or hold nothing.
      setInitialContent(latest.current.filter(({ contentList }) => contentList.length));
    }
  }, [isFetching]);
  return { initialContent, didFirstSearch, setDidFirstSearch };
}

function Search() {
  const dispatch = useDispatch();
  const { analytics } = useContext(AnalyticsContext);
  // A route opened without parameters has none at all, hence the empty object.
  const { search: initialValue } = (useRoute().params ?? {}) as { search?: string };
  const search = useSearchRows();
  const { rows, query, isFetching } = search;
  const { sentTerm, onSearch } = useSearchQuery(search.hasFailed);
  const { initialContent, didFirstSearch, setDidFirstSearch } = useFirstLoad(isFetching, rows);
  // Letters come before results, however many rows there are to draw. The first rows come with the field:
  // a moment later, they would take the focus from who is about to press it.
  const results = useDeferredValue(search);
  const shown = didFirstSearch ? results : search;

  // This request starts the fetch that the first load waits for; without it the loader could stay.
  useEffect(() => {
    triggerAndroidDpad(true);
    dispatch(PopularActions.fetchPopularRequest());
  }, [dispatch]);

  useEffect(() => {
    if (!query) sentTerm.current = '';
  }, [query, sentTerm]);

  useEffect(() => analytics?.track(SearchEvents.OPEN), [analytics]);
  // Nothing is reported during a fetch. As the flag is a dependency, its return to false reports a
  // search even when it gives as many rows as the one before.
  useEffect(() => {
    if (isFetching) return;
    analytics?.track(
      SearchEvents.RESULTS,
      removeProtectedData({ searchTerm: sentTerm.current, searchResultsCount: rows.length }),
    );
  }, [isFetching, rows.length, analytics, sentTerm]);

  // A term that came with the route is searched at once and counts as the first search, though the
  // loader stays until the popular rows are settled. A new onSearch would run this again, so its
  // identity matters.
  useEffect(() => {
    if (!initialValue) return;
    onSearch(initialValue);
    setDidFirstSearch(true);
  }, [initialValue, onSearch, setDidFirstSearch]);

  // The handler below is made once and keeps its identity, which spares the memoised results a
  // redraw. It therefore reaches the current analytics through this ref.
  const tracker = useRef(analytics);
  tracker.current = analytics;
  const [onCardPress] = useState(
    (): CardPress => (item, isPlaylistCard) => {
      // Only these four fields are picked for tracking, while the whole item is opened.
      const { id, type, accessLevel, title } = item;
      tracker.current?.track(
        SearchEvents.CLICK,
        removeProtectedData({ id, type, accessLevel, title }),
      );
      openResult(item, isPlaylistCard);
    },
  );

  // Placed after all the hooks, since an early return above any of them would change their order
  // between renders.
  if (!initialContent) {
    return (
      <FocusableElement focusKey={FocusKeys.LOADING_INDICATOR} forceFocus style={styles.screen}>
        {() => <Loader />}
      </FocusableElement>
    );
  }
  return (
    <View style={styles.screen}>
      <SearchInput
        focusKey={FocusKeys.SEARCH_INPUT}
        onSearch={onSearch}
        searchTerm={sentTerm.current}
        didFirstSearch={didFirstSearch}
        initialValue={initialValue}
      />
      <View style={styles.results}>
        <FocusGuide autoFocus>
          <SearchContent
            rows={shown.rows}
            isFetching={shown.isFetching}
            hasFailed={shown.hasFailed}
            hasPopularFailed={shown.hasPopularFailed}
            searchTerm={sentTerm.current}
            didFirstSearch={didFirstSearch}
            initialContent={initialContent ?? NO_ROWS}
            onCardPress={onCardPress}
          />
        </FocusGuide>
      </View>
    </View>
  );
}

/** Finds anything by a few letters. */
export const SearchContainer = () => (
  <ScreenContainer screenName={ROUTE_NAMES.Search} hasSidebar>
    <Search />
  </ScreenContainer>
);

const styles = StyleSheet.create({
  screen: { height: Styles.DEVICE_HEIGHT },
  results: { flex: 1, marginTop: Styles.GUTTER_BIG, marginStart: Styles.PADDING_SMALLEST },
});
