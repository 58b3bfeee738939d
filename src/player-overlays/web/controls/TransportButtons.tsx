/*
 * The three buttons in the middle of the player controls: back, play or pause, and forward. Each
 * reads the player contexts itself and takes no props, so the row can place them freely. The two
 * jumps share useJump and differ in sign and in when they are disabled, while play and pause go
 * through the video context.
 */
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { IconName } from '../../../icons/IconName';
import { VIDEO_DVR_JUMP_INTERVAL } from '../../../playback/helpers/playerConstants';
import { Styles } from '../../../theme/styles';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { VideoControlsButton } from '../VideoControlsButton';

/**
 * The position is read from the player at the press, not at the render, so quick presses do not
 * start from an outdated time. With -10 at second 100 it seeks to 90; the sum is not clamped here.
 */
function useJump(seconds: number) {
  const { player } = usePlayerContext();
  return () => void player?.seekTo(player.getCurrentTime() + seconds);
}

export function Rewind() {
  const { isPlayingBreak } = usePlayerContext().state;
  const { currentTime, live } = usePlayerTimeContext();
  // Zero counts as the start for recordings only; GoLive seeks to 0 to reach the live edge.
  const isAtStart = !live && currentTime === 0;
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.REWIND}
      iconName={IconName.REWIND_ICON}
      focusKey={FocusKeys.PLAYER_REWIND}
      iconSize={Styles.VIDEO_PLAYBACK_ICON_SIZE}
      disabled={isAtStart || isPlayingBreak}
      action={useJump(-VIDEO_DVR_JUMP_INTERVAL)}
    />
  );
}

export function PlayButton() {
  const { isPaused } = usePlayerContext().state;
  const { togglePlayPause } = useVideoContext();
  return (
    <VideoControlsButton
      label={isPaused ? BUTTON_LABELS.PLAY : BUTTON_LABELS.PAUSE}
      iconName={isPaused ? IconName.PLAY : IconName.PAUSE}
      focusKey={FocusKeys.PLAY_PAUSE}
      iconSize={Styles.VIDEO_PLAY_ICON_SIZE}
      action={togglePlayPause}
    />
  );
}

export function FastForward() {
  const { hasEnded, isPlayingBreak } = usePlayerContext().state;
  const { live, atLiveEdge } = usePlayerTimeContext();
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.FAST_FORWARD}
      iconName={IconName.FAST_FORWARD_ICON}
      focusKey={FocusKeys.PLAYER_FAST_FORWARD}
      iconSize={Styles.VIDEO_PLAYBACK_ICON_SIZE}
      disabled={hasEnded || (live && atLiveEdge) || isPlayingBreak}
      action={useJump(VIDEO_DVR_JUMP_INTERVAL)}
    />
  );
}
