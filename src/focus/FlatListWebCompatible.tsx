/*
 * Draws a FlatList whose items the remote can reach, either as cards or, with isVerticalParent, as
 * rows that hold focusable things of their own. Focus news from both goes through one handler,
 * which tells the caller, scrolls where the platform needs it and lets useFurtherPages know the
 * position. That handler stays the same function for the list's life and reads the caller's newest
 * callbacks from a ref, as cards are redrawn only when certain props differ. Guides around the
 * list, its header and its footer carry the system's focus over gaps to the first or last card.
 */
import { NavigationContext } from '@react-navigation/native';
import {
  type ComponentType,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useContext,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { getWindowSize } from '../core/platform/platformHelpers';
import type { ContentItem } from '../data/content/types';
import { useIsRTL } from '../i18n/RTLContext';
import { shouldAnimateScroll } from '../theme/animationSwitches';
import { Styles } from '../theme/styles';
import { FocusableElement } from './FocusableElement';
import { FocusContainer } from './FocusContainer';
import { FocusGuide } from './FocusGuide';
import { SCALE_SIZE } from './focusKeys';
import { FLATLIST_THROTTLE, getDefaultAccessibilityLabel } from './listHelpers';
import { useFocusScroll } from './useFocusScroll';
import { useFurtherPages } from './useFurtherPages';

/**
 * Read once when the module loads. FlatList counts its window in visible lengths, not in items or
 * pixels.
 */
export const WINDOW_SIZE = getWindowSize();

const ITEMS_AHEAD = 5;
/**
 * In FlatList's terms 0 is the start of the visible area and 1 its end, so 0.3 lies somewhat
 * before the middle.
 */
const ROW_POSITION = 0.3;
/** As many cards of a row as the widest screen shows; the rest follows at once. */
const CARDS_IN_VIEW = 7;

/**
 * Only cards get `focused`; a row drawn by renderRow receives the plain info without it.
 */
type ItemInfo<Item> = ListRenderItemInfo<Item> & { focused?: boolean };
type PressHandler = (event?: unknown) => void;

/** What lists read of an item, if it is content. */
const asContent = (item: unknown) => (item ?? {}) as ContentItem & { videoID?: string | number };

export type FocusListProps<Item = ContentItem> = Omit<
  FlatListProps<Item>,
  'renderItem' | 'data'
> & {
  ref?: Ref<FlatList<Item>>;
  data?: readonly Item[];
  renderItem: (info: ItemInfo<Item>) => ReactElement | null;
  /** Gives an item's press handler. */
  onEnterPress?: (item: Item) => PressHandler;
  /**
   * Called both when focus comes and when it goes.
   */
  onIndexFocusChange?: (index: number, isFocused: boolean) => void;
  fetchNext?: () => void;
  /**
   * Without it fetchNext is ignored, even if given.
   */
  canPaginate?: boolean;
  /** The first part of the items' focus keys. */
  focusKeyItemType?: string;
  /**
   * An empty result falls back to the key that the list builds itself. Keys given here must differ
   * within the list.
   */
  itemFocusKey?: (item: Item) => string | undefined;
  /** The first item takes focus. */
  forceFocus?: boolean;
  /** Its cards show their focus by their frame: what else changes in them is drawn right after. */
  hasFramedCards?: boolean;
  /** The items are rows of their own. */
  isVerticalParent?: boolean;
  /**
   * Has an effect only on Android and together with isVerticalParent.
   */
  shouldScroll?: boolean;
  buildAccessibilityLabel?: (item: Item) => string;
  listTitle?: string;
  nextFocusUp?: number;
  disableZoom?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  /**
   * Width already taken beside the cards, subtracted from what the guide at the end of the list
   * fills.
   */
  footerFillOffset?: number;
  isLastBucket?: boolean;
  lastFocusGuideHeight?: number;
};

type WrappedProps<Item> = {
  item: Item;
  index: number;
  /** Makes the focus handler of an index. */
  onFocusChange: (index: number) => (isFocused: boolean) => void;
  onEnterPress?: (item: Item) => PressHandler;
  children: (focused: boolean) => ReactElement | null;
  style?: StyleProp<ViewStyle>;
  focusableRef?: (view: View | null) => void;
  focusKey?: string;
  accessibilityLabel?: string;
  forceFocus?: boolean;
  nextFocusUp?: number;
  disableZoom?: boolean;
  isFocusRestorable?: boolean;
  isFramed?: boolean;
  disabled?: boolean;
  testID?: string;
  listTitle?: string;
  /**
   * Not used for drawing: it is here to be compared, and is taken out before the rest goes to
   * FocusableElement.
   */
  extraData?: unknown;
};

/**
 * A change in any other prop, such as children, style or onEnterPress, does not redraw a card by
 * itself. A renderItem that reads outside state must therefore have that state passed as
 * extraData, or mounted cards keep their old look.
 */
const REDRAWN_FOR = [
  'index',
  'forceFocus',
  'nextFocusUp',
  'onFocusChange',
  'extraData',
  'listTitle',
  'disabled',
] as const;

/**
 * Compared by identity, so a changed programmes array must be a new array. If watchProgress goes
 * from 10 to 20 the card is redrawn; a new item object with the same three values is not enough.
 */
const REDRAWN_FOR_FIELDS = ['accessLevel', 'programmes', 'watchProgress'] as const;

const isSameCard = (before: WrappedProps<unknown>, after: WrappedProps<unknown>) =>
  REDRAWN_FOR.every((name) => before[name] === after[name]) &&
  REDRAWN_FOR_FIELDS.every((name) => asContent(before.item)[name] === asContent(after.item)[name]);

/** One item with its focus; drawn again only for what can change how it looks. */
export const WrappedRenderItem = memo(function WrappedRenderItem<Item>({
  item,
  index,
  onFocusChange,
  onEnterPress,
  style,
  extraData: _extraData,
  ...focusable
}: WrappedProps<Item>) {
  // Both makers run on each draw, so the press handler belongs to the item of the last draw, not
  // to one that arrived since without a redraw.
  return (
    <FocusableElement
      {...focusable}
      onFocusChange={onFocusChange(index)}
      onEnterPress={onEnterPress?.(item)}
      style={style}
    />
  );
}, isSameCard) as <Item>(props: WrappedProps<Item>) => ReactElement;

/**
 * Fire TV is Android too, but keeps its vertical lists scrollable; see scrollEnabled below.
 */
const isAndroidTelevision = Platform.isAndroidTV && !deviceFlags.isFireTV;

/** Each card is one element already, and needs none around it. */
const Cell = ({ children }: { children?: ReactNode }) => children;

/**
 * FlatList takes a component or a finished element for header and footer; the guides around them
 * need an element, and null where there is none.
 */
const asElement = (Component: ComponentType | ReactElement | null | undefined) =>
  typeof Component === 'function' ? <Component /> : (Component ?? null);

/** The list of the whole app: rows and grids of cards that focus finds its way through. */
export const FlatListWebCompatible = memo(function FlatListWebCompatible<Item>({
  ref,
  data = [],
  renderItem,
  onEnterPress,
  onIndexFocusChange,
  fetchNext,
  canPaginate,
  focusKeyItemType,
  itemFocusKey,
  forceFocus,
  hasFramedCards,
  isVerticalParent = false,
  shouldScroll,
  numColumns = 1,
  buildAccessibilityLabel = (item) => getDefaultAccessibilityLabel({ item: asContent(item) }),
  listTitle,
  nextFocusUp,
  disableZoom = false,
  cardStyle,
  extraData,
  ListHeaderComponent,
  ListFooterComponent,
  footerFillOffset = 0,
  isLastBucket = false,
  lastFocusGuideHeight,
  disableVirtualization = Platform.isAndroid,
  scrollEnabled = true,
  style,
  ...list
}: FocusListProps<Item>) {
  const isRTL = useIsRTL();
  const navigation = useContext(NavigationContext);
  const scroll = useFocusScroll<Item>({
    dataLength: data.length,
    numColumns,
    viewPosition: ROW_POSITION,
    animated: shouldAnimateScroll,
  });
  // Callers get the very FlatList that useFocusScroll works with, set once it is mounted.
  useImperativeHandle(ref, () => scroll.list.current as FlatList<Item>, [scroll.list]);
  const isForcedOnce = useRef(false);
  // State and not a ref, since the guides must be drawn again once the view they lead to exists.
  const [firstItem, setFirstItem] = useState<View | null>(null);
  const [lastItem, setLastItem] = useState<View | null>(null);

  const noteFocus = useFurtherPages({
    count: data.length,
    itemsAhead: ITEMS_AHEAD,
    fetchNext: canPaginate ? fetchNext : undefined,
    isHorizontal: list.horizontal,
  });
  const latest = useRef({ onIndexFocusChange, shouldScroll });
  latest.current = { onIndexFocusChange, shouldScroll };

  // One function for the list's life: cards compare it.
  const [onFocusChange] = useState(() => (index: number) => (isFocused: boolean) => {
    // Everything not read through `latest`, isVerticalParent included, is what it was on the first
    // draw. A prop that may change during the list's life has to be added to `latest`.
    const now = latest.current;
    now.onIndexFocusChange?.(index, isFocused);
    const isScrolling = Platform.isAndroid && isVerticalParent && now.shouldScroll;
    if (isFocused && isScrolling) scroll.scrollTo(index);
    noteFocus(index, isFocused);
  });

  /** A list whose screen is not in front yet takes focus when it is next drawn there. */
  const getForceFocus = (index: number) => {
    // Once true, the answer stays true even if the screen goes behind another. FocusableElement
    // takes focus each time forceFocus turns true, so falling back to false and rising again would
    // pull focus to the first card a second time.
    if (index !== 0 || !forceFocus) return false;
    if (!isForcedOnce.current && navigation && !navigation.isFocused()) return false;
    isForcedOnce.current = true;
    return true;
  };

  // The index keeps an item that appears twice apart: with the type "card", id 12 at places 0 and
  // 3 gives card-12-0 and card-12-3.
  const getItemKey = (item: Item, index: number) =>
    itemFocusKey?.(item) ||
    `${focusKeyItemType}-${asContent(item).id ?? asContent(item).videoID}-${index}`;

  /** Guides lead to the first and the last card. */
  const getGuideRef = (index: number) => {
    if (!Platform.isTVOS) return undefined;
    // The last card is checked first, so the only card of a list is noted as the last and
    // firstItem stays null. The guide below the list allows for this by falling back to lastItem.
    if (index === data.length - 1) return setLastItem;
    return index === 0 ? setFirstItem : undefined;
  };

  const renderCard = (info: ListRenderItemInfo<Item>) => {
    const { item, index } = info;
    return (
      <WrappedRenderItem
        item={item}
        index={index}
        onFocusChange={onFocusChange}
        onEnterPress={onEnterPress}
        forceFocus={getForceFocus(index)}
        accessibilityLabel={buildAccessibilityLabel(item)}
        style={[styles.card, cardStyle]}
        focusKey={getItemKey(item, index)}
        focusableRef={getGuideRef(index)}
        nextFocusUp={nextFocusUp}
        disableZoom={disableZoom}
        isFramed={hasFramedCards}
        testID={`${asContent(item).type}-${asContent(item).id}`}
        extraData={extraData}
        listTitle={listTitle}
      >
        {(focused) => renderItem({ ...info, focused })}
      </WrappedRenderItem>
    );
  };

  // forceFocus, onEnterPress and the other card props do not reach a row; what renderItem draws
  // has to see to its own focus and presses. The row's top margin applies only on web, where
  // FocusContainer draws a box.
  const renderRow = (info: ListRenderItemInfo<Item>) => (
    <FocusContainer
      focusKey={itemFocusKey?.(info.item) || `row-${focusKeyItemType}-${info.index}`}
      onFocusChange={onFocusChange(info.index)}
      webStyles={styles.row}
    >
      <View>{renderItem(info)}</View>
    </FocusContainer>
  );

  // Width of all cards with their gutters at focused size. Were a card 200 wide, the small gutter
  // 5 and the scale 1.1, four cards would take 4 × 230 × 1.1 = 1012, leaving 1920 − 1012 + 10 =
  // 918 of a 1920 screen. Nine cards would give −347, which is why the footer's guide cuts the
  // value off at 0.
  const cardsWidth = data.length * (Styles.CARD_WIDTH + 6 * Styles.GUTTER_SMALL) * SCALE_SIZE;
  const freeWidth = Styles.DEVICE_WIDTH - footerFillOffset - cardsWidth + 2 * Styles.GUTTER_SMALL;
  // What scrolls up and down ends with its screen; rows keep the height of their cards.
  const frame = !list.horizontal && styles.fitting;
  const footer = asElement(ListFooterComponent as ComponentType);

  // Order matters in the FlatList's props: the scroll hook's override the caller's, and those
  // written out after both win over either, so a windowSize from a caller has no effect. On
  // Android televisions other than Fire TV, vertical lists are not scrollable by the system and
  // move through scrollTo on focus. isEnabledForAndroid is given even when false, so the guide's
  // view remains and the list is not mounted anew when the writing direction changes.
  return (
    <View style={[styles.column, frame]}>
      <FocusGuide autoFocus isEnabledForAndroid={!isRTL} style={frame}>
        <FlatList<Item>
          {...list}
          {...scroll.listProps}
          data={data as Item[]}
          extraData={extraData}
          numColumns={numColumns}
          CellRendererComponent={isVerticalParent || list.ItemSeparatorComponent ? undefined : Cell}
          renderItem={isVerticalParent ? renderRow : renderCard}
          ListHeaderComponent={
            ListHeaderComponent ? (
              <FocusGuide destinations={firstItem ? [firstItem] : []}>
                {asElement(ListHeaderComponent as ComponentType)}
              </FocusGuide>
            ) : undefined
          }
          ListFooterComponent={
            lastItem ? (
              <FocusGuide destinations={[lastItem]} fill widthToFill={Math.max(0, freeWidth)}>
                {footer}
              </FocusGuide>
            ) : (
              footer
            )
          }
          scrollEventThrottle={FLATLIST_THROTTLE}
          initialNumToRender={
            list.initialNumToRender ?? (list.horizontal ? CARDS_IN_VIEW : undefined)
          }
          windowSize={WINDOW_SIZE}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          scrollEnabled={scrollEnabled && !(isAndroidTelevision && isVerticalParent)}
          disableVirtualization={disableVirtualization}
          style={[
            styles.list,
            { maxWidth: isRTL ? narrowerWidth : widestWidth },
            isVerticalParent ? styles.rows : styles.cards,
            style,
          ]}
        />
      </FocusGuide>
      {isLastBucket && lastFocusGuideHeight ? (
        <FocusGuide
          destinations={[firstItem ?? lastItem].filter((view) => view !== null)}
          style={{ height: lastFocusGuideHeight, marginStart: Styles.SIDEBAR_EXPANDED }}
        />
      ) : null}
    </View>
  );
}) as <Item = ContentItem>(props: FocusListProps<Item>) => ReactElement;

/**
 * Were the screen 1920 wide, the collapsed sidebar 80 and the larger gutter 40, lists could be
 * 1800 wide, and 1760 when written from right to left.
 */
const widestWidth = Styles.DEVICE_WIDTH - Styles.SIDEBAR_COLLAPSED - Styles.GUTTER_LARGER;
const narrowerWidth = widestWidth - Styles.GUTTER_LARGER;

/**
 * React Native views do not shrink unless told to, so without `fitting` a vertical list could grow
 * past its screen.
 */
const styles = StyleSheet.create({
  column: { flexDirection: 'column' },
  fitting: { flexShrink: 1 },
  card: { flexDirection: 'row' },
  row: { marginTop: Styles.GUTTER_SMALLER },
  list: { borderWidth: 1, borderColor: 'transparent', alignSelf: 'flex-start' },
  cards: { marginEnd: Styles.GUTTER },
  rows: { height: '100%' },
});
