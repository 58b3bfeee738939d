import { StyleSheet } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { Styles } from '../../../theme/styles';
import {
  CARD_WIDTH,
  gap,
  gutter,
  SCHEDULE_DATE_SLIDER_COLUMN_WIDTH,
} from '../../page/composedTheme';

const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER, SIDEBAR_COLLAPSED } = Styles;

const WIDTH = DEVICE_WIDTH - (Platform.isWebBased ? 0 : gutter);
/** Rows of the schedule begin so far before their group. */
const ROW_START = -(gutter + gap) + Styles.BORDER_BIG;

export const styles = StyleSheet.create({
  card: {
    minWidth: CARD_WIDTH,
    maxWidth: CARD_WIDTH,
    marginHorizontal: GUTTER,
    marginVertical: Platform.isTVOS ? GUTTER : undefined,
  },
  gridRow: { flexDirection: 'row', marginVertical: GUTTER },
  title: { marginVertical: Styles.GUTTER_SMALL },
  /** What scrolls ends with its area. */
  fitting: { flexShrink: 1 },
  list: { padding: gap / 4 },
  listContent: { paddingStart: gutter, overflow: 'visible' },
  /** The last card of a row keeps clear of the screen's edge. */
  rowContent: { paddingEnd: gutter },
  searchArea: { marginStart: -gutter, height: DEVICE_HEIGHT * 0.8, width: WIDTH },
  gridArea: {
    marginStart: -gutter,
    marginTop: Styles.GUTTER_SMALLER,
    height: DEVICE_HEIGHT * 0.85,
    width: WIDTH,
  },
  rowArea: {
    marginStart: ROW_START,
    marginBottom: Platform.isTVOS ? undefined : gutter / 2,
    width: DEVICE_WIDTH - SIDEBAR_COLLAPSED - SCHEDULE_DATE_SLIDER_COLUMN_WIDTH - ROW_START,
  },
  noResults: { alignSelf: 'center' },
});
