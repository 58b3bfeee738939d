/*
 * Lays a title and buttons on one row with a line below. Either may be missing; the row and its
 * line are drawn all the same.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../theme';
import { asText } from '../TextBlock/asText';

type Props = {
  title?: ReactNode;
  buttons?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** What a part of a page is called, and what can be done with it. */
export const SectionHeader = ({ title, buttons, testID, style }: Props) => (
  <View testID={testID} style={[styles.row, style]}>
    {!!title && <View style={styles.title}>{asText(title)}</View>}
    {!!buttons && <View style={styles.buttons}>{buttons}</View>}
  </View>
);

/**
 * The automatic margin swallows the free space, so the buttons sit at the end edge even when there
 * is no title.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    borderBottomWidth: 1,
    borderColor: Colors.WHITE,
  },
  title: { flexShrink: 1 },
  buttons: { marginStart: 'auto' },
});
