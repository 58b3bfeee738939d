/*
 * Draws the title and description of a featured row, either as a line above the cards or as a box
 * of fixed width that comes first in the list. The alignment works on two levels: above the cards
 * it places the text boxes, and in both forms it aligns the lines within them. The boxes use flex
 * start and end, which follow the layout's direction, while the text alignment is turned round by
 * hand where needed.
 */
import { I18nManager, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { HorizontalAlignment } from '../data/content/enums';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { Text } from '../ui/components/Text';
import { CARDS_START, TITLE_START } from './rowMargins';

/**
 * Used only above the cards, where each text takes at most half the width and so has room to move.
 */
const CHILD_ALIGNMENT: Record<HorizontalAlignment, ViewStyle['alignItems']> = {
  LEFT: 'flex-start',
  CENTER: 'center',
  RIGHT: 'flex-end',
};

const TEXT_ALIGNMENT: Record<HorizontalAlignment, TextStyle['textAlign']> = {
  LEFT: 'left',
  CENTER: 'center',
  RIGHT: 'right',
};

/**
 * On a device with a right-to-left layout LEFT becomes RIGHT and gives 'right'; in a browser it
 * stays 'left'. CENTER maps to itself, so the lookup needs no special case.
 */
const OPPOSITE: Record<HorizontalAlignment, HorizontalAlignment> = {
  LEFT: 'RIGHT',
  CENTER: 'CENTER',
  RIGHT: 'LEFT',
};

/** Left and right mean where a text begins and ends, on devices that turn the layout. */
const getTextAlignment = (alignment: HorizontalAlignment) =>
  TEXT_ALIGNMENT[I18nManager.isRTL && !Platform.isWebBased ? OPPOSITE[alignment] : alignment];

type Props = {
  /** The first element of the row, rather than a line above it. */
  isInline: boolean;
  title: string;
  description: string;
  textAlignment?: HorizontalAlignment;
};

/** What a featured row is about. */
export function FeaturedHeader({ isInline, title, description, textAlignment }: Props) {
  // False when inline, where the box has a fixed width already.
  const width = !isInline && styles.halfWide;
  // Left undefined without an alignment, so that the default of the text component holds.
  const alignment = textAlignment && { textAlign: getTextAlignment(textAlignment) };
  // The padding is on the side the text leans to: at the end for RIGHT, at the start for LEFT,
  // CENTER and no alignment.
  const aboveStyle = [
    styles.above,
    textAlignment && { alignItems: CHILD_ALIGNMENT[textAlignment] },
    textAlignment === HorizontalAlignment.RIGHT ? styles.paddingEnd : styles.paddingStart,
  ];
  return (
    <View style={isInline ? styles.inlineBox : styles.box}>
      <View style={!isInline && aboveStyle}>
        <Text
          numberOfLines={2}
          style={[styles.title, isInline && styles.inlineTitle, width, alignment]}
        >
          {title}
        </Text>
        <Text
          numberOfLines={isInline ? 5 : 2}
          style={[styles.description, isInline && styles.inlineDescription, width, alignment]}
        >
          {description}
        </Text>
      </View>
    </View>
  );
}

/**
 * The first size is for the line above the cards, the second for the inline box. FONT_SIZE serves
 * above in a browser but inline on a device.
 */
const [DESCRIPTION_SIZE, INLINE_DESCRIPTION_SIZE] = Platform.isWebBased
  ? [Styles.FONT_SIZE, Styles.FONT_SIZE_SMALL]
  : [Styles.FONT_SIZE_BIG, Styles.FONT_SIZE];

/**
 * The list pads its content by CARDS_START unless told otherwise, so the inline box adds only the
 * rest up to TITLE_START and lines up with the titles of other rows.
 */
const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row' },
  inlineBox: {
    width: Styles.FEATURED_HEADER_CARD,
    marginStart: TITLE_START - CARDS_START,
    marginEnd: Styles.GUTTER_BIG,
  },
  above: { flex: 1 },
  paddingStart: { paddingStart: TITLE_START },
  paddingEnd: { paddingEnd: Styles.GUTTER },
  halfWide: { maxWidth: '50%' },
  title: {
    color: theme.TITLE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_TITLE,
    marginBottom: Styles.GUTTER_SMALL,
    textTransform: theme.TEXT_TRANSFORM,
    ...Styles.HERO_TEXT_SHADOW,
  },
  inlineTitle: { fontSize: Styles.FONT_SIZE_BIG },
  description: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: DESCRIPTION_SIZE,
    paddingTop: Platform.isWebBased ? 0 : Styles.GUTTER_SMALL,
    marginBottom: Styles.GUTTER_SMALL,
    ...(Platform.isWebBased && {
      lineHeight: Styles.ANDROID_DEFAULT_LINE_HEIGHT * Styles.FONT_SIZE,
    }),
    ...Styles.HERO_TEXT_SHADOW,
  },
  inlineDescription: { fontSize: INLINE_DESCRIPTION_SIZE },
});
