/*
 * Leads the viewer through the types of options and draws the choice for the current one.
 * usePartitions holds the state, such as the current type, the chosen values and the errors; the
 * component turns it into props for tiles and tabs, and their presses go back to that flow. The
 * body is laid out by the holder's renderWrapper if there is one, else as an accordion for a
 * column in editing mode, else as a list with one or more columns. These last two wait until the
 * room for them has been measured.
 */
import { memo, type ReactElement, type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { PartitionOption, PartitionType } from '../../../data/user/partitions/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { ERROR_DESCRIPTION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Loader } from '../../../ui/components/Loader';
import { NotLoaded } from '../../../ui/components/NotLoaded';
import {
  buildStyles,
  getColumnCount,
  PARTITION_COLORS,
  PARTITION_DEFAULT_SIZES,
  PartitionMode,
  type PartitionStyle,
} from './look';
import { Partition, type PartitionProps } from './Partition';
import { PartitionAccordion } from './PartitionAccordion';
import { PartitionTab, type PartitionTabProps } from './PartitionTab';
import { canAddMore, canBeSelected, getPrimaryLabel } from './selection';
import { type PartitionsOptions, usePartitions } from './usePartitions';

/**
 * Has the shape of a list's renderItem, with a focus handler as an extra. The tab strip and the
 * accordion pass one to scroll along with the focus.
 */
type RenderTab = (
  info: { item: PartitionType; index: number },
  onFocusChange?: (isFocused: boolean) => void,
) => ReactElement;

/** What a holder gets to lay out the options by itself. */
export type PartitionsBody = {
  type: PartitionType;
  items: PartitionOption[];
  /**
   * Already bound to the current type and selection, so a holder only has to place what it
   * returns.
   */
  renderItem: (info: { item: PartitionOption; index: number }) => ReactElement;
  onEndReached: () => void;
  /** Shown while more options are on their way. */
  footer: ReactElement | null;
  tabs: PartitionType[];
  renderTab: RenderTab;
};

type Props = PartitionsOptions &
  Pick<PartitionProps, 'getTickIcon' | 'getImage'> &
  Pick<PartitionTabProps, 'getArrowIcon'> & {
    mode: PartitionMode;
    style?: PartitionStyle;
    showHeader?: boolean;
    showFooter?: boolean;
    /**
     * Called with true for the loader below the options and with nothing for the one that fills
     * the page or the body.
     */
    getLoader?: (isInFooter?: boolean) => ReactNode;
    /** Draws the buttons of the footer, which has none without it. */
    getButton?: (
      text: string,
      onPress: () => void,
      isBackButton: boolean,
      isDisabled: boolean,
      isEditingMode?: boolean,
    ) => ReactNode;
    /**
     * Replaces Partition for each option and gets the very props that Partition would have had.
     */
    renderItem?: (tile: PartitionProps) => ReactElement;
    renderTabItem?: (tab: PartitionTabProps) => ReactElement;
    /**
     * Takes over more than the body: with it the component draws neither its own tabs nor its
     * footer. The headings stay, and so does the loader between two steps.
     */
    renderWrapper?: (body: PartitionsBody) => ReactNode;
  };

/** Around the tabs, for the frame of the one with focus. */
const FRAME_ROOM = 10;

/** The types side by side; the one with focus comes to the middle. */
export function PartitionTabs({ tabs, renderTab }: Pick<PartitionsBody, 'tabs' | 'renderTab'>) {
  // The viewer can't scroll the strip by hand, so the focus handler of each tab has to do it. All
  // tabs are rendered at the start, so that one outside the visible part exists when focus moves
  // to it.
  const { listProps, getFocusHandler } = useFocusScroll<PartitionType>({
    dataLength: tabs.length,
    viewPosition: 0.5,
  });
  return (
    <FlatList
      {...listProps}
      horizontal
      scrollEnabled={false}
      data={tabs}
      keyExtractor={({ name }) => name}
      initialNumToRender={tabs.length}
      renderItem={({ item, index }) => renderTab({ item, index }, getFocusHandler(index))}
      style={styles.tabs}
      contentContainerStyle={styles.tabsContent}
    />
  );
}

/**
 * A shared object, so that a missing style is the same value at each render and not a new one.
 */
const NO_STYLE: PartitionStyle = {};
const getSpinner = () => <Loader />;

/**
 * Lets the viewer choose teams and other favourites: one type after the other, with all saved at the
 * end, or in editing mode at will, with a button that saves what has changed.
 */
export const PartitionSteps = memo(function PartitionSteps(props: Props) {
  const { mode, style = NO_STYLE, isEditingMode = false, showHeader = true } = props;
  const { showFooter = true, getLoader = getSpinner, getButton, renderItem, renderTabItem } = props;
  const { translate } = useTranslate();
  // Gets all the props and picks out its own. The early returns further down come after this and
  // the other hooks; a new hook has to stand above them too, or React would see a changing number
  // of hooks.
  const flow = usePartitions(props);
  // Undefined until the first onLayout of the body. The grid needs the width to count its columns,
  // the accordion the height to keep the focused line near the middle.
  const [room, setRoom] = useState<{ width: number; height: number }>();
  const { types, type, index, selected, hasLoadingError, hasSavingError } = flow;
  const look = buildStyles(mode, isEditingMode, style);
  const errorText = (
    <Text style={[look.description, styles.error]}>
      {translate(ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE)}
    </Text>
  );
  // Without a type there are three cases: a loading error offers a retry, a load that hasn't
  // finished shows the loader, and one that finished without any types leaves the page empty.
  if (!type) {
    // Its texts are for a dark page, which this one may not be.
    if (hasLoadingError)
      return <NotLoaded style={StyleSheet.absoluteFill} onRetry={flow.fetchTypes} />;
    return <View style={styles.centred}>{!flow.hasLoaded && getLoader()}</View>;
  }

  const isColumn = mode === PartitionMode.COLUMN;
  // Only here can all types be closed at once, which the accordion is told by an openIndex of -1.
  const isAccordion = isColumn && isEditingMode;
  const { getTickIcon, getImage, getArrowIcon, renderWrapper } = props;
  const { items, pagingResponse } = type.options;

  const renderOption = (option: PartitionOption, more?: Partial<PartitionProps>) => {
    // Feeds two props. With maxOptions at 1, canBeAdded is false even when there is room, so a
    // focused option that isn't selected shows no empty place for a tick. With maxOptions at 3 and
    // room left, it does.
    const hasRoom = canAddMore(type, selected, option.value);
    // What comes in more is spread last and wins over the values above it. That is how the
    // accordion disables the options of a closing section, and how the lists force focus onto
    // their first option.
    const tile: PartitionProps = {
      partition: option,
      isSelected: selected.includes(option.value),
      canBeAdded: type.maxOptions > 1 && hasRoom,
      isFull: !hasRoom,
      canBePressed: canBeSelected(type, selected, option.value, isEditingMode),
      onPress: flow.press,
      mode,
      style,
      getTickIcon,
      getImage,
      ...more,
    };
    return renderItem ? renderItem(tile) : <Partition {...tile} />;
  };
  // A tab counts as selected only while its type is open, so in an accordion that is wholly closed
  // none is marked, although index still points at a type.
  const renderTab: RenderTab = ({ item, index: place }, onFocusChange) => {
    const tab: PartitionTabProps = {
      partition: item,
      isSelected: place === index && flow.isOpen,
      onPress: () => flow.selectType(place),
      onFocusChange,
      forceFocus: isAccordion && place === 0,
      mode,
      style,
      getArrowIcon: isAccordion ? getArrowIcon : undefined,
    };
    return renderTabItem ? renderTabItem(tab) : <PartitionTab {...tab} />;
  };
  const loader = <View style={styles.loader}>{getLoader(true)}</View>;
  // Holds the parts for a holder's own layout. The built-in list takes its items, footer and
  // paging from the same place, so both ways behave alike.
  const body: PartitionsBody = {
    type,
    items,
    // Only the first option asks for focus. The accordion doesn't come this way: there the first
    // tab asks for it.
    renderItem: ({ item, index: place }) => renderOption(item, { forceFocus: place === 0 }),
    onEndReached: flow.fetchMoreOptions,
    footer: flow.isFetchingOptions || pagingResponse.moreDataAvailable ? loader : null,
    tabs: types,
    renderTab,
  };

  // The order matters. The loader goes first, so that no options show while the next step loads;
  // the wrapper comes before the check of the room, since it doesn't need the measured size.
  const renderBody = () => {
    if (flow.isNextStepLoading) return getLoader();
    if (renderWrapper) return renderWrapper(body);
    if (!room) return null;
    if (isAccordion) {
      return (
        <PartitionAccordion
          types={types}
          openIndex={flow.isOpen ? index : -1}
          isFetchingOptions={flow.isFetchingOptions}
          style={style}
          height={room.height}
          renderTab={(place, onFocusChange) => {
            // The accordion hands over just a position, and indexing may give undefined as far as
            // the types can tell, hence the check before the tab is drawn.
            const item = types[place];
            return item && renderTab({ item, index: place }, onFocusChange);
          }}
          renderOption={(_, option, isReachable, onFocusChange) =>
            renderOption(option, { disabled: !isReachable, onFocusChange })
          }
          renderLoader={() => loader}
          onEndReached={flow.fetchMoreOptions}
        />
      );
    }
    // This count is part of the list's key, because a FlatList can't change numColumns once
    // mounted: going from 4 columns to 5 makes a new list. The type's name is in the key too, so
    // another type also starts with a fresh list.
    const numColumns = isColumn ? 1 : getColumnCount(room.width, style);
    return (
      <FlatListWebCompatible<PartitionOption>
        key={`${type.name}-${numColumns}`}
        data={items}
        numColumns={numColumns}
        isVerticalParent
        shouldScroll
        canPaginate
        fetchNext={body.onEndReached}
        focusKeyItemType={FocusKeys.PARTITIONS}
        keyExtractor={({ value }) => value}
        renderItem={body.renderItem}
        ListFooterComponent={body.footer}
        columnWrapperStyle={
          isColumn ? undefined : { justifyContent: isEditingMode ? 'flex-start' : 'center' }
        }
        style={{ width: room.width }}
      />
    );
  };

  // May be empty, and then the footer has no primary button.
  const primaryLabel = getPrimaryLabel(type, selected, isEditingMode);
  const { displayName } = type;
  // A loading error shows above the options. A saving error does so only without a footer, where
  // it would otherwise stand: with showFooter false and hasSavingError true this is true, and the
  // error text takes the place of the description.
  const isErrorAbove = hasLoadingError || (hasSavingError && !showFooter);
  return (
    <View style={styles.page}>
      {isEditingMode && !isColumn && !renderWrapper && <PartitionTabs {...body} />}
      {/* Down from the tabs leads past the texts, not to what stands nearer beside the page. */}
      <FocusGuide autoFocus isEnabledForAndroid style={styles.choice}>
        <View style={look.header}>
          {showHeader && displayName && (
            <Text style={look.title}>
              {translate('selectYourPartitionTitle', { partitionName: displayName })}
            </Text>
          )}
          {isErrorAbove && errorText}
          {!isErrorAbove && showHeader && displayName && (
            <Text style={look.description}>
              {translate('selectYourPartitionDescription', {
                partitionName: displayName.toLowerCase(),
              })}
            </Text>
          )}
        </View>
        <View style={styles.body} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
          {renderBody()}
        </View>
      </FocusGuide>
      {showFooter && !renderWrapper && (
        <View>
          {hasSavingError && errorText}
          {getButton && (
            <View style={look.footer}>
              {!isEditingMode && index > 0 && (
                <View style={look.button}>
                  {getButton(translate('goBack'), flow.goBack, true, false)}
                </View>
              )}
              {primaryLabel && (
                <View style={look.button}>
                  {getButton(
                    translate(primaryLabel),
                    flow.goOn,
                    false,
                    !flow.canGoOn,
                    isEditingMode,
                  )}
                </View>
              )}
            </View>
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tabs: { flexGrow: 0 },
  tabsContent: { padding: FRAME_ROOM },
  choice: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  loader: { height: PARTITION_DEFAULT_SIZES.loaderSize },
  error: { color: PARTITION_COLORS.RED },
});
