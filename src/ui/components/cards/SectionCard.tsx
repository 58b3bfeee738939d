/*
 * Draws a section as a picture in the focus frame, with a strip of text along the bottom. Focus
 * changes three things at once: the frame lights up, the strip takes another gradient, and a line
 * inviting to visit the page appears under the title. Size and placeholder are the same for all
 * section cards, so they are worked out once for the module.
 */
import { memo, useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ContentItem } from '../../../data/content/types';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { em } from '../../../theme/em';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { SECTION_CARD_TITLE_GRADIENT, TRANSPARENT_GRADIENT, theme } from '../../../theme/theme';
import { getCardDimensions, getCardPlaceholder } from '../../cardSizes';
import { AccessibilityLabels } from '../accessibilityLabels';
import { LinearGradient } from '../LinearGradient';
import { Text } from '../Text';
import { CardFrame } from './FocusIndicator';
import { getTitleSize } from './TitleStrip';

type Props = { data: ContentItem; focused?: boolean; isMetadataHidden?: boolean };

/**
 * Fixed from loading on, which is why the memo of the image source below need not list it.
 */
const size = getCardDimensions({ isSection: true });
const placeholder = getCardPlaceholder({ isSection: true });

/**
 * The arrow is the left one, mirrored by a `scaleX` of -1 in its style, so it points right. The
 * text's case is set while drawing, and so follows the theme's present value, unlike the styles in
 * the sheet.
 */
function VisitPage() {
  const { translate } = useTranslate();
  return (
    <View style={styles.visit}>
      <Text
        style={[styles.visitText, { textTransform: theme.TEXT_TRANSFORM }]}
        numberOfLines={1}
        ellipsizeMode="tail"
      >
        {translate(TRANSLATION_LABELS.VISIT_PAGE)}
      </Text>
      <View style={styles.arrow}>
        <Icon
          name={IconName.LEFT_ARROW}
          fill={theme.GREY_COLOR}
          width={Styles.ICON_SIZE_SMALL}
          height={Styles.ICON_SIZE_SMALL}
        />
      </View>
    </View>
  );
}

/** The card that opens another section. */
export const SectionCard = memo(function SectionCard({ data, focused, isMetadataHidden }: Props) {
  const { title, thumbnailUrl } = data;
  // Asks for the picture at the card's own size, and again only when the URL changes.
  const source = useMemo(
    () => getSourceImage(thumbnailUrl, size.width, size.height),
    [thumbnailUrl],
  );
  // Hidden metadata stays hidden only at rest: a focused card shows its title regardless. Image
  // and inner view share one size, and the strip is positioned absolutely, so its coming and going
  // does not resize the card.
  return (
    <CardFrame focused={focused}>
      <View style={size}>
        <Image source={source} defaultSource={placeholder} style={size} />
        {(focused || !isMetadataHidden) && (
          <LinearGradient
            colors={focused ? SECTION_CARD_TITLE_GRADIENT : TRANSPARENT_GRADIENT}
            style={styles.strip}
          >
            <Text
              style={styles.title}
              numberOfLines={2}
              accessibilityLabel={`${AccessibilityLabels.SECTION_CARD}_${title}`}
            >
              {title}
            </Text>
            {focused && <VisitPage />}
          </LinearGradient>
        )}
      </View>
    </CardFrame>
  );
});

/**
 * The strip is tied to the bottom and has no top, so it grows upwards when the line for the visit
 * is added, and the title moves up with it.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: Styles.GUTTER_SMALL,
    paddingVertical: Styles.GUTTER,
  },
  // At rest nothing but its shadow parts it from the picture.
  title: {
    color: theme.WHITE_COLOR,
    textAlign: 'center',
    ...getTitleSize(Styles.FONT_SIZE),
    ...Styles.HERO_TEXT_SHADOW,
  },
  visit: { flexDirection: 'row', alignItems: 'center', marginTop: Styles.GUTTER_SMALLER },
  visitText: {
    color: theme.GREY_COLOR,
    textAlign: 'center',
    ...getTitleSize(Styles.FONT_SIZE_SMALLEST),
  },
  arrow: { marginStart: em(0.1), transform: [{ scaleX: -1 }] },
});
