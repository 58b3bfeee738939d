import { Dimensions, Platform } from 'react-native';

/** The guide cards' own unit and sizes, apart from those of the app that draws them. */

const BASES: Record<string, number> = { web: 30, ios: 25 };
const base = BASES[Platform.OS] ?? 16;
const scale = Dimensions.get('screen').width <= 1440 ? 0.8 : 1;

export const em = (n: number) => n * base * scale;

export const Styles = {
  BORDER: em(0.1),
  BORDER_RADIUS_BIG: em(0.16),
  CARD_IMAGE_WIDTH: em(8.8),
  FONT_SIZE_X_SMALLEST: em(0.5),
  FONT_SIZE_XS_SMALLEST: em(0.4),
  GUTTER_SMALL: em(0.5),
  GUTTER_SMALLER: em(0.2),
  GUTTER_SMALLEST: em(0.15),
  ICON_SIZE: em(1.2),
};

export const CARD_ANIMATION_DURATION = 250;
export const CARD_ANIMATION_SCALE = 1.1;
/** Over a picture, a logo is smaller. */
export const LOGO_SCALE_OVER_PICTURE = 0.8;

export const DEFAULT_FOCUS_STYLES = { borderColor: 'white', borderWidth: Styles.BORDER };

export const getPictureSize = (width: number) => ({
  imageWidth: Math.floor(width),
  imageHeight: Math.floor((width / 16) * 9),
});
