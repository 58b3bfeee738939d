/*
 * Lays its children out in a wrapping row with an even gap between them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const GAP = 10;

type Props = { children?: ReactNode; gap?: number | string; testID?: string };

/** Buttons side by side, on as many lines as they need. */
export function ButtonList({ children, gap, testID }: Props) {
  // Reads the number a text begins with, so "12px" gives 12. A missing gap gives NaN and falls
  // back to GAP, while 0 stays 0.
  const space = Number.parseInt(String(gap), 10);
  return (
    <View testID={testID} style={[styles.list, { gap: Number.isNaN(space) ? GAP : space }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
