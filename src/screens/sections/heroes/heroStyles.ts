/*
 * Holds the styles of the hero's parts, sized from the shared theme and adjusted by platform and
 * reading direction when the module loads. One group is looked up by computed name in
 * `resolveHeroStyles`; the others are used directly by the components. Values that several styles
 * must share, such as the full height or the swapped text sides, are worked out first and spread
 * into the sheet.
 */
import { I18nManager, StyleSheet, type ViewStyle } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';

/** Devices swap left and right of texts by themselves where the app reads from right to left. */
const shouldInvertTextAlignment = I18nManager.isRTL && !I18nManager.doLeftAndRightSwapInRTL;

/**
 * About half of what the collapsed sidebar leaves: a device width of 1920 and a sidebar of 100
 * would give 1820 * 0.51 = 928.2. It is both the width of fixed-width details and the cap on a
 * title image, so the two stay in line.
 */
export const HERO_BODY_WIDTH = (Styles.DEVICE_WIDTH - Styles.SIDEBAR_COLLAPSED) * 0.51;

/**
 * Where the platform doesn't swap sides itself, `textAlignLeft` has to say `right` in a
 * right-to-left layout. Only `textAlign` needs this, since `flex-start` and `flex-end` follow the
 * reading direction on their own.
 */
const [left, right] = shouldInvertTextAlignment
  ? (['right', 'left'] as const)
  : (['left', 'right'] as const);

/**
 * Distance of the thin vertical guide from the edge: from the start on Android, from the end
 * elsewhere.
 */
const GUIDE_INSET = 10;
const HIDDEN_FOCUS_SIZE = 10;
/**
 * With a size of 10, the hidden target covers 50 to 60 from the start edge, at the very top.
 */
const HIDDEN_FOCUS_INSET = 50;

/** Room below a text of few lines; as padding it would show the head of the line that is cut off. */
const roomBelow = { paddingBottom: 0, marginBottom: Styles.PADDING_SMALL };

/**
 * The equal `minHeight` keeps the slide from shrinking where its parent is shorter.
 */
const fullHeight = { height: Styles.HERO_FULL_HEIGHT, minHeight: Styles.HERO_FULL_HEIGHT };
/**
 * Sets the corner only; each guide that spreads it adds its own size. `start` instead of `left`
 * lets it change sides with the reading direction, and the type keeps `position` from widening to
 * a plain string.
 */
const acrossTop: ViewStyle = { position: 'absolute', top: 0, start: 0 };

/**
 * The names from `horizontalAlignLeft` to `buttonAlignRight` are a contract with `PREFIXES` in
 * `heroLayout`: renaming one raises no error, the alignment just stops working. The containers of
 * logo and title image repeat the picture's height, so the layout doesn't jump when the picture
 * arrives. `descriptionContainer` does the same for a description that fades in, with a minimum of
 * two font sizes.
 */
export const styles = StyleSheet.create({
  horizontalAlignLeft: { alignItems: 'flex-start' },
  horizontalAlignCenter: { alignItems: 'center' },
  horizontalAlignRight: { alignItems: 'flex-end' },
  verticalAlignTop: { justifyContent: 'flex-start' },
  verticalAlignMiddle: { justifyContent: 'center' },
  verticalAlignBottom: { justifyContent: 'flex-end' },
  textAlignLeft: { textAlign: left },
  textAlignCenter: { textAlign: 'center' },
  textAlignRight: { textAlign: right },
  buttonAlignLeft: { justifyContent: 'flex-start' },
  buttonAlignCenter: { justifyContent: 'center' },
  buttonAlignRight: { justifyContent: 'flex-end' },

  containerFullHeight: { ...fullHeight, overflow: 'visible' },
  fixedBodyHeight: { height: Styles.HERO_BODY_HEIGHT },
  fixedWidthDetails: { width: HERO_BODY_WIDTH },
  infoContainer: {
    marginTop: Styles.GUTTER_LARGE,
    marginBottom: Styles.GUTTER_LARGER,
    paddingHorizontal: 2 * Styles.GUTTER + Styles.GUTTER_SMALL,
    justifyContent: 'center',
  },
  smallHeroDetails: { maxWidth: Styles.DEVICE_WIDTH / 4 },
  verticalOffset: { marginTop: Styles.GUTTER_XLARGE },
  screenWideHeroBody: { maxWidth: '100%' },
  heroContentCenterAlign: { minWidth: Styles.DEVICE_WIDTH, alignItems: 'center' },

  heroDetailsContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    maxWidth: Styles.CONTENT_MAX_WIDTH,
    marginBottom: Styles.GUTTER,
  },
  inlineDetailsContainer: {
    flexDirection: 'column',
    flexWrap: 'nowrap',
    overflow: 'hidden',
    maxWidth: Styles.CARD_WIDTH,
  },
  posterMaxWidth: { maxWidth: Styles.SECTION_CARD_WIDTH },
  fullWidthRow: { width: '100%' },
  titleRow: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  title: {
    width: '100%',
    color: theme.TITLE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_TITLE,
    textTransform: theme.TEXT_TRANSFORM,
    ...roomBelow,
    ...Styles.HERO_TEXT_SHADOW,
  },
  titleBesideText: { width: 'auto', flexShrink: 1 },
  rightSideText: { color: theme.TITLE_COLOR, fontWeight: 'bold' },
  description: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Platform.isWebBased ? Styles.FONT_SIZE : Styles.FONT_SIZE_BIG,
    lineHeight:
      (Platform.isWebBased ? Styles.FONT_SIZE : Styles.FONT_SIZE_BIG) *
      Styles.ANDROID_DEFAULT_LINE_HEIGHT,
    ...roomBelow,
    ...Styles.HERO_TEXT_SHADOW,
  },
  descriptionContainer: { minHeight: Styles.FONT_SIZE * 2 },
  channelLogoContainer: {
    width: '100%',
    height: Styles.CHANNEL_LOGO,
    marginBottom: Styles.GUTTER,
    alignItems: 'center',
  },
  titleImageContainer: {
    width: '100%',
    height: Styles.TITLE_IMAGE_HEIGHT,
    marginBottom: Styles.GUTTER_BIG,
    alignItems: 'center',
  },
  tagRow: { width: '100%', alignItems: 'center' },
  tagContainer: {
    marginVertical: Styles.GUTTER_SMALL,
    paddingHorizontal: Styles.GUTTER_SMALL,
    paddingVertical: Styles.GUTTER_SMALLER,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.WHITE_COLOR,
  },
  taglineText: {
    color: theme.DARK_GREY_COLOR,
    fontSize: Styles.FONT_SIZE_SMALLEST,
  },

  heroActionsContainer: { flexDirection: 'row', paddingTop: Styles.GUTTER },
  heroButtonBase: {
    height: 'auto',
    paddingHorizontal: Styles.GUTTER,
    paddingVertical: Styles.GUTTER_SMALL,
  },
  heroButton: { marginStart: em(2) },
  heroButtonText: { maxWidth: Styles.HERO_BUTTON_WIDTH, fontSize: Styles.FONT_SIZE_BIG },
  hiddenButton: { opacity: 0 },

  focusGuideVertical: {
    ...(Platform.isAndroid ? { start: GUIDE_INSET } : { end: GUIDE_INSET }),
    position: 'absolute',
    top: 0,
    width: 1,
    height: '100%',
  },
  leftAlignedHeroFocusGuide: { ...acrossTop, width: '100%', height: 1 },
  thumbnailsSecondaryFocusGuide: {
    ...acrossTop,
    width: '30%',
    height: '100%',
    marginBottom: Styles.GUTTER_XXLARGE - 10,
  },
  hiddenFocus: {
    position: 'absolute',
    top: 0,
    start: HIDDEN_FOCUS_INSET,
    width: HIDDEN_FOCUS_SIZE,
    height: HIDDEN_FOCUS_SIZE,
  },

  center: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: Platform.isTVOS ? -em(3) : em(1),
    alignItems: 'center',
  },
  sliderNavContainer: {
    marginTop: Platform.isTVOS ? -Styles.GUTTER_LARGER : Styles.GUTTER,
    marginBottom: Platform.isTVOS ? 0 : -Styles.GUTTER,
  },
  thumbnailsContainerMarginTop: { marginTop: Styles.GUTTER_XXLARGE },

  layer: { position: 'absolute', top: 0, start: 0 },
  spacer: { position: 'absolute', top: 0, start: 0, backgroundColor: theme.BACKGROUND_COLOR },
});

/** Of the whole slider, for whoever draws it. */
export const heroStyles = StyleSheet.create({
  heroSliderContainer: { height: Styles.HERO_FULL_HEIGHT },
});
