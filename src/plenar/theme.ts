/**
 * Describes what a kit theme holds and supplies one full set of values for it. Each constant
 * object shares its name with a type derived from its own values, so a new entry widens the type
 * by itself. KitTheme builds on these unions, and the theme at the end is checked against it. All
 * of it is plain data, with no logic of its own.
 */
export const Viewport = {
  DESKTOP: 'desktop',
  TV: 'tv',
  TABLET: 'tablet',
  MOBILE: 'mobile',
} as const;
/**
 * The union of the values, not of the keys: 'tv' fits, 'TV' does not.
 */
export type Viewport = (typeof Viewport)[keyof typeof Viewport];

export const Direction = { RTL: 'rtl', LTR: 'ltr' } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];

/** What lies behind a hero. */
export const BackgroundTypes = {
  GRADIENT_PRIMARY_COLOR: 'gradient_primary_color',
  KEY_ART: 'key_art',
  SOLID_BACKGROUND_COLOR: 'solid_background_color',
} as const;
export type BackgroundTypes = (typeof BackgroundTypes)[keyof typeof BackgroundTypes];

export const Colors = {
  GREY: '#bdbdbd',
  GREY_DARKER: '#575656',
  WHITE: '#fff',
  BLACK: '#000000',
  RED: '#b60e0e',
} as const;

/**
 * A fixed count, so that a theme with two or four stops does not compile.
 */
type GradientStops = readonly [number, number, number];

/** All that the kit's components are styled by; sizes in pixels of the drawing surface. */
export type KitTheme = {
  viewport: Viewport;
  /** Left to right without one. */
  direction?: Direction;
  /**
   * Each key is required, but its value may be any string, which is how 'transparent' fits beside
   * the hex codes.
   */
  colors: Record<
    | 'primary'
    | 'secondary'
    | 'tertiary'
    | 'background'
    | 'splashBackground'
    | 'epg'
    | 'tertiaryCta'
    | 'tertiaryCtaFocused',
    string
  >;
  fonts: Record<
    | 'primaryUrl'
    | 'secondaryUrl'
    | 'secondaryBoldUrl'
    | 'tertiaryUrl'
    | 'primaryName'
    | 'secondaryName'
    | 'secondaryBoldName'
    | 'tertiaryName',
    string
  >;
  images: Record<string, unknown>;
  positions: Record<string, unknown>;
  gap: number;
  gutter: number;
  primaryHeadingFontSize: number;
  primaryCtaFontSize: number;
  primaryCtaHeight: number;
  secondaryCtaFontSize: number;
  secondaryCtaHeight: number;
  tertiaryCtaFontSize: number;
  tertiaryCtaHeight: number;
  paragraphFontSize: number;
  /**
   * Optional like the label size below, so readers of a KitTheme must be ready for undefined even
   * though the theme below gives 40.
   */
  countdownValueFontSize?: number;
  countdownLabelFontSize?: number;
  cardHeadingFontSize: number;
  cardParagraphFontSize: number;
  heroGradientHeader: GradientStops;
  heroGradientContent: GradientStops;
  gradientLargeSize: GradientStops;
  topBarHeight?: number;
  backgroundBlurAmount: number;
  backgroundType: BackgroundTypes;
  cardWidth: number;
  focusIndicatorWidth: number;
  lineHeightMultiplier: number;
  scaleMultiplier: number;
  maxContentWidth?: number;
  progressBarWidth?: number;
};

const FONT = 'Comic Sans MS';

/**
 * Checked with satisfies rather than typed as KitTheme, so a misspelt key is an error while
 * topBarHeight stays a plain number, without undefined. The keys left out, such as direction and
 * maxContentWidth, can only be read once the object is typed as KitTheme.
 */
export const theme = {
  viewport: Viewport.MOBILE,
  colors: {
    primary: '#8CAA32',
    secondary: '#ffffff',
    tertiary: '#000000',
    background: '#000000',
    splashBackground: '#000000',
    epg: '#10253D',
    tertiaryCta: 'transparent',
    tertiaryCtaFocused: '#ffffff',
  },
  fonts: {
    primaryUrl: '',
    secondaryUrl: '',
    secondaryBoldUrl: '',
    tertiaryUrl: '',
    primaryName: FONT,
    secondaryName: FONT,
    secondaryBoldName: FONT,
    tertiaryName: FONT,
  },
  images: {},
  positions: {},
  gap: 25,
  gutter: 30,
  primaryHeadingFontSize: 32,
  primaryCtaFontSize: 16,
  primaryCtaHeight: 50,
  secondaryCtaFontSize: 16,
  secondaryCtaHeight: 50,
  tertiaryCtaFontSize: 14,
  tertiaryCtaHeight: 50,
  paragraphFontSize: 14,
  countdownValueFontSize: 40,
  countdownLabelFontSize: 18,
  cardHeadingFontSize: 12,
  cardParagraphFontSize: 10,
  heroGradientHeader: [0, 0.2, 1],
  heroGradientContent: [0, 0.2, 1],
  gradientLargeSize: [0, 0.75, 1],
  topBarHeight: 0,
  backgroundBlurAmount: 30,
  backgroundType: BackgroundTypes.KEY_ART,
  cardWidth: 320,
  focusIndicatorWidth: 4,
  lineHeightMultiplier: 1,
  scaleMultiplier: 1,
} satisfies KitTheme;
