/*
 * Shows a row's title, indented by TITLE_START, with a spoken label of its own.
 */
import { StyleSheet } from 'react-native';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { AccessibilityLabels } from '../ui/components/accessibilityLabels';
import { Text } from '../ui/components/Text';
import { TITLE_START } from './rowMargins';

/**
 * An empty title gives nothing at all, since an empty text could still take up the height of a
 * line.
 */
export const RowTitle = ({ title }: { title: string }) =>
  title ? (
    <Text style={styles.title} accessibilityLabel={`${AccessibilityLabels.BUCKET_NAME} ${title}`}>
      {title}
    </Text>
  ) : null;

/**
 * The padding is at the start, not the left, so it follows the direction.
 */
const styles = StyleSheet.create({
  title: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
    textTransform: theme.TEXT_TRANSFORM,
    paddingStart: TITLE_START,
  },
});
