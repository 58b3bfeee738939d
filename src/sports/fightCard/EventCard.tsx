/*
 * Draws one fight as a card: a title, a thin line and, below it, one of two bodies. Closed, it
 * maps the participants of the event to pictures with names; open, it hands the records of both
 * corners to FighterStats. The card keeps no state, so focus and opening are decided by whoever
 * renders it. As it is memoised, it draws again when one of its props changes by reference.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getFighterByCorner } from '../../data/fighterProfile/participants';
import type { FighterStatsRecord } from '../../data/fighterProfile/transform';
import type { SubEvent } from '../../data/fighterProfile/types';
import { em } from '../../theme/em';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { Text } from '../../ui/components/Text';
import { FighterStats } from './FighterStats';

/**
 * The size asked of the image source; the size on the screen comes from the styles.
 */
const PICTURE = { width: 256, height: 160 };
/**
 * Used as both width and height, so the box that clips the picture is square.
 */
const participantImageHeight = em(5);
const CARD_COLOR = 'rgba(24, 24, 24, 0.8)';
const { PRIMARY_COLOR } = theme;
/**
 * Transparent at both ends, so the line fades out towards the sides of the card instead of
 * stopping short.
 */
const SEPARATOR_COLORS = [
  'transparent',
  PRIMARY_COLOR,
  PRIMARY_COLOR,
  PRIMARY_COLOR,
  'transparent',
];

/**
 * Details and participants may both be missing, so each is made non-null before the element type
 * is taken.
 */
type Fighter = NonNullable<NonNullable<SubEvent['details']>['participants']>[number];

/** The first looks at the second: their pictures meet in the middle. */
function Participant({ participant, isFirst }: { participant: Fighter; isFirst: boolean }) {
  // The first is laid out in reverse, with its picture at the right of its texts, so its texts are
  // aligned right to stay beside the picture. For the second both are the other way round.
  const textAlign = isFirst ? styles.toEnd : styles.toStart;
  return (
    <View style={[styles.participant, isFirst && styles.mirrored]}>
      <View style={styles.picture}>
        <Image
          source={getSourceImage(participant.thumbnailUrl, PICTURE.width, PICTURE.height)}
          resizeMode="contain"
          style={styles.image}
        />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.description, textAlign]}>
          {participant.description?.toUpperCase()}
        </Text>
        <Text numberOfLines={2} style={[styles.name, textAlign]}>
          {participant.name?.toUpperCase()}
        </Text>
      </View>
    </View>
  );
}

type Props = {
  subEvent: SubEvent;
  fighters: FighterStatsRecord[];
  isFocused: boolean;
  isOpen: boolean;
};

/** One fight; open, it compares its fighters. */
export const EventCard = memo(function EventCard(props: Props) {
  // Order matters here: index 0 is the left fighter and the red corner, index 1 the right one and
  // the blue corner. The names go along in that same order, so FighterStats has something to show
  // while a record is missing. Without details the closed card is just its title and line.
  const { subEvent, fighters, isFocused, isOpen } = props;
  return (
    <View style={[styles.card, isFocused && styles.focused]}>
      <Text numberOfLines={1} style={styles.title}>
        {subEvent.title}
      </Text>
      <LinearGradient
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        colors={SEPARATOR_COLORS}
        style={styles.separator}
      />
      {isOpen ? (
        <FighterStats
          redCorner={getFighterByCorner(fighters, subEvent, 0)}
          blueCorner={getFighterByCorner(fighters, subEvent, 1)}
          names={subEvent.details?.participants?.map(({ name }) => name)}
        />
      ) : (
        <View style={styles.participants}>
          {subEvent.details?.participants?.map((participant, index) => (
            <Participant
              key={participant.fighterId ?? participant.name}
              participant={participant}
              isFirst={index % 2 === 0}
            />
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * The card has a border of the same width with and without focus, and only its colour changes.
 * Adding the border on focus would alter the size of the card and shift the list.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: em(0.725),
    borderRadius: Styles.BORDER_RADIUS_BIG,
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    overflow: 'hidden',
    backgroundColor: CARD_COLOR,
  },
  focused: { borderColor: theme.WHITE_COLOR },
  title: {
    paddingVertical: Styles.PADDING_SMALLER,
    color: theme.WHITE_COLOR,
    fontWeight: 'bold',
    textAlign: 'center',
    textTransform: theme.TEXT_TRANSFORM,
  },
  separator: { height: 1 },
  /** The red corner is at the left in every language, as on the open card. */
  participants: { direction: 'ltr', flexDirection: 'row', justifyContent: 'center' },
  participant: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: Styles.PADDING_SMALLER,
  },
  mirrored: { flexDirection: 'row-reverse' },
  picture: {
    width: participantImageHeight,
    height: participantImageHeight,
    alignItems: 'center',
    overflow: 'hidden',
  },
  image: {
    width: Styles.FIGHTCARD_PARTICIPANT_IMAGE_WIDTH,
    height: Styles.FIGHTCARD_PARTICIPANT_IMAGE_HEIGHT,
  },
  texts: { flex: 1, paddingHorizontal: Styles.PADDING_SMALL, paddingBottom: Styles.PADDING_SMALL },
  description: { fontSize: Styles.FONT_SIZE_SMALLER },
  name: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_SMALL },
  toStart: { textAlign: 'left' },
  toEnd: { textAlign: 'right' },
});
