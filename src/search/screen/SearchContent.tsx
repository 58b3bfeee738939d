/*
 * Draws what lies below the search input: a message when there is one, and under it the list of
 * rows. The rows from the store, those the screen opened with and a suggestion made from popular
 * or default content go into one decision, which gives both the rows and the message. Each row
 * scrolls into view on focus and asks for its own next page, through the popular or the search
 * action depending on its bucket id. The component is memoised, so it redraws for new props, for
 * its store selections or for a context it reads.
 */
import { memo, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Platform } from '../../core/platform/Platform';
import { MenuSelectors } from '../../data/content/menu/selectors';
import { ContentSelectors } from '../../data/content/selectors';
import { getSearchFilterType } from '../../data/search/hosted/buckets';
import { getRealmFacetFilters, getSearchFilters } from '../../data/search/hosted/filters';
import { PopularActions, type PopularType, PopularTypes } from '../../data/search/popularActions';
import { LegacySearchActions } from '../../data/search/searchActions';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { useFocusScroll } from '../../focus/useFocusScroll';
import {
  BUTTON_LABELS,
  ERROR_DESCRIPTION_LABELS,
  ERROR_TITLE_LABELS,
  TRANSLATION_LABELS,
} from '../../i18n/labelKeys';
import { useIsRTL } from '../../i18n/RTLContext';
import { useTranslate } from '../../i18n/TranslationContext';
import { navigate } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { Bucket } from '../../rows/Bucket';
import type { CardPress } from '../../rows/VideoList';
import type { RootState } from '../../store/rootReducers';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { ErrorView } from '../../ui/components/ErrorView';
import { Loader } from '../../ui/components/Loader';
import { SEARCH_CONTAINER_BLANK_SPACE_HEIGHT } from './constants';
import { getDefaultSection } from './getDefaultSection';
import {
  getFallbackRow,
  getShownResults,
  isFallback,
  type Row,
  type SearchMessage,
} from './shownResults';

const SECTION = 'search';
const IN_THE_MIDDLE = 0.5;

/**
 * Widened to strings so that any bucket id can be looked up in it.
 */
const popularTypes: readonly string[] = Object.values(PopularTypes);

/**
 * The function returned keeps the search term of the render that made it, so a page that waits for
 * its filters is still asked for with that term.
 */
function useNextPage(searchTerm: string) {
  const dispatch = useDispatch();
  return async ({ bucketId, paging }: Row) => {
    // A row without a page number counts as being on page 0: missing gives 1, and 2 gives 3. The
    // paging object itself has to be there.
    const page = (paging.page ?? 0) + 1;
    if (popularTypes.includes(bucketId)) {
      const query = { bucketId: bucketId as PopularType, p: page };
      dispatch(PopularActions.fetchPopularNextPageRequest(query));
      return;
    }
    // Filters that can't be had end the request quietly: nothing is dispatched, and the rows
    // already shown stay.
    const facetFilters = await getRealmFacetFilters().catch(() => undefined);
    if (!facetFilters) return;
    // The bucket id is turned back into its filter's label. If no known filter has that label, the
    // label alone is sent.
    const label = getSearchFilterType({ bucketId });
    dispatch(
      LegacySearchActions.fetchSearchNextPageRequest({
        query: searchTerm,
        page,
        filter: getSearchFilters().find((filter) => filter.label === label) ?? { label },
        facetFilters,
        locale: Platform.locale(),
      }),
    );
  };
}

/**
 * Has a text for each message but the loader; a new kind of message needs an entry here, as the
 * lookup below goes by its name.
 */
const TEXTS = {
  nothingFound: {
    title: ERROR_TITLE_LABELS.NO_RESULTS,
    subtitle: ERROR_DESCRIPTION_LABELS.NO_RESULTS_SUBTITLE,
  },
  failed: {
    title: ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE,
    subtitle: ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE,
  },
} as const;

type MessageProps = { message: SearchMessage; hasHomeButton: boolean; noForceFocus: boolean };

/**
 * The loader and the errors share one box of fixed height, so going from one to the other doesn't
 * move the rows below. The key gives each kind of error a fresh view.
 */
function Message({ message, hasHomeButton, noForceFocus }: MessageProps) {
  const isRTL = useIsRTL();
  const homeButton = {
    text: BUTTON_LABELS.HOME,
    focusKey: `${FocusKeys.ERROR_BUTTON}-search`,
    noForceFocus,
    onPress: () => navigate(STACK_NAMES.Main, { screen: ROUTE_NAMES.Home }),
  };
  return (
    <View style={[styles.message, isRTL && Platform.isWebBased && styles.besideSidebar]}>
      {message === 'loader' ? (
        <Loader />
      ) : (
        <ErrorView
          key={message}
          {...TEXTS[message]}
          allowVerticalNavigation
          buttons={hasHomeButton ? [homeButton] : undefined}
          contentContainerStyles={hasHomeButton && styles.lowered}
        />
      )}
    </View>
  );
}

type Props = {
  rows: readonly Row[];
  isFetching: boolean;
  hasFailed: boolean;
  hasPopularFailed: boolean;
  searchTerm: string;
  /**
   * Once true, the home button no longer forces focus to itself and the first row no longer asks
   * for it, so neither draws the viewer away from typing.
   */
  didFirstSearch: boolean;
  /** The rows that had something when the screen opened. */
  initialContent: readonly Row[];
  onCardPress: CardPress;
};

/** The rows below the input. */
export const SearchContent = memo(function SearchContent(props: Props) {
  const { searchTerm, didFirstSearch, initialContent, onCardPress, isFetching } = props;
  const { translate } = useTranslate();
  const menus = useSelector((state: RootState) => MenuSelectors.getState(state).menus);
  const section = getDefaultSection(menus);
  // Each mounted screen makes its own selector, once, instead of a new one at each render.
  const getSectionRows = useMemo(ContentSelectors.makeGetSectionBucketsDenormalized, []);
  // The default section's rows are read even while there are results, as they may be needed for
  // the suggestion.
  const defaultRows = useSelector((state: RootState) => getSectionRows(state, section, true));

  const title = translate(TRANSLATION_LABELS.POPULAR_VIDEOS);
  // Keeps the suggestion's identity until the opening rows, the default rows or the translated
  // title change.
  const fallback = useMemo(
    () => getFallbackRow(initialContent, defaultRows, title),
    [initialContent, defaultRows, title],
  );
  // Rows and message can both be present, for example a suggestion under a note that nothing was
  // found. The home button is offered only when there is no suggestion.
  const { rows, message } = getShownResults({ ...props, fallback });
  const fetchNextPage = useNextPage(searchTerm);
  const { listProps, scrollTo } = useFocusScroll<Row>({
    dataLength: rows.length,
    viewPosition: IN_THE_MIDDLE,
  });

  /** Results come while the viewer types. */
  const isFirstFocused = Platform.isAndroid && !searchTerm && !didFirstSearch && !isFetching;
  // An empty section name also falls back to the search section, hence || and not ??. On tvOS rows
  // don't report focus, so this list isn't scrolled from here.
  const renderRow = ({ item, index }: { item: Row; index: number }) => (
    <FocusContainer hasBottomMargin>
      <Bucket
        data={item}
        items={item.contentList}
        index={index}
        section={item.section || SECTION}
        onCardPress={onCardPress}
        onRowFocusChange={Platform.isTVOS ? undefined : scrollTo}
        shouldFocusFirstRow={index === 0 && isFirstFocused}
        isLastBucket={index === rows.length - 1}
        isNearFocus
        fetchNextPage={() => {
          // A suggestion has no further pages of its own.
          if (!isFallback(item)) fetchNextPage(item);
        }}
      />
    </FocusContainer>
  );

  // The list skips redrawing rows when its props are equal, so what renderRow reads besides the
  // data goes into extraData. On tvOS the height is explicit: one row gets the blank space alone,
  // two or more get the extra gutter too.
  return (
    <>
      {message && (
        <Message message={message} hasHomeButton={!fallback} noForceFocus={didFirstSearch} />
      )}
      <FlatList
        {...listProps}
        data={rows}
        keyExtractor={({ bucketId }) => bucketId}
        renderItem={renderRow}
        extraData={[didFirstSearch, isFetching, searchTerm]}
        style={
          Platform.isTVOS
            ? {
                height:
                  SEARCH_CONTAINER_BLANK_SPACE_HEIGHT +
                  (rows.length > 1 ? Styles.GUTTER_XXLARGE : 0),
              }
            : styles.list
        }
        showsVerticalScrollIndicator={false}
      />
    </>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  message: { height: em(12), marginBottom: em(4) },
  besideSidebar: { marginLeft: em(10) },
  lowered: { top: Styles.GUTTER_LARGE },
});
