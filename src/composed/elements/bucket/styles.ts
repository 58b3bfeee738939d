import { StyleSheet } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { CARD_INSET } from '../../../rows/rowMargins';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { gap, gutter } from '../../page/composedTheme';

export const BUCKET_PADDING_HORIZONTAL = gutter / 2 + gap;
const CONTAINER_PADDING = Platform.isWebBased ? 0 : Styles.GUTTER_SMALL;

/** The rest of the way to the first card, which begins where the text of the page's head does. */
export const CARDS_OFFSET = gutter - BUCKET_PADDING_HORIZONTAL - CONTAINER_PADDING - CARD_INSET;

export const styles = StyleSheet.create({
  bucketWrapper: {
    // The cards run on to where the line below a heading ends.
    width: Styles.DEVICE_WIDTH - gutter,
    paddingStart: BUCKET_PADDING_HORIZONTAL,
    marginTop: Platform.isTVOS ? em(0.15) : undefined,
  },
  container: {
    marginTop: Platform.isWebBased ? -Styles.PADDING_TINY : 0,
    paddingStart: CONTAINER_PADDING,
  },
  videoListContainer: { height: '100%' },

  sectionHeaderBox: {
    width: '100%',
    marginVertical: gap,
    // In line with the text of the page's head.
    paddingHorizontal: gutter,
  },
  /** Over a grid, in line with its cards. */
  sectionHeaderOfGrid: { paddingHorizontal: 0, marginBottom: gap / 4 },
  sectionHeader: { paddingVertical: gap / 2, alignItems: 'flex-end' },

  tab: { padding: Styles.PADDING_SMALL },
  tabStyles: { marginEnd: Styles.GUTTER },
  tabFocused: { backgroundColor: theme.WHITE_COLOR, borderRadius: Styles.BORDER_RADIUS },
  tabActiveBorder: { borderBottomWidth: Styles.BORDER, borderColor: theme.PRIMARY_COLOR },
  textStyles: { color: theme.WHITE_COLOR, ...Styles.TEXT_SHADOW },
  webRTLtextStyles: { textAlign: 'center' },
  tabActiveText: { color: theme.WHITE_COLOR },
  tabFocusedText: { color: theme.BLACK_COLOR },
  tabContainer: {
    width: Styles.DEVICE_WIDTH,
    height: Platform.isWebBased ? undefined : Styles.BUTTON_HEIGHT * 1.2,
    justifyContent: 'center',
  },
  tabList: { paddingHorizontal: gutter - Styles.PADDING_SMALL },
});
