import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { AdapterProps } from '../../plenar/adapter';
import { useTheme } from '../../plenar/ThemeProvider';

/** The "filterColumn" element: its parts stand directly in the layout around it. */
export function ComposedFilterColumn({ elements = [] }: AdapterProps<{ elements?: ReactNode[] }>) {
  const { gap } = useTheme();
  const box: ViewStyle = {
    paddingEnd: gap / 2,
    paddingTop: gap / 4,
    paddingBottom: gap,
    flexShrink: 1,
  };
  return elements
    .filter((element) => !!element)
    .map((element, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the service's own order
      <View key={index} style={box}>
        {element}
      </View>
    ));
}
