/*
 * Builds the kit's theme from the app's colours and fonts and from sizes scaled to the resolution,
 * then derives a second theme for the schedule that differs only in `maxContentWidth`. Both are
 * computed once, on import, so the reading direction and device flags are those of that moment,
 * and a later change does not reach them.
 */
import { I18nManager } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { BackgroundTypes, Direction, type KitTheme, Viewport } from '../../plenar/theme';
import { em, isLowResolution } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme as appTheme } from '../../theme/theme';

const scaleMultiplier = isLowResolution ? 2 / 3 : 1;
/**
 * The result is not rounded: at low resolution 60 becomes 40, but 20 becomes 13.33.
 */
export const scaleValue = (value: number) => value * scaleMultiplier;

/**
 * Counted twice in the content widths below, once for each side of the page, while `gap` is
 * counted once.
 */
export const gutter = scaleValue(100);
export const gap = scaleValue(20);
/** Of the panels that slide in from the end of a page. */
export const SLIDEOUT_WIDTH = em(25);
/**
 * Picked from two ready widths, so it must not be passed through `scaleValue` as well.
 */
export const CARD_WIDTH = isLowResolution ? Styles.CARD_WIDTH_720P : Styles.CARD_WIDTH;
/**
 * The same at both resolutions, unlike the gutter. It comes off the width before the text share is
 * taken, which costs the texts 200 × 0.57 = 114.
 */
export const SCHEDULE_DATE_SLIDER_COLUMN_WIDTH = 200;

/** The share of a page's width that texts may take. */
const TEXT_SHARE = 0.57;

/** How the kit's components look on every composed page. */
export const theme: KitTheme = {
  viewport: Viewport.TV,
  colors: {
    primary: appTheme.PRIMARY_COLOR,
    secondary: appTheme.WHITE_COLOR,
    tertiary: appTheme.TERTIARY_COLOR,
    background: appTheme.BACKGROUND_COLOR,
    splashBackground: appTheme.BACKGROUND_COLOR,
    epg: appTheme.BACKGROUND_COLOR,
    tertiaryCta: '#202020',
    tertiaryCtaFocused: '#ffffff',
  },
  fonts: {
    primaryName: appTheme.PRIMARY_FONT,
    secondaryName: appTheme.SECONDARY_FONT,
    secondaryBoldName: appTheme.SECONDARY_FONT_BOLD,
    tertiaryName: appTheme.TERTIARY_FONT,
    primaryUrl: '',
    secondaryUrl: '',
    secondaryBoldUrl: '',
    tertiaryUrl: '',
  },
  images: {},
  positions: {},
  gutter,
  gap,
  primaryHeadingFontSize: scaleValue(60),
  primaryCtaFontSize: scaleValue(20),
  secondaryCtaFontSize: scaleValue(20),
  tertiaryCtaFontSize: scaleValue(20),
  primaryCtaHeight: scaleValue(60),
  secondaryCtaHeight: scaleValue(60),
  tertiaryCtaHeight: scaleValue(50),
  paragraphFontSize: scaleValue(24),
  cardHeadingFontSize: scaleValue(14),
  cardParagraphFontSize: scaleValue(10),
  progressBarWidth: em(25),
  heroGradientContent: [0, 0.2, 1],
  heroGradientHeader: [0, 0.2, 1],
  gradientLargeSize: [0, 0.75, 1],
  maxContentWidth: (Styles.DEVICE_WIDTH - 2 * gutter - gap) * TEXT_SHARE + 2 * gutter,
  backgroundBlurAmount: 30,
  backgroundType:
    deviceFlags.isLowPoweredDevice || deviceFlags.isPlaystation4
      ? BackgroundTypes.SOLID_BACKGROUND_COLOR
      : BackgroundTypes.KEY_ART,
  cardWidth: CARD_WIDTH,
  focusIndicatorWidth: Styles.BORDER_BIG,
  scaleMultiplier,
  lineHeightMultiplier: 1.25,
  direction: I18nManager.isRTL ? Direction.RTL : Direction.LTR,
};

/** Beside the column of dates there is less room for texts. */
export const scheduleTheme: KitTheme = {
  ...theme,
  maxContentWidth:
    (Styles.DEVICE_WIDTH - SCHEDULE_DATE_SLIDER_COLUMN_WIDTH - 2 * gutter - gap) * TEXT_SHARE,
};
