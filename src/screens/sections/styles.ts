/*
 * Sizes and colours of a section page, worked out once at module load from the shared Styles and
 * theme values.
 */
import { StyleSheet } from 'react-native';
import { TITLE_START } from '../../rows/rowMargins';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/**
 * Used as both minimum and maximum, so the hero keeps this height whatever it holds: on a device
 * 1080 high it takes 810 and leaves 270.
 */
const HERO_HEIGHT = Styles.DEVICE_HEIGHT * 0.75;

/**
 * Without "as const" the position would widen to string, which a style doesn't accept once this is
 * spread.
 */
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

  rowsToCome: {
    position: 'absolute',
    top: Styles.GUTTER_XLARGE,
    start: TITLE_START,
    gap: Styles.GUTTER_XLARGE,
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
  tabBarOverGuide: { height: Styles.TAB_BAR_HEIGHT },
});
