/*
 * Gives panels their rows and the text within them. The row learns of focus through a hook, not a
 * prop, so it must be rendered inside the navigation wrapper whose focus it shows.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useHasFocus } from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors } from '../../theme';

type RowProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** A line of a panel, lit while the wrapper around it has focus. */
export const PanelRow = ({ style, children }: RowProps) => (
  <View style={[styles.row, useHasFocus() && styles.focused, style]}>{children}</View>
);

type TextProps = { style?: StyleProp<TextStyle>; children?: string };

/**
 * The size is the theme's one for tertiary calls to action, not for paragraphs. A style that is
 * passed in comes last and wins over font, size and colour.
 */
export function PanelText({ style, children }: TextProps) {
  const { fonts, tertiaryCtaFontSize: fontSize } = useTheme();
  return (
    <Text style={[styles.text, { fontFamily: fonts.secondaryName, fontSize }, style]}>
      {children}
    </Text>
  );
}

/**
 * The row has a least height, so it can grow, and the text may shrink, so a long one wraps instead
 * of pushing past the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 4,
  },
  focused: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  text: { color: Colors.WHITE, flexShrink: 1 },
});
