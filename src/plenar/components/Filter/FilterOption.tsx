import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
} from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { Checkbox } from '../icons/Checkbox';
import { FocusRow } from '../Panel/FocusRow';
import type { Option } from './toggleFilter';

type Props = NavigationWrapperProps & {
  item: Option;
  isSelected: boolean;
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
  const { direction, tertiaryCtaFontSize: fontSize } = useTheme();
  const isRightToLeft = direction === Direction.RTL;
  return (
    <NavigationWrapper {...others} onPress={() => toggleFilter(item, isSelected)}>
      <FocusRow style={isRightToLeft && styles.shifted}>
        <View style={styles.box}>
          <Checkbox isChecked={isSelected} />
        </View>
        <Text style={[styles.text, { fontSize }, isRightToLeft && styles.apart]}>{item.text}</Text>
      </FocusRow>
    </NavigationWrapper>
  );
}

const styles = StyleSheet.create({
  shifted: { left: 9 },
  box: { width: 30, height: 30, justifyContent: 'center' },
  text: { color: Colors.WHITE, flexShrink: 1 },
  apart: { marginRight: 10 },
});
