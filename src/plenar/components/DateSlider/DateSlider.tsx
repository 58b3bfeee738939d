/*
 * Lays out three optional parts in a row that wraps where it is too narrow.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { asText } from '../TextBlock/asText';

type Props = { back?: ReactNode; text?: ReactNode; forward?: ReactNode };

/** A date between what leads to the one before and to the one after. */
export function DateSlider({ back, text, forward }: Props) {
  const { gap } = useTheme();
  // An absent back or forward takes up no room, but the middle view is drawn even without a text
  // and keeps its padding of one gap on each side.
  return (
    <View style={styles.row}>
      {back}
      <View style={[styles.text, { paddingHorizontal: gap }]}>{asText(text)}</View>
      {forward}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-start',
    width: '100%',
  },
  text: { alignItems: 'center', justifyContent: 'center' },
});
