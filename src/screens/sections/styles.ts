import { StyleSheet } from 'react-native';
import { EPG_MARGIN_LEFT } from '../../epg/epgConstants';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

const HERO_HEIGHT = Styles.DEVICE_HEIGHT * 0.75;

const screenWide = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
const full = { width: '100%', height: '100%' } as const;

export const styles = StyleSheet.create({
  container: { flex: 1, height: Styles.DEVICE_HEIGHT },
  loaderContainer: {
    ...screenWide,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.BACKGROUND_COLOR,
  },

  hiddenFocus: { width: 1, height: 1 },

  backgroundImageContainer: { ...screenWide, height: Styles.DEVICE_HEIGHT },
  backgroundGradient: full,

  heroContainer: {
    minHeight: HERO_HEIGHT,
    maxHeight: HERO_HEIGHT,
    marginBottom: Styles.GUTTER_LARGER,
  },
  fullHeightHeader: { height: Styles.DEVICE_HEIGHT },
  tabBarNoHero: { height: Styles.GUTTER },

  // The guide's rows.
  standaloneHeaderWrapper: { marginTop: Styles.GUTTER_LARGER },
  epgWrapper: {
    marginTop: Styles.GUTTER_BIGGER,
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_COLLAPSED,
  },
  dateSelectorPageTop: { marginTop: -Styles.GUTTER_BIG },
  epgBucketContainer: {
    backgroundColor: theme.BACKGROUND_COLOR,
    paddingTop: Styles.GUTTER,
    marginTop: -1,
  },
  dateWrapper: { marginBottom: Styles.GUTTER_SMALL },
  dateText: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
    marginStart: EPG_MARGIN_LEFT,
  },
  bucketEPGTimeSelectorContainer: { alignItems: 'center', justifyContent: 'center' },
  focusGuide: { width: '100%' },
});
