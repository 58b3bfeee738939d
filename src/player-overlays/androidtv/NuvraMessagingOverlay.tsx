import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import type { ContentItem, Id } from '../../data/content/types';
import { FocusGuide } from '../../focus/FocusGuide';
import { getMatchEventsPluginConfig } from '../../live/config';
import { getValidPlugin } from '../../playback/native-player/sourceHelpers';
import { VideoManager } from '../../playback/screen/videoManager';
import { MatchEvents } from '../../sports/match-events/MatchEvents';
import { Styles } from '../../theme/styles';
import { useIsPlayerInFront } from '../useIsPlayerInFront';

type MessagingOverlayRecord = {
  sender?: 'KelvorStatsPlugin';
  type?: 'bottom';
  matchId?: Id;
  config?: ReturnType<typeof getMatchEventsPluginConfig>;
};

/** What the statistics component is told of an item's match; nothing without one. */
export function getNuvraMessagingOverlayProps(
  plugins: ContentItem['plugins'],
): MessagingOverlayRecord {
  const matchId = getValidPlugin(plugins)?.configuration.kelvorMatchId as Id | undefined;
  if (!matchId) return {};
  const config = getMatchEventsPluginConfig(matchId);
  return { sender: 'KelvorStatsPlugin', type: 'bottom', matchId, config };
}

type Props = { overlay: MessagingOverlayRecord; isLive: boolean };

/** To a moment of the day in a live stream, to a second of a recording. */
function seekTo(position: Date | number) {
  if (typeof position === 'number') VideoManager.player?.seekTo(position);
  else VideoManager.seekToDate(position.getTime());
}

/** Stands for the statistics component of the messaging service: the events of a match. */
const NuvraMessagingSDKOverlay = ({
  matchId,
  isLive,
}: MessagingOverlayRecord & { isLive: boolean }) =>
  matchId === undefined ? null : (
    <FocusGuide autoFocus isEnabledForAndroid style={styles.whole}>
      <View style={styles.row} trapFocusDown trapFocusLeft trapFocusRight>
        <MatchEvents matchId={matchId} isLive={isLive} seekTo={seekTo} />
      </View>
    </FocusGuide>
  );

/** The statistics of a match, below its picture. */
export function NuvraMessagingOverlay({ overlay, isLive }: Props) {
  const isPlayerInFront = useIsPlayerInFront();
  if (!Platform.isAndroid && !Platform.isTVOS) return null;
  return (
    <View style={[styles.band, !isPlayerInFront && styles.covered]}>
      <NuvraMessagingSDKOverlay {...overlay} isLive={isLive} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { width: Styles.DEVICE_WIDTH, height: Styles.BOTTOM_STATS_OVERLAY_HEIGHT },
  // Its cards stay, so that who comes back finds focus where it was.
  covered: { display: 'none' },
  whole: { flex: 1 },
  row: { flex: 1, paddingHorizontal: Styles.SCREEN_INSET },
});
