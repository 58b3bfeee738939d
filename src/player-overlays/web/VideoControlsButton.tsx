/*
 * Draws one round icon button of the player and its caption. The label key does threefold work: it
 * is translated for the caption, looked up for a different spoken text, and ends the focus key
 * unless another ending is given. Focus and the disabled state then decide the colour of the icon,
 * the ring around it and whether the caption shows.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusKeys } from '../../focus/focusKeys';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { Icon } from '../../icons/Icon';
import type { IconName } from '../../icons/IconName';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { AccessibilityLabels } from '../../ui/components/accessibilityLabels';

/**
 * Two buttons with the same label need different focusKey values, or they would share one key.
 */
type Props = {
  iconName: IconName;
  /** A label key. */
  label: string;
  /**
   * Without an action the button can still be drawn, and a press does nothing.
   */
  action?: () => void;
  disabled?: boolean;
  /** The last part of its focus key, when that is not the label. */
  focusKey?: string;
  iconSize?: number;
  /**
   * Comes last in the list of styles, so it wins over the others, even over the one that hides the
   * caption.
   */
  textStyle?: StyleProp<TextStyle>;
  isFocusRestorable?: boolean;
};

/** What a screen reader says in place of the label. */
const SPOKEN: Record<string, string | undefined> = {
  [BUTTON_LABELS.FAST_FORWARD]: AccessibilityLabels.JUMP_FORWARD,
  [BUTTON_LABELS.REWIND]: AccessibilityLabels.JUMP_BACKWARD,
};

/**
 * Disabled is asked first: such a button keeps its dark grey even if it has focus.
 */
const getColor = (focused: boolean, disabled: boolean) => {
  if (disabled) return theme.DARK_GREY_COLOR;
  return focused ? theme.WHITE_COLOR : theme.GREY_COLOR;
};

/** An icon over the picture; its words stand below as long as it has focus. */
export const VideoControlsButton = memo(function VideoControlsButton({
  iconName,
  label,
  action,
  disabled = false,
  focusKey = label,
  iconSize = Styles.VIDEO_HEADER_ICON_SIZE,
  textStyle,
  isFocusRestorable = true,
}: Props) {
  const { translate } = useTranslate();
  // Also what is spoken when SPOKEN has no entry for the label, which holds for all but forward
  // and rewind.
  const text = translate(label);
  // The press handler calls the action without arguments, so nothing from the key event reaches
  // it.
  return (
    <FocusableElement
      focusKey={FocusKeys.PLAYER_CONTROL_PREFIX + focusKey}
      accessibilityLabel={SPOKEN[label] ?? text}
      ttsOnPress
      disabled={disabled}
      isFocusRestorable={isFocusRestorable}
      disableZoom
      onEnterPress={() => action?.()}
      style={styles.button}
    >
      {(focused) => (
        <>
          <View style={[styles.disc, focused && styles.discFocused]}>
            <Icon
              name={iconName}
              width={iconSize}
              height={iconSize}
              fill={getColor(focused, disabled)}
            />
          </View>
          <Text numberOfLines={1} style={[styles.text, !focused && styles.textHidden, textStyle]}>
            {text}
          </Text>
        </>
      )}
    </FocusableElement>
  );
});

const PADDING = em(0.7);
/** Of the words, whose place is kept. */
const LINE_HEIGHT = em(1.5);

/**
 * The caption is taken out of the layout, and the padding below the button, one line high, keeps
 * its place. So a caption that appears moves no neighbour, however long it is. Starting at half
 * the width and going back by half its own centres it, even when it is wider than the button. The
 * transparent border does the same for the ring: focus changes its colour, not the size.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', paddingBottom: LINE_HEIGHT },
  disc: {
    padding: PADDING,
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    borderRadius: em(3),
  },
  discFocused: { borderColor: theme.WHITE_COLOR, backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  text: {
    position: 'absolute',
    bottom: 0,
    left: '50%',
    // Words may be wider than their button.
    maxWidth: 'none' as never,
    transform: [{ translateX: '-50%' }],
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: em(1.1),
    lineHeight: LINE_HEIGHT,
    ...Styles.TEXT_SHADOW,
  },
  textHidden: { opacity: 0 },
});
