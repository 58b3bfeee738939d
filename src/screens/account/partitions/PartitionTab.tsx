/*
 * Draws the tab of one type, either as a full-width line in a column or as an underlined word in a
 * strip. Whether it is selected comes from the holder; the tab only reports presses and focus.
 * Focus and selection both make the text bold, while the underline and the turned arrow follow
 * selection alone. The name is laid out twice, once visibly and once as an invisible bold copy
 * that holds the width.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PartitionType } from '../../../data/user/partitions/types';
import { glide } from '../../../device/motion';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FocusIndicator } from '../../../ui/components/cards/FocusIndicator';
import { getFontSize, getTabHeight, PartitionMode, type PartitionStyle } from './look';

export type PartitionTabProps = {
  partition: PartitionType;
  isSelected: boolean;
  onPress: () => void;
  onFocusChange?: (isFocused: boolean) => void;
  forceFocus?: boolean;
  mode: PartitionMode;
  style: PartitionStyle;
  /** Points down, and up while the type is open. */
  getArrowIcon?: (width: number, height: number) => ReactNode;
};

const ARROW_SIZE = 15;
const TURN_MS = 300;

/** One type of what can be chosen. In a column it opens and closes; among tiles one is always open. */
export function PartitionTab(props: PartitionTabProps) {
  const { partition, isSelected, onPress, onFocusChange, mode, style, getArrowIcon } = props;
  // In a column the line takes its height from getTabHeight. The accordion uses the same function
  // for the height of a closed section and for its scroll positions, so the two must not drift
  // apart.
  const isColumn = mode === PartitionMode.COLUMN;
  // Asks for the column's font size in both modes, so a tab in a strip has text of the same size
  // as one in a column.
  const font = {
    color: style.textColor ?? theme.BLACK_COLOR,
    fontFamily: style.secondaryFont,
    fontSize: getFontSize(PartitionMode.COLUMN, style),
  };
  return (
    <FocusableElement
      // By the key that its choices are held under: an option may have the name of a type.
      focusKey={`${FocusKeys.PARTITIONS}-${partition.mappingKey}`}
      accessibilityLabel={partition.displayName}
      isFocusRestorable={false}
      forceFocus={props.forceFocus}
      disableZoom={isColumn}
      onEnterPress={() => {
        // In a column a press on the open tab goes through as well, since that is how it closes.
        // Among tiles it is dropped, because the type is on show already.
        if (isColumn || !isSelected) onPress();
      }}
      onFocusChange={onFocusChange}
    >
      {(focused) => (
        <FocusIndicator
          focused={focused}
          color={theme.PRIMARY_COLOR}
          disableZoom={isColumn}
          style={isColumn ? [styles.line, { height: getTabHeight(style) }] : styles.frame}
        >
          <View
            style={[
              styles.tab,
              isSelected && { borderBottomColor: style.primaryColor ?? 'transparent' },
            ]}
          >
            <Text style={[styles.text, font, (isSelected || focused) && styles.strong]}>
              {partition.displayName}
            </Text>
            {/* Keeps the tab as wide as it is in bold. */}
            <Text aria-hidden style={[styles.text, font, styles.strong, styles.measure]}>
              {partition.displayName}
            </Text>
          </View>
          {getArrowIcon && (
            <View style={[turning, isSelected && styles.turned]}>
              {getArrowIcon(ARROW_SIZE, ARROW_SIZE)}
            </View>
          )}
        </FocusIndicator>
      )}
    </FocusableElement>
  );
}

const turning = glide('transform', TURN_MS);

/**
 * The borders are there all the time and merely transparent, so a colour can appear without moving
 * anything. Among the text styles the later one wins: strong lifts the opacity from 0.6 to 1, and
 * measure has to follow strong to bring it back to 0.
 */
const styles = StyleSheet.create({
  frame: {
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    padding: Styles.PADDING_SMALLER,
  },
  line: {
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Styles.GUTTER_SMALL,
  },
  tab: {
    marginHorizontal: em(0.4),
    borderBottomWidth: Styles.BORDER,
    borderBottomColor: 'transparent',
  },
  text: { textAlign: 'center', opacity: 0.6 },
  strong: { fontWeight: 'bold', opacity: 1 },
  measure: { height: 0, opacity: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
});
