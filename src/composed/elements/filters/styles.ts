/*
 * Sets the measures and colours for a side panel, its rows and a second panel that covers it,
 * computed once on import from `gap`, `em`, the themes and the device height. The negative `top`
 * and `start` of `optionPanel` equal the paddings of `content`, so both must change together. A
 * `line` has its border from the start, transparent until focus colours it, so that nothing shifts
 * when focus comes.
 */
import { StyleSheet } from 'react-native';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme as appTheme } from '../../../theme/theme';
import { gap, SLIDEOUT_WIDTH, theme } from '../../page/composedTheme';

/**
 * Shared by the rows and, as `minWidth`, by the list of options, so that the list is at least as
 * wide as a row.
 */
const LINE_WIDTH = em(20);

/** Of the panels for filters and for sorting. */
export const styles = StyleSheet.create({
  panel: { height: Styles.DEVICE_HEIGHT - gap, backgroundColor: theme.colors.background },
  content: {
    height: Styles.DEVICE_HEIGHT - gap,
    paddingTop: 3 * gap,
    paddingHorizontal: 2 * gap,
    paddingBottom: 2 * gap,
    justifyContent: 'space-between',
  },
  line: {
    width: LINE_WIDTH,
    height: theme.primaryCtaHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: gap,
    borderRadius: em(0.5),
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    backgroundColor: theme.colors.background,
  },
  lineInFocus: { backgroundColor: appTheme.WHITE_COLOR, borderColor: appTheme.WHITE_COLOR },
  title: { margin: gap },
  name: { flexDirection: 'row', alignItems: 'center' },
  option: { marginVertical: gap, marginHorizontal: gap },
  optionText: {
    flexShrink: 1,
    fontFamily: theme.fonts.secondaryName,
    fontSize: theme.paragraphFontSize,
  },
  clear: { marginStart: gap, justifyContent: 'center', borderColor: appTheme.WHITE_COLOR },
  clearText: { paddingBottom: 0 },

  /** Lies over the whole panel, from within its paddings. */
  optionPanel: {
    position: 'absolute',
    top: -3 * gap,
    start: -2 * gap,
    width: SLIDEOUT_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    paddingTop: 3 * gap,
    paddingHorizontal: 2 * gap,
    backgroundColor: theme.colors.background,
    zIndex: 1,
  },
  options: { minWidth: LINE_WIDTH, maxHeight: Styles.DEVICE_HEIGHT * 0.9 },
});
