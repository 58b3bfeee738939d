/*
 * Draws a button in one of three forms: a bare icon, a loader, or a box with icon, caption,
 * children and tooltip. It holds no focus or press logic; `focused`, `isActive` and `disabled`
 * come in as props, and the helpers turn them into colours, zoom and opacity. The same props
 * object is handed down whole, so the parts read the state they need for themselves.
 */
import { memo, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewProps, ViewStyle } from 'react-native';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import type { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { AnimatedText, AnimatedView } from '../../animation/AnimatedViews';
import { Animation } from '../../animation/Animation';
import { getFadeInConfig, getScaleConfig } from '../../animation/configs';
import { Loader } from '../Loader';
import { Tooltip } from '../Tooltip';
import { buttonAnimationConfig } from './buttonAnimationConfig';
import {
  BackgroundColor,
  getButtonBackground,
  getDisabledColor,
  getIconColor,
} from './buttonColors';
import { positions, sizes, styles } from './styles';

export { BackgroundColor };

/**
 * Opacity of a bare icon button while it is not active.
 */
const RESTING_OPACITY = 0.3;
const DEFAULT_LINE_LIMIT = 2;

export type BaseButtonProps = {
  /** Wins over `label`, which is translated. */
  text?: string;
  label?: string;
  textSuffix?: string | number;
  toUpperCase?: boolean;
  /** 0 stands for two lines. */
  numberOfLines?: number;
  backgroundColor?: BackgroundColor;
  /** Keeps the resting background in focus. */
  hasFill?: boolean;
  size?: keyof typeof sizes;
  justifyPosition?: keyof typeof positions;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  icon?: IconName;
  iconOnly?: boolean;
  /** Draws an icon-only button as the others are, with an icon of its own size. */
  defaultButtonStyles?: boolean;
  /**
   * Counts for a bare icon or with `defaultButtonStyles`; otherwise the icon is a square sized by
   * the button.
   */
  iconWidth?: number;
  iconHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  iconFocusedColor?: string;
  iconDisabledColor?: string;
  primaryIconBackground?: boolean;
  disabled?: boolean;
  /** Draws the children after the caption. */
  invertOrder?: boolean;
  children?: ReactNode;
  loading?: boolean;
  tooltipText?: string;
  viewProps?: ViewProps;
  /**
   * Decides the background, and the opacity of a bare icon, while `focused` decides zoom, tooltip
   * and caption colour.
   */
  isActive?: boolean;
  focused?: boolean;
  disableZoom?: boolean;
  testID?: string;
};

/**
 * Calls a hook, so it has to run on every render of a component, as `Caption` does. The suffix is
 * added before the upper-casing: "Season" with 2 becomes "SEASON 2".
 */
function useCaption({ text, label, textSuffix, toUpperCase }: BaseButtonProps): string {
  const { translate } = useTranslate();
  const words = text || (label ? translate(label) : '');
  const caption = textSuffix ? `${words} ${textSuffix}` : words;
  return toUpperCase ? caption.toUpperCase() : caption;
}

/** Of the caption and, mostly, the icon: readable on the background of each state. */
function getColor(props: BaseButtonProps): string {
  const { focused = false, disabled = false, backgroundColor = BackgroundColor.PRIMARY } = props;
  const { iconFocusedColor, iconDisabledColor = getDisabledColor(backgroundColor) } = props;
  // Black text on white is for captioned buttons; an icon-only one takes the general path below.
  const isWhiteAtRest = backgroundColor === BackgroundColor.WHITE && !props.iconOnly;
  if (isWhiteAtRest && !focused && !disabled) return theme.BLACK_COLOR;
  // This variant gets no fill in focus, so its text turns white where the others turn black.
  // `iconFocusedColor` overrides both.
  const staysClear = backgroundColor === BackgroundColor.TRANSPARENT_NO_FOCUS_COLOR;
  const focusedColor = iconFocusedColor ?? (staysClear ? theme.WHITE_COLOR : theme.BLACK_COLOR);
  return getIconColor(focused, disabled, focusedColor, iconDisabledColor);
}

/**
 * `TRANSPARENT_NO_FOCUS_COLOR` is not among them and takes its colour from `getColor`. The type
 * admits undefined so that an unset `backgroundColor` can be looked up.
 */
const CLEAR_VARIANTS: (BackgroundColor | undefined)[] = [
  BackgroundColor.TRANSPARENT,
  BackgroundColor.TRANSLUCENT,
];

/** An icon on a clear button stays white at rest, even when the button is disabled. */
const getIconFill = (props: BaseButtonProps) =>
  !props.isActive && !props.primaryIconBackground && CLEAR_VARIANTS.includes(props.backgroundColor)
    ? theme.WHITE_COLOR
    : getColor(props);

/**
 * The animation runs from 0 to 1 and is mapped to a scale: 0 is the natural size, 1 the active
 * scale. `disableZoom` holds the target at 0, so focus leaves the size alone.
 */
const getZoom = ({ focused, disableZoom }: BaseButtonProps) =>
  getScaleConfig({
    toValue: focused && !disableZoom ? 1 : 0,
    outputRange: [1, buttonAnimationConfig.activeScale.button],
  });

/**
 * From general to particular: the caller's `style` comes last and can override size and position.
 */
const getBoxStyle = ({ size, justifyPosition, style }: BaseButtonProps) => [
  styles.box,
  size && sizes[size],
  justifyPosition && positions[justifyPosition],
  style,
];

function ButtonIcon(props: BaseButtonProps) {
  const { icon, defaultButtonStyles, iconWidth, iconHeight, iconStyle, size } = props;
  if (!icon) return null;
  // Stands in for `iconWidth` and `iconHeight` unless `defaultButtonStyles` is set, which keeps
  // the icon in step with the caption.
  const side = size === 'small' ? Styles.FONT_SIZE_SMALLER : Styles.FONT_SIZE;
  return (
    <Icon
      name={icon}
      width={defaultButtonStyles ? iconWidth : side}
      height={defaultButtonStyles ? iconHeight : side}
      fill={getIconFill(props)}
      style={[!defaultButtonStyles && styles.iconBeforeCaption, iconStyle]}
    />
  );
}

/**
 * `textStyle` comes after the computed colour, so a colour in it holds in every state, focus and
 * disabled included.
 */
function Caption(props: BaseButtonProps) {
  const { numberOfLines, size, textStyle } = props;
  return (
    <AnimatedText
      numberOfLines={numberOfLines === 0 ? DEFAULT_LINE_LIMIT : numberOfLines}
      style={[
        styles.caption,
        size === 'small' && styles.smallCaption,
        { color: getColor(props), textTransform: theme.TEXT_TRANSFORM },
        textStyle,
      ]}
    >
      {useCaption(props)}
    </AnimatedText>
  );
}

function IconButton(props: BaseButtonProps) {
  const { icon, iconWidth, iconHeight, iconStyle, isActive, testID, viewProps } = props;
  // Fades between resting and full opacity with `isActive`, alongside the zoom, which follows
  // `focused`.
  const fade = getFadeInConfig({ toValue: isActive ? 1 : RESTING_OPACITY });
  return (
    <Animation
      {...viewProps}
      configs={[fade, getZoom(props)]}
      style={[{ borderColor: theme.WHITE_COLOR }, getBoxStyle(props)]}
      testID={testID}
    >
      {icon && (
        <Icon
          name={icon}
          width={iconWidth}
          height={iconHeight}
          fill={getColor(props)}
          style={iconStyle}
        />
      )}
    </Animation>
  );
}

/** What a button looks like; `Button` gives it its focus. */
export const BaseButton = memo(function BaseButton(props: BaseButtonProps) {
  const { iconOnly, defaultButtonStyles, loading, children, invertOrder, tooltipText } = props;
  // Comes before the loading check, so a bare icon button keeps its icon while `loading` is set.
  if (iconOnly && !defaultButtonStyles) return <IconButton {...props} />;
  // The loader takes the place of all content and sits in the plain box, without the caller's size
  // or style.
  if (loading) {
    return (
      <AnimatedView style={styles.box}>
        <Loader />
      </AnimatedView>
    );
  }
  const { hasFill, isActive = false, focused, testID, viewProps } = props;
  const { backgroundColor = BackgroundColor.PRIMARY } = props;
  // With `hasFill` the active state is withheld here, so the background stays at rest while zoom
  // and caption colour still react to focus.
  const background = getButtonBackground(backgroundColor, isActive && !hasFill);
  // Children come either before the icon or after the caption, never in both places. The tooltip
  // is mounted just while focused, which is why it is given `isFocused` as a constant.
  return (
    <Animation
      {...viewProps}
      configs={[getZoom(props)]}
      style={[getBoxStyle(props), { backgroundColor: background }]}
      testID={testID}
    >
      {!invertOrder && children}
      <ButtonIcon {...props} />
      {!iconOnly && <Caption {...props} />}
      {invertOrder && children}
      {focused && tooltipText ? <Tooltip text={tooltipText} isFocused /> : null}
    </Animation>
  );
});
