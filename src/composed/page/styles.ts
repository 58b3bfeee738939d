/*
 * Holds the sizes and places that the layouts and screens of composed pages share. Insets that
 * more than one style depends on are constants, so that padding and the margins that undo it
 * change together. Positions use start and end, not left and right, and so follow the direction of
 * the language.
 */
import { StyleSheet } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { Styles } from '../../theme/styles';
import { theme as appTheme } from '../../theme/theme';
import { gap, gutter, SCHEDULE_DATE_SLIDER_COLUMN_WIDTH, SLIDEOUT_WIDTH } from './composedTheme';

/**
 * Read once, when the module loads, and so are all the sums below.
 */
const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER_SMALL, SIDEBAR_COLLAPSED } = Styles;

/** Around the schedule; the panels beside it take it back. */
const SCHEDULE_INSET = 25;
/**
 * Both the sides of the search page and the top of the schedule's filter column.
 */
export const SEARCH_INSET = 50;

/** Keeps the frame of what has focus inside its element's box. */
const FOCUS_SPACER = 1;

/**
 * The side panel and the overlay that dims the page share the width of the screen: the overlay
 * takes what the collapsed sidebar and the panel leave, and 5 more. With a screen of 1920, a
 * sidebar of 100 and a panel of 600 it would be 1225 wide.
 */
export const styles = StyleSheet.create({
  container: { height: DEVICE_HEIGHT + 1, overflow: 'hidden' },
  defaultContainer: { minHeight: DEVICE_HEIGHT },
  contentContainer: { flex: 1, flexDirection: 'row' },
  zone: { flex: 1, marginStart: gap / 2 },
  defaultZone: { flexDirection: 'column' },
  searchZone: { alignItems: 'center' },
  zoneWrapper: { paddingVertical: FOCUS_SPACER },
  textBlockWrapper: { paddingHorizontal: gutter / 2 + gap },
  sidebarZone: { position: 'absolute', top: 0, end: 0, width: SLIDEOUT_WIDTH, zIndex: 1 },

  searchLayout: { flex: 1, paddingHorizontal: SEARCH_INSET },
  scheduleContainer: { flex: 1, paddingVertical: SCHEDULE_INSET, paddingEnd: SCHEDULE_INSET },
  scheduleSidebarZone: { marginVertical: -SCHEDULE_INSET },
  filterColumn: {
    width: SCHEDULE_DATE_SLIDER_COLUMN_WIDTH,
    marginTop: SEARCH_INSET,
    paddingBottom: SCHEDULE_INSET,
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  filterColumnItem: { width: SCHEDULE_DATE_SLIDER_COLUMN_WIDTH - gap, justifyContent: 'flex-end' },
  firstFilterColumnItem: { justifyContent: 'flex-start' },
  fullHeight: { height: '100%', justifyContent: 'space-between' },

  cardHeaderWrapperHorizontal: { width: '40%', height: '22.5%', marginHorizontal: GUTTER_SMALL },

  /** Dims the page beside an open panel. */
  dimOverlay: {
    position: 'absolute',
    top: 0,
    start: 0,
    height: DEVICE_HEIGHT,
    width: DEVICE_WIDTH - SIDEBAR_COLLAPSED - SLIDEOUT_WIDTH + 5,
    backgroundColor: appTheme.BLACK_TRANSLUCENT_DARK,
  },
  searchContainer: { marginTop: Platform.isTVOS ? gap : 0 },
  loader: { zIndex: 100 },
});
