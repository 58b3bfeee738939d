/*
 * Draws an icon and a text in a small box, whose type decides between a filled background and a
 * transparent one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Viewport } from '../../theme';
import { asText } from '../TextBlock/asText';

/**
 * Shrinks the text on phones, where a multiplier of 1.5 comes out as 1.
 */
const MOBILE_FONT_RATIO = 1 / 1.5;
/**
 * The given colour, or else the primary one, is used for these types alone. Any other type ignores
 * it and stays transparent.
 */
const FILLED_TYPES = ['default', 'badge'];

type Props = {
  type?: string;
  color?: string;
  fontSizeMultiplier?: number;
  text?: ReactNode;
  icon?: ReactNode;
};

export function Tag({ type = 'default', color, fontSizeMultiplier = 1, text, icon }: Props) {
  const { colors, viewport } = useTheme();
  const isFilled = FILLED_TYPES.includes(type);
  const ratio = viewport === Viewport.MOBILE ? MOBILE_FONT_RATIO : 1;
  const face = { backgroundColor: isFilled ? color || colors.primary : 'transparent' };
  // The space is there only between two things, so an icon or a text alone isn't pushed off
  // centre.
  return (
    <View style={[styles.tag, face, isFilled && styles.filled]}>
      {icon}
      {!!icon && !!text && <View style={styles.space} />}
      {asText(text, { fontSizeMultiplier: fontSizeMultiplier * ratio })}
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 1,
  },
  filled: { borderRadius: 3 },
  space: { width: 10 },
});
