import { StyleSheet, View } from 'react-native';
import { isContentLive } from '../../../../data/content/predicates';
import type { SubEvent } from '../../../../data/fighterProfile/types';
import { EventList } from '../../../../sports/fightCard/EventList';
import type { VideoDetailsProps } from './types';
import { VideoDetailsHero } from './VideoDetailsHero';

/** An item before it plays. */
export function VideoDetailsView(props: VideoDetailsProps) {
  const { live, subEvents = [] } = props.video;
  // There is nothing else to press before an event has begun, be it late, or once it is over.
  const isOnlyList = isContentLive(props.video) && !live;
  return (
    <View style={styles.row}>
      <VideoDetailsHero {...props} />
      {subEvents.length > 0 && (
        <EventList
          data={subEvents as SubEvent[]}
          holdFocus={isOnlyList}
          shouldStealFocus={isOnlyList}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
