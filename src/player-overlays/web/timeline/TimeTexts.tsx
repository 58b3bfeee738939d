/*
 * Supplies the texts around the timeline: the target time above the bar, the badge with direction
 * and speed of a search, and the time that remains of a recording. Player state and target come
 * from the contexts, while the place on the bar is passed in by the bar that draws them. Times are
 * turned into content time before they are shown, so ads inside the stream do not count.
 */
import { type DimensionValue, StyleSheet, Text, View } from 'react-native';
import { getDuration } from '../../../i18n/dates';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { styles as shared } from '../styles';
import { getContentDuration } from './positions';
import { getPreviewPlace, type PlaceProps } from './TimelineThumbnail';
import { toContentTime, useTimelineScale } from './useTimes';

/** The time of the target, above its place on the bar; behind the live edge it is negative. */
export function TimeElapsed({ left }: { left: DimensionValue }) {
  const { player, state } = usePlayerContext();
  const { hasLoaded, seekingTo } = state;
  const { live, atLiveEdge, canSeek, seekable } = usePlayerTimeContext();
  const { targetTime, searchSpeed } = useVideoContext();
  // Compared with undefined, because 0 is a valid time to seek to.
  const isMoving = searchSpeed !== 0 || seekingTo !== undefined;
  // At the live edge the time would say nothing, so it appears there just while a search or a seek
  // is going on.
  if (!hasLoaded || !canSeek || (live && atLiveEdge && !isMoving)) return null;
  const time = toContentTime(player, targetTime ?? 0);
  // The shift is a share of the text's own width, so left must be a percentage string. At 0% the
  // text starts where the bar starts, at 50% it is centred on its place, and at 100% it ends where
  // the bar ends.
  return (
    // It keeps within the bar, however near to its end.
    <View style={[styles.elapsed, { left, transform: [{ translateX: `-${left as '0%'}` }] }]}>
      <Text style={shared.time}>
        {getDuration(live ? time : Math.max(0, time - seekable.start))}
      </Text>
    </View>
  );
}

/** Which way a search leads, and how fast. */
export function MediaNavIndicator(place: PlaceProps) {
  const { searchSpeed, searchGoingForward } = useVideoContext();
  // Takes the same box as the preview picture, so the badge lies over it when both show.
  return (
    <View style={[getPreviewPlace(place), styles.badge]}>
      <Icon
        name={searchGoingForward ? IconName.FAST_FORWARD_ICON : IconName.REWIND_ICON}
        width={Styles.VIDEO_PLAYBACK_ICON_SIZE}
        height={Styles.VIDEO_PLAYBACK_ICON_SIZE}
        fill={theme.WHITE_COLOR}
      />
      <Text style={[shared.time, styles.speed]}>{`x${searchSpeed}`}</Text>
    </View>
  );
}

/** What is left of a recording. */
export function TimeDuration() {
  const { hasLoaded } = usePlayerContext().state;
  const { contentTime } = usePlayerTimeContext();
  const scale = useTimelineScale();
  if (scale.live || !hasLoaded) return null;
  // Counts from the playing position and not from the target, so the rest does not run ahead
  // during a search. With 80 s of content and 45 s played, 35 s are left.
  const played = Math.max(0, contentTime - scale.seekable.start);
  return (
    <Text style={[shared.time, shared.leftToRight]}>
      {getDuration(getContentDuration(scale) - played)}
    </Text>
  );
}

/**
 * The time sits just above the bar, which is em(1.6) high, and below the preview picture, which
 * begins at em(3.2).
 */
const styles = StyleSheet.create({
  elapsed: { position: 'absolute', bottom: em(1.7) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: Styles.GUTTER_SMALL,
  },
  speed: { fontSize: Styles.FONT_SIZE_BIGGER },
});
