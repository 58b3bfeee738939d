import { Color } from '../../../theme/Color';
import { theme } from '../../../theme/theme';

export const BackgroundColor = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  TERTIARY: 'tertiary',
  WHITE: 'white',
  TRANSPARENT: 'transparent',
  RED: 'red',
  DARK: 'dark',
  TRANSLUCENT: 'translucent',
  TRANSPARENT_NO_FOCUS_COLOR: 'transparentNoFocusColor',
} as const;
export type BackgroundColor = (typeof BackgroundColor)[keyof typeof BackgroundColor];

const CLEAR = 'rgba(255, 255, 255, 0)';
const DIMMED_WHITE = 'rgba(255, 255, 255, 0.4)';

const atRest: Record<BackgroundColor, () => string> = {
  primary: () => theme.PRIMARY_COLOR,
  secondary: () => theme.DARK_GREY_COLOR,
  tertiary: () => theme.TERTIARY_COLOR,
  white: () => theme.WHITE_COLOR,
  transparent: () => CLEAR,
  red: () => theme.ERROR_COLOR,
  dark: () => theme.DARK_GREY_COLOR,
  translucent: () => Color.withOpacity(theme.WHITE_COLOR, 0.1),
  transparentNoFocusColor: () => CLEAR,
};

/** In focus every button turns white, and a white one takes the tenant's colour. */
function getFocusedBackground(variant: BackgroundColor) {
  if (variant === BackgroundColor.TRANSPARENT_NO_FOCUS_COLOR) return CLEAR;
  return variant === BackgroundColor.WHITE ? theme.PRIMARY_COLOR : theme.WHITE_COLOR;
}

/** Read while drawing, as the tenant's colours may come later than this module. */
export const getButtonBackground = (variant: BackgroundColor, isFocused: boolean) =>
  isFocused ? getFocusedBackground(variant) : atRest[variant]();

/** For the icon and the caption alike. */
export function getIconColor(
  focused: boolean,
  disabled: boolean,
  focusedColor: string | undefined,
  disabledColor: string,
): string {
  if (disabled) return disabledColor;
  return focused ? focusedColor || theme.BLACK_COLOR : theme.WHITE_COLOR;
}

const BRIGHT: BackgroundColor[] = [
  BackgroundColor.PRIMARY,
  BackgroundColor.RED,
  BackgroundColor.WHITE,
];

/** What can be read on a disabled button: dark grey would vanish on the dark ones. */
export const getDisabledColor = (variant: BackgroundColor) =>
  BRIGHT.includes(variant) ? theme.DARK_GREY_COLOR : DIMMED_WHITE;
