import { StyleSheet, View } from 'react-native';
import { getIsUpcomingEvent } from '../../../../data/content/contentUtils';
import type { SubEvent } from '../../../../data/fighterProfile/types';
import { EventList } from '../../../../sports/fightCard/EventList';
import type { VideoDetailsProps } from './types';
import { VideoDetailsHero } from './VideoDetailsHero';

/** An item before it plays. */
export function VideoDetailsView(props: VideoDetailsProps) {
  const { type, live, startDate, subEvents = [] } = props.video;
  const isUpcoming = getIsUpcomingEvent(type, live, startDate);
  return (
    <View style={styles.row}>
      <VideoDetailsHero {...props} />
      {subEvents.length > 0 && (
        <EventList
          data={subEvents as SubEvent[]}
          holdFocus={isUpcoming}
          shouldStealFocus={isUpcoming}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
