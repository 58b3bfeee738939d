/*
 * Builds one style sheet from three shared fragments and the guide's size constants. The row, the
 * logo boxes and the offline box take their height from EPG_CHANNEL_HEIGHT, so they change
 * together. Programmes are positioned absolutely and need a start offset from whoever draws them,
 * while programmeCardContainer cuts off what reaches beyond EPG_CONTAINER_WIDTH. The logo wrappers
 * and the offline wrapper carry zIndex 10, one more than the live line.
 */
import { StyleSheet } from 'react-native';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { EPG_CHANNEL_HEIGHT, EPG_CHANNEL_LOGO_WIDTH, EPG_CONTAINER_WIDTH } from '../epgConstants';

/**
 * Shared by the logo's wrapper, its title card and the padlock layer, so the padlock's box has
 * exactly the size of the logo's.
 */
const logoSize = { width: EPG_CHANNEL_LOGO_WIDTH, height: EPG_CHANNEL_HEIGHT } as const;
/**
 * The const assertion keeps 'center' a literal type; widened to string, the spread would not fit
 * the style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Only noProgrammeGuide spreads this; offlineWrapper sets a transparent background of its own.
 */
const offline = { backgroundColor: 'rgba(255, 255, 255, 0.15)' } as const;

/** Of a channel's row and its logo. */
export const styles = StyleSheet.create({
  rowWrap: {
    flexDirection: 'row',
    alignItems: 'center',
    height: EPG_CHANNEL_HEIGHT,
    marginVertical: Styles.GUTTER_SMALLEST,
  },
  locked: { opacity: Styles.EPG_EVENT_OPACITY },
  firstRow: { marginTop: Styles.GUTTER_SMALLER },
  programmeCardContainer: { width: EPG_CONTAINER_WIDTH, height: '100%', overflow: 'hidden' },
  /** Stands at its time: nothing that the service leaves out moves what comes after. */
  programmeContainer: {
    position: 'absolute',
    top: 0,
    flexDirection: 'row',
    paddingHorizontal: Styles.FOCUS_SPACER,
  },
  placeholder: { opacity: Styles.EPG_PLACEHOLDER_OPACITY },

  noProgrammeGuide: {
    ...offline,
    position: 'absolute',
    top: 0,
    start: 0,
    height: EPG_CHANNEL_HEIGHT,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Styles.BORDER_RADIUS,
  },
  offlineWrapper: { zIndex: 10, backgroundColor: 'transparent' },
  offlineTag: {
    margin: Styles.GUTTER_SMALL,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },

  wrapper: { ...logoSize, ...centred, zIndex: 10, marginHorizontal: Styles.GUTTER_BIG },
  titleCard: {
    ...logoSize,
    ...centred,
    paddingHorizontal: Styles.GUTTER,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  },
  titleText: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALLER,
    textAlign: 'center',
  },
  padlockContainer: { ...logoSize, ...centred, position: 'absolute' },
  gradient: {
    position: 'absolute',
    top: 0,
    end: -Styles.GUTTER,
    width: Styles.GUTTER,
    height: EPG_CHANNEL_HEIGHT,
  },

  categorizedWrapper: {
    ...centred,
    zIndex: 10,
    width: EPG_CHANNEL_HEIGHT,
    height: EPG_CHANNEL_HEIGHT,
    // As much room as the other logo takes: programmes stand under their hours.
    marginHorizontal: Styles.GUTTER_BIG,
    overflow: 'hidden',
    borderRadius: Styles.BORDER_RADIUS,
  },
  opacityOverlay: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  },
  starIcon: { position: 'absolute', top: Styles.GUTTER * 0.3, start: Styles.GUTTER * 0.3 },
});
