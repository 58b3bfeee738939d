/*
 * Draws the built cards of an element as a grid of rows or as a single list, keeps the entry with
 * focus scrolled into view and asks for more cards as focus nears the end. ComposedCardList drops
 * null cards and passes the rest to the memoised Cards, which skips a draw when the cards are the
 * same, so its callbacks read the newest props through a ref. In a grid, row focus and the down
 * key both lead to requestRows and on through a throttle that all grids share; in other lists the
 * focus of a card sends the action directly.
 */
import throttle from 'lodash.throttle';
import {
  memo,
  type ReactNode,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { FlatList, type LayoutChangeEvent, View } from 'react-native';
import { ViewType } from '../../../data/content/enums';
import { ViewSelectors } from '../../../data/content/view/viewData';
import { WINDOW_SIZE } from '../../../focus/FlatListWebCompatible';
import { FocusGuide } from '../../../focus/FocusGuide';
import { TVEventKeys } from '../../../focus/remoteKeys';
import { useTrapFocusForwardProps } from '../../../focus/ScreenContainer';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { useKeyPress } from '../../../focus/useKeyPress';
import { isNativeKeyboardOpen, useKeyboardOverlay } from '../../../keyboard/contexts';
import { getActiveSceneName } from '../../../navigation/navigationService';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import type { AdapterProps, ElementAction } from '../../../plenar/adapter';
import { ComponentsContext } from '../../../plenar/context/ComponentsContext';
import { CardListType } from '../../../plenar/elements';
import { ThemeProvider, useTheme } from '../../../plenar/ThemeProvider';
import { useStore } from '../../../store/useStore';
import { isLowResolution } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { ErrorView } from '../../../ui/components/ErrorView';
import { LoadingCard } from '../../../ui/components/LoadingCard';
import { ComposedPageContext } from '../../page/ComposedPageContext';
import { theme } from '../../page/composedTheme';
import { ComposedCard } from './ComposedCard';
import { ComposedCardGridRow } from './ComposedCardGridRow';
import { chunkArray, getGroupIndex } from './cardText';
import type { CardElement } from './cardTypes';
import { isSameCards } from './isSameCards';
import { COLUMNS, GRID_CARD_WIDTH, ROW_MARGIN, styles } from './styles';

type Attributes = {
  type?: string;
  cards?: (CardElement | null)[];
  /** In a grid a button, whose action asks for more; in other lists that action itself. */
  actions?: { next?: ElementAction & { action?: ElementAction } };
  title?: ReactNode;
};
type Props = AdapterProps<Attributes>;

/**
 * Counted in lengths of the visible area, as FlatList does for windowSize, not in rows.
 */
const GRID_WINDOW = 6;
const ENTRIES_PER_STEP = 5;
/**
 * Where a row with focus stands on pages other than a grid page, 0 being the top of the visible
 * area and 1 its bottom.
 */
const ROW_POSITION = 0.3;
/**
 * What the cards have of the screen's height below a search field, where they run on to its edge, and
 * below a heading alone.
 */
const SEARCH_SHARE = 0.835;
const GRID_SHARE = 0.885;
const CARD_POSITION = 0.95;
/**
 * Within this pause lodash runs the first call at once and the last one at the end. A request can
 * thus run late, so it looks up its action and the busy flag only when it runs.
 */
const PAGE_PAUSE_IN_MS = 1000;

/** Further pages of all grids pass here. */
const requestGridPage = throttle((request: () => void) => request(), PAGE_PAUSE_IN_MS);

/** Pages made of what was found, of which nothing may be left. */
const RESULT_PAGES: readonly string[] = [ViewType.SEARCH, ViewType.GRID];

/**
 * No card takes focus by itself from who types or filters, nor from who has done so: a search begins in
 * its field, and what is found later comes while the viewer is somewhere on the page.
 */
function useIsListInFront(isFilled: boolean) {
  const { type } = useContext(ComposedPageContext);
  // On a search page this is true from the first draw, and nothing sets it back to false, so no
  // card there is given focus by force.
  const hasViewer = useRef(type === ViewType.SEARCH);
  useEffect(() => {
    // The effect runs after the draw that brought the cards, so on a grid page that first draw may
    // still hand focus to a card, while later ones may not.
    if (isFilled && RESULT_PAGES.includes(type)) hasViewer.current = true;
  }, [isFilled, type]);
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  const { shouldShowFilterPanel, shouldShowSortPanel, shouldKeepFocus } =
    useContext(ComponentsContext);
  const isTyping = isNativeKeyboardOpen.current || isKeyboardOverlayOpen;
  const isPanelOpen = shouldShowFilterPanel || shouldShowSortPanel;
  return !isTyping && !isPanelOpen && !shouldKeepFocus && !hasViewer.current;
}

function NoResults({ isEmpty }: { isEmpty: boolean }) {
  const { type } = useContext(ComposedPageContext);
  const isUpdating = useStore(
    (state) => ViewSelectors.getViewByTypeAndId(state, type, type)?.isUpdating,
  );
  // While the view is updating, an empty list does not yet mean that nothing was found.
  if (!isEmpty || isUpdating || !RESULT_PAGES.includes(type)) return null;
  return (
    <View style={styles.noResults}>
      <ErrorView
        title="noResults"
        subtitle="noResultsSubtitle"
        style={styles.noResultsWords}
        contentContainerStyles={styles.noResultsText}
      />
    </View>
  );
}

type CardsProps = {
  cards: readonly CardElement[];
  type?: string;
  title?: ReactNode;
  /** Always the newest: the cards are drawn again for nothing but other cards. */
  latest: RefObject<Props>;
};

const getListAreaStyle = () =>
  getActiveSceneName() === ROUTE_NAMES.Search ? styles.searchArea : styles.rowArea;

/**
 * Made once, so that each draw of a grid gives the provider the same object.
 */
const gridTheme = { ...theme, cardWidth: GRID_CARD_WIDTH };

/** A grid page shows as many rows as fit in whole, the one with focus below the one before it. */
function useWholeRows() {
  const isGridPage = useContext(ComposedPageContext).type === ViewType.GRID;
  const [rowHeight, setRowHeight] = useState(0);
  const space = Styles.DEVICE_HEIGHT * (isGridPage ? GRID_SHARE : SEARCH_SHARE);
  // Before a row is measured the whole space stands in for its height, which gives one row. With a
  // space of 900 and rows of 400 two fit, and a row taller than the space still counts as one.
  const count = Math.max(1, Math.floor(space / (rowHeight || space)));
  const position = useRef(ROW_POSITION);
  // With 4 rows in view the position is 1/3: the room left beside the row is 3 rows, and a third
  // of it keeps one row above. With one or two rows in view the focused one goes to the top.
  if (isGridPage) position.current = count > 2 ? 1 / (count - 1) : 0;
  const measureRow = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    // A layout height leaves out margins, so one ROW_MARGIN is added for each side.
    const { height } = nativeEvent.layout;
    // Behind another page nothing has a size.
    if (height) setRowHeight(height + 2 * ROW_MARGIN);
  }, []);
  // Once a row is measured, the area of a grid page shrinks to whole rows, such as 2 * 400 = 800
  // out of 900. Until then, and on other pages, it takes the whole space.
  return {
    position,
    measureRow,
    gridHeight: isGridPage && rowHeight ? count * rowHeight : space,
    endRoom: isGridPage ? undefined : styles.endRoom,
  };
}

const Cards = memo(
  ({ cards, type, title, latest }: CardsProps) => {
    const isGrid = type === CardListType.GRID;
    const { isUpdating } = useContext(ComposedPageContext);
    const pageTheme = useTheme();
    const isInFront = useIsListInFront(cards.length > 0);
    const forwardTrap = useTrapFocusForwardProps();
    // An entry is a row in a grid and a card elsewhere, so the indexes for scrollTo and the number
    // in count change their meaning with it. If COLUMNS were 4, nine cards would make three rows,
    // the last with one card.
    const entries: readonly (CardElement | CardElement[])[] = isGrid
      ? chunkArray(cards, COLUMNS)
      : cards;
    const { position, measureRow, gridHeight, endRoom } = useWholeRows();
    const { listProps, scrollTo } = useFocusScroll<CardElement | CardElement[]>({
      dataLength: entries.length,
      viewPosition: CARD_POSITION,
    });

    // The focus callbacks keep their identity when cards are added, so they read the length from
    // this ref instead of holding an old one.
    const count = useRef(0);
    count.current = entries.length;

    const isBusy = useRef(false);
    isBusy.current = Boolean(isUpdating);
    const focusedRow = useRef(0);
    /** Once for each page: one that is under way would come twice, one that failed is asked again. */
    const requestRows = useCallback(() => {
      // Goes on only from the last row but one: with 10 rows, index 8 gives 8 + 2 = 10 and asks,
      // index 7 does not.
      if (focusedRow.current + 2 < count.current) return;
      requestGridPage(() => {
        const { actions, onAction } = latest.current;
        const next = actions?.next?.action;
        if (next && !isBusy.current) onAction?.(next);
      });
    }, [latest]);
    const onRowFocus = useCallback(
      (row: number) => {
        // The position is read from its ref at the moment of focus, so measuring a row does not
        // make this callback anew.
        scrollTo(row, { viewPosition: row ? position.current : 0, animated: !isLowResolution });
        // Has to be set before requestRows, which compares it with the number of rows.
        focusedRow.current = row;
        requestRows();
      },
      [scrollTo, requestRows, position],
    );
    // On the last row there is no move left to wait for.
    useKeyPress((key) => {
      if (isGrid && key === TVEventKeys.down) requestRows();
    });
    const onCardFocus = useCallback(
      (index: number) => {
        scrollTo(index);
        const { actions, onAction } = latest.current;
        // An exact match, so with 10 cards index 8 asks and the step on to index 9 does not ask
        // again.
        if (actions?.next && index + 2 === count.current) onAction?.(actions.next);
      },
      [scrollTo, latest],
    );

    const drawEntry = (entry: CardElement | CardElement[], index: number) => {
      if (Array.isArray(entry)) {
        return (
          <ComposedCardGridRow
            arr={entry}
            index={index}
            onFocus={onRowFocus}
            forceFocus={isInFront}
            onLayout={index === 0 ? measureRow : undefined}
          />
        );
      }
      const { key } = entry.props.context;
      // The index counts within one list, so for a card in a group the key must name group 0 as
      // well: elements[0]-groups[2]-cards[0] has index 0 but is not the first card.
      const isFirst = index === 0 && (!key.includes('groups') || getGroupIndex(key) === 0);
      return (
        <ComposedCard
          item={entry}
          index={index}
          onFocus={onCardFocus}
          forceFocus={isInFront && isFirst}
        />
      );
    };

    return (
      <ThemeProvider theme={isGrid ? gridTheme : pageTheme}>
        {!!title && <View style={styles.title}>{title}</View>}
        <View
          {...forwardTrap}
          style={isGrid ? [styles.gridArea, { height: gridHeight }] : getListAreaStyle()}
        >
          <FocusGuide autoFocus isEnabledForAndroid style={styles.fitting}>
            <NoResults isEmpty={cards.length === 0} />
            <FlatList
              {...listProps}
              testID="search-result-list"
              data={entries}
              keyExtractor={(entry, index) =>
                Array.isArray(entry) ? `row-${index}` : entry.props.context.key
              }
              renderItem={({ item, index }) => drawEntry(item, index)}
              horizontal={type === CardListType.HORIZONTAL}
              scrollEnabled={false}
              showsHorizontalScrollIndicator={false}
              showsVerticalScrollIndicator={false}
              windowSize={isGrid ? GRID_WINDOW : WINDOW_SIZE}
              initialNumToRender={ENTRIES_PER_STEP}
              maxToRenderPerBatch={ENTRIES_PER_STEP}
              ListFooterComponent={isUpdating ? <LoadingCard paginatingRow /> : null}
              style={!isGrid && styles.list}
              contentContainerStyle={[
                isGrid ? endRoom : styles.listContent,
                type === CardListType.HORIZONTAL && styles.rowContent,
              ]}
            />
          </FocusGuide>
        </View>
      </ThemeProvider>
    );
  },
  (before, after) => isSameCards(before.cards, after.cards),
);
Cards.displayName = 'ComposedCards';

/** The "cardList" element: results in a grid, or the cards of one part of the schedule. */
export function ComposedCardList(props: Props) {
  const { type, cards = [], title } = props;
  const latest = useRef(props);
  // Written during the draw, since Cards may skip its own; its callbacks still find the newest
  // actions and onAction here.
  latest.current = props;
  // Nulls go before anything counts the cards, so that rows have no gaps and isSameCards can read
  // the props of each entry.
  const built = cards.filter((card) => card !== null);
  return <Cards cards={built} type={type} title={title} latest={latest} />;
}
