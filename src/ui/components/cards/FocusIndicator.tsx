import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { Platform } from '../../../core/platform/Platform';
import { SCALE_SIZE } from '../../../focus/focusKeys';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';

type Props = {
  focused?: boolean;
  /** The frame at rest; a transparent border in it keeps the content in place when focus comes. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  disableZoom?: boolean;
  color?: string;
  hasBorder?: boolean;
};

const canZoom = !Platform.isTVOS && !deviceFlags.isPlaystation4;

/** The frame that lights up around whatever has focus, and lifts it a little. */
export function FocusIndicator({
  focused,
  style,
  children,
  disableZoom = false,
  color = theme.WHITE_COLOR,
  hasBorder = true,
}: Props) {
  // One view, without the animation kit: wherever frames zoom, the kit shows the end state at once.
  const frame = focused
    ? [
        styles.focused,
        !hasBorder && styles.borderless,
        style,
        { borderColor: color },
        canZoom && !disableZoom && styles.zoomed,
      ]
    : style;
  return <View style={frame}>{children}</View>;
}

const styles = StyleSheet.create({
  focused: { borderWidth: Styles.BORDER, borderRadius: Styles.BORDER_RADIUS_BIG },
  borderless: { borderWidth: 0 },
  zoomed: { transform: [{ scale: SCALE_SIZE }] },
  card: {
    borderColor: 'transparent',
    borderWidth: Platform.isAndroid || Platform.isTVOS ? Styles.BORDER : Styles.BORDER_SMALL,
  },
  // Over the border and a little around it, where it takes no room.
  cardInFocus: {
    outlineColor: theme.WHITE_COLOR,
    outlineStyle: 'solid',
    outlineWidth: Styles.BORDER + em(0.08),
    outlineOffset: -Styles.BORDER,
  },
});

/** The frame of every card: seen from the sofa, its border alone is but a hair. */
export const CardFrame = ({ focused, children }: Pick<Props, 'focused' | 'children'>) => (
  <FocusIndicator focused={focused} style={[styles.card, focused && styles.cardInFocus]}>
    {children}
  </FocusIndicator>
);
