import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useHasFocus } from '../../context/DefaultNavigationWrapper';

/** A line of a panel, lit while the wrapper around it has focus. */
export const FocusRow = ({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => <View style={[styles.row, useHasFocus() && styles.focused, style]}>{children}</View>;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 4,
  },
  focused: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
