/*
 * Derives the theme for composed pages from the kit's own, replacing colours and fonts with the
 * app's and scaling the sizes to the window.
 */
import { I18nManager, useWindowDimensions } from 'react-native';
import { Direction, type KitTheme, theme as kitTheme, Viewport } from '../plenar/theme';
import { theme } from '../theme/theme';

const asked = new URL(globalThis.location.href).searchParams.get('viewport');
/**
 * Must match a viewport value exactly; a missing or unknown name gives TV. It is fixed at module
 * load.
 */
const viewport = Object.values(Viewport).find((name) => name === asked) ?? Viewport.TV;

/** Composed pages as a television shows them; other screens with `?viewport=mobile` and the like. */
export function useKitLook(): KitTheme {
  const { width } = useWindowDimensions();
  // A width of exactly 1440 still gets two thirds: the gutter falls from 100 to about 66.7, the
  // heading from 60 to 40.
  const scale = width > 1440 ? 1 : 2 / 3;
  return {
    ...kitTheme,
    viewport,
    direction: I18nManager.isRTL ? Direction.RTL : Direction.LTR,
    colors: {
      ...kitTheme.colors,
      primary: theme.PRIMARY_COLOR,
      background: theme.BACKGROUND_COLOR,
    },
    fonts: {
      ...kitTheme.fonts,
      primaryName: theme.PRIMARY_FONT,
      secondaryName: theme.SECONDARY_FONT,
    },
    gutter: 100 * scale,
    gap: 20 * scale,
    primaryHeadingFontSize: 60 * scale,
    primaryCtaFontSize: 20 * scale,
    secondaryCtaFontSize: 20 * scale,
    tertiaryCtaFontSize: 20 * scale,
    primaryCtaHeight: 60 * scale,
    secondaryCtaHeight: 60 * scale,
    paragraphFontSize: 24 * scale,
    scaleMultiplier: scale,
  };
}
