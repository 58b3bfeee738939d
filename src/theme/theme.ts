/*
 * Builds the record of colours, fonts and gradients from the tenant's data when the module loads,
 * and derives the navigation colours from it. Later, updateTheme writes newer settings into the
 * same objects, so importers keep their reference and see the new values the next time they read.
 * A value copied out of the record earlier does not follow.
 */
import { $realm } from '../core/realm';
import type { RealmData } from '../core/realm/types';
import { Color } from './Color';
import '../device/fonts';

/**
 * Applied with "??", so it replaces a colour that is null or undefined, but not an empty string.
 */
const FALLBACK_COLOR = '#000000';
/**
 * Applied with "||", so an empty font name falls back too.
 */
const FALLBACK_BOLD_FONT = 'Roboto-Bold';

const BLACK_GRADIENT = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)', 'rgba(0,0,0,0.9)'];

/**
 * The first two stops are both clear. With evenly spread stops the upper half stays untouched and
 * the shading starts at the middle.
 */
export const VIDEO_CARD_FULL_GRADIENT = ['rgba(0,0,0,0)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.5)'];
/**
 * Two equal stops, so that code which expects a list of gradient colours can draw nothing visible
 * without a special case.
 */
export const TRANSPARENT_GRADIENT = ['transparent', 'transparent'];
/**
 * The same array as theme.BLACK_GRADIENT, not a copy: changing it in place would change both.
 */
export const SECTION_CARD_TITLE_GRADIENT = BLACK_GRADIENT;
/** Opacity stops of the shading above and below the player's details. */
export const VIDEO_PLAYER_OPACITY_GRADIENT = [0, 0, 0.2, 1];

/**
 * Called without its object in front, so Color.isDark must not depend on "this".
 */
const $isDark = Color.isDark;

/**
 * Compares the exact word: 'NONE' gives 'none', while a missing value or 'none' in small letters
 * gives 'uppercase'.
 */
const toTextTransform = (transformation?: string): 'none' | 'uppercase' =>
  transformation === 'NONE' ? 'none' : 'uppercase';

/** The entries that follow the tenant's settings for as long as the app runs. */
const tenantEntries = ({ theme: { colors, fonts }, settings }: RealmData) => ({
  PRIMARY_COLOR: colors.primary ?? FALLBACK_COLOR,
  BACKGROUND_COLOR: colors.background ?? FALLBACK_COLOR,
  SPLASH_BACKGROUND_COLOR: colors.splashBackground ?? FALLBACK_COLOR,
  PRIMARY_FONT: fonts.primaryName,
  SECONDARY_FONT: fonts.secondaryName,
  TERTIARY_FONT: fonts.tertiaryName,
  FONT_SCALE: settings.customizations?.fonts?.cardTitle?.scale ?? 1,
});

/** Colours, fonts and gradients of the app. One mutable record: read it while drawing. */
export const theme = {
  ...tenantEntries($realm.data),
  SECONDARY_FONT_BOLD: $realm.data.theme.fonts.secondaryBoldName || FALLBACK_BOLD_FONT,
  TEXT_TRANSFORM: toTextTransform($realm.dataRaw.settings.TEXT_TRANSFORMATION),

  TITLE_COLOR: '#F4F4F4',
  TEXT_COLOR: '#BDBDBD',
  WHITE_COLOR: '#FFFFFF',
  BLACK_COLOR: '#000000',
  GREY_COLOR: 'rgba(155,155,155,60)',
  GREEN_COLOR: '#00FF0A',
  TERTIARY_COLOR: '#181818',
  TAB_NAV_COLOR: '#181818',
  DARK_GREY_COLOR: '#333333',
  LIGHT_GREY_COLOR: '#f1f1f1',
  NERO_COLOR: 'rgba(27, 27, 27, 100)',
  ERROR_COLOR: '#FF0D0E',
  GO_LIVE_DOT_COLOR: '#CD2020',
  HIDDEN: '#00000000',
  BLACK_TRANSLUCENT_LIGHTER: 'rgba(0,0,0,0.2)',
  OVERLAY_BACKGROUND_COLOR_LIGHT: 'rgba(0, 0, 0, 0.4)',
  BLACK_TRANSLUCENT: 'rgba(0, 0, 0, 0.5)',
  BLACK_TRANSLUCENT_DARK: 'rgba(0, 0, 0, 0.6)',
  OVERLAY_BACKGROUND_COLOR: 'rgba(0, 0, 0, 0.9)',
  WHITE_TRANSLUCENT: 'rgba(255, 255, 255, 0.2)',
  BLACK_GRADIENT,
  HERO_GRADIENT: ['rgba(0,0,0,0)', 'rgba(0,0,0,0.5)', 'rgba(0,0,0,1)'],
};

/** What the navigation container takes as its theme. */
export const NavigationTheme = {
  dark: $isDark(theme.BACKGROUND_COLOR),
  colors: {
    primary: theme.PRIMARY_COLOR,
    background: theme.BACKGROUND_COLOR,
    card: theme.BACKGROUND_COLOR,
    text: theme.TEXT_COLOR,
    border: theme.BACKGROUND_COLOR,
    notification: '#cc7b19',
  },
};

/** Takes over the tenant's settings of this start. */
export function updateTheme(data: RealmData) {
  // Assigns into the existing record instead of replacing it, because other modules hold a
  // reference to this very object.
  Object.assign(theme, tenantEntries(data));
  theme.TEXT_TRANSFORM = toTextTransform(data.settings.textTransformation);
  // NavigationTheme holds copies of the strings, which the assignment above doesn't reach. These
  // lines have to come after it, or they would copy the old background.
  NavigationTheme.colors.background = theme.BACKGROUND_COLOR;
  NavigationTheme.colors.card = theme.BACKGROUND_COLOR;
  NavigationTheme.colors.border = theme.BACKGROUND_COLOR;
}
