import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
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

  const update = useRef((_newUrl: string) => {});
  update.current = (newUrl) => dispatch(ViewActions.update({ newUrl, type, timezone }));
  /** A choice made while the last one is under way would start from an old address. */
  const updateWhenIdle = (newUrl: string) => {
    if (!isUpdating) update.current(newUrl);
  };

  const [typing] = useState(() => createTypingPause((url) => update.current(url)));
  useEffect(() => typing.cancel, [typing]);

  useActionHandlers({
    [ActionType.SEARCH]: ({ url, query, shown }: SearchData) => {
      // What is under way may be a search for other words, which must not have the last one.
      if (query === shown && !isUpdating) typing.cancel();
      else typing.type(query, withQuery(url, query));
    },
    [ActionType.SORT]: ({ url, sort, sortDirection }: SortData) =>
      updateWhenIdle(withSort(url, sort, sortDirection)),
    [ActionType.CLEAR_FILTERS]: ({ url }: { url: string }) => updateWhenIdle(withoutFacets(url)),
    [ActionType.APPLY_FILTER]: ({ url, facets }: { url: string; facets: FilterState }) =>
      updateWhenIdle(withFacets(url, facets)),
    [ActionType.CARDLIST_PAGE_NEXT]: ({ url }: { url: string }) =>
      dispatch(
        ViewActions.fetchNext({ attributes: { newUrl: url, type }, type, id: type, timezone }),
      ),
    [ActionType.TOGGLE_FILTER]: panels.openFilterPanel,
    [ActionType.TOGGLE_SORT]: panels.openSortPanel,
  });

  // What lies over the page would keep the way out of its error from the viewer.
  const { isKeyboardOverlayOpen, closeKeyboardOverlay } = useKeyboardOverlay();
  const { closePanels } = panels;
  useEffect(() => {
    if (!hasFailed) return;
    closePanels();
    if (isKeyboardOverlayOpen) closeKeyboardOverlay();
  }, [hasFailed, closePanels, isKeyboardOverlayOpen, closeKeyboardOverlay]);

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
    () => ({ ...shared, filterState, setFilterState }),
    [
      filterState,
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
