/*
 * Shows chapters as a vertical list of picture cards, each with its title and start time. The
 * position given at mounting picks the card that gets focus first; after that the list goes its
 * own way. A press turns the chapter's start into seconds and passes it to seekTo, without closing
 * anything. Chapter starts are in milliseconds while position and seekTo count in seconds, so each
 * crossing between them divides by 1000.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { decodeHTMLEntities } from '../../../data/core/text';
import type { ChapterCue } from '../../../data/playback/annotations';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { getAnnotationFormattedTime } from '../../../i18n/dates';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { slugify } from '../../../live/slugify';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { CardFrame } from '../../../ui/components/cards/FocusIndicator';
import { TitleStrip } from '../../../ui/components/cards/TitleStrip';
import { ImageBackground } from '../../../ui/components/ImageBackground';
import { Text } from '../../../ui/components/Text';
import { MenuList } from '../MenuList';

/**
 * Used both to ask for the picture and to draw it, so the two sizes cannot drift apart.
 */
const annotationCardDimensions = { width: Styles.CARD_WIDTH, height: Styles.CARD_HEIGHT };

/**
 * Joined first, then decoded: ['Round 1', 'Tom &amp; Jerry'] becomes "Round 1 Tom & Jerry". The
 * card and its spoken label both use this, so they say the same.
 */
const getTitle = ({ part }: ChapterCue) => decodeHTMLEntities(part.join(' '));

/**
 * The start keeps chapters apart that share a first part: 'Round 1' at 60000 and at 90000 get
 * different keys.
 */
const getKey = ({ part, start }: ChapterCue) => `ANNOTATION_CARD-${slugify(`${part[0]}-${start}`)}`;

function AnnotationCard({ chapter, focused }: { chapter: ChapterCue; focused: boolean }) {
  const { width, height } = annotationCardDimensions;
  return (
    <CardFrame focused={focused}>
      <ImageBackground
        source={getSourceImage(chapter.thumbnailUrl, width, height)}
        width={width}
        height={height}
      >
        <TitleStrip title={getTitle(chapter)} />
        <View style={styles.time}>
          <Text style={styles.timeText}>
            {getAnnotationFormattedTime(chapter.start, chapter.start)}
          </Text>
        </View>
      </ImageBackground>
    </CardFrame>
  );
}

export type AnnotationsProps = {
  /**
   * In ascending order of start: the opening index is a count of the chapters begun, which only
   * points at the right card when those come first.
   */
  chapters: ChapterCue[];
  /**
   * May be left out; a press then does nothing.
   */
  seekTo?: (seconds: number) => void;
  /** Of what plays, in seconds: the list opens at its chapter. */
  position?: number;
};

/** The last chapter that has begun. */
const getCurrentIndex = (chapters: ChapterCue[], position: number) =>
  Math.max(0, chapters.filter(({ start }) => start / 1000 <= position).length - 1);

/** The chapters as cards; a press leads to where one begins, and the list stays. */
export function Annotations({ chapters, seekTo, position = 0 }: AnnotationsProps) {
  const { translate } = useTranslate();
  // Worked out once, in the initialiser, so that a later position does not pull focus from the
  // card the viewer has reached. With starts of 0, 60000 and 120000 and a position of 75, two
  // chapters have begun and the index is 1. Before the first start the count is 0, and Math.max
  // keeps the index from becoming -1.
  const [current] = useState(() => getCurrentIndex(chapters, position));
  return (
    <View style={styles.panel}>
      <Text subheading style={styles.title}>
        {translate(BUTTON_LABELS.ANNOTATIONS)}
      </Text>
      <FocusContainer focusKey={FocusKeys.ANNOTATIONS_LIST} isFocusBoundary shouldStealFocus>
        <View trapFocusUp trapFocusDown trapFocusLeft trapFocusRight style={styles.list}>
          <MenuList
            rows={chapters}
            getKey={getKey}
            getSpokenLabel={getTitle}
            forceFocus={current}
            onPress={({ start }) => seekTo?.(start / 1000)}
            gap={Styles.GUTTER}
            isAtEdge
            renderRow={(chapter, isFocused) => (
              <AnnotationCard chapter={chapter} focused={isFocused} />
            )}
          />
        </View>
      </FocusContainer>
    </View>
  );
}

/**
 * The list takes the height that the title leaves. The time lies over the picture's top corner, at
 * `end` rather than `right`, so it changes sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  panel: { height: Styles.DEVICE_HEIGHT, alignItems: 'center' },
  title: { marginVertical: Styles.GUTTER_BIG, color: theme.WHITE_COLOR },
  list: { flex: 1 },
  time: {
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    end: Styles.GUTTER_SMALL,
    paddingHorizontal: Styles.GUTTER_SMALL,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.BLACK_TRANSLUCENT,
  },
  timeText: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_SMALLER },
});
