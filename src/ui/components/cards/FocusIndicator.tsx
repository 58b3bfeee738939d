import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { Platform } from '../../../core/platform/Platform';
import { createFocusLook } from '../../../device/focusLook';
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

/** What shows the focus around a card, and wherever else no other colour is given. */
const FRAME_COLOR = theme.WHITE_COLOR;

const canZoom = !Platform.isTVOS && !deviceFlags.isPlaystation4;

/** The frame that lights up around whatever has focus, and lifts it a little. */
export function FocusIndicator({
  focused,
  style,
  children,
  disableZoom = false,
  color = FRAME_COLOR,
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
});

/** The border alone is but a hair, seen from the sofa: an outline lies over it and a little around. */
const lit = createFocusLook({
  borderColor: FRAME_COLOR,
  borderRadius: `${Styles.BORDER_RADIUS_BIG}px`,
  outline: `${Styles.BORDER + em(0.08)}px solid ${FRAME_COLOR}`,
  outlineOffset: `${-Styles.BORDER}px`,
  ...(canZoom && { transform: `scale(${SCALE_SIZE})` }),
});

/** What makes a view the frame of its card. One that is not told of focus stays as it is. */
export const getCardFrame = (focused?: boolean) => ({
  style: styles.card,
  dataSet: focused === undefined ? undefined : lit,
});

/** The frame of every card. The page lights it up by itself, before anything is drawn anew. */
export const CardFrame = ({ focused, children }: Pick<Props, 'focused' | 'children'>) => (
  <View {...getCardFrame(focused)}>{children}</View>
);
