/*
 * Holds the measures and styles that the sidebar's frame, logo, tabs and profile share, and makes
 * the tenant's background colour at a given opacity. Entries for the open or focused state carry
 * only what differs, so they have to come after their base entry in a style array. The style sheet
 * takes its colours from the theme once, when the module loads, whereas getBackground reads the
 * theme at each call.
 */
import { StyleSheet } from 'react-native';
import { Color } from '../../theme/Color';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/**
 * SIDEBAR_COLLAPSED is also the width of the icon and profile image columns. As these stay the
 * same when the sidebar opens, the icons keep their place and only the texts gain room.
 */
const {
  ACTIVE_INDICATOR_HEIGHT,
  BORDER_BIG,
  DEVICE_HEIGHT,
  DEVICE_WIDTH,
  GUTTER,
  GUTTER_SMALL,
  LOGO_SIDEBAR,
  SIDEBAR_COLLAPSED,
  SIDEBAR_EXPANDED,
  SIDEBAR_ICON_SIZE,
} = Styles;

/**
 * Serves as width and height, and its half as the corner radius, which makes the picture round.
 */
const PROFILE_SIDEBAR_IMAGE_SIZE = em(2.5);

/**
 * React Native takes a line height as a length and not as a multiple of the font size, hence the
 * product.
 */
const LINE_HEIGHT = Styles.FONT_SIZE_BIG * Styles.ANDROID_DEFAULT_LINE_HEIGHT;
/**
 * The overlay lies on this layer, the sidebar and its focus guide one above it. The overlay thus
 * covers the screen but not the sidebar, and the order holds if this number changes.
 */
const LAYER = 5;

/** The tenant's background, seen through. */
export const getBackground = (opacity: number) =>
  Color.withOpacity(theme.BACKGROUND_COLOR, opacity);

/** Of the frame, its tabs and what both sidebars hold. */
export const styles = StyleSheet.create({
  sidebarWrapper: {
    height: DEVICE_HEIGHT,
    width: SIDEBAR_COLLAPSED + 1,
    backgroundColor: theme.BACKGROUND_COLOR,
    overflow: 'hidden',
    zIndex: LAYER + 1,
  },
  focusGuide: { zIndex: LAYER + 1 },
  sidebarWrapperExpanded: { width: SIDEBAR_EXPANDED },
  overlay: {
    position: 'absolute',
    start: 0,
    top: 0,
    width: DEVICE_WIDTH,
    height: DEVICE_HEIGHT,
    opacity: 0.5,
    zIndex: LAYER,
  },
  hiddenFocus: { position: 'absolute', top: DEVICE_HEIGHT / 5, width: 5, height: 5 },
  logoContainer: { height: '25%', alignItems: 'center', justifyContent: 'center' },
  logo: { width: LOGO_SIDEBAR, height: LOGO_SIDEBAR },
  logoExpanded: { width: LOGO_SIDEBAR * 2, height: LOGO_SIDEBAR * 1.5 },
  childContainer: { flex: 1 },

  sidebarMenuSectionList: { height: DEVICE_HEIGHT * 0.75, justifyContent: 'space-between' },
  sidebarPrimarySection: { flex: 1, overflow: 'hidden' },
  sidebarSecondarySection: { paddingBottom: Styles.GUTTER_SMALLER },
  menuSeparator: { height: 2, marginHorizontal: GUTTER, marginVertical: GUTTER_SMALL },
  menuSeparatorHidden: { opacity: 0 },

  tab: { paddingBottom: Styles.PADDING_SMALLEST },
  /** No wider than the folded sidebar, so that what lies under the open one stays in reach. */
  tabElement: { width: SIDEBAR_COLLAPSED, height: '100%', overflow: 'visible' },
  tabBody: {
    width: SIDEBAR_COLLAPSED,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
  },
  tabBodyExpanded: { width: SIDEBAR_EXPANDED },
  tabBodyFocused: {
    backgroundColor: theme.WHITE_TRANSLUCENT,
    borderEndWidth: BORDER_BIG,
  },
  tabText: {
    flex: 1,
    fontSize: Styles.FONT_SIZE_BIG,
    lineHeight: LINE_HEIGHT,
    paddingEnd: GUTTER_SMALL,
  },
  textHidden: { flex: 0, width: 1, opacity: 0 },

  iconContainer: { width: SIDEBAR_COLLAPSED, alignItems: 'center', justifyContent: 'center' },
  iconBox: { width: SIDEBAR_ICON_SIZE, height: SIDEBAR_ICON_SIZE },
  iconLoading: { opacity: 0 },
  iconPlaceholder: { position: 'absolute' },
  activeIndicator: {
    position: 'absolute',
    bottom: -(GUTTER_SMALL + ACTIVE_INDICATOR_HEIGHT / 2),
    width: SIDEBAR_ICON_SIZE,
    borderWidth: ACTIVE_INDICATOR_HEIGHT,
    borderRadius: ACTIVE_INDICATOR_HEIGHT,
  },
  inactiveIndicator: { display: 'none' },

  profileImageContainer: { width: SIDEBAR_COLLAPSED, alignItems: 'center' },
  profileImage: {
    width: PROFILE_SIDEBAR_IMAGE_SIZE,
    height: PROFILE_SIDEBAR_IMAGE_SIZE,
    borderRadius: PROFILE_SIDEBAR_IMAGE_SIZE / 2,
  },
  profileTexts: { flex: 1, paddingEnd: GUTTER_SMALL },
  profileName: { fontSize: Styles.FONT_SIZE_BIG },
});
