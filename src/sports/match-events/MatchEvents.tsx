import { FlatList, StyleSheet } from 'react-native';
import type { Id } from '../../data/content/types';
import { FocusableElement } from '../../focus/FocusableElement';
import { useFocusScroll } from '../../focus/useFocusScroll';
import { Styles } from '../../theme/styles';
import { MatchEvent } from './MatchEvent';
import type { MatchEventRecord } from './types';
import { useMatchEvents } from './useMatchEvents';

/** A card in focus stands in the middle of the row. */
const VIEW_POSITION = 0.5;

type Props = {
  matchId: Id;
  isLive: boolean;
  /** To a moment of the day in a live stream, to a second of a recording. */
  seekTo: (position: Date | number) => void;
};

/** What has happened in a football match; a press leads to the moment. */
export function MatchEvents({ matchId, isLive, seekTo }: Props) {
  const { events, photos } = useMatchEvents(matchId);
  const { listProps, getFocusHandler } = useFocusScroll<MatchEventRecord>({
    dataLength: events.length,
    viewPosition: VIEW_POSITION,
  });

  const handlePress = ({ time, vodTime }: MatchEventRecord) => {
    const moment = new Date(time ?? '');
    // A time that can't be read leads nowhere.
    if (isLive && moment.getTime()) seekTo(moment);
    if (!isLive && vodTime !== undefined) seekTo(vodTime);
  };
  return (
    <FlatList
      {...listProps}
      horizontal
      data={events}
      // An event that is sent again is shown again.
      keyExtractor={({ id }, index) => `${id}-${index}`}
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.cards}
      renderItem={({ item, index }) => (
        <FocusableElement
          focusKey={String(item.id)}
          disableZoom
          onEnterPress={() => handlePress(item)}
          onFocusChange={getFocusHandler(index)}
        >
          {(focused) => (
            <MatchEvent
              event={item}
              focused={focused}
              teamPhoto={item.teamFromId === undefined ? undefined : photos[item.teamFromId]}
            />
          )}
        </FocusableElement>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // A list that scrolls cuts off what reaches out of it, so it is larger than the row by that much.
  row: { flex: 1, margin: -Styles.GUTTER_BIG },
  cards: { alignItems: 'center', columnGap: Styles.GUTTER_BIG, padding: Styles.GUTTER_BIG },
});
