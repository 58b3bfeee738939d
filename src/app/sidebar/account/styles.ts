/*
 * Holds the account sidebar's own styles; the menu takes the height left over and clips its
 * overflow, which keeps the buttons at the bottom.
 */
import { StyleSheet } from 'react-native';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';

export const accountStyles = StyleSheet.create({
  email: { paddingHorizontal: Styles.SCREEN_INSET / 2, marginBottom: Styles.GUTTER },
  menu: { flex: 1, overflow: 'hidden' },
  bottom: { alignItems: 'center', paddingTop: Styles.GUTTER },
  button: { minWidth: em(10), height: Styles.BUTTON_HEIGHT, borderRadius: 15 },
  version: { opacity: 0.5, marginBottom: Styles.GUTTER_BIG },
});
