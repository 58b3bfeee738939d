/*
 * Works out one table of shared sizes, opacities, ratios and stacking orders when the module
 * loads. The window is measured first, the constants below it are worked out next, and Styles
 * gathers them together with values computed in place. Most entries go through em, while a few are
 * plain numbers or depend on the window width, the low resolution flag or the device flags.
 * Nothing is computed again later, so the table holds the values of the moment it was first
 * imported.
 */
import { Dimensions } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { calculateCardHeight, em, isLowResolution, LEAST_FONT_SIZE } from './em';
import { theme } from './theme';

/**
 * Read once, and no listener follows later changes of the window. With a width of 1920,
 * SCREEN_INSET is 96 and HERO_BUTTON_WIDTH is 960 less em(13).
 */
const { width: windowWidth, height: windowHeight } = Dimensions.get('window');

/**
 * The comparison with it is strict: a window exactly 1920 wide gets em(40) for
 * GUEST_SCHEDULE_CARD_WIDTH, one of 1280 gets em(35).
 */
const WIDTH_1080P = 1920;
/**
 * Stands outside Styles because an object literal can't refer to its own entries while it is being
 * built. Changing it also moves FEATURED_HEADER_CARD, SECTION_CARD_WIDTH and PLAYLIST_CARD_HEIGHT:
 * if it came to 300, those would be 300, 200 and 330.
 */
const CARD_WIDTH = em(15);
/**
 * CARD_HEIGHT_SMALL is calculated from this width, so the small card keeps its shape when the
 * number changes.
 */
const CARD_WIDTH_SMALL = em(12);
/**
 * BOTTOM_OVERLAY_HEIGHT adds em(2) to this, so a taller card makes the overlay taller by the same
 * amount.
 */
const CARD_HEIGHT = calculateCardHeight(CARD_WIDTH);
/**
 * HERO_BODY_HEIGHT divides this by 1.5, which leaves two thirds: a full height of 900 gives a body
 * of 600.
 */
const HERO_FULL_HEIGHT = windowHeight - em(7);
/**
 * The image heights of the schedule card are calculated from this width and the focused one, so
 * change the widths and let the heights follow.
 */
const GUEST_SCHEDULE_CARD_IMAGE_WIDTH = em(13);
/**
 * Larger than the resting width, 16 against 13, so the image grows on focus and its height has to
 * be calculated separately.
 */
const GUEST_SCHEDULE_CARD_IMAGE_WIDTH_FOCUSED = em(16);

/** The named sizes of the whole app. */
export const Styles = {
  DEVICE_WIDTH: windowWidth,
  DEVICE_HEIGHT: windowHeight,
  WIDTH_1080P,
  CONTENT_MAX_WIDTH: 1000,

  CARD_WIDTH,
  CARD_WIDTH_720P: em(18),
  CARD_WIDTH_WIDE: em(25),
  CARD_WIDTH_WIDE_NOW_NEXT: em(22),
  CARD_WIDTH_SMALL,
  CARD_WIDTH_SMALLER: em(10.5),
  CARD_HEIGHT,
  CARD_HEIGHT_SMALL: calculateCardHeight(CARD_WIDTH_SMALL),
  SECTION_CARD_WIDTH: (CARD_WIDTH * 2) / 3,
  PLAYLIST_CARD_HEIGHT: (CARD_WIDTH / 10) * 11,
  LIVE_NOW_CARD_WIDTH: em(25.5),
  FEATURED_HEADER_CARD: CARD_WIDTH,
  BOTTOM_OVERLAY_HEIGHT: CARD_HEIGHT + em(2),
  COMPOSED_BUCKET_HEIGHT_NO_TITLE: em(11.3),
  COMPOSED_BUCKET_HEIGHT_WITH_TITLE: em(12.8),
  FIGHTCARD_PARTICIPANT_IMAGE_HEIGHT: em(6.1),
  FIGHTCARD_PARTICIPANT_IMAGE_WIDTH: em(6.1),

  GUEST_SCHEDULE_SIDEBAR_WIDTH: em(22),
  GUEST_SCHEDULE_CARD_WIDTH: em(windowWidth < WIDTH_1080P ? 35 : 40),
  GUEST_SCHEDULE_CARD_IMAGE_WIDTH,
  GUEST_SCHEDULE_CARD_IMAGE_HEIGHT: calculateCardHeight(GUEST_SCHEDULE_CARD_IMAGE_WIDTH),
  GUEST_SCHEDULE_CARD_IMAGE_WIDTH_FOCUSED,
  GUEST_SCHEDULE_CARD_IMAGE_HEIGHT_FOCUSED: calculateCardHeight(
    GUEST_SCHEDULE_CARD_IMAGE_WIDTH_FOCUSED,
  ),

  HERO_DOT_SIZE: em(0.5),
  HERO_THUMBNAIL_HEIGHT: em(3),
  HERO_THUMBNAIL_WIDTH: em(5.5),
  HERO_HEIGHT: em(16),
  HERO_FULL_HEIGHT,
  HERO_BODY_HEIGHT: HERO_FULL_HEIGHT / 1.5,
  HERO_BUTTON_WIDTH: windowWidth / 2 - em(13),
  HERO_TEXT_SHADOW: {
    textShadowColor: 'rgba(0, 0, 0, 0.8)',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 4,
  },

  MODAL_WIDTH_WIDE: em(48),
  INPUT_FIELD_WIDTH: em(25),
  WEB_CONTROLS_CONTAINER_HEIGHT: em(6.5),
  LOADER_HEIGHT: em(2.5),
  BOTTOM_STATS_OVERLAY_HEIGHT: 300,
  FEATURED_BUCKET_PADDING_BOTTOM: 40,

  LOGO_WIDTH: em(11.5),
  LOGO_WIDTH_SMALL: em(7.5),
  LOGO_WIDTH_LARGE: em(12.5),
  LOGO_SIDEBAR: em(3.5),
  LIVE_LOGO_HEIGHT: em(3),
  LIVE_LOGO_WIDTH: em(6),
  CHANNEL_LOGO: em(2.7),
  TITLE_IMAGE_HEIGHT: em(6),
  TITLE_IMAGE_WIDTH: em(25),

  /** What televisions may cut off at each side. */
  SCREEN_INSET: windowWidth * 0.05,

  FONT_SIZE_TITLE: em(2),
  FONT_SIZE_X_BIGGER: em(1.75),
  FONT_SIZE_BIGGER: em(1.5),
  FONT_SIZE_BIG: em(1.25),
  FONT_SIZE: em(1),
  FONT_SIZE_SMALL: em(0.875),
  FONT_SIZE_SMALLER: Math.max(LEAST_FONT_SIZE, em(0.75)),
  FONT_SIZE_SMALLEST: LEAST_FONT_SIZE,
  /** Not for viewers. */
  FONT_SIZE_X_SMALLEST: em(0.5),
  /** A line's height is its font size times this. */
  ANDROID_DEFAULT_LINE_HEIGHT: 1.6,
  TEXT_SHADOW: {
    textShadowColor: theme.BLACK_COLOR,
    textShadowOffset: { width: 2, height: 2 },
    textShadowRadius: 2,
  },

  ICON_SIZE: em(1),
  ICON_SIZE_SMALLER: em(0.75),
  ICON_SIZE_SMALL: em(0.5),
  ICON_SIZE_BIG: em(1.25),
  ICON_SIZE_LARGE: em(1.5),
  ICON_SIZE_XLARGE: em(1.8),
  ICON_SIZE_XXLARGE: em(2.5),
  ICON_SIZE_XXXLARGE: em(3),
  SIDEBAR_ICON_SIZE: em(deviceFlags.isComcast ? 1.4 : 1.3),
  VIDEO_HEADER_ICON_SIZE: isLowResolution ? 24 : 38,
  VIDEO_HEADER_ICON_SIZE_BIG: isLowResolution ? 29 : 44,
  VIDEO_PLAYBACK_ICON_SIZE: isLowResolution ? 23 : 35,
  VIDEO_PLAY_ICON_SIZE: isLowResolution ? 21 : 32,

  BORDER_SMALLER: em(0.025),
  BORDER_SMALL: em(0.075),
  BORDER: em(0.1),
  BORDER_BIG: em(0.2),
  BORDER_RADIUS_SMALL: em(0.1),
  BORDER_RADIUS: em(0.15),
  BORDER_RADIUS_BIG: em(0.16),
  BORDER_RADIUS_BIGGER: em(0.25),
  BORDER_RADIUS_LARGE: em(0.5),

  GUTTER_XXLARGE: em(6),
  GUTTER_XLARGE: em(4.5),
  GUTTER_LARGER: em(4),
  GUTTER_LARGE: em(3),
  GUTTER_BIGGER: em(2),
  GUTTER_BIG: em(1.5),
  GUTTER: em(1),
  GUTTER_MEDIUM: em(0.75),
  GUTTER_SMALL: em(0.5),
  GUTTER_SMALLER: em(0.25),
  GUTTER_SMALLEST: 1,
  /** Room around focusable items, so that their focus frame is not cut off. */
  FOCUS_SPACER: 1,

  PADDING_BIG: em(1.875),
  PADDING: em(1.25),
  PADDING_MEDIUM: em(0.9),
  PADDING_SMALL: em(0.625),
  PADDING_SMALLER: em(0.3125),
  PADDING_SMALLEST: em(0.125),
  PADDING_TINY: em(0.0125),

  BUTTON_HEIGHT: em(2.5),
  BUTTON_WIDTH: em(5),
  LARGE_BUTTON_WIDTH: em(15),
  BUTTON_DISABLED_OPACITY: 0.3,

  TAB_BAR_HEIGHT: em(4),
  SIDEBAR_TAB_HEIGHT: em(4),
  SIDEBAR_COLLAPSED: em(5.5),
  SIDEBAR_EXPANDED: em(16),
  ACTIVE_INDICATOR_HEIGHT: em(0.12),
  /** Where in the visible height a vertical list places the row that takes focus. */
  VERTICAL_SCROLL_VIEW_OFFSET: 0.3,

  OVERLAY_Z_INDEX: 999,
  KEYBOARD_Z_INDEX: 999,
  SCREEN_SAVER_Z_INDEX: 1000,

  EPG_ZOOM_RATIO: 1.2,
  ANNOTATION_ZOOM_RATIO: 1.2,
  EPG_BASE_OPACITY: 1,
  EPG_PLACEHOLDER_OPACITY: 0.8,
  EPG_LOCKED_OPACITY: 0.5,
  EPG_EVENT_OPACITY: 0.5,
};
