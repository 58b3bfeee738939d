/*
 * Draws one option of a filter as a pressable row with a checkbox and its text. It keeps no state:
 * the checkbox follows isSelected, and a press hands the item and that same value back to the
 * parent, which decides what changes. Remaining props go to the navigation wrapper, which receives
 * the press.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
} from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Direction } from '../../theme';
import { Checkbox } from '../icons/Checkbox';
import { PanelRow, PanelText } from '../Panel/PanelRow';
import type { Option } from './toggleFilter';

/**
 * The box takes up 30 in the row while the icon in it is drawn at 30 / 0.75 = 40, so change both
 * through this number.
 */
const BOX_SIZE = 30;
/** The drawing leaves a quarter of its frame empty. */
const BOX_FRAME = BOX_SIZE / 0.75;

type Props = NavigationWrapperProps & {
  item: Option;
  isSelected: boolean;
  /**
   * Gets the state from before the press: true means that the option was chosen until now.
   */
  toggleFilter: (item: Option, isSelected: boolean) => void;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
};

export function FilterOption({
  item,
  isSelected,
  toggleFilter,
  navigationWrapper: NavigationWrapper = DefaultNavigationWrapper,
  ...others
}: Props) {
  const isRightToLeft = useTheme().direction === Direction.RTL;
  return (
    <NavigationWrapper {...others} onPress={() => toggleFilter(item, isSelected)}>
      <PanelRow style={isRightToLeft && styles.shifted}>
        <View style={styles.box}>
          <Checkbox isChecked={isSelected} width={BOX_FRAME} height={BOX_FRAME} />
        </View>
        <PanelText style={isRightToLeft && styles.apart}>{item.text}</PanelText>
      </PanelRow>
    </NavigationWrapper>
  );
}

const styles = StyleSheet.create({
  shifted: { left: 9 },
  box: { width: BOX_SIZE, height: BOX_SIZE, marginEnd: 8 },
  apart: { marginRight: 10 },
});
