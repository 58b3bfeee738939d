import { StyleSheet } from 'react-native';
import { em } from '../../../../theme/em';
import { Styles } from '../../../../theme/styles';
import { theme } from '../../../../theme/theme';

export const ROW_WIDTH = em(28);

/** Rows of the editor and of its panel: white on black, and the other way round in focus. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Styles.GUTTER,
    height: em(3),
    paddingHorizontal: Styles.PADDING,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.BLACK_COLOR,
  },
  focusedRow: { backgroundColor: theme.WHITE_COLOR },
  text: { flexShrink: 1, paddingBottom: 0, color: theme.WHITE_COLOR },
  focusedText: { color: theme.BLACK_COLOR },
});
