/*
 * Draws one match event as a card of fixed size with two faces. Without focus it shows the minute,
 * an icon and a label on a gradient; in focus a white panel lists the people involved and any
 * injury time. MatchEvent translates the label once and gives it to whichever face is drawn. Being
 * memoised, a card is left alone when focus moves between two others, as long as its event and
 * photo stay the same.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/TranslationContext';
import { em } from '../../theme/em';
import { getSourceUri } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { Text } from '../../ui/components/Text';
import { SubOff, SubOn } from './drawings';
import { eventEndPhaseToIcon, eventTypeToIcon } from './icons';
import { eventTypeToLabel } from './labels';
import { EventType, type MatchEventRecord, PeriodName } from './types';

/**
 * Also sets the rounding of the corners, a tenth of it.
 */
const WIDTH = em(10);
const BADGE_SIZE = Styles.ICON_SIZE_XXLARGE;
const GRADIENT = ['rgba(74,74,74,0.7)', 'rgba(0,0,0,0.7)'];

/**
 * The end of a phase has an icon for each period; other events go by their type alone.
 */
const getIcon = ({ type, periodName }: MatchEventRecord) =>
  type === EventType.END_PHASE ? eventEndPhaseToIcon[periodName ?? ''] : eventTypeToIcon[type];

/** A shoot-out has no clock. */
const getMinute = ({ gameClockSec = 0, periodName }: MatchEventRecord) =>
  periodName === PeriodName.PENALTY ? ' ' : `${Math.floor(gameClockSec / 60)}'`;

type ContentProps = { event: MatchEventRecord; label: string };

/**
 * Minutes are rounded down: 2754 seconds are 45.9 minutes and show as 45'. Without a clock value
 * it is 0'. In a shoot-out a space stands there instead, so the line keeps its height and the icon
 * its place.
 */
const Summary = ({ event, label }: ContentProps) => (
  <>
    <Text numberOfLines={2} style={styles.minute}>
      {getMinute(event)}
    </Text>
    {getIcon(event)}
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </>
);

/** Who was concerned, and what there is to say of the time. */
function Details({ event, label }: ContentProps) {
  const { translate } = useTranslate();
  // Any of these may be missing; what is missing is left out and takes no room.
  const { type, injuryMinute, playerFrom, playerTo } = event;
  // In a substitution playerTo comes on and playerFrom goes off, each in a row with its own arrow.
  // In other events playerFrom is the one player named.
  const isSubstitution = type === EventType.SUBSTITUTION;
  const isPhase = type === EventType.START_PHASE || type === EventType.END_PHASE;
  // A bare 0 would be drawn as text outside of any text element.
  const injuryTime = injuryMinute
    ? `${injuryMinute} ${translate(injuryMinute > 1 ? 'minutes' : 'minute')}`
    : '';
  // Entries that are false or empty are skipped. A substitution with 2 injury minutes gives false,
  // the text with the plural word, and false, so one line is drawn above the two players. The text
  // of a line is also its key.
  const lines = [isPhase && label, injuryTime, !isSubstitution && playerFrom?.lastName];
  return (
    <>
      {lines.map(
        (line) =>
          line && (
            <Text key={line} numberOfLines={2} style={styles.detail}>
              {line}
            </Text>
          ),
      )}
      {isSubstitution && playerTo?.lastName && (
        <View style={styles.player}>
          <View>
            <SubOn width={Styles.FONT_SIZE_BIGGER} height={Styles.FONT_SIZE_BIGGER} />
          </View>
          <Text numberOfLines={2} style={styles.detail}>
            {playerTo.lastName}
          </Text>
        </View>
      )}
      {isSubstitution && playerFrom?.lastName && (
        <View style={styles.player}>
          <View>
            <SubOff width={Styles.FONT_SIZE} height={Styles.FONT_SIZE} />
          </View>
          <Text numberOfLines={2} style={[styles.detail, styles.goingOff]}>
            {playerFrom.lastName}
          </Text>
        </View>
      )}
    </>
  );
}

/**
 * The photo belongs to the team of the event; without one there is no badge.
 */
type Props = { event: MatchEventRecord; focused: boolean; teamPhoto?: string };

/** One event: what it was and when; in focus, who was part of it. */
export const MatchEvent = memo(function MatchEvent({ event, focused, teamPhoto }: Props) {
  const { translate } = useTranslate();
  // Not every event has to have a label key; without one the label is empty, and Details leaves
  // its line out.
  const labelKey = eventTypeToLabel(event.type, event.periodName);
  const label = labelKey ? translate(labelKey) : '';
  // The badge lies beside the card, not inside it, so it is placed against the outer view and the
  // same on both faces.
  return (
    <View>
      {focused ? (
        <View style={[styles.card, styles.panel]}>
          <Details event={event} label={label} />
        </View>
      ) : (
        <LinearGradient colors={GRADIENT} style={[styles.card, styles.summary]}>
          <Summary event={event} label={label} />
        </LinearGradient>
      )}
      {teamPhoto ? <Image source={getSourceUri(teamPhoto)} style={styles.badge} /> : null}
    </View>
  );
});

/**
 * Both faces share one width and height, so gaining focus doesn't move the cards next to it. The
 * badge reaches out by a third of its size: one of 30 stands 10 above the card and 10 past its
 * end, which is the left side where text runs from right to left.
 */
const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    height: em(12),
    borderRadius: WIDTH / 10,
    alignItems: 'center',
    paddingHorizontal: Styles.GUTTER_SMALLER,
  },
  summary: { paddingTop: Styles.GUTTER_SMALL },
  panel: { justifyContent: 'center', backgroundColor: theme.WHITE_COLOR },
  minute: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_TITLE },
  label: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_BIG, textAlign: 'center' },
  detail: {
    // A long name beside its arrow is cut off within the card, also one without a place to break.
    flexShrink: 1,
    minWidth: 0,
    color: theme.BLACK_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    textAlign: 'center',
  },
  goingOff: { fontSize: Styles.FONT_SIZE },
  player: { flexDirection: 'row', alignItems: 'flex-end', maxWidth: '100%' },
  badge: {
    position: 'absolute',
    top: -BADGE_SIZE / 3,
    end: -BADGE_SIZE / 3,
    zIndex: 5,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
  },
});
