/*
 * Draws a button from the theme, its type and its state, inside a wrapper that handles focus and
 * presses. Button splits its props: what shapes the look goes to Body, the rest to the wrapper,
 * while `disabled` and `testID` go to both. Body is a component of its own below the wrapper,
 * where it reads the focus from the context. It gathers type, size and flags into one Look, from
 * which the style functions work out colours, measures and font.
 */
import { type ComponentType, cloneElement, isValidElement, type ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
  useHasFocus,
} from '../../context/DefaultNavigationWrapper';
import { ButtonType } from '../../elements';
import { useTheme } from '../../ThemeProvider';
import { Colors, type KitTheme, Viewport } from '../../theme';
import { isLineHeightApplicable, isNativeTVArabicLineHeight } from '../../utils';
import { getTextColor } from './utils';

const { PRIMARY, SECONDARY, TERTIARY, ICON_PRIMARY, ICON_SECONDARY } = ButtonType;

const SMALL_FONT_RATIO = 0.8;
const LINE_HEIGHT = 1.1;
const ARABIC_LINE_HEIGHT = 1.5;

type Look = {
  type: string;
  size: number;
  isSmall: boolean;
  isFocused: boolean;
  isDisabled: boolean;
};

const isIconType = (type: string) => type === ICON_PRIMARY || type === ICON_SECONDARY;

/**
 * Only a primary button has a face at rest. The other types need no check for disabled here,
 * because Body never sets isFocused on a disabled button.
 */
function getFace({ type, isFocused, isDisabled }: Look, { colors }: KitTheme): string {
  if (type === PRIMARY) {
    if (isDisabled) return 'transparent';
    return isFocused ? Colors.WHITE : colors.primary;
  }
  if (!isFocused) return 'transparent';
  return type === ICON_PRIMARY ? colors.primary : Colors.WHITE;
}

/**
 * Disabled is checked before the type, so it greys the border of every type. The others get a
 * transparent border rather than none: the body's border width of 1 stays, and the content does
 * not shift when the colour changes.
 */
function getBorderColor({ type, isDisabled }: Look): string {
  if (isDisabled) return Colors.GREY_DARKER;
  return type === SECONDARY ? Colors.WHITE : 'transparent';
}

/** What a type changes of the body that all buttons share. */
function getTypeStyle(look: Look, theme: KitTheme): ViewStyle | undefined {
  const { type, size, isSmall } = look;
  const colors = { backgroundColor: getFace(look, theme), borderColor: getBorderColor(look) };
  // Half of 40 as the radius makes a circle. At size 1 the padding of 10 and the border of 1 on
  // both sides leave 18 for the content.
  if (isIconType(type)) {
    return {
      ...colors,
      width: 40 * size,
      height: 40 * size,
      borderRadius: 20 * size,
      paddingVertical: 10 * size,
      paddingHorizontal: 10 * size,
    };
  }
  const minWidth = isSmall ? 0 : 180 * (theme.scaleMultiplier ?? 1) * size;
  // Taken off before the size is applied: a small primary button with a theme height of 50 and
  // size 2 is (50 - 10) * 2 = 80 high, not 90.
  const less = isSmall ? 10 : 0;
  switch (type) {
    case PRIMARY:
      return { ...colors, minWidth, height: (theme.primaryCtaHeight - less) * size };
    case SECONDARY:
      // As high as the theme says, whatever the size.
      return { ...colors, minWidth, height: theme.secondaryCtaHeight - less };
    case TERTIARY:
      return { ...colors, minWidth, height: (theme.tertiaryCtaHeight - less) * size };
    // An unknown type changes nothing, so it keeps the shared measures and gets neither face nor
    // border colour.
    default:
      return undefined;
  }
}

function getBodyStyle(look: Look, theme: KitTheme, fullWidth: boolean): ViewStyle {
  const { size, isSmall, isFocused } = look;
  // The type's style is spread last, so its height, and for round buttons also its radius and
  // padding, replace the shared ones.
  return {
    borderRadius: isFocused ? 6 : 4,
    paddingVertical: (isSmall ? 5 : 10) * size,
    paddingHorizontal: (isSmall ? 10 : 20) * size,
    height: (isSmall ? 40 : 50) * (theme.scaleMultiplier ?? 1) * size,
    gap: isSmall ? 7 : 10,
    ...(fullWidth && { width: '100%' }),
    ...getTypeStyle(look, theme),
  };
}

function getFontSize({ type, size, isSmall }: Look, theme: KitTheme, fontSizeMultiplier: number) {
  const fontSizes: Partial<Record<string, number>> = {
    [PRIMARY]: theme.primaryCtaFontSize,
    [SECONDARY]: theme.secondaryCtaFontSize,
    [TERTIARY]: theme.tertiaryCtaFontSize,
  };
  // Icon types have no entry, and undefined then passes through the && below, which leaves the
  // font size to the platform. Otherwise the factors multiply: a theme size of 20 in a small
  // button of size 1.5 gives 1.5 * 0.8 * 20 = 24.
  const fontSize = fontSizes[type];
  return fontSize && fontSizeMultiplier * size * (isSmall ? SMALL_FONT_RATIO : 1) * fontSize;
}

/**
 * A font size of 20 gets a line height of 22 where the language allows it, or 30 for a tertiary
 * button in the Arabic TV case. Undefined leaves the height to the platform.
 */
function getLineHeight(type: string, fontSize: number | undefined, language?: string) {
  if (!fontSize) return undefined;
  if (isLineHeightApplicable(language)) return LINE_HEIGHT * fontSize;
  const isHigh = type === TERTIARY && isNativeTVArabicLineHeight(language);
  return isHigh ? ARABIC_LINE_HEIGHT * fontSize : undefined;
}

/**
 * Only elements can be cloned, so plain text, null and undefined pass unchanged. A scaleMultiplier
 * that the element already has is replaced.
 */
const withScale = (element: ReactNode, scaleMultiplier: number) =>
  isValidElement<{ scaleMultiplier?: number }>(element)
    ? cloneElement(element, { scaleMultiplier })
    : element;

export type BodyProps = {
  text?: string;
  type?: string;
  /** Has the focus. */
  focused?: boolean;
  /** Looks focused without having it. */
  isActive?: boolean;
  disabled?: boolean;
  isSmall?: boolean;
  fullWidth?: boolean;
  /** In place of the text in round buttons. */
  icon?: ReactNode;
  beforeElement?: ReactNode;
  afterElement?: ReactNode;
  fontSizeMultiplier?: number;
  /** Its `size` scales the whole button. */
  style?: { size?: unknown };
  language?: string;
  testID?: string;
};

function Body({
  text,
  type = PRIMARY,
  focused = false,
  isActive = false,
  disabled = false,
  isSmall = false,
  fullWidth = false,
  icon,
  beforeElement,
  afterElement,
  fontSizeMultiplier = 1,
  style,
  language,
  testID,
}: BodyProps) {
  const theme = useTheme();
  const hasFocus = useHasFocus();
  // The size may arrive as text or not at all: "1.5" counts as 1.5, while a missing, unreadable or
  // zero size becomes 1.
  const size = Number(style?.size) || 1;
  // Disabled beats all three sources of focus; getFace and getTextColor get consistent flags this
  // way.
  const isFocused = !disabled && (focused || isActive || hasFocus);
  const look = { type, size, isSmall, isFocused, isDisabled: disabled };
  const fontSize = getFontSize(look, theme, fontSizeMultiplier);
  const label = {
    color: getTextColor(type, isFocused, disabled),
    fontFamily: theme.fonts.secondaryName,
    fontSize,
    lineHeight: getLineHeight(type, fontSize, language),
    marginHorizontal: theme.viewport === Viewport.TV ? theme.gap : 0,
  };
  // A round button without an icon falls back to its text. The !! turns an empty text into false,
  // since React Native does not accept bare strings inside a View.
  const content =
    isIconType(type) && icon ? (
      // Keeps its own size, also where the circle has less room.
      <View>{icon}</View>
    ) : (
      !!text && (
        <Text
          testID={testID && `${testID}_text`}
          numberOfLines={isIconType(type) ? undefined : 1}
          style={[styles.label, label]}
        >
          {text}
        </Text>
      )
    );
  return (
    <View
      testID={testID && `${testID}_container`}
      style={[styles.body, getBodyStyle(look, theme, fullWidth)]}
    >
      {withScale(beforeElement, size)}
      {content}
      {withScale(afterElement, size)}
    </View>
  );
}

type ButtonProps = BodyProps &
  NavigationWrapperProps & {
    /** Makes the button focusable and pressable; takes all that the button doesn't use. */
    navigationWrapper?: ComponentType<NavigationWrapperProps>;
  };

export function Button({
  navigationWrapper: NavigationWrapper = DefaultNavigationWrapper,
  text,
  type,
  focused,
  isActive,
  disabled,
  isSmall,
  fullWidth,
  icon,
  beforeElement,
  afterElement,
  fontSizeMultiplier,
  style,
  language,
  testID,
  ...others
}: ButtonProps) {
  const body = { text, type, focused, isActive, disabled, isSmall, fullWidth, icon };
  const around = { beforeElement, afterElement, fontSizeMultiplier, style, language, testID };
  // A wrapperStyle among the other props replaces the one set here, because the spread follows it.
  // Body's own defaults fill in whatever look props are undefined.
  return (
    <NavigationWrapper
      wrapperStyle={fullWidth ? styles.fullWidth : undefined}
      {...others}
      disabled={disabled}
      testID={testID}
    >
      <Body {...body} {...around} />
    </NavigationWrapper>
  );
}

const styles = StyleSheet.create({
  body: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  fullWidth: { width: '100%' },
  label: { textAlign: 'center' },
});
