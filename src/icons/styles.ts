/*
 * Styles the boxes and texts of icons. The text style stands outside the sheet so that
 * `textNextToIcon` can spread it and add its margin; changing it therefore changes both texts.
 */
import { StyleSheet } from 'react-native';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

const textIcon = {
  color: theme.WHITE_COLOR,
  fontSize: Styles.FONT_SIZE_SMALLER,
  fontFamily: theme.SECONDARY_FONT_BOLD,
  fontWeight: 'bold',
} as const;

export const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Styles.PADDING_SMALLER,
    paddingHorizontal: Styles.PADDING_SMALL,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.BLACK_TRANSLUCENT,
  },
  liveContainer: { backgroundColor: theme.ERROR_COLOR, opacity: 1 },
  textIcon,
  textNextToIcon: { ...textIcon, marginStart: Styles.PADDING_SMALLEST },
});
