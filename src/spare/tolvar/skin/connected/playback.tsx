/*
 * Ties the playback controls to the player's context: a hook beside each connected control picks
 * the state and operations it needs, and connect joins the two. Play, forward and rewind go
 * through useAndShow, so a press also keeps the controls up for another while. The hooks for live,
 * next, previous and the countdown give a falsy value in place of props while their condition
 * fails.
 */
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { AutoplayNextCountdown } from '../controls/AutoplayNextCountdown';
import { Forward, PlayNext, PlayPause, PlayPrevious, Rewind } from '../controls/buttons';
import { Live } from '../controls/Live';
import { Nudge, type NudgeProps } from '../controls/Nudge';
import { useAndShow } from './useAndShow';

export const ConnectedPlayPause = connect(PlayPause, () => {
  const { state, controls } = usePlayerContext();
  // The wrapper calls the operation without arguments, so a click event doesn't reach it.
  const togglePlay = useAndShow(controls.togglePlay);
  // While it waits for data, it plays all the same.
  return { paused: state.isPaused && !state.isRebuffering, hasEnded: state.hasEnded, togglePlay };
});

export const ConnectedForward = connect(Forward, () => {
  const { nudge } = usePlayerContext().controls;
  return { onClick: useAndShow(() => nudge(10)) };
});

export const ConnectedRewind = connect(Rewind, () => {
  const { nudge } = usePlayerContext().controls;
  return { onClick: useAndShow(() => nudge(-10)) };
});

/** Takes nothing else from its caller. */
export function ConnectedNudge(props: NudgeProps) {
  const { nudge } = usePlayerContext().controls;
  const { canNudge } = usePlayerTimeContext();
  // A nudge among the props is passed over for the context's own, which is not wrapped in
  // useAndShow here.
  const { time, iconNudgeBackward, iconNudgeForward } = props;
  return canNudge ? <Nudge {...{ nudge, time, iconNudgeBackward, iconNudgeForward }} /> : null;
}

export const ConnectedLive = connect(Live, () => {
  const { state, controls } = usePlayerContext();
  const { live } = usePlayerTimeContext();
  // Live calls seek with 0, which stands for the live position.
  return live && !state.isPlayingBreak && { seek: controls.seekTo };
});

export const ConnectedPlayNext = connect(PlayNext, () => {
  const { state, controls } = usePlayerContext();
  return state.hasNextItemInQueue && { onClick: controls.playNextQueueItem };
});

export const ConnectedPlayPrevious = connect(PlayPrevious, () => {
  const { state, controls } = usePlayerContext();
  return state.hasPreviousItemInQueue && { onClick: controls.playPreviousQueueItem };
});

export const ConnectedAutoplayNextCountdown = connect(AutoplayNextCountdown, () => {
  const { state, controls } = usePlayerContext();
  // With autoplay off or while casting the props still come, but with the countdown disabled.
  return (
    state.hasEnded &&
    state.hasNextItemInQueue && {
      onCountdownEnd: controls.playNextQueueItem,
      isCountdownDisabled: !state.isAutoplayQueueEnabled || state.isCasting,
    }
  );
});
