/*
 * Draws one labelled button for the details of a video, as a layer over the shared Button. The
 * label key becomes both the visible text and the accessibility label, while the focus that Button
 * reports comes back as a style.
 */
import { memo, type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { FocusKeys } from '../../../../focus/focusKeys';
import { useIsItemFocused } from '../../../../focus/useIsItemFocused';
import { useTranslate } from '../../../../i18n/TranslationContext';
import type { IconName } from '../../../../icons/IconName';
import { Styles } from '../../../../theme/styles';
import { theme } from '../../../../theme/theme';
import { BackgroundColor } from '../../../../ui/components/button/BaseButton';
import { Button } from '../../../../ui/components/button/Button';

type Props = {
  /**
   * Joined to VIDEO_DETAILS_PREFIX before it reaches Button, so callers pass only the part that
   * tells this button from its neighbours.
   */
  focusKey: string;
  onPress: () => void;
  /** A label key. */
  label: string;
  iconName?: IconName;
  /** Of the icon. */
  width?: number;
  height?: number;
  disabled?: boolean;
  children?: ReactNode;
};

/**
 * Props are compared shallowly: an onPress written inline, or fresh children, makes it draw again
 * each time its parent does.
 */
export const HeroButton = memo(function HeroButton(props: Props) {
  const { label, focusKey } = props;
  const { translate } = useTranslate();
  const text = useMemo(() => translate(label), [translate, label]);
  // Button calls onFocusChange, and isFocused then adds the white background after the base style.
  const { isFocused, onFocusChange } = useIsItemFocused();
  return (
    <Button
      focusKey={`${FocusKeys.VIDEO_DETAILS_PREFIX}${focusKey}`}
      text={text}
      accessibilityLabel={text}
      backgroundColor={BackgroundColor.TRANSLUCENT}
      justifyPosition="alignStart"
      icon={props.iconName}
      iconWidth={props.width}
      iconHeight={props.height}
      iconFocusedColor={theme.BLACK_COLOR}
      disabled={props.disabled}
      onFocusChange={onFocusChange}
      onPress={props.onPress}
      style={[styles.button, isFocused && styles.focused]}
      textStyle={styles.text}
    >
      {props.children}
    </Button>
  );
});

const styles = StyleSheet.create({
  button: { width: Styles.LARGE_BUTTON_WIDTH },
  focused: { backgroundColor: theme.WHITE_COLOR },
  text: { fontSize: Styles.FONT_SIZE_SMALL, textTransform: theme.TEXT_TRANSFORM },
});
