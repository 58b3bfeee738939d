/*
 * Lays out elements in padded cells, skipping empty ones. Spacing comes from the theme and sits on
 * the end side, so it changes sides with the reading direction.
 */
import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ElementStyle } from '../../adapter';
import { useTheme } from '../../ThemeProvider';
import { Direction } from '../../theme';
import { asText } from '../TextBlock/asText';

/**
 * Any type but 'vertical', also none, gives wrapping rows. There align places cells vertically
 * within their row; in a column it places them horizontally.
 */
type Props = { elements?: ReactNode[]; type?: string; align?: ElementStyle['align'] };

/** Lays elements out in a column, or in as many rows as they need. */
export function GridBlock({ elements = [], type, align = 'center' }: Props) {
  const { direction, gap } = useTheme();
  const end = direction === Direction.RTL ? 'paddingLeft' : 'paddingRight';
  // A gap of 16 gives 8 at the end and 4 on top; maxWidth keeps a wide element within the block.
  const cell = { [end]: gap / 2, paddingTop: gap / 4, maxWidth: '100%' } as const;
  return (
    <View style={[styles.block, type !== 'vertical' && styles.rows, { alignItems: align }]}>
      {elements.filter(Boolean).map((element, index) => (
        <View key={(isValidElement(element) && element.key) || index} style={cell}>
          {asText(element)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', justifyContent: 'flex-start' },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
});
