/*
 * Lays out a card for each kind of match event, once without and once with focus. The list of
 * events is built when the module loads; the component only waits for the translations before it
 * draws them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { $translation } from '../i18n/translationService';
import { MatchEvent } from '../sports/match-events/MatchEvent';
import { EventType, PeriodName } from '../sports/match-events/types';
import { Styles } from '../theme/styles';

/**
 * Phase events are split off because they are combined with each period, while the others need
 * just one.
 */
const { START_PHASE, END_PHASE, ...others } = EventType;

/**
 * With two periods this would give start, end, start, end, and then one entry for each remaining
 * type.
 */
const events = [
  ...Object.values(PeriodName).flatMap((periodName) => [
    { type: START_PHASE, periodName },
    { type: END_PHASE, periodName },
  ]),
  ...Object.values(others).map((type) => ({ type, periodName: PeriodName.SECOND_HALF })),
];

/**
 * Shared by all the cards, whatever their type; 4080 seconds is 68 minutes.
 */
const details = {
  gameClockSec: 4080,
  injuryMinute: 2,
  playerFrom: { lastName: 'Okello-Marsh' },
  playerTo: { lastName: 'Lindqvale' },
};

/** Every event of a football match, at rest and in focus, with the words that the service sends. */
export function MatchEvents() {
  const [hasWords, setHasWords] = useState(false);
  useEffect(() => {
    $translation.fetch('en-US').then(() => setHasWords(true));
  }, []);
  // Holds the cards back until the fetch has resolved, so they first render with their words
  // available.
  if (!hasWords) return null;
  return (
    <View style={styles.cards}>
      {events.flatMap((event) =>
        [false, true].map((focused) => {
          // Type, period and focus together keep the ids and keys distinct.
          const id = `${event.type} ${event.periodName} ${focused}`;
          return (
            <MatchEvent
              key={id}
              event={{ ...details, ...event, id }}
              focused={focused}
              teamPhoto="/images/original/crest/rovers.jpg"
            />
          );
        }),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: Styles.GUTTER_BIG },
});
