import type { TextStyle } from 'react-native';
import { I18nManager } from './I18nManager';
import { StyleSheet } from './StyleSheet';

/** How far Arabic letters reach below a line, as a share of the font's size. */
const ARABIC_DEPTH = 0.3;

/** How far the tallest letters reach above the middle of their line, counted in the same way. */
const LETTER_HEIGHT = 0.4;

/** Of a line for which no height is named, counted in the same way. */
const LINE_HEIGHT = 1.2;

const toNumber = (length: unknown) => (typeof length === 'number' ? length : 0);

/**
 * What a text that ends after some lines needs below the last one. Its box cuts off all that reaches
 * out of it: Arabic letters get room there. Others need none, and in any more the next line would
 * show. The text takes as much height as without.
 */
export function getLastLineRoom(
  style: Parameters<typeof StyleSheet.flatten<TextStyle>>[0],
  numberOfLines?: number,
): TextStyle | undefined {
  const { isRTL } = I18nManager;
  if (!numberOfLines || (numberOfLines === 1 && !isRTL)) return undefined;
  const {
    fontSize = 14,
    lineHeight = LINE_HEIGHT * fontSize,
    paddingBottom,
    marginBottom,
    marginVertical,
    margin,
  } = StyleSheet.flatten(style) ?? {};
  const given = toNumber(paddingBottom);
  // Between tight lines, the next one's letters begin before those of this one end.
  const free = numberOfLines > 1 ? lineHeight / 2 - LETTER_HEIGHT * fontSize : fontSize;
  const room = isRTL ? Math.max(0, Math.min(ARABIC_DEPTH * fontSize, free)) : 0;
  if (given === room) return undefined;
  const below = toNumber(marginBottom ?? marginVertical ?? margin);
  return { paddingBottom: room, marginBottom: below + given - room };
}
