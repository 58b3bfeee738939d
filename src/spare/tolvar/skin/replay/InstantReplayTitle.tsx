/*
 * Listens to the replay plug-in and shows, while a replay plays, how many seconds of it are left.
 * Each change of state stops the running timer; PLAYING also sets the figure to the full duration
 * and starts a new timer. The figure lives in React state, while the ring gets its timing through
 * two CSS variables.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { css } from '../../../../tolvar/layers/css';
import { ReplayState } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import { isReplayPlugin, ReplayEvents } from '../../../../tolvar/plugins/guards';
import './replay.css';

type Props = { player?: Player; replayPluginTitle?: string; replayDuration?: number };

/** Counts down to the end of the replay, in figures and as a ring that goes in two halves. */
export function InstantReplayTitle(props: Props) {
  const { player, replayPluginTitle = 'REPLAY COUNTDOWN', replayDuration = 30 } = props;
  const [secondsLeft, setSecondsLeft] = useState(0);
  const [isShowing, setIsShowing] = useState(false);
  // A duration of 0 leaves this undefined, so nothing is drawn and nothing is subscribed to.
  const replay = replayDuration ? player?.findPlugin(isReplayPlugin) : undefined;

  useEffect(() => {
    if (!replay) return;
    let timer: ReturnType<typeof setInterval>;
    const follow = () => {
      // Without this, a second PLAYING would leave two timers counting at once.
      clearInterval(timer);
      const isPlaying = replay.getState() === ReplayState.PLAYING;
      setIsShowing(isPlaying);
      if (!isPlaying) return;
      setSecondsLeft(replayDuration);
      timer = setInterval(() => setSecondsLeft((before) => Math.max(before - 1, 0)), 1000);
    };
    replay.on(ReplayEvents.REPLAY_STATE_CHANGED, follow);
    return () => {
      clearInterval(timer);
      replay.off(ReplayEvents.REPLAY_STATE_CHANGED, follow);
    };
  }, [replay, replayDuration]);

  if (!replay || !replayPluginTitle) return null;
  // Half the duration for each half of the ring: 25 gives "12.5s".
  const half = `${replayDuration / 2}s`;
  const ring = {
    '--replay-half-one-after': half,
    '--replay-half-after': `transform ${half} linear`,
  } as CSSProperties;
  return (
    <div
      className={css('kq-replay-player-title', { 'kq-replay-player-title__showing': isShowing })}
    >
      <div className="replay-progress" style={ring}>
        <div className="replay-half replay-half-one" />
        <div className="replay-half replay-half-two" />
        {secondsLeft}
      </div>
      {replayPluginTitle}
    </div>
  );
}
