/*
 * Draws the page on which the viewer edits favourites, as a grid below a strip of tabs.
 * PartitionSteps keeps the state and the flow; the page supplies the look, the tile and the
 * arrangement of the body. There is no footer and so no save button: submitChange sends each
 * change to savePartitions, with the undo it was given as the answer to a refusal. The handlers
 * and the style are constants of the module, so their identity holds between renders and the memo
 * of PartitionSteps can take effect.
 */
import { StyleSheet, View } from 'react-native';
import type { PartitionOption } from '../../../data/user/partitions/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { em } from '../../../theme/em';
import { PARTITIONS_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { PartitionMode, type PartitionStyle } from './look';
import { getTick, Partition, type PartitionProps } from './Partition';
import { PartitionSteps, type PartitionsBody, PartitionTabs } from './PartitionSteps';
import { savePartitions } from './savePartitions';
import { type Change, toChangeRecord } from './selection';

/** Each press is saved at once, and undone when refused. */
const submitChange = (change: Change, undo: () => void) =>
  savePartitions(toChangeRecord(change), { onRefused: undo });

/**
 * Ignores the width and height that Partition passes in, so the tick has this page's size and not
 * the default one.
 */
const getTickIcon = () => getTick(TICK_SIZE, TICK_SIZE);
const renderTile = (tile: PartitionProps) => <Partition {...tile} wrapperStyle={styles.tile} />;

/**
 * Puts the parts made by PartitionSteps into two boxes of fixed height. The grid's box cuts off
 * what overflows, and the list inside pages on through onEndReached.
 */
const renderBody = ({
  type,
  items,
  renderItem,
  onEndReached,
  footer,
  tabs,
  renderTab,
}: PartitionsBody) => (
  <View>
    <View style={styles.tabs}>
      <PartitionTabs tabs={tabs} renderTab={renderTab} />
    </View>
    <View style={styles.grid}>
      <FlatListWebCompatible<PartitionOption>
        // Another type starts at its top.
        key={type.name}
        data={items}
        numColumns={PARTITIONS_PAGE_CARDS_PER_ROW}
        isVerticalParent
        shouldScroll
        canPaginate
        fetchNext={onEndReached}
        focusKeyItemType={FocusKeys.PARTITIONS}
        keyExtractor={({ value }) => value}
        renderItem={renderItem}
        contentContainerStyle={styles.options}
        ListFooterComponent={footer}
      />
    </View>
  </View>
);

/** The viewer's favourites, type by type. */
export const Partitions = () => (
  <FocusGuide autoFocus isEnabledForAndroid>
    <View style={styles.content}>
      <PartitionSteps
        mode={PartitionMode.GRID}
        style={PARTITION_STEPS_STYLES}
        isEditingMode
        showFooter={false}
        submitChange={submitChange}
        getTickIcon={getTickIcon}
        renderItem={renderTile}
        renderWrapper={renderBody}
      />
    </View>
  </FocusGuide>
);

const TICK_SIZE = em(1.3);
/**
 * Shared by the style for the options and the width of the tile around them, so both change
 * together.
 */
const SIDE = Styles.CARD_WIDTH_SMALLER;

const PARTITION_STEPS_STYLES: PartitionStyle = {
  textColor: theme.BLACK_COLOR,
  primaryFont: theme.PRIMARY_FONT,
  secondaryFont: theme.SECONDARY_FONT,
  primaryColor: theme.PRIMARY_COLOR,
  titleFontSize: em(1.25),
  descriptionFontSize: em(1),
  titleMargin: Styles.GUTTER_SMALL,
  partitionFontSize: Styles.FONT_SIZE,
  size: SIDE,
  paddingHorizontal: Styles.GUTTER_SMALL,
  paddingVertical: Styles.GUTTER_SMALL,
  tickOffset: Styles.GUTTER_SMALL,
  tickOutlineSize: em(1.5),
};

/**
 * The tile is wider than the option in it: with a SIDE of 200 and an em(1) of 20 it would be 200 *
 * 1.05 + 20 = 230. The grid takes three quarters of the screen's height, so 810 of 1080, which
 * leaves the rest for the padding, the headings and the tabs.
 */
const styles = StyleSheet.create({
  content: {
    height: Styles.DEVICE_HEIGHT,
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED,
    paddingTop: Styles.GUTTER_BIG,
    paddingHorizontal: Styles.GUTTER_BIG,
  },
  tabs: { height: em(3) },
  tile: { width: SIDE * 1.05 + em(1) },
  // Room for the frame of the focused option.
  options: { padding: Styles.GUTTER_SMALL },
  grid: { height: 0.75 * Styles.DEVICE_HEIGHT, overflow: 'hidden' },
});
