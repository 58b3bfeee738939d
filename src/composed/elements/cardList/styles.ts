import { StyleSheet } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { Styles } from '../../../theme/styles';
import {
  CARD_WIDTH,
  gap,
  gutter,
  SCHEDULE_DATE_SLIDER_COLUMN_WIDTH,
} from '../../page/composedTheme';
import { SEARCH_INSET } from '../../page/styles';

const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER, SIDEBAR_COLLAPSED } = Styles;

/** As many cards as stand side by side in a grid, and how wide they are to fill it. */
export const COLUMNS = Math.floor((DEVICE_WIDTH - SIDEBAR_COLLAPSED) / (CARD_WIDTH + 2 * GUTTER));
export const GRID_WIDTH = DEVICE_WIDTH - SIDEBAR_COLLAPSED - 2 * SEARCH_INSET;
export const GRID_CARD_WIDTH = (GRID_WIDTH + 2 * GUTTER) / COLUMNS - 2 * GUTTER;
/** Between the rows of a grid, half of it on either side of each. */
export const ROW_MARGIN = Styles.GUTTER_SMALL * 0.8;
/** Beside the grid, for the frame of a card with focus. */
const FRAME_ROOM = Styles.GUTTER_MEDIUM;

const WIDTH = DEVICE_WIDTH - (Platform.isWebBased ? 0 : gutter);
/** Rows of the schedule begin so far before their group. */
const ROW_START = -(gutter + gap) + Styles.BORDER_BIG;

export const styles = StyleSheet.create({
  card: {
    marginHorizontal: GUTTER,
    marginVertical: Platform.isTVOS ? GUTTER : undefined,
  },
  gridRow: {
    flexDirection: 'row',
    // Its outer cards end where the grid does.
    marginHorizontal: FRAME_ROOM - GUTTER,
    marginVertical: ROW_MARGIN,
  },
  /** In line with the first card. */
  title: {
    marginVertical: Styles.GUTTER_SMALL,
    marginStart: ROW_START + gap / 4 + gutter + GUTTER,
  },
  /** What scrolls ends with its area. */
  fitting: { flexShrink: 1 },
  /** Above, the frame of a card with focus reaches further out than its picture. */
  list: { padding: gap / 4, paddingTop: gap / 2, marginTop: -gap / 4 },
  listContent: { paddingStart: gutter, overflow: 'visible' },
  /** The last card of a row keeps clear of the screen's edge. */
  rowContent: { paddingEnd: gutter },
  searchArea: { marginStart: -gutter, height: DEVICE_HEIGHT * 0.8, width: WIDTH },
  /** Keeps the last row clear of the screen's edge. */
  endRoom: { paddingBottom: GUTTER },
  gridArea: { width: GRID_WIDTH + 2 * FRAME_ROOM },
  rowArea: {
    marginStart: ROW_START,
    marginBottom: Platform.isTVOS ? undefined : gutter / 2,
    width: DEVICE_WIDTH - SIDEBAR_COLLAPSED - SCHEDULE_DATE_SLIDER_COLUMN_WIDTH - ROW_START,
  },
  noResults: { width: '100%' },
  /** They begin where the cards would. */
  noResultsWords: { paddingStart: FRAME_ROOM },
  noResultsText: { paddingStart: 0 },
});
