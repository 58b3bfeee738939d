import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ViewType } from '../../data/content/enums';
import { ViewActions, ViewSelectors } from '../../data/content/view/viewData';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { getTimezoneTZ } from '../../i18n/dates';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import type { FilterState } from '../../plenar/context/ComponentsContext';
import { ActionType } from '../../plenar/elements';
import { useStore } from '../../store/useStore';
import { Loader } from '../../ui/components/Loader';
import { useOverlayBackKey } from '../../ui/overlays/useOverlayBackKey';
import { ComposedPage } from '../page/ComposedPage';
import { styles } from '../page/styles';
import { useActionHandlers } from '../page/useActionHandlers';
import { useButtonActions } from '../page/useButtonActions';
import { createTypingPause } from './typingPause';
import { withFacets, withoutFacets, withQuery, withSort } from './viewAddress';

const timezone = getTimezoneTZ();

type SearchData = { url: string; query: string; shown?: string };
type SortData = { url: string; sort: string; sortDirection: string };

/** Results that the service composes: searched, filtered and sorted by the address of their view. */
export function ComposedSearchPage({ type = ViewType.SEARCH }: { type?: ViewType }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const [filterState, setFilterState] = useState<FilterState>();
  const panels = useButtonActions();
  const { isUpdating = false, error: hasFailed = false } =
    useStore((state) => ViewSelectors.getViewByTypeAndId(state, type, type)) ?? {};

  // The address of the page that the viewer wants, and of the one that was asked for last.
  const wanted = useRef('');
  const asked = useRef('');
  const update = useRef(() => {});
  update.current = () => {
    asked.current = wanted.current;
    dispatch(ViewActions.update({ newUrl: wanted.current, type, timezone }));
  };
  /** What is chosen while the last choice is under way builds on that, and is asked for after it. */
  const choose = (url: string, change: (address: string) => string) => {
    wanted.current = change(isUpdating ? wanted.current : url);
    if (!isUpdating) update.current();
  };
  // Before the page of the last choice is drawn without the newer one.
  useLayoutEffect(() => {
    if (!isUpdating && !hasFailed && wanted.current !== asked.current) update.current();
  }, [isUpdating, hasFailed]);

  const [typing] = useState(() =>
    createTypingPause((text) => {
      wanted.current = withQuery(wanted.current, text);
      update.current();
    }),
  );
  useEffect(() => typing.cancel, [typing]);
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  // The failure of older words is no news to who waits for newer ones.
  useLayoutEffect(() => {
    if (hasFailed && !isKeyboardOverlayOpen) typing.flush();
  }, [hasFailed, isKeyboardOverlayOpen, typing]);

  useActionHandlers({
    [ActionType.SEARCH]: ({ url, query, shown }: SearchData) => {
      // A choice that is under way, or has failed, isn't in the page's address.
      if (!isUpdating && !hasFailed) wanted.current = url;
      // A search for other words, under way or failed, must not have the last one.
      if (query === shown && !isUpdating && !hasFailed) typing.cancel();
      else typing.type(query);
    },
    [ActionType.SORT]: ({ url, sort, sortDirection }: SortData) =>
      choose(url, (address) => withSort(address, sort, sortDirection)),
    [ActionType.CLEAR_FILTERS]: ({ url }: { url: string }) => choose(url, withoutFacets),
    [ActionType.APPLY_FILTER]: ({ url, facets }: { url: string; facets: FilterState }) =>
      choose(url, (address) => withFacets(address, facets)),
    [ActionType.CARDLIST_PAGE_NEXT]: ({ url }: { url: string }) =>
      dispatch(
        ViewActions.fetchNext({ attributes: { newUrl: url, type }, type, id: type, timezone }),
      ),
    [ActionType.TOGGLE_FILTER]: panels.openFilterPanel,
    [ActionType.TOGGLE_SORT]: panels.openSortPanel,
  });

  // What lies over the page would keep the way out of its error from the viewer.
  const { closePanels } = panels;
  useEffect(() => {
    if (hasFailed) closePanels();
  }, [hasFailed, closePanels]);

  const isPanelOpen = panels.shouldShowFilterPanel || panels.shouldShowSortPanel;
  useOverlayBackKey(navigation, panels.closePanels, isPanelOpen);
  useOverlayBackKey(
    navigation,
    () => panels.setSecondaryPanelShowing(false),
    isPanelOpen && panels.secondaryPanelShowing,
  );

  const { handleWatchlistAction: _handleWatchlistAction, ...shared } = panels;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the operations keep their identity
  const components = useMemo(
    () => ({ ...shared, filterState, setFilterState, isUpdating }),
    [
      filterState,
      isUpdating,
      panels.shouldShowFilterPanel,
      panels.shouldShowSortPanel,
      panels.secondaryPanelShowing,
    ],
  );

  return (
    <View style={styles.searchContainer}>
      <ScreenContainer screenName={ROUTE_NAMES.Search} hasSidebar>
        {isUpdating && <Loader containerStyle={styles.loader} />}
        <ComposedPage type={type} id={type} ComponentContext={components} />
        {isPanelOpen && <View style={styles.dimOverlay} />}
      </ScreenContainer>
    </View>
  );
}

/** Everything there is, without words to search by. */
export const ComposedGridPage = () => <ComposedSearchPage type={ViewType.GRID} />;
