/*
 * Builds the table of styles for formatted text, keyed by the kind of element. Only the link
 * colour and the font of `text` come from the tenant's theme; the other values are shared
 * constants. `text` reaches furthest, because words inside paragraphs, headings and cells are
 * drawn with it on top of the style of their block.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import type { RealmTheme } from '../../core/realm/types';
import { Color } from '../../theme/Color';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/** Styles by the kind of element. */
export type MarkdownStyles = Record<string, TextStyle | ViewStyle | undefined>;

const white = (opacity: number) => Color.withOpacity(theme.WHITE_COLOR, opacity);

const LINE_HEIGHT = em(1.1) * 1.3;

/**
 * A function, because the theme is known only at run time. Each call returns a new table, over
 * which the caller can spread its own entries.
 */
export const createMarkdownStyles = ({ colors, fonts }: RealmTheme): MarkdownStyles => ({
  paragraph: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_SMALL,
    lineHeight: LINE_HEIGHT,
    fontFamily: 'System',
    marginTop: 0,
    marginBottom: Styles.GUTTER,
  },
  body: { paddingHorizontal: em(10) },
  blockquote: {
    backgroundColor: 'transparent',
    borderStartWidth: 3,
    borderColor: white(0.5),
    borderRadius: 3,
  },
  bullet_list: {},
  link: { color: colors.primary, padding: Styles.PADDING, textDecorationLine: 'underline' },
  code_inline: { backgroundColor: white(0.25) },
  code_block: { borderColor: white(0.3), backgroundColor: white(0.1) },
  fence: { borderColor: white(0.3), backgroundColor: white(0.1) },
  table: {
    borderColor: white(0.3),
    borderEndWidth: 0,
    borderBottomWidth: 0,
    borderRadius: 0,
    backgroundColor: white(0.1),
  },
  tr: { borderColor: white(0.3), flexDirection: 'row' },
  th: { flex: 1, borderColor: white(0.3), borderEndWidth: 1 },
  td: { flex: 1, borderColor: white(0.3), borderEndWidth: 1 },
  text: {
    color: theme.WHITE_COLOR,
    lineHeight: Styles.FONT_SIZE_TITLE,
    fontFamily: fonts.primaryName,
    fontSize: Styles.FONT_SIZE_BIG,
  },
});
